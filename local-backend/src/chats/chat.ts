import type { CaseZelkMdStatus, Doctor, ServerMessage } from '#/wire/src/chat';
import type { SelectedIntent } from '#/wire/src/search';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { resetAll, seeded } from '../core/seeded';
import type { Account } from '../people/accounts';
import type { Said } from './say';
import type { ClinicianVisit, Talk } from './visit';

export interface Chat {
  id: string;
  ownerId: string;
  memberId: string;
  /** Id of the medical case behind the chat. */
  caseId: string;
  type: string;
  subject: string;
  title: string;
  /** Where the chat was begun, unless in the app. */
  source?: 'web';
  visitId: string;
  /** "virtual_doctor" while a clinician has the case. */
  visitType: string;
  /** Oldest first. */
  messages: ServerMessage[];
  lastReadId?: string;
  /** Which interview the chat is, and what was known before its first question. */
  interview?: { script: string; given: string[] };
  status: CaseZelkMdStatus;
  clinicianVisit?: ClinicianVisit;
  stage?: string;
  doctor?: Doctor;
  /** The patient was asked for an insurance, and has none. */
  isUninsured?: boolean;
  /** Of the booked visit, in seconds. */
  visitAt?: number;
  isCheckedIn?: boolean;
  /** In a questionnaire's chat: the id of the message that asked for it. */
  referralId?: string;
  hasResults?: boolean;
  intents?: SelectedIntent[];
  carePlanStatus?: string;
  /** The medicine that was prescribed here and is running out. */
  refillDue?: string;
  /** Where a request to renew something stands once it is with the clinicians. */
  renewal?: 'in_review' | 'to_talk_over' | 'decided';
  caseNote?: string;
  /** Of the newest visit. */
  talk?: Talk;
  /** How many messages there were when the clinician answered last. */
  answeredTo?: number;
  /** What was said last when asked whether something speaks against a medicine. */
  lastMedicineAnswer?: { isClear: boolean; at: number };
  /** Something was written since that may speak against one. */
  isDoubted?: true;
  /** When the first visit ended after the questions on the illness. */
  seenAt?: number;
}

let prepared: () => Chat[] = () => [];

export const chats = seeded(() => prepared());

/** The chats that are there from the start speak with the words of those who lead chats, and so they come from above. */
export function prepareChats(create: () => Chat[]): void {
  prepared = create;
  // Visits are made for them.
  resetAll();
}

/** A questionnaire's chat isn't among them: it belongs to the chat that asked for it. */
export function chatsOf(account: Account): Chat[] {
  return chats.current.filter((chat) => chat.ownerId === account.user._id && !chat.referralId);
}

/** The caller's own chat. Anybody else's doesn't exist for them. */
export function chatOf(account: Account, id: string | undefined): Chat {
  const own = chats.current.find((chat) => chat.id === id && chat.ownerId === account.user._id);
  return own ?? refuse(404, 'chat_not_found');
}

/** The caller's own chat behind a medical case. The clinic's id of a case is the same with "sf-" before it. */
export function chatOfCase(account: Account, caseId: string | undefined): Chat {
  const ownId = caseId?.replace(/^sf-/, '');
  return chatsOf(account).find((chat) => chat.caseId === ownId) ?? refuse(404, 'no_case');
}

/** People write here, not the interviewer. */
export function isConversation({ visitType }: Chat): boolean {
  return visitType === 'virtual_doctor' || visitType === 'care_team';
}

type StoredMessage = ServerMessage & { _id: string; timestamp: number };

export function addMessage(chat: Chat, said: Said): StoredMessage {
  return store(chat, said);
}

/** The member's messages come from outside, and may hold anything. */
export function addAnswer(chat: Chat, answer: ServerMessage): StoredMessage {
  return store(chat, { ...answer, sender_id: chat.ownerId });
}

function store(chat: Chat, message: ServerMessage): StoredMessage {
  const stored = { ...message, _id: newId('message'), timestamp: clock.now() };
  chat.messages.push(stored);
  return stored;
}

export function unreadMessages(chat: Chat): ServerMessage[] {
  const read = chat.messages.findIndex((message) => message._id === chat.lastReadId);
  return chat.messages.slice(read + 1).filter((message) => message.sender_id !== chat.ownerId);
}
