import { api } from '#/drelmpy-http-api-client/src/api';
import { topScreen } from '#/navigation/src/launch-screen';
import { replaceOwnRoute } from '#/navigation/src/leave-own-route';
import { runQuestionnaire } from '#/questionnaires/src/run-questionnaire';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { QuestionnaireType } from '#/wire/src/questionnaires';
import { TreatmentPlanStatus, TreatmentType } from '#/wire/src/treatments';
import { isLive } from '../flow/choose-plan';
import { type TreatmentPlan, TreatmentPlanActionRequiredType, TreatmentSymptom } from '../records/treatment-plan';
import { showGenericProcessFailedPopup, showNoAssessmentPopup } from './popups';
import { TreatmentPlanService } from './treatment-plan-service';

const log = createLogger('treatments/src/plan/assessment');

/**
 * Runs the questionnaire that a plan needs, or says that there is none for its treatment. Once it is answered, a copy of
 * the plan goes to the clinician, and the flow opens again in the place of the screen that asked for it.
 */
export async function triggerWebflowForTreatmentPlan(
  plan: TreatmentPlan,
  type: TreatmentPlanActionRequiredType,
  chatId = '',
): Promise<void> {
  const isReassessment = type === TreatmentPlanActionRequiredType.REASSESSMENT_REQUIRED;
  const isAssessment = type === TreatmentPlanActionRequiredType.ENABLE_ASSESSMENT;
  if (plan.treatmentType !== TreatmentType.ERECTILE_DYSFUNCTION || !(isAssessment || isReassessment)) {
    void showNoAssessmentPopup();
    throw new Error('no webflow provided');
  }
  const asking = topScreen()?.key;
  const questionnaire = isAssessment ? QuestionnaireType.ED_ASSESSMENT : QuestionnaireType.ED_REASSESSMENT;
  if ((await runQuestionnaire(chatId, questionnaire)) === null) return;
  const isSameSession = inThisSession();
  await copyPlan();

  async function copyPlan(isRepeated = false): Promise<void> {
    try {
      const status = isAssessment ? TreatmentPlanStatus.PENDING : undefined;
      if (!isRepeated || !(await hasCopy(plan))) {
        await TreatmentPlanService.cloneTreatmentPlan({ planId: plan.id, status });
      }
    } catch (error) {
      log.error('A treatment plan was not copied after its assessment', error);
      // The answers are kept, so only the copy is made again.
      if (isSameSession()) void showGenericProcessFailedPopup(() => void copyPlan(true).catch(() => {}));
      throw error;
    }
    const symptomCode = TreatmentSymptom.ERECTILE_DYSFUNCTION;
    replaceOwnRoute(asking, Routes.TreatmentPlanNavigation, { chiefCaseId: plan.caseId, symptomCode, chatId });
  }
}

/** The copy may have been made although its reply got lost. A second one would be offered, and paid, beside it. */
async function hasCopy({ id, caseId }: TreatmentPlan): Promise<boolean> {
  return (await api.getUserTreatmentPlans(caseId)).some((other) => other.id !== id && isLive(other));
}
