import { ProviderType, type ServerMessage } from '#/wire/src/chat';
import type { ServerOption } from '#/wire/src/messages/question';
import { carePlanCard } from '../care-plan/care-plan-card';
import { prescriptionsToSend } from '../care-plan/care-plans';
import { reviewRenewal } from '../care-plan/renewals';
import { writeCarePlan } from '../care-plan/write-care-plan';
import { addMessage, type Chat, chats } from '../chats/chat';
import { ownWordsIn } from '../chats/own-words';
import { sayLive } from '../chats/publish';
import { type Said, say } from '../chats/say';
import { clock } from '../core/clock';
import { insuranceRequest, takeInsuranceAnswer } from '../payments/insurance-request';
import { receiptOf } from '../payments/receipt';
import { owesForVisit, settleVisit } from '../payments/visit-payment';
import { accountById } from '../people/accounts';
import { help, helpFor } from '../safety/dangers';
import { endVisitCalls } from '../services/video/visit-calls';
import { hesitate } from '../terse/hesitate';
import { manner } from '../terse/manner';
import { beginVisit, closeVisits, endBooking } from '../visits/appointments';
import { addressed, isAboutChild } from './about-child';
import { answersTo, careTeamAnswerOf, isNothingMore } from './answer-member';
import * as lines from './lines';
import { type Sendable, words } from './sendable';
import { sendables } from './sendables';
import { diagnosis, owesDiagnosis } from './sendables/diagnosis';
import { pharmacyRequest } from './sendables/pharmacy-request';
import { photoRequest } from './sendables/photo-request';
import { refillOffer } from './sendables/refill-offer';
import { type Phase, visitOf } from './visit';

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
 * Whoever owes nothing for the visit is let into the waiting room, also when the app never told that it was paid. The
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
  const danger = message.type === 'text' && helpFor(String(data?.text ?? ''));
  if (danger) {
    // Nothing else is said to somebody in danger, whoever would have answered. A message that is left is passed on too.
    if (visit.phase === 'leaving_message') passOn(chat);
    return [addMessage(chat, wordsIn(chat, help[danger]))];
  }
  const answered = message.type === 'text' ? undefined : sendableAnswered(chat, question_info?.question_id);
  if (answered) {
    const said = (answered.hear?.(chat, message) ?? []).map((message) => addressed(chat, signed(answered, message)));
    if (answered === refillOffer) endUnlessHeard(chat, LONG_SILENCE, lines.SILENCE);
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
  if (visit.phase === 'care_team') {
    const text = String(data?.text ?? '');
    later(chat, TYPES_FOR, () =>
      pharmacyRequest.askedFor?.test(text) ? send(chat, pharmacyRequest) : write(chat, careTeamAnswerOf(chat, text)),
    );
  }
  if (visit.phase === 'leaving_message') {
    later(chat, TYPES_FOR, () => {
      sayLive(chat, [words(lines.SUPPORT_REPLY, ProviderType.CX)]);
      passOn(chat);
    });
  }
  return [];
}

function passOn(chat: Chat): void {
  visitOf(chat).phase = 'message_left';
  callClinician(chat);
}

/** Whoever waits is seen in a few seconds. */
export function callClinician(chat: Chat): void {
  const { phase } = visitOf(chat);
  if (phase === 'waiting_room' || phase === 'message_left') later(chat, JOINS_AFTER, () => join(chat));
}

export function join(chat: Chat): void {
  const booked = beginVisit(chat.caseId);
  chat.visitType = 'virtual_doctor';
  enter(chat, 'with_clinician');
  chat.doctor = lines.CLINICIAN;
  const name = accountById(chat.ownerId)?.members[0]?.first_name ?? '';
  const card = say({ type: 'info_card', source: 'virtual_doctor', data: lines.CLINICIAN_CARD });
  // A question from the interview, or from a message that was left, is answered at once.
  const answers = answersTo(chat, ownWordsIn({ ...chat, messages: unansweredIn(chat) }).join('\n'));
  // Whoever doesn't wait for the review of a renewal gets its outcome now.
  const reviewed = chat.renewal === 'in_review' ? reviewRenewal(chat, true) : [];
  const isToTalkOver = chat.renewal === 'to_talk_over';
  const greeting = answers.length
    ? [words(lines.greetingBeforeAnswer(name)), wordsIn(chat, [...answers, lines.ASK_ON].join('\n\n'))]
    : [words(chat.renewal ? lines.greetingOnRefill(name) : lines.greeting(name))];
  if (chat.renewal === 'decided' && !answers.length) reviewed.push(words(lines.ASK_ON));
  const replaces = booked ? [note(`${booked} couldn’t come. ${lines.CLINICIAN.title} sees you instead.`)] : [];
  sayLive(chat, [
    ...replaces,
    note(`${lines.CLINICIAN.title} joined at {{localTime}}`),
    card,
    ...[...greeting, ...reviewed].map((said) => addressed(chat, said)),
  ]);
  if (isToTalkOver) {
    chat.renewal = 'decided';
    send(chat, refillOffer);
  }
  if (answers.length || chat.renewal) endUnlessHeard(chat, LONG_SILENCE, lines.SILENCE);
  const payment = sendables.find((sendable) => sendable.name === 'payment');
  if (payment && visitOf(chat).hasOverlay && owesForVisit(chat)) send(chat, payment);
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
  const isUnfit = sendable.isForAdults && isAboutChild(chat);
  const messages = (isUnfit ? [words(lines.IN_OWN_WORDS)] : sendable.say(chat)).map((said) =>
    addressed(chat, signed(sendable, said)),
  );
  sayLive(chat, messages);
}

/** She leaves a care plan. The survey is a sheet where the app's footer can hold one, and else a question in the chat. */
export function endVisit(chat: Chat): void {
  endVisitCalls(chat);
  closeVisits(chat.caseId);
  chat.isCheckedIn = false;
  const { hasOverlay, isRated } = visitOf(chat);
  const paid = receiptOf(settleVisit(chat));
  enter(chat, hasOverlay ? 'closed' : 'rating');
  const plan = writeCarePlan(chat) ? [carePlanCard] : [];
  if (plan.length && prescriptionsToSend(chat.caseId).length) send(chat, pharmacyRequest);
  const options: ServerOption[] = [
    { value: 'great', display: 'Great' },
    { value: 'okay', display: 'Okay' },
    { value: 'poor', display: 'Not good' },
  ];
  const rating = [
    say({ type: 'text', source: RATING, data: { text: lines.RATING_QUESTION } }),
    say({ type: 'question', subtype: 'button', source: RATING, data: { options } }),
  ];
  sayLive(chat, [...plan, note('The visit ended at {{localTime}}'), ...paid, ...(hasOverlay || isRated ? [] : rating)]);
}

function sendableAnswered({ messages }: Chat, questionId: string | undefined): Sendable | undefined {
  const source = questionId && messages.find(({ _id }) => _id === questionId)?.source;
  return sendables.find((sendable) => sourceOf(sendable) === source);
}

function signed(sendable: Sendable, said: Said): Said {
  return { source: sourceOf(sendable), ...said };
}

function sourceOf({ name }: Sendable): string {
  return `clinician.${name}`;
}

/** To all that the member has written and sent since she wrote last. */
function reply(chat: Chat): void {
  const visit = visitOf(chat);
  if (visit.isPlayed) return;
  const heard = unansweredIn(chat);
  const texts = ownWordsIn({ ...chat, messages: heard });
  const hasPhoto = heard.some(({ type }) => type === 'photo');
  const wanted = texts
    .flatMap((text) => sendables.find(({ askedFor }) => askedFor?.test(text)) ?? [])
    .filter(
      // Whoever has sent one needn't be told how.
      (sendable) => sendable !== photoRequest || !chat.messages.some(({ type }) => type === 'photo'),
    );
  const answers = texts.flatMap((text) => (wanted.length ? [] : answersTo(chat, text)));
  const isOver =
    !hasPhoto && !wanted.length && !answers.length && hasAskedForMore(chat) && isNothingMore(texts.at(-1) ?? '');
  if (isOver) write(chat, lines.GOODBYE);
  else if (answers.length)
    write(chat, [...(hasPhoto ? [lines.PHOTO_THANKS] : []), ...answers, lines.ASK_ON].join('\n\n'));
  else if (hasPhoto) write(chat, lines.PHOTO_REPLY);
  else if (!wanted.length) write(chat, lines.ANYTHING_ELSE);
  for (const sendable of new Set(wanted)) send(chat, sendable);
  if (isOver && owesDiagnosis(chat)) send(chat, diagnosis);
  endUnlessHeard(chat, isOver ? ENDS_AFTER : LONG_SILENCE, isOver ? undefined : lines.SILENCE);
}

function unansweredIn({ messages }: Chat): ServerMessage[] {
  return messages.slice(messages.findLastIndex(({ provider_type }) => provider_type === ProviderType.DOCTOR) + 1);
}

/** Whoever writes meanwhile goes on talking. */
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

/** A "no" to anything else that she has asked ends nothing. */
function hasAskedForMore({ messages }: Chat): boolean {
  const said = String(messages.findLast(({ provider_type }) => provider_type)?.data?.text);
  return said === lines.ANYTHING_ELSE || said.endsWith(lines.ASK_ON);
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
