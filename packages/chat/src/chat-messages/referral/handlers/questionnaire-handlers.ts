import { runQuestionnaire } from '#/questionnaires/src/run-questionnaire';
import { ReferralWidgetActionTypes, RerouteWidgetsActionTypes } from '#/wire/src/messages/referral';
import { QuestionnaireType } from '#/wire/src/questionnaires';
import { handlerFor, type ReferralHandlerContext } from './referral-handler';

export const bhRefillHandler = handlerFor(RerouteWidgetsActionTypes.bh_refill, (context) =>
  run(QuestionnaireType.BH_REASSESSMENT, context),
);

export const bhAssessmentHandler = handlerFor(RerouteWidgetsActionTypes.bh_assessment, (context) =>
  run(QuestionnaireType.BH_ASSESSMENT, context),
);

export const questionnaireHandler = handlerFor(ReferralWidgetActionTypes.questionnaire, (context) =>
  run(context.action.questionnaire_id, context),
);

async function run(type: string | undefined, { chatId, messageId, disableWidget }: ReferralHandlerContext) {
  if (chatId && (await runQuestionnaire(chatId, type, true, messageId)) !== null) disableWidget();
}
