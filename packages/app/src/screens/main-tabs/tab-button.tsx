/*
 * Draws one tab of the bar: an icon in a pill, a label below it and, if asked for, a badge. It
 * holds no state; the selected, busy and badge flags come from its parent. Colours are resolved
 * from the theme, and the edition decides the pill's shade and the icon set.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { tabRoles } from './tab-roles';
import type { Tab } from './tabs';

interface TabButtonProps {
  tab: Tab;
  label: string;
  isActive: boolean;
  /** The tab was pressed and takes a while to open. */
  isBusy: boolean;
  hasBadge: boolean;
  /**
   * Also called while the tab is busy, since the button isn't disabled then. The parent has to
   * cope with repeated presses.
   */
  onPress: () => void;
}

export function TabButton({ tab, label, isActive, isBusy, hasBadge, onPress }: TabButtonProps) {
  const theme = useTheme();
  const { isZelk } = Container.getInstance(Ids.Vezodadev);
  // False for an inactive tab. The style below then sets no background, and the badge's border
  // falls back to the page colour.
  const pill = isActive && colorFromTheme(theme, isZelk ? Color.Gray90 : Color.Neutral_90);
  const iconColor = isActive ? Color.TextAdmin : Color.GeneralSubdued;
  return (
    <Touchable
      testID={tab.testID}
      accessibilityRole={tabRoles.tab}
      accessibilityLabel={label}
      accessibilityState={{ selected: isActive, busy: isBusy }}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={styles.tab}
    >
      <View style={[styles.pill, pill && { backgroundColor: pill }]}>
        {isBusy ? (
          <ActivityIndicator aria-hidden color={colorFromTheme(theme, iconColor)} />
        ) : (
          <Icon name={getEditionLook().hasClinicTabIcons ? tab.orvaneCreshIcon : tab.icon} color={iconColor} />
        )}
        {hasBadge && (
          <View
            testID="badge"
            style={[
              styles.badge,
              {
                backgroundColor: colorFromTheme(theme, Color.Badge),
                borderColor: pill || colorFromTheme(theme, Color.BackgroundNotChat),
              },
            ]}
          />
        )}
      </View>
      <Text
        typo={Typography.TabTitle}
        color={isActive ? Color.GeneralTabActive : Color.GeneralTabInactive}
        numberOfLines={1}
        maxFontSizeMultiplier={1.5}
      >
        {label}
      </Text>
    </Touchable>
  );
}

/**
 * The pill's radius is half its height of 32, which makes its ends round. The badge's border
 * counts towards its 10 points, leaving a dot of 6; as the border has the colour behind it, it
 * looks like a gap between dot and icon. `end` moves the badge to the other side in right-to-left
 * layouts.
 */
const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', gap: 4 },
  pill: { width: 56, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: 3, end: 13, width: 10, height: 10, borderRadius: 5, borderWidth: 2 },
});
