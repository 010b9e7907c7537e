/*
 * Lays out three sections side by side and decides once whether the bar is light or coloured. The
 * decision is written back into the props, so the ground, the title and the buttons all work from
 * the same value. Extra children are drawn in the same row, after the sections.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { barShadow } from '../style/bar-shadow';
import { colorFromTheme } from '../style/color-from-theme';
import { hasWhiteChat } from '../style/has-white-chat';
import { CenterSection } from './center-section';
import type { HeaderProps } from './header-props';
import { LeftSection } from './left-section';
import { RightSection } from './right-section';

/** The bar at the top of a screen: back or close, title or logo, and one action. */
export function Header(given: HeaderProps) {
  const theme = useTheme();
  // A theme with a white chat makes the bar light without being asked. A backgroundColor from the
  // caller switches that off, since the text then no longer stands on the chat's ground.
  const props = { ...given, invert: given.invert || (hasWhiteChat(theme) && !given.backgroundColor) };
  const { showShadow = true, denseCenter } = props;
  const bar = {
    backgroundColor:
      props.backgroundColor ?? colorFromTheme(theme, props.invert ? Color.BackgroundNotChat : Color.BackgroundChat),
    ...barShadow(theme, showShadow),
  };
  const side = denseCenter ? styles.wideSide : styles.side;

  // A section that is switched off gives its share of the width to the others. One that is on but
  // draws nothing keeps its view, which holds the title in the middle.
  return (
    <View style={[styles.bar, bar, props.showWebBottomBorder && styles.border]}>
      {!props.noLeftSection && (
        <View style={[styles.left, side]}>
          <LeftSection {...props} />
        </View>
      )}
      {!props.noCenterSection && (
        <View style={styles.center}>
          <CenterSection {...props} />
        </View>
      )}
      {!props.noRightSection && (
        <View style={[styles.right, side]}>
          <RightSection {...props} />
        </View>
      )}
      {props.children}
    </View>
  );
}

/**
 * On a bar 360 wide, shares of 3.5, 8 and 3.5 give 84, 192 and 84. With denseCenter the sides
 * would get about 95 each, so their minimum of 105 applies and the centre is left with 150.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%', minHeight: 58 },
  border: { borderBottomWidth: 4, borderColor: '#becfda' },
  side: { flex: 3.5 },
  // Two round buttons have room, and the title stays clear of them, on the narrowest phone too.
  wideSide: { flex: 4.5, minWidth: 105 },
  left: { alignItems: 'flex-start', justifyContent: 'center' },
  center: { flex: 8, alignItems: 'center', justifyContent: 'center', paddingVertical: 4 },
  right: { alignItems: 'flex-end', justifyContent: 'center' },
});
