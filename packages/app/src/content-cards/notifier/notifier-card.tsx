/*
 * Shows one card with its words, an optional call to action and an optional close button. It keeps
 * no state: presses and dismissals go up with the whole card, and the parent answers through
 * `isLoading`, which lays a loader over everything.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { ShownCard } from '../content-card';

interface NotifierCardProps {
  /**
   * Its `domain` is the label of the call to action. Where that is empty or absent, the area with
   * the words is itself the button for screen readers and the keyboard.
   */
  card: ShownCard;
  onPress: (card: ShownCard) => void;
  onDismiss: (card: ShownCard) => void;
  isLoading: boolean;
}

/**
 * The words and the call to action call `onPress` with the same card, so both lead to the same
 * place.
 */
export function NotifierCard({ card, onPress, onDismiss, isLoading }: NotifierCardProps) {
  const theme = useTheme();
  // The plain React Native `View` takes real colours and not theme names, so they are resolved
  // here first.
  const look = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.BrandPrimary),
  };
  // The order of the children matters: the loader's overlay comes last and fills the card, so
  // while it shows, touches land on it and not on the buttons beneath. `!!card.domain` turns an
  // empty string into false, since React Native fails on a bare string outside a `Text`.
  return (
    <View style={[styles.card, look]}>
      {/* Where there is a call to action, screen readers and the keyboard take that. */}
      <Touchable
        accessible={!card.domain}
        focusable={!card.domain}
        accessibilityRole={card.domain ? undefined : 'button'}
        style={styles.content}
        onPress={() => onPress(card)}
      >
        <Text typo={Typography.WebH7} style={styles.title}>
          {card.title}
        </Text>
        <Text typo={Typography.WebBody}>{card.cardDescription}</Text>
        {!!card.domain && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={card.domain}
            style={[styles.action, { borderColor: colorFromTheme(theme, Color.ButtonBlueText) }]}
            onPress={() => onPress(card)}
          >
            <Text typo={Typography.ButtonLabel} color={Color.ButtonBlueText}>
              {card.domain}
            </Text>
          </Touchable>
        )}
      </Touchable>
      {card.dismissible && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={Container.getInstance(Ids.Content).getString('common.close', 'Close')}
          style={styles.close}
          onPress={() => onDismiss(card)}
        >
          <Icon name="closeX" size={20} color={Color.TextGeneral} />
        </Touchable>
      )}
      {isLoading && (
        <View
          testID="notifier.loader"
          style={[
            StyleSheet.absoluteFill,
            styles.overlay,
            { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat, 0.8) },
          ]}
        >
          <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
        </View>
      )}
    </View>
  );
}

/**
 * The wide border stands on the start side and the close button at the end, so both follow the
 * layout direction. The title's 90% keeps long words out from under that button.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: Spacing.inCard, borderStartWidth: 12, borderRadius: 8, overflow: 'hidden' },
  content: {
    alignItems: 'flex-start',
    gap: Spacing.inGroup,
    padding: Spacing.betweenCards,
    paddingStart: Spacing.inCard,
  },
  title: { width: '90%' },
  action: { borderWidth: 1, borderRadius: 6, paddingVertical: 5, paddingHorizontal: Spacing.inCard },
  close: { position: 'absolute', top: 0, end: 0, padding: Spacing.betweenCards },
  overlay: { alignItems: 'center', justifyContent: 'center' },
  loader: { width: 64, height: 64 },
});
