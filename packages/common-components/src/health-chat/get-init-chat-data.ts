import { getSearchSession } from '#/decorators/src/search-session';
import type { InitialMessage } from '#/wire/src/chat';
import { type IntentResult, IntentResultAction } from '#/wire/src/search';
import { titleOf } from '../search/search-item';
import type { InitChatData } from './chat-route-params';

export const InitChatDataType = { Anamnestic: 'anamnestic', PreHealthChat: 'pre_health_chat' } as const;
export const InitChatDataSubject = { IntentPicker: 'intent_picker' } as const;

export const NEW_PRIMARY_CARE_CHAT: InitChatData = { type: 'primary_care', subject: 'primary_care', source: 'app' };

export const NEW_URGENT_CARE_CHAT: InitChatData = {
  type: InitChatDataType.PreHealthChat,
  subject: 'urgent_care',
  isPreHealthChat: true,
};

interface Choice {
  selection: IntentResult;
  userId: string | undefined;
  memberId?: string;
  /** Laid over what is built. */
  data?: InitChatData;
}

/** The new case that a result of the symptom search starts. Behavioural health has a chat of its own, and throws here. */
export function getInitChatData({ data, selection, userId, memberId }: Choice): InitChatData {
  const { action, code, name } = selection;
  const newCase = (type: string, subject: string, message: Omit<InitialMessage, 'userInitiated'>): InitChatData => ({
    type,
    subject,
    selection,
    messages: [{ ...message, sender_id: userId, userInitiated: true }],
    member_id: memberId,
    search_session_id: getSearchSession()?.id,
    ...data,
  });
  const { Anamnestic, PreHealthChat } = InitChatDataType;

  switch (action) {
    case IntentResultAction.PrimaryCare:
      return { ...NEW_PRIMARY_CARE_CHAT };
    case IntentResultAction.StartHealthDialogue:
      return newCase(Anamnestic, code, { type: 'symptom', data: { [code]: true }, userSelection: titleOf(name) });
    case IntentResultAction.ChooseChiefComplaint:
    case IntentResultAction.Covid:
      return newCase(PreHealthChat, InitChatDataSubject.IntentPicker, { type: 'condition', data: { [code]: true } });
    case IntentResultAction.SubAcute:
      return newCase(PreHealthChat, InitChatDataSubject.IntentPicker, { type: 'text', data: { text: 'placeholder' } });
    default:
      throw new Error('Invalid intent type');
  }
}
