/*
 * Shows up to two centred texts and a button for one promotion, and guards the button against
 * repeated presses. The disabled state is local: a press sets it, and a footer event with a truthy
 * value clears it again. Ready-made strings in the data win over texts that the content service
 * formats.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Emitter, EVENT_CHAT_FOOTER_CHANGE } from '#/utils/src/events/events';
import type { ResultsPromotion } from '#/wire/src/chat';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { hasWhiteChat } from '#/zelkui/src/style/has-white-chat';
import { Typography } from '#/zelkui/src/typography';

interface ZelkMdPromoContentProps {
  promoData: ResultsPromotion;
  /**
   * Without it the button gets no press handler at all, so its disabled state never changes
   * through a press.
   */
  onPressCta?: () => void;
  hidePromoText?: boolean;
  disableButton?: boolean;
  enableAfterCallback?: boolean;
}

/** The texts and the button of one promotion. */
export function ZelkMdPromoContent({ promoData, onPressCta, ...settings }: ZelkMdPromoContentProps) {
  // `disableButton` counts only for the first render; a later change of the property doesn't reach
  // the state.
  const [isDisabled, setDisabled] = useState(settings.disableButton ?? false);
  useEffect(() => {
    // Only the value 1 acts, by enabling the button. A 0 leaves the state as it is.
    const onFooterChange = (isShown: 0 | 1) => isShown && setDisabled(false);
    Emitter.addListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
    // Removal needs the very function that was added, which is why the listener is a constant
    // inside the effect.
    return () => Emitter.removeListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
  }, []);

  // The button is disabled before the callback runs, so it stays disabled even if the callback
  // throws. With `enableAfterCallback` the state is left alone.
  const press = () => {
    if (!settings.enableAfterCallback) setDisabled(true);
    onPressCta?.();
  };
  const isOnWhite = hasWhiteChat(useTheme());
  const color = isOnWhite ? Color.TextGeneral : Color.TextOverChat;
  const content = Container.getInstance(Ids.Content);
  // Both texts go through here and share one `testID`, so a query for it can find two elements.
  // The callers choose with `||`, so an empty ready-made string also falls back to the formatted
  // one.
  const line = (text: string | undefined) => (
    <Markdown
      testID="promoCard.zelkmdPromoContent.promoTitle.text"
      typo={Typography.SystemRegular}
      color={color}
      strongColor={color}
      textAlign="center"
    >
      {text}
    </Markdown>
  );
  return (
    <View testID="zelkmd_promo_content" style={styles.column}>
      {promoData.showPromoText && !settings.hidePromoText && (
        <View style={styles.texts}>
          {line(promoData.titleString || content.formatStringEx(promoData.title))}
          {line(promoData.subTitleString || content.formatStringEx(promoData.subTitle))}
        </View>
      )}
      {promoData.showPromoButton && (
        <Button
          testID="zelkmd_promo_button"
          invert={!isOnWhite}
          title={promoData.buttonTextString || content.formatStringEx(promoData.buttonText)}
          disabled={isDisabled}
          onPress={onPressCta && press}
          style={styles.button}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin },
  texts: { gap: Spacing.tight },
  button: { minHeight: 44 },
});
