import type { CountryCode } from 'libphonenumber-js';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import drawings from './assets/flags.json';

interface FlagProps {
  country: CountryCode;
  style?: StyleProp<ViewStyle>;
}

/** A country's flag, round unless the style says otherwise. Drawn, because not every system has flags among its emoji. */
export function Flag({ country, style }: FlagProps) {
  return (
    <View aria-hidden style={[styles.flag, style]}>
      <SvgXml xml={`<svg viewBox="0 0 512 512">${drawings[country]}</svg>`} width="100%" height="100%" />
    </View>
  );
}

const styles = StyleSheet.create({ flag: { width: 25, height: 25, borderRadius: 12.5, overflow: 'hidden' } });
