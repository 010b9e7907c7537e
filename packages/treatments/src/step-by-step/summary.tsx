import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { AnimatedProgressSection } from '#/common-components/src/animated-progress/animated-progress-section';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { StepProps } from './select-model';
import { getSummaryTextFromMedication } from './select-texts';
import { StepPage } from './step-page';
import { SummaryExitCodes } from './treatment-steps';

const text = (key: KeyAfter<'treatmentSelect.summary.'>) =>
  Container.getInstance(Ids.Content).getString(`treatmentSelect.summary.${key}`);

/** The way to a treatment. The first two are done here. */
const WAY = [
  'assessment_questions',
  'treatment_preferences',
  'account_setup',
  'payment_info',
  'doctor_consultation',
] as const;
const DONE = 2;

export const Summary = observer(function Summary({ model }: StepProps) {
  const { preferences, selectedMedication } = model;
  if (!preferences || !selectedMedication) return null;
  const { shipping, quantity } = preferences;
  const { medicationText, quantityText, recurringText } = getSummaryTextFromMedication(
    shipping,
    quantity,
    selectedMedication,
  );
  return (
    <StepPage
      title={text('steps_away')}
      subtitle={text('order_summary')}
      onContinue={() => model.getNextScreen(SummaryExitCodes.CONTINUE)}
    >
      <Card title={medicationText}>
        <View style={styles.row}>
          <Text typo={Typography.BodyMobile}>{quantityText}</Text>
          <Text typo={Typography.BodyMobileBold}>{recurringText}</Text>
        </View>
      </Card>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {text('whats_next')}
      </Text>
      <View>
        {WAY.map((step, index) => (
          <View key={step} style={styles.step}>
            <AnimatedProgressSection index={index} reached={2 * DONE} isLast={index === WAY.length - 1} />
            <Text typo={index === DONE ? Typography.BodyMobileBold : Typography.BodyMobile} style={styles.text}>
              {text(step)}
            </Text>
          </View>
        ))}
      </View>
    </StepPage>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.betweenCards },
  step: { flexDirection: 'row', gap: Spacing.betweenCards },
  text: { flex: 1, minHeight: 44 },
});
