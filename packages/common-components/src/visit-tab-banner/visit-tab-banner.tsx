/*
 * Draws one pressable row with a title, an optional patient line and a chevron, and calls `action`
 * on a press. `isTopBanner` picks between two looks: it decides the ground, the title's type style
 * and the ink, and the other look gets rounded upper corners. The component holds no state of its
 * own, so a parent changes the banner through its props.
 */
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { focusInside } from '#/zelkui/src/touchable/focus-inside';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface VisitTabBannerProps {
  title: string;
  action: () => void;
  /** The form for the top of a tab, which alone shows `subtitle` and `isError`. */
  isTopBanner?: boolean;
  /**
   * An empty text draws no line, as with `patient`; the `!!` keeps an empty string from being
   * rendered outside a Text.
   */
  subtitle?: string;
  /** A child of the account, whose visit it is. */
  patient?: string;
  isError?: boolean;
}

/** Leads from a tab into a visit that is running or about to start. */
export function VisitTabBanner({ title, subtitle, patient, action, isTopBanner, isError }: VisitTabBannerProps) {
  // Worked out for both looks but used for the top one, so `isError` leaves the bottom banner's
  // ground as it is.
  const topGround = isError ? Color.TextError : Color.TopBannerBackground;
  // Shared by the texts and the chevron, and not changed by `isError`.
  const ink = isTopBanner ? Color.TopBannerText : Color.TextOverChat;
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.85} onPress={action} {...focusInside}>
      <View
        backgroundColor={isTopBanner ? topGround : Color.BrandSecondary}
        style={[styles.banner, !isTopBanner && styles.bottom]}
      >
        <View flex={1}>
          <Text typo={isTopBanner ? Typography.BodyMobileBold : Typography.BodyMobile} color={ink}>
            {title}
          </Text>
          {!!patient && (
            <Text typo={Typography.InfoInfoBold} color={ink}>
              {patient}
            </Text>
          )}
          {isTopBanner && !!subtitle && (
            <Text typo={Typography.InfoInfo} color={ink}>
              {subtitle}
            </Text>
          )}
        </View>
        <Icon name="chevron" size={20} orientation="right" flipRTL color={ink} />
      </View>
    </Touchable>
  );
}

/**
 * `minHeight` lets the row grow past 56 when a second or third line is drawn.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 56,
    paddingVertical: Spacing.betweenCards,
    paddingHorizontal: Spacing.margin,
  },
  bottom: { borderTopStartRadius: 16, borderTopEndRadius: 16 },
});
