import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { StepProps } from './select-model';
import { getSummaryTextFromMedication } from './select-texts';
import { StepPage } from './step-page';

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
  const line = { borderColor: colorFromTheme(useTheme(), Color.TextGeneral) };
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
      onContinue={() => model.onContinueButtonPressed()}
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
      {WAY.map((step, index) => (
        <View key={step} style={styles.step}>
          {index < DONE ? <Icon name="checkedCircle" size={24} /> : <View style={[styles.open, line]} />}
          <Text typo={index === DONE ? Typography.BodyMobileBold : Typography.BodyMobile}>{text(step)}</Text>
        </View>
      ))}
    </StepPage>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.betweenCards },
  open: { width: 20, height: 20, margin: 2, borderWidth: 2, borderRadius: 10 },
  step: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
});
