import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { triggerWebflowForTreatmentPlan } from '../plan/assessment';
import { getSymptomNameByTreatmentType } from '../texts/treatments';
import { Notice } from './notice';

const log = createLogger('treatments/src/assessment/take-assessment-screen');

function TakeAssessment({ treatmentPlan, chatId }: ParamsOf<typeof Routes.TakeAssessmentScreen>) {
  const leave = useLeaveOwnRoute();
  const start = () => {
    leave();
    triggerWebflowForTreatmentPlan(treatmentPlan, 'enable_assessment', chatId).catch((error) =>
      log.warn('An assessment led to no new plan', error),
    );
  };
  return (
    <Notice
      icon="pillsWithWarn"
      header={getSymptomNameByTreatmentType(treatmentPlan.treatmentType)}
      texts="treatmentPlan.takeAssessmentScreen"
      body={Container.getInstance(Ids.Content).getString('treatmentPlan.takeAssessmentScreen.message')}
      onPress={start}
    />
  );
}

/** The member’s condition has changed, so the plan needs a new assessment. */
export const TakeAssessmentScreen = mapNavigationToProps(Routes.TakeAssessmentScreen, ['treatmentPlan', 'chatId'])(
  TakeAssessment,
);
