import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import type { OverlayButton, ServerText } from '#/wire/src/chat';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface FooterButtonViewProps {
  buttons: OverlayButton[] | undefined;
  onPress: (button: OverlayButton) => void;
  /** Added to the event of a lone button. */
  analyticsPayload?: AnalyticsProperties;
  banner?: { text?: ServerText };
  bannerStyle?: { color: ColorName };
}

/** The doctor service's choices, on a light ground: a lone one as a button, several as rows. */
export function FooterButtonView({
  buttons = [],
  onPress,
  analyticsPayload,
  banner,
  bannerStyle,
}: FooterButtonViewProps) {
  const content = Container.getInstance(Ids.Content);
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  const lone = buttons.length === 1 ? buttons[0] : undefined;
  const pressLone = (button: OverlayButton) => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.ASK_A_TEAM, { ...analyticsPayload });
    onPress(button);
  };

  return (
    <View style={styles.view}>
      {banner?.text && (
        <Text typo={Typography.BodyMobile} color={bannerStyle?.color ?? Color.TextGeneral} align="center">
          {content.formatStringEx(banner.text)}
        </Text>
      )}
      {lone ? (
        <ZelkButton
          key={lone.identifier}
          variant={ButtonVariant.Outlined}
          title={content.formatStringEx(lone.text)}
          decorations={{ left: lone.identifier === 'ask_a_question' && <Icon name="StartInfoIcon" size={20} /> }}
          onPress={() => pressLone(lone)}
        />
      ) : (
        <View>
          {buttons.map((button, index) => (
            <Touchable
              key={button.identifier}
              accessibilityRole="button"
              onPress={() => onPress(button)}
              style={[styles.row, index > 0 && { borderColor, borderTopWidth: 1 }]}
            >
              <Text typo={Typography.BodyMobileBold} color={Color.ButtonBlueText} align="center">
                {content.formatStringEx(button.text) ?? ''}
              </Text>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.inCard },
  row: { minHeight: 48, justifyContent: 'center', paddingVertical: Spacing.betweenCards },
});
