import { StyleSheet, View } from 'react-native';
import { ChatCardWidget } from '#/common-components/src/chat-cards/chat-card-widget';
import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';
import { TreatmentPlanAction } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { urlOf } from '../../utils/content-text';
import type { TreatmentPlan } from './treatment-plan-widget-converter';

export function TreatmentPlanWidget({ data: plan, chatId }: BubbleProps<typeof UICanvasTypes.TREATMENT_PLAN_WIDGET>) {
  const content = Container.getInstance(Ids.Content);
  const label =
    plan.button.action.type === TreatmentPlanAction.WEB_FLOW
      ? content.getString('treatmentPlanWidget.reassessment.button.text')
      : content.getString('treatmentPlanWidget.button.text');
  return (
    <View style={styles.card}>
      <ChatCardWidget
        headerData={{
          leftIcon: <SymptomIcon uri={urlOf(content.getSymptom(plan.symptomCode).svgImage)} size={50} />,
          title: content.getString('treatmentPlanWidget.title', ''),
          subtitle: plan.symptomName ?? '',
        }}
        contentComponent={<TreatmentPillsList items={plan.items} />}
        buttonData={{ text: label ?? '', onPress: () => openPlan(plan, chatId) }}
      />
    </View>
  );
}

function TreatmentPillsList({ items }: Pick<TreatmentPlan, 'items'>) {
  return (
    <View style={styles.lines}>
      {items.map(({ text }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may read the same, and the list never changes.
        <View key={index} style={styles.line}>
          <Icon name="pills" size={24} color={Color.TextSecondary} />
          <Text typo={Typography.BodyMobile} style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** After a reassessment the plan opens above the questionnaire, which then goes: back from the plan leads to the chat. */
function openPlan({ button, chiefCaseId, symptomCode }: TreatmentPlan, chatId: string | undefined): void {
  const { type, name } = button.action;
  const showPlan = () => NavService.navigate(Routes.TreatmentPlanNavigation, { chiefCaseId, symptomCode, chatId });
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.VIEW_TREATMENT_PLAN_WIDGET, {
    planName: symptomCode,
  });
  if (type === TreatmentPlanAction.IN_APP_NAVIGATION) showPlan();
  if (type !== TreatmentPlanAction.WEB_FLOW) return;
  void showUntilDone(({ leave }) =>
    NavService.navigate(Routes.Questionnaire, {
      chatId,
      questionnaire_type: name || WEB_FLOWS.ED_REASSESSMENT,
      onCancel: leave,
      finishQuestionnaire: () => {
        showPlan();
        leave();
      },
    }),
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, marginVertical: Spacing.inGroup },
  lines: { gap: Spacing.betweenCards },
  line: { flexDirection: 'row', gap: Spacing.betweenCards },
  text: { flex: 1 },
});
