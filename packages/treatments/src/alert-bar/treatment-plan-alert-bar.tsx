/*
 * Shows the state of a treatment plan as a coloured bar. The plan and its subscription are first
 * reduced to a bar type, which then selects the texts, the button label and the background. The
 * bar keeps no state and leaves it to its caller what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { TextLink } from '#/common-components/src/search/text-link';
import { Spacing } from '#/theme/src/spacing';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { PlanSubscription, TreatmentPlan } from '../records/treatment-plan';
import { getAlertBarTypeForTreatmentPlan, getTreatmentPlanAlertBarContentObject } from './alert';

interface TreatmentPlanAlertBarProps {
  treatmentPlan: TreatmentPlan;
  subscription?: PlanSubscription;
  onPress: () => void;
}

/** What the plan waits for, with the one thing that the member can do about it. */
export function TreatmentPlanAlertBar({ treatmentPlan, subscription, onPress }: TreatmentPlanAlertBarProps) {
  const theme = useTheme();
  const type = getAlertBarTypeForTreatmentPlan(treatmentPlan, subscription);
  // Without a type nothing is rendered, not even an empty bar. The return must stay below
  // useTheme, since React needs the same hooks in the same order on every render.
  if (!type) return null;
  // A plan without a subscription passes undefined as the end of its period.
  const { title, message, buttonText, backgroundColor } = getTreatmentPlanAlertBarContentObject(
    type,
    treatmentPlan,
    subscription?.currentPeriodEnd,
  );
  return (
    <View role="status" style={[styles.bar, { backgroundColor: colorFromTheme(theme, backgroundColor) }]}>
      <Text typo={Typography.BodyMobileBold} align="center">
        {title}
      </Text>
      {message && (
        <Markdown typo={Typography.InfoInfo} textAlign="center">
          {message}
        </Markdown>
      )}
      {buttonText && <TextLink title={buttonText} onPress={onPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    gap: Spacing.tight,
    paddingHorizontal: Spacing.margin,
    paddingVertical: Spacing.inCard,
  },
});
