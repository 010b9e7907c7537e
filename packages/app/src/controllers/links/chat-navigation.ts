import type { ChatRouteParams } from '#/common-components/src/health-chat/chat-route-params';
import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { NewestRun } from '#/utils/src/async/newest-run';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ChatType, type ServerCase } from '#/wire/src/chat';
import { getChats3 } from '../../store/chats/chats-selectors';
import { getState } from '../../store/store-holder';

const log = createLogger('app/src/controllers/links/chat-navigation');

/** A renewal whose last message has one of these sources can't be continued. */
const ENDED_RENEWALS = ['renew_rx.no_prescriptions', 'preshare.expired_preshare'];

/** Of two links that wait for the chat list, the later one opens its chat; after a logout neither does. */
const openings = new NewestRun();

resetAtLogout(() => openings.drop());

/** Opens a chat over the home tab, once the backend has confirmed that it is the member's. Else shows the chats tab. */
export async function navigateToChatAndTriggerButtonPress(
  chatId: string,
  params: ChatRouteParams = {},
  beforeOpening?: () => void,
): Promise<void> {
  const isNewest = openings.start();
  NavService.navigate(Routes.HomeTab);
  const chats = await fetchChats();
  if (!isNewest()) return;
  if (chats.some(({ id }) => id === chatId)) {
    beforeOpening?.();
    NavService.navigate(Routes.AppChat, { chatId, ...params });
  } else {
    NavService.navigate(Routes.ChatsTab);
    log.warn('unable to match chat Id');
  }
}

export async function navigateToCareTeamChat(): Promise<void> {
  const isNewest = openings.start();
  try {
    const chat = (await fetchChats()).find(({ type }) => type === ChatType.CareTeam);
    if (!isNewest()) return;
    NavService.navigate(Routes.ChatsTab);
    if (!chat) throw new Error('Unable to find care team chat');
    NavService.navigate(Routes.AppChat, { chatId: chat.id });
  } catch (error) {
    log.error('Error in navigateToCareTeamChat', error);
  }
}

/** Starts a case only where the member has none of this subject. */
export function navigateToCaseBySymptom(subject: string): void {
  const chat = getChats3(getState()).find(({ condition }) => condition === subject);
  const params: ChatRouteParams = chat
    ? { chatId: chat._id }
    : { initChatData: { type: 'post_anamnestic', subject, source: 'app' } };
  NavService.navigate(Routes.HomeTab);
  NavService.navigate(Routes.AppChat, { ...params, onCancel: () => NavService.navigate(Routes.ChatsTab) });
}

/** Continues a renewal that no clinician has yet, or else offers a new one. */
export function navigateToRenewRxLandingPage(): void {
  const chat = getChats3(getState()).find(
    ({ type, shared_to_doctor, source = '' }) =>
      type === 'renew_rx' && shared_to_doctor === false && !ENDED_RENEWALS.includes(source),
  );
  if (!chat) {
    NavService.navigate(Routes.RenewPrescriptionLandingPage, {});
    return;
  }
  const { _id: chatId, visitId, condition: subject, unreadCount } = chat;
  navigateToHealthChat({ chatId, visitId, subject, unreadCount });
}

/** The newer home tab doesn't keep every chat in the store, so the backend is asked there. */
export async function getResolvedChatIdByCaseId(caseId: string | undefined): Promise<string | undefined> {
  if (!caseId) return undefined;
  return ld.readFlag('enable-visit-intake-home-tab', false) ? getChatIdByCaseIdV2(caseId) : getChatIdByCaseId(caseId);
}

function getChatIdByCaseId(caseId: string): string | undefined {
  return getChats3(getState()).find(({ chief_case_id }) => chief_case_id === caseId)?._id;
}

async function getChatIdByCaseIdV2(caseId: string): Promise<string | undefined> {
  return (await fetchChats()).find(({ chief_case_id }) => chief_case_id === caseId)?.id;
}

async function fetchChats(): Promise<ServerCase[]> {
  const { cases } = await api.getCasesWithContent({ content: true, get_onboarding_cases: true });
  return cases;
}
