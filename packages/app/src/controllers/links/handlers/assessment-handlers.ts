import { findMentalHealthChat, openMentalHealthChat } from '#/common-components/src/health-chat/visit-mental-health';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { runQuestionnaire } from '#/questionnaires/src/run-questionnaire';
import { Routes } from '#/services/src/routes';
import { getSymptomCodeForTreatmentPlan } from '#/treatments/src/records/treatment-plan';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { triggerWebflow } from '#/utils/src/web-flows/trigger-webflow';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';
import { QuestionnaireType } from '#/wire/src/questionnaires';
import { TreatmentType } from '#/wire/src/treatments';
import { getState } from '../../../store/store-holder';
import { isRecord } from '../../../utils/contentful/localise';
import type { UrlHandler } from '../app-url-controller';
import { getChatIdByCondition, navigateToCaseBySymptom, navigateToMentalHealthChat } from '../chat-navigation';
import { isUniversalLinkApplicable } from '../link-kinds';

const log = createLogger('app/src/controllers/links/handlers/assessment-handlers');

const ED = 'erectile_dysfunction';
const BH = 'behavioral_health';

const CONDITION_OF_QUESTIONNAIRE = new Map<string | undefined, string>([
  [QuestionnaireType.ED_ASSESSMENT, ED],
  [QuestionnaireType.ED_REASSESSMENT, ED],
  [QuestionnaireType.BH_ASSESSMENT, BH],
  [QuestionnaireType.BH_REASSESSMENT, BH],
]);

/** Runs a questionnaire in the chat that the link names, or else in the member's chat about that condition. */
export const questionnaireInHandler: UrlHandler = {
  isApplicable: (_, url) => !!url.query.questionnaire && !isUniversalLinkApplicable(url),
  async apply(_, { query }) {
    const type = query.questionnaire?.toLowerCase();
    const condition = CONDITION_OF_QUESTIONNAIRE.get(type);
    const chatId = condition && (query.chatId || getChatIdByCondition(getState(), condition));
    if (!chatId) return;
    const chat = query.chatId || condition !== BH ? { chatId } : await findMentalHealthChat(chatId);
    if (!chat) return;
    // The questions on one's mood are for adults; a child's chat has its own.
    const isAboutChild = 'memberId' in chat && memberProvider.getDependentId(chat.memberId) !== undefined;
    if (chat.chatId && !isAboutChild) await runQuestionnaire(chat.chatId, type);
    else openMentalHealthChat(chat);
  },
};

export const treatmentPlanInHandler: UrlHandler = {
  isApplicable: (_, url) => !!readTreatment(url.query.treatment_type) && !isUniversalLinkApplicable(url),
  async apply(_, { query }) {
    const treatmentType = readTreatment(query.treatment_type);
    const isSameSession = inThisSession();
    const findsChat = !query.chief_case_id && treatmentType === TreatmentType.ERECTILE_DYSFUNCTION;
    const chatId = query.chat_id || (findsChat ? getChatIdByCondition(getState(), ED) : undefined);
    try {
      const chiefCaseId = query.chief_case_id || (chatId && (await api.getCase(chatId)).chief_case_id);
      if (!isSameSession()) return;
      if (!treatmentType || !chiefCaseId) throw new Error('The link leads to no case');
      const symptomCode = getSymptomCodeForTreatmentPlan(treatmentType);
      NavService.navigate(Routes.TreatmentPlanNavigation, { treatmentType, chiefCaseId, symptomCode, chatId });
    } catch (error) {
      // The link itself holds the ids of a case.
      log.error('Could not start treatment plan flow from a link', error);
    }
  },
};

/** Flows that the chat has taken over lead there; the others run as web pages. */
export const webflowInHandler: UrlHandler = {
  isApplicable: (_, url) => !!url.query.webflow && !isUniversalLinkApplicable(url),
  async apply(_, { query: { webflow: webFlowName = '', chatId } }) {
    // Its name would say what the member is treated for.
    log.info('Deep link handler - webflow');
    switch (webFlowName) {
      case WEB_FLOWS.ED_ASSESSMENT:
        return navigateToCaseBySymptom(ED);
      case WEB_FLOWS.BH_ASSESSMENT:
        return navigateToMentalHealthChat();
      case WEB_FLOWS.BH_REFILL:
        return chatId && runQuestionnaire(chatId, QuestionnaireType.BH_REASSESSMENT);
      default: {
        const result = await triggerWebflow(webFlowName);
        const isEligible = isRecord(result) && result.isEligible === true;
        return isEligible && webFlowName === WEB_FLOWS.BC_ASSESSMENT && triggerWebflow(WEB_FLOWS.BC_SUBSCRIPTION);
      }
    }
  },
};

function readTreatment(named: string | undefined): TreatmentType | undefined {
  return Object.values(TreatmentType).find((type) => type === named);
}
