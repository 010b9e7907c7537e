import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import { Spacing } from '#/theme/src/spacing';
import type { ScoreCardData } from '#/wire/src/messages/results';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { CircleScore } from './circle-score';

const GAUGES = [
  ['gad7', 'anxiety'],
  ['phq9', 'depression'],
] as const;

/** The scores of anxiety and depression, as the chat's results show them. */
export function BhResultsPlain({ cardData: { scores, ranges, content = {} } }: { cardData: ScoreCardData }) {
  const { header, footer = '', score: texts, scoreInfo } = content;
  useEffect(() => {
    void Container.getInstance(Ids.Analytics).trackDisclaimerView(DisclaimerTargets.MENTAL_HEALTH_RESULTS, footer);
  }, [footer]);

  return (
    <View style={styles.column}>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {header}
      </Text>
      <View style={styles.gauges}>
        {GAUGES.map(([scale, name]) => (
          <CircleScore
            key={scale}
            label={texts?.[`${name}Label`]}
            title={texts?.[`${name}Message`]}
            score={scores?.[scale]}
            max={ranges?.[scale]?.max}
            onInfoPress={() => explain(scoreInfo?.[scale])}
          />
        ))}
      </View>
      <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
        {footer}
      </Text>
    </View>
  );
}

function explain({ title, body }: { title?: string; body?: string } = {}): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    title: title || content.getString('questionnaires.error.title', 'Something went wrong'),
    body: body || content.getLongString('questionnaires.error.body', 'Please try again later.'),
    showClose: true,
    primaryButtonTitle: content.getString('common.close'),
    primaryButtonBackgroundColor: Color.QuestionnaireSubmitButton,
    onPressPrimary: (close) => close(),
  });
}

const styles = StyleSheet.create({
  column: { gap: Spacing.inGroup },
  gauges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
});
