/*
 * Asks the member to take a new assessment for an existing plan. The button closes the screen
 * first and only then triggers the plan's web flow, with the chat's id passed along. The header
 * names the symptom that belongs to the plan's treatment type.
 */
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { useClosing } from '#/zelkui/src/dialog/use-closing';
import { triggerWebflowForTreatmentPlan } from '../plan/assessment';
import { getSymptomNameByTreatmentType } from '../texts/treatments';
import { Notice } from './notice';

const log = createLogger('treatments/src/assessment/take-assessment-screen');

function TakeAssessment({ treatmentPlan, chatId }: ParamsOf<typeof Routes.TakeAssessmentScreen>) {
  const close = useClosing();
  // Runs after the screen has closed, when nothing here is left to show an error. The catch
  // therefore logs the failure, which would otherwise end as an unhandled rejection.
  const start = () =>
    triggerWebflowForTreatmentPlan(treatmentPlan, 'enable_assessment', chatId).catch((error) =>
      log.warn('An assessment led to no new plan', error),
    );
  return (
    <Notice
      icon="pillsWithWarn"
      header={getSymptomNameByTreatmentType(treatmentPlan.treatmentType)}
      texts="treatmentPlan.takeAssessmentScreen"
      body={Container.getInstance(Ids.Content).getString('treatmentPlan.takeAssessmentScreen.message')}
      onPress={() => close({ after: start })}
    />
  );
}

/** The member’s condition has changed, so the plan needs a new assessment. */
export const TakeAssessmentScreen = mapNavigationToProps(Routes.TakeAssessmentScreen, ['treatmentPlan', 'chatId'])(
  TakeAssessment,
);
