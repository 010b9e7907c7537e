import { type CaseZelkMdStatus, ChatType, type Doctor, NetworkMessageTypes, type ServerMessage } from '#/wire/src/chat';
import type { SelectedIntent } from '#/wire/src/search';
import type { ClinicianVisit } from '../clinician/visit';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import { medicalQuestion } from '../interviews/medical-question';
import { whoIsItAbout } from '../interviews/who-is-it-about';
import type { Account } from '../people/accounts';
import type { Said } from './say';
import { seedChats } from './seed-chats';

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
  /** A clinician could only say who else can help, and nobody pays for that. */
  isReferredOn?: boolean;
  carePlanStatus?: string;
  /** The medicine that was prescribed here and is running out. */
  refillDue?: string;
  /** Where a request to renew something stands once it is with the clinicians. */
  renewal?: 'in_review' | 'to_talk_over' | 'decided';
  /** Once the talk about the renewal is over. What comes later is a visit of its own. */
  reviewCoversUntil?: number;
  caseNote?: string;
  /** Of the newest visit. */
  talk?: Talk;
}

interface Talk {
  /** The topics that the clinician has answered. */
  answered: string[];
  /** What the member said when asked whether something speaks against a medicine, unless they have written since. */
  medicineCheck?: 'clear' | 'risky';
  /** She has only said hello: first she has to know whether anybody is in danger. */
  hasToBegin?: true;
}

export const chats = seeded<Chat[]>(() => seedChats(Date.now()));

/** A questionnaire's chat isn't among them: it belongs to the chat that asked for it. */
export function chatsOf(account: Account): Chat[] {
  return chats.current.filter((chat) => chat.ownerId === account.user._id && !chat.referralId);
}

/**
 * The one with the newest message first. Merely looking behind a door leaves nothing to return to, and neither does what is
 * done with the last answer.
 */
export function listedChatsOf(account: Account): Chat[] {
  const lastHeardOf = ({ messages }: Chat) => messages.at(-1)?.timestamp ?? 0;
  return chatsOf(account)
    .filter(hasBegun)
    .sort((one, other) => lastHeardOf(other) - lastHeardOf(one));
}

function hasBegun(chat: Chat): boolean {
  const { interview, type, messages, ownerId, visitAt, intents, source } = chat;
  if (type === 'member_onboarding' || interview?.script === 'change_pharmacy') return false;
  if (visitAt || intents?.length || (!interview && type !== ChatType.Knowledge)) return true;
  // What was answered on the website is no message here.
  if (source === 'web') return true;
  // Whom it is about says nothing yet, and the app answers some questions by itself.
  const opening = messages.filter(({ source }) => source?.startsWith(whoIsItAbout.name)).map(({ _id }) => _id);
  return messages.some(
    ({ sender_id, type, question_info }) =>
      sender_id === ownerId &&
      type !== NetworkMessageTypes.CLIENT_QUERY_ANSWER &&
      !(question_info && opening.includes(question_info.question_id)),
  );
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
  const stored = store(chat, { ...answer, sender_id: chat.ownerId });
  if (chat.type === 'pre_health_chat') beginCare(chat);
  return stored;
}

function store(chat: Chat, message: ServerMessage): StoredMessage {
  const stored = { ...message, _id: newId('message'), timestamp: clock.now() };
  chat.messages.push(stored);
  return stored;
}

/** What only asked who comes, and for what, is a chat like any other once the member has said something. */
function beginCare(chat: Chat): void {
  chat.type = chat.interview?.script === medicalQuestion.name ? 'ask_a_question' : 'anamnestic';
  chat.visitType = chat.type;
}

export function unreadMessages(chat: Chat): ServerMessage[] {
  const read = chat.messages.findIndex((message) => message._id === chat.lastReadId);
  return chat.messages.slice(read + 1).filter((message) => message.sender_id !== chat.ownerId);
}
