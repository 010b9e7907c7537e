import { ProviderType, type ServerMessage } from '#/wire/src/chat';
import type { ServerOption } from '#/wire/src/messages/question';
import { carePlanCard } from '../care-plan/care-plan-card';
import { prescribedIn } from '../care-plan/care-plans';
import { reviewRenewal } from '../care-plan/renewals';
import { writeCarePlan } from '../care-plan/write-care-plan';
import { addMessage, type Chat, chats } from '../chats/chat';
import { sayLive } from '../chats/publish';
import { type Said, say } from '../chats/say';
import { clock } from '../core/clock';
import { insuranceRequest, takeInsuranceAnswer } from '../payments/insurance-request';
import { receiptOf } from '../payments/receipt';
import { owesForVisit, settleVisit } from '../payments/visit-payment';
import { WHO_HELPS } from '../safety/dangers';
import { endVisitCalls } from '../services/video/visit-calls';
import { hesitate } from '../terse/hesitate';
import { manner } from '../terse/manner';
import { beginVisit, closeVisits, endBooking } from '../visits/appointments';
import { addressed } from './about-child';
import { medicineCheck } from './answers/medicines';
import { adviceIn, onlyRefers, waitsForCheck } from './answers/topics';
import { answerMember, askForDanger, careTeamReplyTo, followAnswer, openTalk } from './converse';
import { giveBack } from './give-back';
import * as lines from './lines';
import { advice, put, type Sendable, sourceOf, words } from './sendable';
import { sendables } from './sendables';
import { pharmacyRequest } from './sendables/pharmacy-request';
import { topicMenu } from './sendables/topic-menu';
import { type Phase, visitOf } from './visit';
import { isTold } from './written-to';

const JOINS_AFTER = 4000;
const TYPES_FOR = 2500;
/** Long enough to write an afterthought. */
const ENDS_AFTER = 20_000;
const READS_REQUEST_FOR = 20_000;
const LONG_SILENCE = 10 * 60 * 1000;

const RATING = 'post_zelkmd.satisfaction_question';

/** The member has pressed a control of the footer. */
export function takeAction(chat: Chat, { key, type, answers }: Record<string, unknown>): void {
  const visit = visitOf(chat);
  if (type === 'surveys_v2') visit.survey = { ...Object(answers) };
  if (key === 'end_visit' && visit.phase === 'with_clinician') endVisit(chat);
  if (visit.phase === 'with_clinician' || visit.phase === 'care_team') return;
  if (key === insuranceRequest.key) takeInsuranceAnswer(chat);
  if (key === 'leave_message') enter(chat, 'leaving_message');
  if (key === 'chat_now' || key === 'live_visit') {
    enter(chat, 'payment');
    visitOf(chat).opensCheckout = true;
    if (key === 'live_visit') visitOf(chat).replacesBooked = true;
  }
  goOnOncePaid(chat);
}

/**
 * A member who owes nothing for the visit is let into the waiting room, also when the app never told that it was paid. The
 * generic footer can't ask for a payment: there the clinician does.
 */
export function goOnOncePaid(chat: Chat): void {
  const { phase, hasOverlay } = visitOf(chat);
  if (phase !== 'payment' || (owesForVisit(chat) && !hasOverlay)) return;
  if (visitOf(chat).replacesBooked) takeBookedVisit(chat);
  enter(chat, 'waiting_room');
  callClinician(chat);
}

/** It takes place now when the member has checked in to it, and else another one does. */
function takeBookedVisit(chat: Chat): void {
  endBooking(chat.caseId, chat.isCheckedIn ? 'checked-in' : 'cancelled');
  chat.visitAt = undefined;
  visitOf(chat).replacesBooked = false;
}

/** What was still being written when she ended the visit reaches her all the same, and the visit goes on. */
export function takesUpAgain(chat: Chat): boolean {
  if (clock.now() > (visitOf(chat).mayGoOnUntil ?? 0)) return false;
  enter(chat, 'with_clinician');
  visitOf(chat).isRated = true;
  return true;
}

/** The member has written. What is returned comes with the reply; people take their time. */
export function hearMember(chat: Chat, message: ServerMessage): ServerMessage[] {
  const { question_info, data } = message;
  const visit = visitOf(chat);
  const text = message.type === 'text' ? String(data?.text ?? '') : '';
  // It may tell what speaks against one.
  if (chat.talk && isTold(chat, message)) chat.talk.medicineCheck = undefined;
  const danger = text && askForDanger(chat, text);
  if (danger) {
    // So it is whoever would have answered. A message that is left is passed on too.
    if (visit.phase === 'leaving_message') passOn(chat, true);
    return danger.map((said) => addMessage(chat, said));
  }
  const answered = text ? undefined : sendableAnswered(chat, question_info?.question_id);
  if (answered && !(answered === topicMenu && visit.isPlayed)) {
    const followed = followAnswer(chat, answered, message);
    // She has asked before it whether a medicine can be prescribed.
    const isLate = answered === medicineCheck && chat.status === 'closed';
    const plan = isLate ? conclude(chat) : [];
    const said = [
      ...waitAfter(chat, followed),
      ...plan,
      ...askForPharmacy(chat, plan),
      ...(isLate ? giveBack(chat) : []),
    ];
    if (!manner.current.isTerse) return said.map((message) => addMessage(chat, message));
    hesitate(() => chats.current.includes(chat) && sayLive(chat, said));
    return [];
  }
  if (question_info?.question_source === RATING) {
    if (visit.phase === 'rating') visit.phase = 'closed';
    visit.survey = { satisfaction: data?.value };
    return [addMessage(chat, say({ type: 'text', data: { text: lines.RATING_THANKS } }))];
  }
  if (visit.isPlayed) return [];
  if (visit.phase === 'with_clinician') later(chat, TYPES_FOR, () => reply(chat));
  if (visit.phase === 'care_team') later(chat, TYPES_FOR, () => sayLive(chat, careTeamReplyTo(chat)));
  if (visit.phase === 'leaving_message') {
    later(chat, TYPES_FOR, () => {
      sayLive(chat, [advice(WHO_HELPS, ProviderType.CX), words(lines.SUPPORT_REPLY, ProviderType.CX)]);
      passOn(chat);
    });
  }
  return [];
}

/** She takes up what was written, unless that would be a visit for which somebody still has to pay. A danger can't wait. */
function passOn(chat: Chat, isDanger = false): void {
  visitOf(chat).phase = 'message_left';
  if (isDanger || !owesForVisit(chat)) callClinician(chat);
  else later(chat, JOINS_AFTER, () => sayLive(chat, [words(lines.COME_TO_TALK, ProviderType.CX)]));
}

/** A member who waits is seen in a few seconds. */
export function callClinician(chat: Chat): void {
  const { phase } = visitOf(chat);
  if (phase === 'waiting_room' || phase === 'message_left') later(chat, JOINS_AFTER, () => join(chat));
}

export function join(chat: Chat): void {
  const booked = beginVisit(chat.caseId);
  chat.visitType = 'virtual_doctor';
  chat.stage = 'zelkmd_dialog';
  enter(chat, 'with_clinician');
  // Of the visit before.
  visitOf(chat).survey = undefined;
  chat.doctor = lines.CLINICIAN;
  chat.talk = undefined;
  const replaces = booked ? [note(`${booked} couldn’t come. ${lines.CLINICIAN.title} sees you instead.`)] : [];
  const card = say({ type: 'info_card', source: 'virtual_doctor', data: lines.CLINICIAN_CARD });
  sayLive(chat, [...replaces, note(`${lines.CLINICIAN.title} joined at {{localTime}}`), card, ...openTalk(chat)]);
  if (chat.renewal) endUnlessHeard(chat, LONG_SILENCE, lines.SILENCE);
  const payment = sendables.find((sendable) => sendable.name === 'payment');
  if (payment && visitOf(chat).hasOverlay && owesForVisit(chat) && !onlyRefers(chat)) send(chat, payment);
}

/** The request of a renewal is read without a visit. Before that there is nothing to pick up. */
export function reviewSoon(chat: Chat): void {
  if (chat.renewal !== 'in_review') return;
  clock.after(READS_REQUEST_FOR, () => {
    if (!chats.current.includes(chat) || chat.renewal !== 'in_review') return;
    chat.doctor = lines.CLINICIAN;
    sayLive(chat, reviewRenewal(chat));
  });
}

export function write(chat: Chat, text: string): void {
  sayLive(chat, [addressed(chat, wordsIn(chat, text))]);
}

/** Somebody writes in her place. */
export function writeAsTyped(chat: Chat, text: string): void {
  visitOf(chat).isPlayed = true;
  sayLive(chat, [{ ...wordsIn(chat, text), source: 'virtual_doctor', isTyped: true }]);
}

/** Strong words, a list, or a number to call in need. */
const HAS_MARKS = /\*\*|^- |\b(911|988)\b/m;

/** The app shows what a clinician types as it is, and makes marks and links of advice that comes from another source. */
function wordsIn({ visitType }: Chat, text: string): Said {
  const said = words(text, visitType === 'care_team' ? ProviderType.CT : ProviderType.DOCTOR);
  return HAS_MARKS.test(text) ? { ...said, source: 'clinician.advice' } : said;
}

export function send(chat: Chat, sendable: Sendable): void {
  sayLive(chat, put(sendable, chat));
}

/** She leaves a care plan. The survey is a sheet where the app's footer can hold one, and else a question in the chat. */
export function endVisit(chat: Chat): void {
  endVisitCalls(chat);
  closeVisits(chat.caseId);
  chat.isCheckedIn = false;
  const { hasOverlay, isRated } = visitOf(chat);
  const paid = receiptOf(settleVisit(chat));
  enter(chat, hasOverlay ? 'closed' : 'rating');
  const plan = conclude(chat);
  const options: ServerOption[] = [
    { value: 'great', display: 'Great' },
    { value: 'okay', display: 'Okay' },
    { value: 'poor', display: 'Not good' },
  ];
  const rating = [
    say({ type: 'text', source: RATING, data: { text: lines.RATING_QUESTION } }),
    say({ type: 'question', subtype: 'button', source: RATING, data: { options } }),
  ];
  const end = note('The visit ended at {{localTime}}');
  // Answered later, it still brings what would have been prescribed.
  const check = waitsForCheck(chat) ? put(medicineCheck, chat) : [];
  sayLive(chat, [
    ...plan,
    end,
    ...paid,
    ...askForPharmacy(chat, plan),
    ...check,
    ...(hasOverlay || isRated ? [] : rating),
  ]);
}

/** The care plan, where the visit has changed it. */
function conclude(chat: Chat): Said[] {
  return writeCarePlan(chat) ? [carePlanCard] : [];
}

/** What she asked before the visit’s end can’t be answered any more. */
function askForPharmacy(chat: Chat, plan: Said[]): Said[] {
  return plan.length && prescribedIn(chat).some(({ pharmacy }) => !pharmacy) ? put(pharmacyRequest, chat) : [];
}

function sendableAnswered({ messages }: Chat, questionId: string | undefined): Sendable | undefined {
  const source = questionId && messages.find(({ _id }) => _id === questionId)?.source;
  return sendables.find((sendable) => sourceOf(sendable) === source);
}

/** To all that the member has written and sent since she wrote last. */
function reply(chat: Chat): void {
  if (!visitOf(chat).isPlayed) sayLive(chat, waitAfter(chat, answerMember(chat)));
}

/** She ends the visit after a long silence, and soon where nothing is left to say. */
function waitAfter(chat: Chat, said: Said[] | undefined): Said[] {
  if (visitOf(chat).phase !== 'with_clinician') return said ?? [];
  endUnlessHeard(chat, said ? LONG_SILENCE : ENDS_AFTER, said && lines.SILENCE);
  return said ?? [addressed(chat, words(adviceIn(chat).length ? lines.GOODBYE : lines.FAREWELL))];
}

/** The visit goes on when the member writes meanwhile. */
function endUnlessHeard(chat: Chat, silence: number, lastLine?: string): void {
  const visit = visitOf(chat);
  const heard = lastWordsOf(chat);
  clock.after(silence, () => {
    if (chat.clinicianVisit !== visit || visit.isPlayed || lastWordsOf(chat) !== heard) return;
    if (lastLine) write(chat, lastLine);
    endVisit(chat);
    visitOf(chat).mayGoOnUntil = clock.now() + LONG_SILENCE;
  });
}

const lastWordsOf = ({ messages, ownerId }: Chat) => messages.findLast(({ sender_id }) => sender_id === ownerId);

function enter(chat: Chat, phase: Phase): void {
  const isOver = phase === 'rating' || phase === 'closed';
  const openStatus = phase === 'with_clinician' ? 'in_progress' : 'pending';
  chat.status = isOver ? 'closed' : openStatus;
  // A visit of its own, so that nothing planned for the former phase still happens.
  const { replacesBooked, hasOverlay, survey } = visitOf(chat);
  chat.clinicianVisit = { phase, replacesBooked, hasOverlay, survey };
}

/** One thing at a time: several quick messages get one answer. */
function later(chat: Chat, milliseconds: number, happen: () => void): void {
  const visit = visitOf(chat);
  if (visit.isBusy) return;
  visit.isBusy = true;
  clock.after(milliseconds, () => {
    visit.isBusy = false;
    if (chat.clinicianVisit === visit) happen();
  });
}

function note(text: string): Said {
  return say({ type: 'textNote', subtype: 'note', data: { text } });
}
