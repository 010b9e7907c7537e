// What follows from an answer is registered there.
import '../services';

import { type Chat, chats, isConversation } from '../chats/chat';
import { takeAction } from '../clinician/doctor-service';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { answerChat, undoFrom } from '../dialogue/answer-chat';
import { toServerCase } from '../dialogue/chat-records';
import { createChat, newChat } from '../dialogue/create-chat';
import { patientIn } from '../interviews/sitting';
import { wallets } from '../payments/wallets';
import { accountById } from '../people/accounts';
import { beginnings } from '../people/beginnings';
import { hearMedicineAnswer, medicineAnswer, medicineQuestion } from '../prescribing/medicine-check';
import { addEntry, addMeasurements, healthRecords, removeEntry } from '../profile/health-records';
import { startRun, takeAnswer } from '../questionnaires/run';
import { hearAssessment, review } from './clinician-review';
import type { KeptPlan } from './kept-plans';
import { acceptPlan } from './parcels';
import { planEvents } from './plan-events';
import { cancelPlan, changePlan, clonePlan, createPlan, toRecord } from './treatment-plans';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const HEART = 'I had a heart attack last month. Is it safe?';

const omar = () => accountById('omar')!;
const record = () => healthRecords.get('omar-member');

/**
 * Each test that uses these sets them before its steps run. The steps in the tables are built
 * while the file loads, so they are functions that read `chat` and `kept` only when called.
 */
let chat: Chat;
let kept: KeptPlan;

// Time has to move only where a test advances it, and the account needs an address because
// `acceptPlan` refuses a plan by mail without one.
beforeEach(() => {
  resetAll();
  clock.stop();
  beginnings['has-address']?.begin(omar());
});

/** To the newest question of this kind, or of any, as the app does. */
function answer(value?: unknown, source?: string): void {
  const asked = chat.messages.findLast((one) => one.type !== 'text' && (!source || one.source === source));
  answerChat(omar(), chat, { type: 'answer', data: { value }, question_info: { question_id: asked?._id ?? '' } });
}

/**
 * Leaves the plan pending: `review` puts the decision off by 20 seconds, so a row can still write
 * or enter something before `reads`.
 */
function order(): void {
  const medications = [{ price: 'sildenafil-50-every-1', quantity: 6 }];
  kept = createPlan(omar(), { drelmpyCaseId: chat.caseId, medications });
  review(kept);
}

/**
 * A minute outlasts the 20 seconds that `review` waits, so `decide` has run afterwards.
 */
const reads = () => clock.advance(MINUTE);
const accepts = () => acceptPlan(kept);
/**
 * Later steps and the final check have to look at the copy, so it takes the place of `kept`. The
 * period carries over: a row that copies on day 5 and waits 26 more days still passes the renewal
 * on day 30.
 */
const copies = () => {
  kept = clonePlan(omar(), kept.plan.id);
};
/**
 * A name that `planEvents` lacks does nothing and raises no error, so a misspelt event shows only
 * in the result of its row.
 */
const happens = (event: string) => () => planEvents[event]?.happen(kept);
const after = (days: number) => () => clock.advance(days * DAY);
const no = () => presses(false);
const yes = () => presses(true);

/**
 * A chat whose visit is still in triage first needs the choice to leave a message. The minute at
 * the end runs what the text has set off, but is too short for a parcel to ship, which takes three
 * minutes from the payment.
 */
function writes(text: string): () => void {
  return () => {
    if (chat.clinicianVisit?.phase === 'triage') takeAction(chat, { key: 'leave_message' });
    answerChat(omar(), chat, { type: 'text', source: 'virtual_doctor', data: { text } });
    clock.advance(MINUTE);
  };
}

/** Where the chat asks for a danger first, there is none. */
function presses(isAtRisk: boolean): void {
  // The question about a danger comes before the one about the medicine, and has to be answered
  // first for the second to be there. The last minute outlasts the 20 seconds after which
  // `goOnWithOrders` decides on a pending plan or goes on with a running one.
  if (chat.talk?.danger) answer(false, 'clinician.danger-question');
  clock.advance(MINUTE);
  answer(isAtRisk, 'clinician.medicine-check');
  clock.advance(MINUTE);
}

/**
 * The name doubles as the id of the entry, by which `removeEntry` could find it.
 */
const enters = (question: string, name: string) => () => addEntry(record(), question, name, name);
/**
 * Dated by the test's clock and not the machine's, so that a reading after `after(1)` lies a day
 * behind the order.
 */
const measures = (systolic: number, diastolic: number) => () =>
  addMeasurements(record(), [
    { effectiveDateTime: new Date(clock.now()).toISOString(), systolic, diastolic, pulse: null },
  ]);

/**
 * Each answer goes to the step that the path has reached, so the path is read anew every time.
 * `hearAssessment` listens after each one because a page that turns the member down can come
 * early: `['well', true]` ends there after two answers, while somebody who is well gives four.
 */
function answersYearly(answers: unknown[]): () => void {
  return () => {
    const run = startRun(chat, 'ed_reassessment');
    for (const given of answers) {
      takeAnswer(chat, run, run.path.at(-1)!, given);
      hearAssessment(chat, run);
    }
  };
}

const MEDICATIONS = 'DrugExposure';
const CONDITIONS = 'ChronicConditionOccurrence';
/**
 * The same card with its refusal lifted serves as the new one; naming it as the payment method is
 * what tells the plan about it.
 */
const newCard = () => {
  const [card] = wallets.get('omar').cards;
  card!.refusal = undefined;
  changePlan(kept, { paymentMethod: card!.id });
};
/**
 * Set on day 5, after the first payment, this makes the renewal on day 30 the charge that fails,
 * and the ledger reads `charged refused`.
 */
const refusesCard = () => {
  wallets.get('omar').cards[0]!.refusal = 'Your card was declined.';
};

/** In a chat about something else. */
function saysYesElsewhere(): void {
  const other = newChat(omar(), { type: 'anamnestic', subject: 'sore_throat' });
  expect(medicineQuestion(patientIn(other)!)).toContain('I know already of these.\n- Sildenafil');
  // The flag says whether the medicine is all right, so false is the Yes here. `presses` takes the
  // opposite, whether there is a risk.
  hearMedicineAnswer(other, false);
}

/**
 * Without its chat, a plan has no answer to go by, and `mayGoOn` is left with what the health
 * records say against the medicine.
 */
const deletesChat = () => {
  chats.current = chats.current.filter((one) => one !== chat);
};

/**
 * `parcels` counts the orders kept with the plan, including one that is paid but held back; a
 * refund takes that one out again. `ledger` lists the outcomes of the charges, the oldest first,
 * and is left out where nothing was charged.
 */
type Case = [whoever: string, steps: Array<() => void>, status: string, parcels: number, ledger?: string];

// A period here lasts 30 days, so `after(61)` passes the renewals on days 30 and 60 and makes
// three orders with the first. Where a paid order was held back beyond the end of its period, the
// next No sends it in place of another one: still one order and one charge, and a new period of 30
// days, which `after(20)` doesn't use up.
test.each<Case>([
  [
    'is healthy gets the third parcel without a question',
    [reads, accepts, after(61)],
    'active',
    3,
    'charged charged charged',
  ],
  ['writes only thanks gets the order', [writes('Thank you!'), reads], 'approved', 0],

  ['writes of a heart disease right after the order waits', [writes(HEART), after(5)], 'pending', 0],
  ['writes of it and presses Yes gets nothing', [writes(HEART), yes, after(5)], 'rejected', 0],
  ['writes something else and presses No gets the order', [writes('When does it come?'), no], 'approved', 0],
  ['writes before accepting pays only after a No', [reads, writes(HEART), accepts], 'active', 0],
  ['writes before accepting pays after that No', [reads, writes(HEART), accepts, no], 'active', 1, 'charged'],
  ['writes after paying gets no parcel', [reads, accepts, writes(HEART), after(5)], 'active', 1, 'charged'],
  [
    'writes after paying, and presses Yes, gets the money back',
    [reads, accepts, writes(HEART), yes],
    'rejected',
    0,
    'refunded',
  ],

  ['had entered nitroglycerin gets nothing', [enters(MEDICATIONS, 'Nitroglycerin'), reads], 'rejected', 0],
  [
    'enters a heart disease after the second parcel gets no third',
    [reads, accepts, after(31), enters(CONDITIONS, 'Heart disease'), after(31)],
    'rejected',
    2,
    'charged charged',
  ],
  [
    'has deleted the chat before gets no third, either',
    [reads, accepts, deletesChat, after(31), enters(MEDICATIONS, 'Nitroglycerin'), after(31)],
    'rejected',
    2,
    'charged charged',
  ],
  [
    'measures 212/124 gets no more',
    [reads, accepts, after(1), measures(212, 124), after(31)],
    'rejected',
    1,
    'charged',
  ],
  ['measures 122/78 goes on', [reads, accepts, after(1), measures(122, 78), after(31)], 'active', 2, 'charged charged'],
  [
    'lists the medicine that comes by mail goes on',
    [reads, accepts, after(1), enters(MEDICATIONS, 'Sildenafil 50 mg'), after(31)],
    'active',
    2,
    'charged charged',
  ],

  [
    'is in doubt when a parcel is due waits for it',
    [reads, accepts, after(5), writes(HEART), after(60)],
    'active',
    1,
    'charged',
  ],
  [
    'answers No after a parcel was due gets it then',
    [reads, accepts, after(5), writes(HEART), after(60), no],
    'active',
    2,
    'charged charged',
  ],
  [
    'is in doubt for two months after paying gets what was paid, and pays nothing more',
    [reads, accepts, writes(HEART), after(60), no, after(20)],
    'active',
    1,
    'charged',
  ],
  [
    'cancels then gets the money back',
    [reads, accepts, writes(HEART), after(60), () => cancelPlan(kept)],
    'canceled',
    0,
    'refunded',
  ],
  [
    'says Yes in another visit gets no parcel before a No',
    [reads, accepts, saysYesElsewhere, after(31)],
    'active',
    1,
    'charged',
  ],
  ['says No then gets it', [reads, accepts, after(1), saysYesElsewhere, after(31), no], 'active', 2, 'charged charged'],
  [
    'gives a new card while in doubt pays after the No',
    [reads, accepts, after(5), refusesCard, after(30), writes(HEART), newCard],
    'active',
    1,
    'charged refused',
  ],
  [
    'gives a new card while in doubt, and says No, pays',
    [reads, accepts, after(5), refusesCard, after(30), writes(HEART), newCard, no],
    'active',
    2,
    'charged refused charged',
  ],

  [
    'has chest pain in the yearly questions gets no more',
    [reads, accepts, after(5), answersYearly(['well', true]), after(31)],
    'rejected',
    1,
    'charged',
  ],
  [
    'has a new illness in the yearly questions gets no more',
    [reads, accepts, after(5), answersYearly(['well', false, true]), after(31)],
    'rejected',
    1,
    'charged',
  ],
  [
    'is well in the yearly questions goes on with the copy',
    [reads, accepts, after(5), answersYearly(['well', false, false, undefined]), copies, after(26)],
    'active',
    2,
    'charged charged',
  ],
  [
    'answers the yearly questions late pays for a whole month from then on',
    [
      ...[reads, accepts, happens('reassess'), after(50), answersYearly(['well', false, false, undefined]), copies],
      after(29),
    ],
    'active',
    2,
    'charged charged',
  ],
  [
    'has something to answer gets nothing before',
    [reads, accepts, happens('confirm'), after(31)],
    'active',
    1,
    'charged',
  ],
  [
    'has answered that gets it',
    [reads, accepts, happens('confirm'), after(31), accepts],
    'active',
    2,
    'charged charged',
  ],
])('whoever %s', (_, steps, status, parcels, ledger = '') => {
  chat = createChat(omar(), { type: 'post_anamnestic', subject: 'erectile_dysfunction' });
  answer('months');
  // False answers the question about the medicine: nothing speaks against it. Without this No, the
  // plan couldn't be approved when the clinician reads it, and the rows would all begin in doubt.
  answer(false);
  answer();
  order();
  for (const step of steps) step();
  const paid = wallets.get('omar').ledger.map(({ outcome }) => outcome);
  expect([kept.plan.status, kept.orders.length, paid.join(' ')]).toEqual([status, parcels, ledger]);
});

test('the page of a plan in doubt asks for new answers until they have come', () => {
  chat = createChat(omar(), { type: 'post_anamnestic', subject: 'erectile_dysfunction' });
  for (const given of ['months', false, undefined]) answer(given);
  // The record is read right after each step, so the five results line up with the five steps. The
  // demand comes with the message about the heart and goes with the No.
  const asked = [order, reads, accepts, writes(HEART), no].map((step) => {
    step();
    return toRecord(kept).action_required?.type;
  });
  expect(asked).toEqual([undefined, undefined, undefined, 'reassessment_required', undefined]);
});

test('a No leaves out what the records knew, and is asked for again once that is gone', () => {
  // The entry is there while the question is answered, so that No covers only what the records
  // didn't know. Once the entry is removed, the answer no longer suffices: `reads` leaves the plan
  // pending, and only a second No gets it approved.
  addEntry(record(), MEDICATIONS, 'Nitroglycerin', 'former');
  chat = createChat(omar(), { type: 'post_anamnestic', subject: 'erectile_dysfunction' });
  for (const given of ['months', false, undefined]) answer(given);
  removeEntry(record(), 'former');
  const stages = [order, reads, no].map((step) => {
    step();
    return kept.plan.status;
  });
  expect(stages).toEqual(['pending', 'pending', 'approved']);
});

test('a Yes before the order leads to a doctor in person, and not back to the order, unless it was a slip', () => {
  chat = createChat(omar(), { type: 'post_anamnestic', subject: 'erectile_dysfunction' });
  answer('months');
  answer(true);
  // The newest message from the member is the Yes itself. Its id has to be taken now, since the
  // next answer adds another message and `undoFrom` must go back to this one.
  const given = chat.messages.findLast(({ sender_id }) => sender_id === 'omar')?._id;
  expect(chat.messages.at(-1)?.subtype).toBe('assessment_rejected');
  answer();
  // The member's own message stays the last one: after the rejection, no card for the order
  // follows.
  expect(chat.messages.at(-1)?.sender_id).toBe('omar');
  undoFrom(chat, given, undefined);
  answer(false);
  // With the Yes undone, the No counts alone: the choice of a treatment comes up, and the answer
  // on file is `clear`, with nothing left of the slip.
  expect([chat.messages.at(-1)?.subtype, medicineAnswer(chat)]).toEqual(['treatment_preferences', 'clear']);
});

// Both rows start at the question about the medicine, as the test has given the first answer
// already. The first is turned down by that question, the second by a Yes after a plan was
// ordered.
test.each([
  ['before the order', [() => answer(true)]],
  ['after it', [() => answer(false), () => answer(), () => order(), reads, writes(HEART), yes]],
])('whoever was turned down %s may begin anew some days later', (_, steps: Array<() => void>) => {
  chat = createChat(omar(), { type: 'post_anamnestic', subject: 'erectile_dysfunction' });
  answer('months');
  for (const step of steps) step();
  expect(toServerCase(chat).subject).toBe('erectile_dysfunction');
  // `after` only makes the step, hence the second pair of brackets. Nothing but time passes
  // between the two checks, so the subject of the case depends on the clock.
  after(4)();
  expect(toServerCase(chat).subject).toBe('former_erectile_dysfunction');
});

// Without a `member_id` the chat is about the account's owner. The messages are searched as one
// text, wherever in them the doctor is named.
test.each([
  [undefined, 'gynecologist'],
  ['leo', 'pediatrician'],
])('what isn’t for %s is no matter for a clinician, but for a %s', (member_id, who) => {
  const asking = createChat(accountById('ana')!, {
    type: 'post_anamnestic',
    subject: 'erectile_dysfunction',
    member_id,
  });
  expect(JSON.stringify(asking.messages)).toContain(who);
  // It matters that this is no conversation: `ask` puts no question about a medicine into such a
  // chat.
  expect(isConversation(asking)).toBe(false);
});
