/*
 * Shows the larger parts a screen is put together from: cards, a notifier, empty and failed
 * states, and a footer with buttons. One card draws the theme's spacing scale from its own
 * entries, so it follows changes to the theme. Another keeps a number in state and changes it on
 * each press, while the remaining samples are static.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZidiruNotifier } from '#/common-components/src/notifier/zidiru-notifier';
import { PLM } from '#/common-components/src/plm/plm';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Icon } from '#/zelkui/src/icon/icon';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { PrescriptionIcon } from '#/zelkui/src/vector-icons/prescription-icon';
import { View as KitView } from '#/zelkui/src/view/view';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { Section } from '../section';

/**
 * Stands in for the actions of the card, the notifier and the retry button.
 */
const ignore = () => {};

export const screenParts: Section = {
  title: 'Cards, states and footer',
  isWide: true,
  // In the "Spacing" card a step's value is both printed and used as the width of its bar, so the
  // entries of `Spacing` have to be usable as widths. Their names serve as React keys.
  Content: () => (
    <>
      <View style={styles.cards}>
        <Card title="Video visit" onPress={ignore}>
          <Text typo={Typography.BodyMobile}>Tomorrow at 9:30 AM</Text>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            Join five minutes early to test your camera.
          </Text>
        </Card>
        <Card title="Spacing">
          {Object.entries(Spacing).map(([name, points]) => (
            <View key={name} style={styles.step}>
              <Text typo={Typography.InfoInfo}>{`${name} ${points}`}</Text>
              <KitView backgroundColor={Color.Blue45} width={points} height={8} />
            </View>
          ))}
        </Card>
        <PeopleLikeMe />
      </View>
      <ZidiruNotifier
        firstBubbleText="Good morning, Ana"
        secondBubbleText="Your **care plan** has news"
        onPress={ignore}
        renderRightSide={(logo) => <Icon name={logo} size={32} />}
      />
      <EmptyState
        illustration={<PrescriptionIcon />}
        title="No prescriptions yet"
        message="What your clinician prescribes will show here."
      />
      <FailedState onRetry={ignore} />
      <ScreenFooter>
        <ZelkButton title="Book the visit" />
        <ZelkButton title="Choose another time" variant={ButtonVariant.Outlined} />
        <ZelkButton title="Not now" variant={ButtonVariant.BlueTextButton} />
      </ScreenFooter>
    </>
  ),
};

/** Wobbles when another answer leaves fewer people. */
function PeopleLikeMe() {
  // Each press divides the number by four until it is 20 or less, then starts over: 1200, 300, 75,
  // 18.75 and back to 1200. The last drop goes below the limit because the check is made before
  // dividing.
  const [people, setPeople] = useState(1200);
  return (
    <Card title="People like me" onPress={() => setPeople(people > 20 ? people / 4 : 1200)}>
      <PLM plm={people} />
    </Card>
  );
}

/**
 * Gap and side padding come from the same spacing scale that the card draws, so a change in the
 * theme moves this layout too.
 */
const styles = StyleSheet.create({
  cards: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin },
  step: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
