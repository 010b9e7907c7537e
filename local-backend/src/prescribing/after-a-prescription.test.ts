/*
 * Plays whole visits and checks which medicines and tasks are left afterwards. comesWith opens a
 * case whose interview is over, small step functions then act as the patient, and a test runs a
 * list of them in order before it reads the care plan. The steps share one chat variable and look
 * at it when they run, not when a table is built, so comesWith has to come before them. The clock
 * is stopped before each test, and steps that need time to pass move it on themselves.
 */
import { MeasurementUnit } from '#/wire/src/profile';
import { carePlanOfCase, prescribedIn } from '../care-plan/care-plans';
import { bringResults } from '../care-plan/lab-results';
import { ANSWER_FIRST } from '../care-plan/orders';
import { planRenewed } from '../care-plan/renewals';
import { type Chat, chats } from '../chats/chat';
import { GOODBYE } from '../clinician/answers/topics';
import { goOn, takeAction } from '../clinician/doctor-service';
import { takeCase } from '../clinician/visit';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { answerChat } from '../dialogue/answer-chat';
import { newChat } from '../dialogue/create-chat';
import type { ConditionCode } from '../interviews/conditions';
import { owesForVisit } from '../payments/visit-payment';
import { wallets } from '../payments/wallets';
import { accountById } from '../people/accounts';
import { addEntry, addMeasurements, healthRecords, observe, removeEntry } from '../profile/health-records';
import { importHospitalRecords } from '../profile/medical-histories';
import { addMedication, updateMedication } from '../profile/medications';
import '../services';
import { inSpanish } from '../spanish/in-spanish';
import { bookCaseVisit, freeTimes } from '../visits/case-visits';

const SECOND = 1000;
const DAY = 24 * 60 * 60 * SECOND;

let chat: Chat;

beforeEach(() => {
  resetAll();
  // With the clock stopped, the steps decide how much time lies between two events, so the limits
  // of days below can be tested exactly.
  clock.stop();
});

/** After an interview that has found this. */
function comesWith(condition: ConditionCode, owner = 'omar', member_id?: string): void {
  // The subject and the script are those of a sore throat whatever the condition is. What was
  // found stands only in the results message below.
  chat = newChat(accountById(owner)!, { type: 'anamnestic', subject: 'sore_throat', member_id });
  chat.interview = { script: 'sore_throat', given: [] };
  const found = {
    _id: 'results',
    type: 'results',
    timestamp: clock.now(),
    data: { value: [{ id: condition, prob: 0.7 }] },
  };
  chat.messages.push(found);
  chat.hasResults = true;
  chats.current.unshift(chat);
  // Comes last, when the chat has its results and is in the list, so that the case is taken with
  // the finding in place.
  takeCase(chat);
}

const account = () => accountById(chat.ownerId)!;
const record = () => healthRecords.get(chat.memberId);
const texts = () => chat.messages.map(({ data }) => String(data?.text ?? ''));
/**
 * Counts the question in both its forms: "Before you get a medicine" to the patient, and "Before
 * Leo gets a medicine" to a parent.
 */
const timesAsked = () => texts().filter((text) => /^Before (you get|\w+ gets) a medicine/.test(text)).length;

/**
 * Gives a step and doesn't move the clock yet, so that it can stand in a table. Outside of one it
 * has to be called once more, as in waits(30)().
 */
const waits = (days: number) => () => clock.advance(days * DAY);

function chatsNow(): void {
  takeAction(chat, { key: 'chat_now' });
  clock.advance(5 * SECOND);
}

function writes(text: string): () => void {
  return () => {
    answerChat(account(), chat, { type: 'text', source: 'virtual_doctor', data: { text } });
    clock.advance(5 * SECOND);
    // Whoever left a message goes on looking at the chat.
    goOn(chat);
    clock.advance(5 * SECOND);
  };
}

const opensTextBox = () => takeAction(chat, { key: 'leave_message' });

const leavesMessage = (text: string) => () => {
  opensTextBox();
  writes(text)();
};

/** Her newest question, but not how the visit was. */
function presses(value: unknown): () => void {
  return () => {
    // If she has asked nothing, taking _id from undefined throws. A row that presses an answer
    // where no question stands therefore fails, and doesn't pass by accident.
    const { _id: question_id = '' } = chat.messages.findLast(
      ({ type, source }) => type === 'question' && source?.startsWith('clinician.'),
    )!;
    answerChat(account(), chat, { type: 'answer', data: { value }, question_info: { question_id } });
    clock.advance(SECOND);
  };
}

const [yes, no] = [presses(true), presses(false)];

function ends(): void {
  presses(GOODBYE)();
  clock.advance(30 * SECOND);
}

/**
 * Writes into the record of the current chat's member at the moment the step runs. Entries of a
 * list go in with the key "add", while an answer such as the weight goes in with empty parameters.
 */
const enters =
  (question_id: string, value: unknown, isAnswer = false) =>
  () =>
    observe(record(), {
      question_id,
      values: [value],
      cdm_params: isAnswer ? {} : { key: 'add' },
      invalidate_previous: false,
    });
const isAllergicTo = (name: string) => enters('Allergy', name);
const has = (name: string) => enters('ChronicConditionOccurrence', name);
const takes = (name: string) => enters('DrugExposure', name);

const measures =
  (systolic: number, diastolic: number, daysAgo = 0) =>
  () => {
    // Dated by the day of the reading and not by when it is entered: measures(122, 78, 1) after a
    // high reading of today is still the older of the two.
    const effectiveDateTime = new Date(clock.now() - daysAgo * DAY).toISOString();
    addMeasurements(record(), [{ effectiveDateTime, systolic, diastolic, pulse: null }]);
  };

function changesWhatIsTaken(): void {
  addMedication(record(), { concept_free_text: 'Melatonin' });
  // The new entry is the last one in the list, and its instance_id is what the update needs. It
  // starts as Melatonin, so nitroglycerin comes in by a change and not by a new entry.
  const { instance_id } = record().medications.at(-1)!;
  updateMedication(record(), { instance_id, concept_free_text: 'Nitroglycerin,tablet,0.4 mg' });
}

function getsLisinopril(): void {
  // The renewal has a chat of its own for the same member, so a medicine from one chat has to be
  // held against what another has prescribed.
  const renewal = newChat(account(), { type: 'renew_rx', member_id: chat.memberId });
  const dose = { dosage: '10 mg', quantity: '90 tablets', instructions: 'One tablet a day.' };
  planRenewed(renewal, [{ name: 'Lisinopril', dose }], undefined);
}

/** For the first time in so many days. */
const books = (days: number) => () => {
  // Takes the first listed time that is more than so many days away. startTime is in seconds and
  // the clock in milliseconds, hence the factor.
  const { pcp = [] } = freeTimes(chat).slots ?? {};
  bookCaseVisit(chat, pcp.find(({ startTime }) => startTime * SECOND > clock.now() + days * DAY)!);
};

type Step = () => void;
/**
 * The plain course of a visit: the chat begins, the question before the medicine gets a No, and
 * the patient says goodbye. Many rows add to it what happens afterwards.
 */
const isTreated: Step[] = [chatsNow, no, ends];
const endsAtOnce = () => takeAction(chat, { key: 'end_visit' });
const isBackWith = (text: string): Step[] => [...isTreated, waits(1), chatsNow, writes(text)];
/**
 * The Yes in here leaves the prescription alone. The table expects it to stand until another Yes
 * follows after the visit has ended.
 */
const isInDanger = [...isBackWith('My tongue swells since the second capsule'), yes, endsAtOnce];

// Each row starts from a fresh case and says whether amoxicillin stands at the end. An allergy
// that nobody knows, such as "Duck", takes it back, while a known one that has nothing to do with
// it, such as strawberries, doesn't. A message after a No undoes that No until it is said again.
// Coming after two days is in time and after four is too late, unless a visit was booked early
// enough: the one for the tenth day still brings the medicine.
test.each<[whoever: string, steps: Step[], prescribed: boolean]>([
  ['has nothing of it', isTreated, true],
  ['can’t have strawberries', [...isTreated, isAllergicTo('Strawberries')], true],
  ['has a sprained toe', [...isTreated, has('Sprained toe')], true],
  ['lists what was prescribed', [...isTreated, takes('Amoxicillin 500 mg')], true],
  ['calls it by its kind', [...isTreated, takes('penicillin')], true],
  ['gets the hospital’s records', [...isTreated, () => importHospitalRecords(chat.memberId)], true],

  ['enters Augmentin', [...isTreated, isAllergicTo('Augmentin')], false],
  ['enters an allergy that nobody knows', [...isTreated, isAllergicTo('Duck')], false],

  ['explains their Yes', [chatsNow, yes, writes('I’m allergic to penicillin, my mother says'), ends], false],
  ['says No to the next question after a Yes', [chatsNow, yes, ends, chatsNow, presses('medicine'), no, ends], true],
  ['says No once they are about to leave a message', [chatsNow, endsAtOnce, opensTextBox, no], true],
  ['writes after a No', [chatsNow, no, writes('Is it contagious?'), ends], false],
  [
    'writes after a No, and says No again',
    [chatsNow, no, writes('Is it contagious?'), presses(GOODBYE), no, ends],
    true,
  ],

  ['writes a day later and ends the visit', [...isBackWith('Is milk fine?'), endsAtOnce], true],
  ['answers with a No after that', [...isBackWith('Is milk fine?'), endsAtOnce, no], true],
  ['answers with a Yes after that', [...isBackWith('My face itches'), endsAtOnce, yes], false],
  ['was in danger, and hasn’t answered yet', isInDanger, true],
  ['was in danger, and says Yes', [...isInDanger, yes], false],
  ['was in danger, and says Yes when they are back', [...isInDanger, waits(1), chatsNow, yes], false],
  [
    'asks the day after what to take, and says Yes',
    [...isTreated, waits(1), chatsNow, presses('medicine'), yes],
    false,
  ],

  ['comes two days later', [waits(2), ...isTreated], true],
  ['comes four days later', [waits(4), chatsNow], false],
  ['booked a visit for the tenth day', [books(10), waits(10.5), ...isTreated], true],
  ['books a visit a month later', [waits(30), books(1), waits(1.5), chatsNow], false],

  ['has a reaction on the fifth day', [...isTreated, waits(5), chatsNow, writes('My face itches'), yes], false],
  ['leaves a message about it', [...isTreated, waits(5), leavesMessage('My face itches'), yes], false],
  ['has only a question on the fifth day', [...isTreated, waits(5), leavesMessage('Is milk fine?'), no], true],
])('whoever %s: amoxicillin for a sore throat', (_, steps, isPrescribed) => {
  comesWith('strep_throat');
  for (const step of steps) step();
  // Compares the whole list, so a second medicine or a double entry fails as well.
  expect(prescribedIn(chat).map(({ name }) => name)).toEqual(isPrescribed ? ['Amoxicillin'] : []);
});

// The last two columns are the subjects of the tasks still open after the second visit, and the
// number of lab orders by then. Strep throat keeps its one order and gets no second, while
// appendicitis asks for the emergency room again although that task was done.
test.each<[condition: ConditionCode, steps: Step[], asked: string[], labs: number]>([
  ['strep_throat', isTreated, [], 1],
  ['appendicitis', [chatsNow, writes('It hurts'), endsAtOnce], ['Go to an emergency room now'], 0],
])(
  'what was done isn’t asked for again after another visit, but in an emergency: %s',
  (condition, steps, asked, labs) => {
    comesWith(condition);
    for (const step of steps) step();
    const plan = carePlanOfCase(chat.caseId)!;
    // With each task done and the results in, whatever is open at the end comes from the second
    // visit.
    for (const task of plan.tasks) task.isDone = true;
    bringResults(plan);
    for (const step of [waits(1), chatsNow, presses('warnings'), endsAtOnce]) step();
    // Reads the plan that was fetched before the second visit, so that visit has to go on with the
    // same plan. The empty array drops a task that is done.
    const open = plan.tasks.flatMap(({ subject, isDone }) => (isDone ? [] : subject));
    expect([open, plan.labs.length]).toEqual([asked, labs]);
  },
);

test.each<[answer: string, steps: Step[]]>([
  ['No', [no]],
  ['Yes', [yes]],
  ['No, when they are about to leave a message', [opensTextBox, no]],
])('the question before a medicine is a task until it is answered: %s', (_, steps) => {
  comesWith('common_cold');
  for (const step of [chatsNow, endsAtOnce]) step();
  const tasks = () => carePlanOfCase(chat.caseId)!.tasks.map(({ subject }) => subject);
  // The order counts: the open question stands before the care at home. Either answer settles it,
  // and the other task stays.
  expect(tasks()).toEqual([ANSWER_FIRST.subject, 'Care at home']);
  for (const step of steps) step();
  expect(tasks()).toEqual(['Care at home']);
});

// Readings count by their date: a high one of last month doesn't matter beside a calm one of
// today, and a calm one of yesterday doesn't make up for a high one of today. A surgery that
// nobody knows is let pass, unlike an unknown allergy in the table for amoxicillin.
test.each<[whoever: string, steps: Step[], prescribed: boolean]>([
  ['takes something against hay fever', [takes('Claritin')], true],
  ['measures a calm blood pressure', [measures(122, 78)], true],
  ['enters a high one of last month', [measures(122, 78), measures(190, 110, 30)], true],
  ['measures a high one', [measures(212, 124)], false],
  ['enters a calm one of yesterday after it', [measures(212, 124), measures(122, 78, 1)], false],
  ['had a heart attack', [has('Heart attack')], false],
  ['had a heart bypass', [enters('ProcedureOccurrence', 'Heart bypass')], false],
  ['had a surgery that nobody knows', [enters('ProcedureOccurrence', 'Nose job')], true],
  ['takes Prozac', [takes('Prozac')], false],
  ['has lisinopril renewed', [getsLisinopril], false],
  ['changes an entry into nitroglycerin', [changesWhatIsTaken], false],
])('whoever %s: sumatriptan for a migraine', (_, steps, isKept) => {
  comesWith('migraine');
  // The row's own steps come after the treatment, so false means that a prescription was taken
  // back and not that none was written.
  for (const step of [...isTreated, ...steps]) step();
  expect(prescribedIn(chat).map(({ name }) => name)).toEqual(isKept ? ['Sumatriptan'] : []);
});

test.each<[whoever: string, step: Step, isNamed: boolean]>([
  ['is allergic to grass', isAllergicTo('Grass'), true],
  ['takes the pill', takes('Birth control'), true],
  ['is allergic to it', isAllergicTo('Cetirizine'), false],
  ['has a kidney disease', has('Kidney disease'), false],
])('whoever %s: cetirizine for hay fever, without a prescription', (_, enter, isNamed) => {
  comesWith('seasonal_allergy');
  // Here the entry is made before the chat begins, so it decides whether the medicine is named at
  // all. The closing No is pressed only where it is, as it answers the question that comes with a
  // medicine.
  for (const step of [enter, chatsNow, presses('medicine'), ...(isNamed ? [no] : [])]) step();
  expect(texts().some((text) => text.startsWith('Cetirizine helps'))).toBe(isNamed);
});

test('a toothache in last month’s chat is no sore throat: she asks nothing, prescribes nothing and costs nothing', () => {
  // With a wallet that pays for visits, owing nothing has to come from the visit itself.
  wallets.get('omar').paysForVisits = true;
  comesWith('strep_throat');
  waits(30)();
  // Marks where the old texts end, so that only what is said from now on is looked at.
  const before = texts().length;
  for (const step of [chatsNow, writes('I have a bad toothache')]) step();
  const said = texts().slice(before).join('\n');
  expect(said).toContain('That is what your answers showed then.');
  expect([timesAsked(), prescribedIn(chat), owesForVisit(chat)]).toEqual([0, [], false]);
  expect(chat.messages.at(-1)?.type).toBe('referral');
});

test('a visit that cost nothing because of an allergy brings no medicine when that is taken off the records', () => {
  wallets.get('omar').paysForVisits = true;
  comesWith('strep_throat');
  // The id "slip" is given here so that the same entry can be removed in the middle of the visit.
  addEntry(record(), 'Allergy', 'Penicillin', 'slip');
  chatsNow();
  // The allergy is there when the visit begins and gone before it ends. The visit was free because
  // of it, so its end must not bring the medicine after all.
  removeEntry(record(), 'slip');
  ends();
  expect([timesAsked(), prescribedIn(chat), owesForVisit(chat)]).toEqual([0, [], false]);
});

test('a parent reads whose medicine is taken back and why, in Spanish too, and keeps their own', () => {
  // The son is played last and chat stays his, so the allergy below goes into Leo's record and the
  // last text is read from his chat.
  const [mother, son] = ['ana-member', 'leo'].map((id) => {
    // The seeded allergies go first, so that Augmentin is the allergy that decides.
    removeEntry(healthRecords.get(id), 'allergies-seeded');
    comesWith('strep_throat', 'ana', id);
    enters('weight', { value: 50, unit: MeasurementUnit.POUND }, true)();
    for (const step of isTreated) step();
    return chat;
  });
  isAllergicTo('Augmentin')();
  const said = texts().at(-1) ?? '';
  expect(said).toMatch(/^I’ve taken back Leo’s prescription for Amoxicillin: it may not go with “Augmentin”/);
  expect(inSpanish(said)).toMatch(/^Anulé la receta de Amoxicillin para Leo: quizás no vaya bien con «Augmentin»/);
  // The mother keeps her one prescription, as only the son's record has changed.
  expect([mother, son].map((one) => prescribedIn(one!).length)).toEqual([1, 0]);
});

test('a child’s dose doesn’t fit another weight', () => {
  removeEntry(healthRecords.get('leo'), 'allergies-seeded');
  comesWith('strep_throat', 'ana', 'leo');
  const weighs = (value: number) => enters('weight', { value, unit: MeasurementUnit.POUND }, true);
  // The dose is made for 50 pounds. At 53, which is 6% more, it still fits, while 35 is 30% less
  // and takes the prescription back.
  for (const step of [weighs(50), ...isTreated, weighs(53)]) step();
  expect(prescribedIn(chat)).toHaveLength(1);
  weighs(35)();
  expect(prescribedIn(chat)).toEqual([]);
});
