/*
 * Picks one card for the active member and shows it over the strip's drawing. A press runs through
 * a single stored function that sets the loading state, opens the card and then reports the press;
 * a dismissal goes straight to the shared card actions.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { ld } from '#/utils/src/feature-flags/ld';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Color } from '#/zelkui/src/color';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { View } from '#/zelkui/src/view/view';
import { onCardDismiss, openCard, reportPress } from '../card-actions';
import { ContentCardsMode, getCardsForScreen, type ShownCard } from '../content-card';
import { HeaderIcon } from './icons';
import { NotifierCard } from './notifier-card';

interface NotifierSectionProps {
  /** Newest first, for every screen and every member. */
  cards?: ShownCard[];
  /** The place whose cards are meant. */
  mode?: ContentCardsMode;
}

/** The strip at the top of a partner's home tab, with the newest card for the active member. */
export const NotifierSection = observer(function NotifierSection(props: NotifierSectionProps) {
  const { cards = [], mode = ContentCardsMode.NOTIFIER_TAB } = props;
  // The flag governs the card alone; the strip itself is rendered either way.
  const isEnabled = ld.useLaunchdarklyBoolean('enable-home-tab-notifier', false);
  const [isLoading, setLoading] = useState(false);
  // Made once and kept in state, because a new wrapper on each render would know nothing of a run
  // already under way.
  const [press] = useState(() =>
    oneRunAtATime(async (pressed: ShownCard) => {
      // A card with a `url` that does not open in the web view shows the loader; one without a
      // `url`, or one for the web view, does not.
      setLoading(Boolean(pressed.url) && !pressed.openURLInWebView);
      await openCard(pressed);
      setLoading(false);
      reportPress(pressed);
    }),
  );

  const memberId = memberProvider.activeMember?.id;
  // A missing or blank `memberId` means the card is for everyone. With no active member, just such
  // cards match.
  const card = getCardsForScreen(cards, mode).find(
    ({ extras }) => !extras?.memberId?.trim() || extras.memberId === memberId,
  );

  // The drawing comes before the card, so it lies beneath it, and it lets touches through.
  return (
    <View backgroundColor={Color.CoolGray} style={[styles.strip, card && styles.filled]}>
      {getEditionLook().hasHomeDrawing && <HeaderIcon style={styles.drawing} />}
      {card && isEnabled && (
        <NotifierCard card={card} isLoading={isLoading} onPress={press} onDismiss={onCardDismiss} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { paddingTop: Spacing.margin },
  filled: { paddingBottom: Spacing.inCard },
  drawing: { position: 'absolute', top: 0, end: 0, width: 120, pointerEvents: 'none' },
});
