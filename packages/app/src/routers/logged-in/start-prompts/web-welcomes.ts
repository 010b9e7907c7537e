import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { api } from '#/drelmpy-http-api-client/src/api';
import { topScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { UserFlag } from '#/wire/src/users';
import { setFlags } from '../../../actions/user/user-actions';
import { CAMPAIGNS_LIST } from '../../../services/onboarding/launch-campaigns';
import type { ListedChat } from '../../../store/chats/listed-chat';
import { dispatch, getState } from '../../../store/store-holder';
import { sawEdWelcome, sawPCWelcome, sawUCWelcome } from '../../../store/user/user-selectors';
import { navigateToChatById } from '../../../web-flows/navigate-to-chat-by-id';
import type { Lifecycle } from '../../lifecycle';

const log = createLogger('app/src/routers/logged-in/start-prompts/web-welcomes');

// Somebody who began a chat on the website is led on to it in the app.

const CHAT_SOURCES = { PRESHARE_FROM_WEB: 'preshare_from_web', WEB: 'web' } as const;

/** At every start, until the campaign's chat has moved on. */
export function navigateToHealthChatIfNeeded(chats: ListedChat[]): void {
  const campaigns: unknown[] = Object.values(CAMPAIGNS_LIST);
  const chat = chats.find(
    ({ condition, source }) => campaigns.includes(condition) && source === CHAT_SOURCES.PRESHARE_FROM_WEB,
  );
  if (!chat) return;
  const { _id: chatId, visitId, unreadCount, condition: subject } = chat;
  navigateToHealthChat({ chatId, visitId, unreadCount, subject }, false);
}

export function navigateToTreatmentWelcomeIfNeeded(chats: ListedChat[]): void {
  if (sawEdWelcome(getState())) return;
  const chat = chats.find((chat) => chat.condition === 'erectile_dysfunction' && isFromWeb(chat));
  const source = chat?.source ?? '';
  if (!chat || !(source === 'treatment.preferences' || source.startsWith('preshare'))) return;
  NavService.navigate(Routes.TreatmentWelcomeScreen, { chatId: chat._id, chatStage: source.replace(/\..*/, '') });
  if (topScreen()?.name !== Routes.TreatmentWelcomeScreen) return;
  api.setUserFlag(UserFlag.SAW_ED_WELCOME, 1).catch((error) => log.warn('A welcome was not noted', error));
  dispatch(setFlags({ [UserFlag.SAW_ED_WELCOME]: 1 }));
}

/** Only the first urgent-care chat counts: whoever has begun one in the app since needs no welcome. */
export async function navigateToUrgentCareWelcomeIfNeeded(chats: ListedChat[], phase: Lifecycle): Promise<void> {
  const chat = chats.find(({ type }) => type === 'anamnestic');
  if (sawUCWelcome(getState()) || !chat || !isFromWeb(chat)) return;
  await welcomeOnce(UserFlag.SAW_UC_WELCOME, phase, () =>
    NavService.navigate(Routes.UrgentCareWelcomeScreen, { chatId: chat._id }),
  );
}

export async function navigateToPrimaryCareIfNeeded(chats: ListedChat[], phase: Lifecycle): Promise<void> {
  const chat = chats.find((chat) => chat.type === 'primary_care' && isFromWeb(chat));
  if (sawPCWelcome(getState()) || !chat) return;
  await welcomeOnce(UserFlag.SAW_PC_WELCOME, phase, () => navigateToChatById(chat._id));
}

const isFromWeb = ({ chatSource }: ListedChat) => chatSource === CHAT_SOURCES.WEB;

/** The backend notes the welcome first, so that no other device shows it again. */
async function welcomeOnce(flag: UserFlag, phase: Lifecycle, open: () => void): Promise<void> {
  await api.setUserFlag(flag, 1);
  if (!phase.isLive) return;
  dispatch(setFlags({ [flag]: 1 }));
  open();
}
