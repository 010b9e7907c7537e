import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { fieldsOf } from '#/utils/src/fields-of';
import { createLogger } from '#/utils/src/logging/create-logger';
import { triggerWebflow } from '#/utils/src/web-flows/trigger-webflow';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';
import { type ChatStartRecord, NetworkMessageTypes } from '#/wire/src/chat';
import type { ModalPage } from '#/wire/src/messages/chat-content-modal';
import type { OutcomeData } from '#/wire/src/messages/given-answer';
import { TreatmentType } from '#/wire/src/treatments';
import type { SideEffect } from '../../chat-infra/messages/message-type';
import type { MessageOf } from '../../chat-infra/messages/screen-message';
import type { UISideEffectTypes } from '../../constants';
import { type ModalSubtype, UIChatContentModalSubtypes as Subtypes } from './chat-content-modal-converter';

const log = createLogger('chat/src/chat-messages/chat-content-modal/chat-content-modal');

type Modal = typeof UISideEffectTypes.CHAT_CONTENT_MODAL;

interface Opening {
  message: MessageOf<Modal>;
  chat: ChatStartRecord | undefined;
  answer: (fields?: { value: unknown } | { data: OutcomeData }) => void;
  goToUrgentCare: (() => void) | undefined;
}

/** Each ends when its page is done with or gone. */
const pages: Record<ModalSubtype, (opening: Opening) => Promise<void>> = {
  [Subtypes.SUCCESS_SCREEN]: navigateToSuccessScreen,
  [Subtypes.INTRO_SCREEN]: navigateToIntroScreen,
  [Subtypes.PC_WELCOME_SCREEN]: navigateToPcWelcomeScreen,
  [Subtypes.PC_WELCOME_SCREEN_V2]: navigateToPcWelcomeScreen,
  [Subtypes.PC_WAITING_ROOM]: navigateToPcWaitingRoom,
  [Subtypes.ASSESSMENT_WEBFLOW]: navigateToAssessment,
  [Subtypes.TREATMENT_PREFERENCES]: navigateToTreatmentPreferences,
  [Subtypes.ASSESSMENT_REJECTED]: navigateToRejectedScreen,
};

const treatments = new Map<string | undefined, { webflowName: string; treatmentType: TreatmentType }>([
  ['erectile_dysfunction', { webflowName: WEB_FLOWS.ED_ASSESSMENT, treatmentType: TreatmentType.ERECTILE_DYSFUNCTION }],
]);

/** Opens the page that the server asks for, and answers for the member when they are done with it. */
export const ChatContentModal: SideEffect<Modal> = async (message, done, onAnswer, _id, chat, _user, extra) => {
  const answer: Opening['answer'] = (fields) => onAnswer(message._id, { type: NetworkMessageTypes.ANSWER, ...fields });
  await pages[message.subtype]({ message, chat, answer, goToUrgentCare: extra?.goToUrgentCare });
  done();
};

/** The conversation is over: the page has no way on. */
async function navigateToSuccessScreen({ message: { contentData } }: Opening): Promise<void> {
  if (!contentData) return log.error('The success page names no content');
  try {
    const data = Container.getInstance(Ids.Content).getResolvedEntryFields(contentData);
    if (!data) {
      const details = { dataType: contentData.type, dataCode: contentData.code };
      return log.error('Error! Could not get success page data ', undefined, details);
    }
    const onCancel = () => NavService.navigate(Routes.ChatsTab);
    await showUntilDone(() => NavService.navigate(Routes.SuccessScreen, { data, onCancel }));
  } catch (error) {
    log.error('Error! Something went wrong when trying to navigate to success screen ', error);
  }
}

async function navigateToIntroScreen({ message, answer, goToUrgentCare }: Opening): Promise<void> {
  const page = await showUntilDone(({ onDone }) =>
    NavService.navigate(Routes.IntroScreen, { ...pageOf(message.data), goToUrgentCare, onDone }),
  );
  if (page) answer();
  page?.leave();
}

async function navigateToPcWelcomeScreen({ message, answer, goToUrgentCare }: Opening): Promise<void> {
  const { data, subtype } = message;
  const { urgentCareCtaButtonTitle, urgentCareCtaButton } = data;
  const route = subtype === Subtypes.PC_WELCOME_SCREEN_V2 ? Routes.PcWelcomeScreenV2 : Routes.PcWelcomeScreen;
  const params = { ...pageOf(data), data, urgentCareCtaButtonTitle, urgentCareCtaButton, goToUrgentCare };
  const page = await showUntilDone(({ onDone }) => NavService.navigate(route, { ...params, onDone }));
  if (page) answer();
  page?.leave();
}

/** The waiting room closes itself. */
async function navigateToPcWaitingRoom({ message: { data, chatId }, chat, answer }: Opening): Promise<void> {
  const { secondaryButtonTitle, secondaryButtonAction } = data;
  const params = { ...pageOf(data), secondaryButtonTitle, secondaryButtonAction, chatId, chat };
  const room = await showUntilDone<unknown>(({ onDone }) =>
    NavService.navigate(Routes.PcWaitingRoom, { ...params, onDone }),
  );
  if (room) answer({ value: room.result });
}

async function navigateToAssessment({ message: { chiefComplaint }, answer }: Opening): Promise<void> {
  const webflowName = treatments.get(chiefComplaint)?.webflowName;
  if (!webflowName) return log.error('No webflow available for chief complaint');
  answerWithAssessment(await triggerWebflow(webflowName), answer);
}

async function navigateToTreatmentPreferences({ message, answer }: Opening): Promise<void> {
  const { chiefComplaint, chatId, chiefCaseId } = message;
  if (!chiefComplaint) return log.error('The treatment preferences name no chief complaint');
  const treatmentType = treatments.get(chiefComplaint)?.treatmentType;
  const params = { treatmentType, chatId, chiefCaseId, showTreatmentPreferences: true };
  // The flow has closed itself when it cancels.
  const flow = await showUntilDone<'chosen' | 'canceled'>(({ onDone }) =>
    NavService.navigate(Routes.TreatmentPlanNavigation, {
      ...params,
      onDone: () => onDone('chosen'),
      onCancel: () => onDone('canceled'),
    }),
  );
  if (flow?.result === 'chosen') answer();
}

async function navigateToRejectedScreen({ message: { data, chiefComplaint }, answer }: Opening): Promise<void> {
  const params = { enableAssessment: data.enableAssessment, webflowName: treatments.get(chiefComplaint)?.webflowName };
  const page = await showUntilDone<unknown>(({ onDone, leave }) =>
    NavService.navigate(Routes.AssessmentRejectedScreen, { ...params, onDone, onCancel: leave }),
  );
  if (page && !answerWithAssessment(page.result, answer)) page.leave();
}

function pageOf({ title, description, headerTitle, buttonTitle, image, textAlignment, analyticsName }: ModalPage) {
  return { title, description, headerTitle, buttonTitle, image, textAlignment, analyticsName };
}

/** False, and no answer, for a web flow that ended without a result. */
function answerWithAssessment(outcome: unknown, answer: Opening['answer']): boolean {
  const { result, funnel_data: told, ...rest } = fieldsOf(outcome);
  if (!result) return false;
  const funnel_data = told ? fieldsOf(told) : undefined;
  saveFunnelData(funnel_data);
  answer({ data: { ...rest, result, funnel_data } });
  return true;
}

function saveFunnelData(funnelData: Record<string, unknown> | undefined): void {
  Container.getInstance(Ids.UserProvider).lastWebflowFunnelData = funnelData;
}
