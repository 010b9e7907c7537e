/*
 * Builds the actions that change the stored chats, the data of the active chat and a counter. The
 * creators only wrap their arguments in a plain action; nothing changes until the result is
 * dispatched. Those that concern one chat name it by `caseId` in the payload, apart from
 * `addCase`, which carries the whole start record, and `setActiveChatData`, which works with
 * separate ids.
 */
import type { ChatStartRecord, ServerCase } from '#/wire/src/chat';
import {
  ADD_CASE,
  DECREMENT_ZelkMD_COUNTER,
  INCREMENT_ZelkMD_COUNTER,
  REFRESH_CHAT,
  REMOVE_CHAT,
  SET_ACTIVE_CHAT_DATA,
  SET_ACTIVE_VISIT,
  SET_CHATS,
  SET_HIDDEN,
  SET_HOME_METADATA,
  SET_HUBERO_REQUEST_TOKEN,
} from '../store/action-types';
import { defineAction } from '../store/define-action';

export const setChats = defineAction(SET_CHATS, (cases: ServerCase[]) => ({ payload: { cases } }));

/** Tells of a chat that was started on a new case. */
export const addCase = defineAction(ADD_CASE, (newCase: ChatStartRecord) => ({ payload: { case: newCase } }));

export const removeChat = defineAction(REMOVE_CHAT, (caseId: string) => ({ payload: { caseId } }));

export const setHidden = defineAction(SET_HIDDEN, (caseId: string, isHidden: boolean) => ({
  payload: { caseId, isHidden },
}));

export const setActiveVisit = defineAction(SET_ACTIVE_VISIT, (caseId: string, visitId: string) => ({
  payload: { caseId, visitId },
}));

export const setHuberoRequestToken = defineAction(
  SET_HUBERO_REQUEST_TOKEN,
  (caseId: string, huberoRequestToken: string) => ({ payload: { caseId, huberoRequestToken } }),
);

interface ActiveChatData {
  chatId?: string | null;
  memberId?: string | null;
  /** Absent keeps the one that is known. */
  chiefCaseId?: string | null;
}

/**
 * Picks the three fields by name, so anything else on the object a caller passes stays out of the
 * action.
 */
export const setActiveChatData = defineAction(
  SET_ACTIVE_CHAT_DATA,
  ({ chatId, memberId, chiefCaseId }: ActiveChatData) => ({ payload: { chatId, memberId, chiefCaseId } }),
);

/**
 * Uses null and not absence: an absent `chiefCaseId` would keep the known one, and the active chat
 * would be only partly cleared.
 */
export const nullifyActiveChatData = () => setActiveChatData({ chatId: null, memberId: null, chiefCaseId: null });

export const setHomeMetadata = defineAction(SET_HOME_METADATA, (homeMetadata: unknown) => ({
  payload: { homeMetadata },
}));

/** Says that a message came for the chat, `timestamp` in seconds. */
export const refreshChat = defineAction(REFRESH_CHAT, (caseId: string, timestamp: number) => ({
  payload: { caseId, timestamp },
}));

export const incrementZelkMdCounter = defineAction(INCREMENT_ZelkMD_COUNTER, () => ({}));

export const decrementZelkMdCounter = defineAction(DECREMENT_ZelkMD_COUNTER, () => ({}));
