import { View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { ScoreCardData } from '#/wire/src/messages/results';
import { Gauges, ScoresDisclaimer } from './gauges';

/** The scores of anxiety and depression, as the chat's results show them. */
export function BhResultsPlain({ cardData }: { cardData: ScoreCardData }) {
  return (
    <View style={{ gap: Spacing.inGroup }}>
      <Gauges {...cardData} />
      <ScoresDisclaimer text={cardData.content?.footer} />
    </View>
  );
}
