import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { View } from '#/zelkui/src/view/view';

/** Points at the place on a bar where the result lies with the condition. */
export function Cursor({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View testID="ptt.cursor" backgroundColor={Color.TextAdmin} style={[styles.cursor, style]} />;
}

const styles = StyleSheet.create({ cursor: { width: 2, height: 18, borderRadius: 1 } });
