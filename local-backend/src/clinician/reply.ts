import { ProviderType, type ServerMessage } from '#/wire/src/chat';
import { reviewRenewal } from '../care-plan/renewals';
import { WHO_ANSWERS } from '../catalogue/cares';
import type { Chat } from '../chats/chat';
import type { Said } from '../chats/say';
import { told } from '../chats/wording';
import { STAYS_TRUE_FOR } from '../conditions/found-conditions';
import { clock } from '../core/clock';
import { refundVisit } from '../payments/visit-payment';
import { isInDoubt } from '../prescribing/take-back';
import { WHO_HELPS } from '../safety/dangers';
import { runningPlansOf } from '../treatments/kept-plans';
import { hasVisit } from '../visits/appointments';
import { answerOn, GOODBYE, isTopic, noteAnswered, SOMETHING_ELSE } from './answers/topics';
import { careOf, onlyRefers } from './care-of';
import { heardIn, tells } from './heard';
import { GREETING_AGAIN, GREETING_ON_REFILL, IN_WRITING, KIND_REPLY, PHOTO_REPLY, script } from './lines';
import { medicineIn, takesPrescription } from './medicine-in';
import { advice, put, type Sendable, sourceOf, words } from './sendable';
import { careTeamMenu } from './sendables/care-team-menu';
import { dangerQuestion } from './sendables/danger-question';
import { finding } from './sendables/finding';
import { medicineCheck } from './sendables/medicine-check';
import { referralCard, urgentCare } from './sendables/referral-card';
import { offerRefill } from './sendables/refill-offer';
import { topicMenu } from './sendables/topic-menu';
import { visitOf } from './visit';

/** What the member has pressed, and below which of her questions. */
export interface Press {
  question: Sendable;
  answer: ServerMessage;
}

/**
 * What the clinician says next. A danger comes first, then her greeting, then the button that was pressed, and then what was
 * typed. It ends with one question: the one before a medicine where a medicine waits for it, and else her buttons. Nothing is
 * left to say after the last button.
 */
export function replyIn(chat: Chat, press?: Press): Said[] | undefined {
  const danger = aboutDanger(chat, press);
  // What is taken may have brought it.
  if (press?.question === medicineCheck) return [...(answerTo(chat, press) ?? []), ...(danger ?? [])];
  if (danger) return danger;
  if (chat.talk?.hasToBegin) return begin(chat);
  if (press && press.question !== dangerQuestion) return answerTo(chat, press);
  // A parcel waits for the answer. What was picked up is asked about before she says goodbye.
  const holdsUpParcel = chat.isDoubted && runningPlansOf(chat.caseId).length > 0;
  return endWith(chat, holdsUpParcel ? medicineCheck : topicMenu, [...hear(chat), ...hearOfNews(chat)]);
}

/** Some days after the questions on an illness, somebody writes about what they take against it, or about something new. */
function hearOfNews(chat: Chat): Said[] {
  if (careOf(chat) !== 'outdated' || !heardIn(chat).some(tells)) return [];
  if (isInDoubt(chat)) return put(medicineCheck, chat);
  return [words(told(chat, urgentCare.words)), referralCard(urgentCare, chat)];
}

/** Only its buttons answer the question about a danger, and nothing else is said to somebody who is in one. */
function aboutDanger(chat: Chat, press: Press | undefined): Said[] | undefined {
  const talk = chat.talk ?? { answered: [] };
  if (press?.question === dangerQuestion) {
    talk.danger = press.answer.data?.value === false ? undefined : 'yes';
    chat.talk = talk;
    return talk.danger && put(dangerQuestion, chat, dangerQuestion.hear?.(chat, press.answer));
  }
  if (talk.danger === 'asked') return put(dangerQuestion, chat);
  if (talk.danger !== 'yes') return undefined;
  if (!heardIn(chat).some(tells)) return [];
  talk.danger = undefined;
  return undefined;
}

/** She has read the interview or the request, and what was written since. */
function begin(chat: Chat): Said[] {
  chat.talk = { answered: [] };
  const clinician = chat.doctor?.title?.replace(/ .* /, ' ') ?? '';
  const inWriting = hasVisit(chat.caseId) ? [words(IN_WRITING)] : [];
  const wasJustHere = (chat.seenAt ?? 0) > clock.now() - STAYS_TRUE_FOR;
  if (wasJustHere && !chat.renewal) {
    const question = isInDoubt(chat) ? medicineCheck : topicMenu;
    return endWith(chat, question, [words(told(chat, GREETING_AGAIN)), ...inWriting, ...hear(chat)]);
  }
  const greeting = words(told(chat, chat.renewal ? GREETING_ON_REFILL : script.greeting, { clinician }));
  const said = [greeting, ...inWriting, ...put(finding, chat), ...hear(chat)];
  // A member who doesn't wait for the review of a renewal gets its outcome now.
  const reviewed = chat.renewal === 'in_review' ? reviewRenewal(chat, true) : [];
  const offer = chat.renewal === 'to_talk_over' ? offerRefill(chat) : [];
  return endWith(chat, waitsForCheck(chat) ? medicineCheck : topicMenu, [...said, ...reviewed, ...offer]);
}

function answerTo(chat: Chat, { question, answer }: Press): Said[] | undefined {
  const chosen = answer.data?.value;
  if (question !== topicMenu) {
    const said = put(question, chat, question.hear?.(chat, answer) ?? []);
    const offer = question === medicineCheck && chat.renewal === 'to_talk_over' ? offerRefill(chat) : [];
    return said.length + offer.length ? endWith(chat, topicMenu, [...said, ...offer]) : [];
  }
  if (isTopic(chosen)) return endWith(chat, topicMenu, answerOn(chat, chosen));
  if (chosen === SOMETHING_ELSE) {
    noteAnswered(chat, SOMETHING_ELSE);
    return endWith(chat, topicMenu, [advice(told(chat, WHO_ANSWERS))]);
  }
  return chosen === GOODBYE && waitsForCheck(chat, true) ? endWith(chat, medicineCheck) : undefined;
}

/** An honest word on a photo, a friendly one on thanks, and who helps in need where anything else was typed. */
function hear(chat: Chat): Said[] {
  const heard = heardIn(chat);
  const photo = heard.some(({ type }) => type === 'photo') ? [words(PHOTO_REPLY)] : [];
  if (heard.some(tells)) return [...photo, advice(WHO_HELPS)];
  return heard.some(({ type }) => type === 'text') ? [...photo, words(KIND_REPLY)] : photo;
}

/**
 * Whether a medicine only waits for the question before it: a prescription, what she has named already and, before the visit
 * ends, also what helps without one. What was prescribed waits for it, too, once something was written since.
 */
export function waitsForCheck(chat: Chat, isLast = false): boolean {
  if (chat.renewal === 'to_talk_over' || isInDoubt(chat)) return true;
  return !chat.renewal && medicineIn(chat) === 'ask' && (isLast || takesPrescription(chat));
}

const TELLS = ['text', 'textNote', 'doctor_diagnosis', 'care_plan_widget', 'video_call'];

/**
 * With her question, unless she has asked something, or somebody plays her. The one before a medicine can be answered without
 * her. Nobody pays to be sent elsewhere.
 */
function endWith(chat: Chat, question: Sendable, said: Said[] = []): Said[] {
  const { phase, meanwhile } = visitOf(chat);
  if (meanwhile.isPlayed || (phase !== 'with_clinician' && question !== medicineCheck)) return said;
  const isAsking = said.length > 0 && !TELLS.includes(said.at(-1)?.type ?? '');
  const refund = onlyRefers(chat) ? refundVisit(chat) : undefined;
  return [...said, ...(refund ? [words(refund)] : []), ...(isAsking ? [] : put(question, chat))];
}

export function careTeamReplyTo(chat: Chat): Said[] {
  const said = [advice(WHO_HELPS), ...put(careTeamMenu, chat)];
  return said.map((message) => ({ ...message, provider_type: ProviderType.CT }));
}

const MENUS = [topicMenu, medicineCheck, dangerQuestion, careTeamMenu];

/** Her newest question takes the place of those before, which can't be answered any more. */
export function instead(chat: Chat, said: Said[], questions: Sendable[] = MENUS): Said[] {
  const former = questions.flatMap((sendable) => findOpen(chat, sendable) ?? []);
  return said.map((message, index) => {
    const question_id = former[index]?._id;
    return question_id && !message.question_info ? { ...message, question_info: { question_id } } : message;
  });
}

const WAIT = ['question', 'sdk_zelk_md_payments'];

/** The newest question of its kind, unless it was answered. */
export function findOpen({ messages }: Chat, sendable: Sendable): ServerMessage | undefined {
  const asked = messages.findLast(({ type, source }) => WAIT.includes(type) && source === sourceOf(sendable));
  const isOpen = asked && !messages.some(({ question_info }) => question_info?.question_id === asked._id);
  return isOpen ? asked : undefined;
}
