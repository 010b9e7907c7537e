import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Searchbar, type SearchbarProps } from './searchbar';

/** The search bar on a white screen, where it needs a frame to be seen. */
export function OutlinedSearchbar(props: SearchbarProps) {
  return (
    <View style={[styles.frame, { borderColor: colorFromTheme(useTheme(), Color.Gray40) }]}>
      <Searchbar hideCancelButton returnKeyType="done" {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { justifyContent: 'center', minHeight: 48, paddingHorizontal: 2, borderWidth: 1, borderRadius: 42 },
});
