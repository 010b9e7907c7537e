/*
 * Fills the middle of the header with one thing at most. The logo comes before the title, the
 * title before an icon button, and with none of them nothing is drawn. An empty title counts as
 * missing, so the icon gets its turn. The title block can carry a subtitle and be pressed as a
 * whole.
 */
import { StyleSheet, View } from 'react-native';
import { layoutDirection } from '#/platform/src/layout-direction';
import { getLogo } from '#/zelkui/src/icon/get-logo';
import { useAccessibilityAutoFocus } from '../accessibility/use-accessibility-auto-focus';
import { Color } from '../color';
import { Icon } from '../icon/icon';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';
import { BAR_FONT_SCALE } from './bar-font-scale';
import { HeaderButton } from './header-button';
import type { HeaderProps } from './header-props';

/**
 * Shared with the header's tests, which read the title's colour by it.
 */
export const CENTER_TITLE_TEST_ID = 'header.center.title';

export function CenterSection(props: HeaderProps) {
  const { invert, centerIconName, onCenterSectionPress } = props;
  if (props.showAppLogo) return <Icon name={getLogo(invert ? 'zelkLogoDarkOutline' : 'zelkLogoHeader')} />;
  if (props.centerTitle) return <Title {...props} />;
  if (!centerIconName) return null;
  // The flag is turned round for the button: the header's invert stands for a light bar, and
  // HeaderButton is given the opposite value here and in the side sections.
  return (
    <HeaderButton
      invert={!invert}
      icon={centerIconName}
      colorOverride={props.colorOverride}
      onPress={onCenterSectionPress}
    />
  );
}

/**
 * Title and subtitle form one element for a screen reader, announced as a heading. Without an
 * action the opacity stays at 1, so a touch doesn't make it fade. The title may take two lines
 * alone but one above a subtitle, and a phone's font scale of 1.5 is held at 1.2 in both. The
 * chevron needs a subtitle as well as an action, and points left in a right-to-left layout.
 */
function Title({ invert, centerTitle, centerSubTitle, onCenterSectionPress, ...props }: HeaderProps) {
  const ref = useAccessibilityAutoFocus(!!props.focusOnMount);
  // Follows the bar's ground and leaves colorOverride aside, which is for the buttons.
  const color = invert ? Color.TextGeneral : Color.TextOverChat;
  return (
    <Touchable
      ref={ref}
      accessible
      accessibilityRole="header"
      activeOpacity={onCenterSectionPress ? 0.2 : 1}
      onPress={onCenterSectionPress}
      style={styles.title}
    >
      <Text
        typo={props.typoOverride ?? Typography.WebHeaderTitle}
        color={color}
        align="center"
        numberOfLines={centerSubTitle ? 1 : 2}
        maxFontSizeMultiplier={BAR_FONT_SCALE}
        testID={CENTER_TITLE_TEST_ID}
      >
        {centerTitle}
      </Text>
      {centerSubTitle && (
        <View style={styles.subtitleRow}>
          <Text
            typo={Typography.SystemLabel}
            color={color}
            align="center"
            numberOfLines={2}
            maxFontSizeMultiplier={BAR_FONT_SCALE}
            style={styles.subtitle}
          >
            {centerSubTitle}
          </Text>
          {onCenterSectionPress && (
            <Icon
              name="small_chevron"
              size={14}
              color={color}
              orientation={layoutDirection.isRTL() ? 'left' : 'right'}
            />
          )}
        </View>
      )}
    </Touchable>
  );
}

/**
 * The subtitle can shrink, so a long one wraps and leaves the chevron its room.
 */
const styles = StyleSheet.create({
  title: { maxWidth: '100%' },
  subtitleRow: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', marginTop: 5 },
  subtitle: { textTransform: 'uppercase', marginEnd: 4, flexShrink: 1 },
});
