/*
 * Draws the pair of gauges and the disclaimer that both the chat's card and the results screen
 * use. The gauges come from one table of scales, and pressing a gauge's label opens a notice with
 * that scale's explanation. The disclaimer is separate, so each caller can place it where it
 * likes.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import type { ScoreCardData } from '#/wire/src/messages/results';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { showNotice } from '../utils/popups';
import { CircleScore } from './circle-score';

/**
 * The first word finds the score, range and explanation, the second begins the names of the texts:
 * "anxiety" reads anxietyLabel and anxietyMessage. The order is that on screen.
 */
const GAUGES = [
  ['gad7', 'anxiety'],
  ['phq9', 'depression'],
] as const;

/** The heading, and under it anxiety beside depression. */
export function Gauges({ scores, ranges, content = {} }: ScoreCardData) {
  return (
    <>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {content.header}
      </Text>
      <View style={styles.gauges}>
        {GAUGES.map(([scale, name]) => (
          <CircleScore
            key={scale}
            label={content.score?.[`${name}Label`]}
            title={content.score?.[`${name}Message`]}
            score={scores?.[scale]}
            max={ranges?.[scale]?.max}
            onInfoPress={() => showNotice({ ...content.scoreInfo?.[scale], showClose: true })}
          />
        ))}
      </View>
    </>
  );
}

/** What scores are not. That the member was shown it is recorded. */
export function ScoresDisclaimer({ text = '' }: { text?: string }) {
  // Reports on mounting and again only if the text changes, not at every render.
  useEffect(() => {
    void Container.getInstance(Ids.Analytics).trackDisclaimerView(DisclaimerTargets.MENTAL_HEALTH_RESULTS, text);
  }, [text]);
  return (
    <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  gauges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
});
