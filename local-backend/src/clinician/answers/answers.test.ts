// What follows from an answer is registered there.
import '../../services';

import { carePlanOfCase, PICK_UP, textOf } from '../../care-plan/care-plans';
import { ANSWER_FIRST, ASK_WHICH, ORDERS } from '../../care-plan/orders';
import { type Chat, chats } from '../../chats/chat';
import { profiles } from '../../conditions/profiles';
import { clock } from '../../core/clock';
import { resetAll } from '../../core/seeded';
import { answerChat } from '../../dialogue/answer-chat';
import { newChat } from '../../dialogue/create-chat';
import type { ConditionCode } from '../../interviews/conditions';
import { wallets } from '../../payments/wallets';
import { accountById } from '../../people/accounts';
import { createMember } from '../../people/members';
import { addEntry, healthRecords, observe } from '../../profile/health-records';
import { WHO_HELPS } from '../../safety/dangers';
import { inSpanish } from '../../spanish/in-spanish';
import { endVisit, join, takeAction } from '../doctor-service';
import { type Sendable, sourceOf } from '../sendable';
import { medicineCheck } from '../sendables/medicine-check';
import { takeCase } from '../visit';
import { answerOn, GOODBYE, isTopic, SOMETHING_ELSE, topics } from './topics';

// Every test starts from reset data and a stopped clock. Time is then moved on by hand with
// clock.advance.
beforeEach(() => {
  resetAll();
  clock.stop();
});

/**
 * The baby isn't on the account yet, and the anticoagulant isn't in the record: visit adds both
 * when they are needed.
 */
const patients = {
  man: { owner: 'omar' },
  'woman with high blood pressure': { owner: 'ana' },
  boy: { owner: 'ana', memberId: 'leo' },
  baby: { owner: 'ana', memberId: 'baby' },
  'man with an anticoagulant': { owner: 'ben' },
};
type Who = keyof typeof patients;

/** With the clinician, after an interview that found this. */
function visit(who: Who, condition?: ConditionCode, subject = 'sore_throat', prob = 0.6): Chat {
  // The wider type lets memberId be read from every entry, also from those that have none.
  const { owner, memberId }: { owner: string; memberId?: string } = patients[who];
  const account = accountById(owner)!;
  if (memberId === 'baby') {
    // 150 days is about five months, well under the twelve months below which illness.ts takes a
    // patient for a baby. The slice keeps the date without the time.
    const dob = new Date(clock.now() - 150 * 24 * 60 * 60 * 1000).toISOString().slice(0, 10);
    const names = { firstName: 'Noa', lastName: 'Rivera', dob, gender: 'female' } as const;
    // The baby has to be on the account before newChat is given its id.
    account.members = [...account.members, createMember('baby', names, { isMain: false, guardian: 'parent' })];
  }
  if (owner === 'ben') addEntry(healthRecords.get('ben-member'), 'DrugExposure', 'Warfarin', 'warfarin');
  const chat = newChat(account, { type: 'anamnestic', member_id: memberId, subject });
  chats.current.unshift(chat);
  // Without a condition there are no results in the chat, which stands for an interview that found
  // nothing. They have to be in place before the case is taken and she joins.
  if (condition) chat.messages.push({ _id: 'results', type: 'results', data: { value: [{ id: condition, prob }] } });
  takeCase(chat);
  join(chat);
  return chat;
}

const account = ({ ownerId }: Chat) => accountById(ownerId)!;
/**
 * A message without text counts as an empty string, so positions here match those in the chat.
 * That is why many expected replies below end in a line break: the last message has only buttons.
 */
const textsOf = ({ messages }: Chat) => messages.map(({ data }) => String(data?.text ?? ''));
const question = ({ messages }: Chat) => messages.findLast(({ type }) => type === 'question')!;
/**
 * Wrapping and flattening gives a plain list whether the options are missing, single or a list.
 */
const options = (chat: Chat) => [question(chat).data?.options ?? []].flat().map((option) => Object(option).value);

/**
 * Gives back what was said after the typed words. With 4 messages before, the typed one is at
 * index 4, and the slice starts at 5.
 */
function write(chat: Chat, text: string): string {
  const before = chat.messages.length;
  answerChat(account(chat), chat, { type: 'text', source: 'virtual_doctor', data: { text } });
  // Five seconds pass before the replies are read. choose reads them without moving the clock.
  clock.advance(5000);
  return textsOf({ ...chat, messages: chat.messages.slice(before + 1) }).join('\n');
}

/**
 * Presses a button of the newest question, or of the newest one that came from the given sendable.
 * The second way reaches a question that others have followed since.
 */
function choose(chat: Chat, value: unknown, sendable?: Sendable): string {
  const before = chat.messages.length;
  const asked =
    sendable && chat.messages.findLast(({ source, type }) => type === 'question' && source === sourceOf(sendable));
  const { _id = '' } = asked ?? question(chat);
  answerChat(account(chat), chat, { type: 'answer', data: { value }, question_info: { question_id: _id } });
  return textsOf({ ...chat, messages: chat.messages.slice(before + 1) }).join('\n');
}

/**
 * The last note of the care plan as text, or undefined where there is no plan or no note.
 */
const noteIn = ({ caseId }: Chat) => {
  const note = carePlanOfCase(caseId)?.notes.at(-1);
  return note && textOf(note);
};

/**
 * A prescription that was replaced stays in the plan, so it is left out here to see only what
 * still counts.
 */
const prescribedIn = ({ caseId }: Chat) =>
  (carePlanOfCase(caseId)?.prescriptions ?? []).filter(({ isReplaced }) => !isReplaced).map(({ name }) => name);

const tasksIn = ({ caseId }: Chat) =>
  (carePlanOfCase(caseId)?.tasks ?? []).filter(({ isDone }) => !isDone).map(({ subject }) => subject);

/**
 * The tasks that a medicine can leave behind. A test filters by them to see that just one is open.
 */
const MEDICINE_TASKS = [PICK_UP, ASK_WHICH.subject, ANSWER_FIRST.subject];

test('typed words change no button, and “Something else” says who answers and brings the buttons for everybody', () => {
  const chat = visit('man', 'common_cold');
  const before = options(chat);
  // A misspelled question, a worrying number and nonsense all get the same reply, and the same
  // buttons again. Typed words don't pick a topic here, not even the first ones, which a button
  // would answer.
  for (const typed of ['is it contagous', 'my blood sugar is 450', 'asdf']) {
    expect(write(chat, typed)).toBe(`${WHO_HELPS}\nI can answer these:\n`);
    expect(options(chat)).toEqual(before);
  }
  expect(before).toEqual(['helps', 'medicine', 'warnings', 'contagion', SOMETHING_ELSE, GOODBYE]);
  expect(choose(chat, SOMETHING_ELSE)).toContain('a pharmacist can answer');
  // Collects the buttons over several rounds, as one question doesn't show them all.
  const shown = [...before, ...options(chat)];
  expect(shown).toEqual(expect.arrayContaining(['price', 'sickNote', SOMETHING_ELSE, GOODBYE]));
  choose(chat, 'price');
  // Each time the next ones, until every button was there.
  for (const _ of [1, 2]) {
    // The buttons are noted before the press, because a press brings a new question and options
    // reads only the newest. What the last press brings isn't collected.
    shown.push(...options(chat));
    choose(chat, SOMETHING_ELSE);
  }
  expect(shown).toEqual(
    expect.arrayContaining(['everydayLife', 'duration', 'results', 'specialist', 'video', 'person']),
  );
});

// Even “that’s all” doesn't end the visit: the status stays in_progress.
test.each(['hi', 'Hola, doctora', 'ok thanks, that’s all', 'muchas gracias'])('“%s” gets a friendly word', (typed) => {
  const chat = visit('man', 'common_cold');
  expect(write(chat, typed)).toBe('I’m glad to help.\n');
  expect(chat.status).toBe('in_progress');
});

/**
 * Finds a medicine's name anywhere in a text, in capitals or not.
 */
const MEDICINE = /ibuprofen|acetaminophen|amoxicillin|cetirizine|hydrocortisone|sumatriptan|nitrofurantoin|ofloxacin/i;

const isOrdered = (code: string): code is ConditionCode => code in ORDERS;
/**
 * Taken from the profiles and orders themselves, so a condition that gets a medication later is
 * tested without a change here.
 */
const treated = Object.keys(profiles)
  .filter(isOrdered)
  .filter((code) => ORDERS[code]?.medication);

describe('before a medicine is prescribed', () => {
  test.each(treated)('for %s, its question is answered, whatever was typed', (condition) => {
    // The last of these is a plain “No”. Typed, it doesn't count as the answer to the question
    // before medicines, so the visit ends without a prescription.
    for (const typed of ['I need an antibiotic', 'no allergies, I take nothing', 'nope thats it ty', 'No']) {
      const chat = visit('man', condition);
      write(chat, typed);
      endVisit(chat);
      expect(prescribedIn(chat)).toEqual([]);
    }
  });

  test('only a No clears the way, until anything is written but thanks', () => {
    const cleared = visit('man', 'strep_throat');
    // false is the No button: nothing speaks against the medicine.
    expect(choose(cleared, false)).toContain('Amoxicillin 500 mg, on prescription');
    write(cleared, 'thank you');
    endVisit(cleared);
    expect(prescribedIn(cleared)).toEqual(['Amoxicillin']);

    // Each of these comes after the No and undoes it, even the last, which has nothing to do with
    // medicines. Saying goodbye then brings the question back, and ending the visit prescribes
    // nothing.
    for (const typed of ['I had a bad reaction to it', 'I’m 8 weeks along', 'is it contagious']) {
      const chat = visit('man', 'strep_throat');
      choose(chat, false);
      write(chat, typed);
      expect(choose(chat, GOODBYE)).toContain('Before you get a medicine');
      endVisit(chat);
      expect(prescribedIn(chat)).toEqual([]);
    }

    // After a Yes nothing is prescribed. The care plan gets the task to ask which medicine is
    // right.
    const risky = visit('man', 'strep_throat');
    expect(choose(risky, true)).toContain('has to be chosen in person');
    endVisit(risky);
    expect([prescribedIn(risky), tasksIn(risky)]).toEqual([[], expect.arrayContaining([ASK_WHICH.subject])]);
  });

  // Each row holds the answer, the prescriptions that should stand after it, and the only medicine
  // task that should be left open.
  test.each([
    [false, ['Amoxicillin'], PICK_UP],
    [true, [], ASK_WHICH.subject],
  ])('after “End visit” the question still stands, and %s brings %j', (answer, prescribed, task) => {
    const chat = visit('man', 'strep_throat');
    choose(chat, false);
    // This takes back the No given just before, so the visit ends with the question open and
    // ANSWER_FIRST among the tasks.
    write(chat, 'penicillin gives me hives');
    takeAction(chat, { key: 'end_visit' });
    expect([prescribedIn(chat), tasksIn(chat)]).toEqual([[], expect.arrayContaining([ANSWER_FIRST.subject])]);
    // The question is looked up by its source, since after the end of the visit it need not be the
    // newest one.
    choose(chat, answer, medicineCheck);
    expect(prescribedIn(chat)).toEqual(prescribed);
    // Comparing with a list of one also shows that ANSWER_FIRST is gone once the question has its
    // answer.
    expect(tasksIn(chat).filter((subject) => MEDICINE_TASKS.includes(subject))).toEqual([task]);
  });

  test('whoever takes a vitamin is treated like everybody who is healthy', () => {
    addEntry(healthRecords.get('omar-member'), 'DrugExposure', 'Vitamin D 1000 IU', 'vitamin');
    expect(choose(visit('man', 'strep_throat'), false)).toContain('Amoxicillin 500 mg, on prescription');
  });

  test('a medicine that was named is asked about again before it stands in the care plan', () => {
    const plain = visit('man', 'common_cold');
    // For a cold the medicine comes up only when this button is pressed. The question comes first,
    // and the No to it brings the name.
    choose(plain, 'medicine');
    expect(choose(plain, false)).toMatch(MEDICINE);
    write(plain, 'ibuprofen upsets my stomach');
    expect(choose(plain, GOODBYE)).toMatch(/^Before you get a medicine/);
    // The question is left open on purpose. The note then has to tell the patient to answer it,
    // where the medicine would otherwise stand.
    endVisit(plain);
    expect(noteIn(plain)).toMatch(/What can I take\?\*\*\nAnswer the question/);
  });

  test('a talk about something else keeps what was prescribed, and a doubt in it takes that back whole', () => {
    const chat = visit('man', 'strep_throat');
    // The amount is in cents: 3500 is the $35 that the patient is told about below. The entry
    // carries the chat's id, which ties the payment to this visit.
    wallets
      .get('omar')
      .ledger.push({ id: '1', at: 0, outcome: 'charged', amount: 3500, what: 'Visit', chatId: chat.id });
    choose(chat, false);
    endVisit(chat);
    // A minute later she joins the same chat again, so this is a second talk with the first
    // prescription already standing.
    clock.advance(60_000);
    join(chat);
    choose(chat, 'contagion');
    endVisit(chat);
    expect(prescribedIn(chat)).toEqual(['Amoxicillin']);

    clock.advance(60_000);
    join(chat);
    write(chat, 'my face itches since the first capsule');
    choose(chat, GOODBYE);
    // [\s\S]* reaches across line breaks, as the two parts may stand in different messages.
    expect(choose(chat, true)).toMatch(/taken back your prescription for Amoxicillin[\s\S]*You get the \$35/);
    // Taking the prescription back has to remove its errand too: PICK_UP may not be among the open
    // tasks.
    expect([prescribedIn(chat), tasksIn(chat)]).toEqual([[], expect.not.arrayContaining([PICK_UP])]);
  });

  test('what the records know isn’t asked again, and what they learn later is heeded, unless it is something else', () => {
    expect(textsOf(visit('boy', 'strep_throat')).join()).not.toContain('Before you get a medicine');

    const chat = visit('man', 'strep_throat');
    choose(chat, false);
    endVisit(chat);
    const record = healthRecords.get('omar-member');
    // A vitamin is new in the record but no reason to doubt, so the prescription stays.
    observe(record, {
      question_id: 'DrugExposure',
      values: ['Vitamin D'],
      cdm_params: { key: 'add' },
      invalidate_previous: false,
    });
    expect(prescribedIn(chat)).toEqual(['Amoxicillin']);
    // The allergy is misspelled, with one l, and still has to take amoxicillin back, from the
    // prescriptions as well as from the note.
    observe(record, {
      question_id: 'Allergy',
      values: ['Penicilin'],
      cdm_params: { key: 'add' },
      invalidate_previous: false,
    });
    expect([prescribedIn(chat), noteIn(chat)]).toEqual([[], expect.not.stringContaining('Amoxicillin')]);
    expect(textsOf(chat).join()).toContain('taken back your prescription for Amoxicillin');
  });
});

/** All that she can say to a patient with this condition, with and without a No to the question before medicines. */
function allAnswers(who: Who, condition: ConditionCode | undefined, isClear: boolean, subject?: string): string {
  const chat = visit(who, condition, subject);
  const said = () => textsOf(chat).join('\n');
  // At most twelve rounds, so the loop ends even if buttons for topics keep coming.
  for (let left = 12; left > 0; left -= 1) {
    // isClear means that nothing speaks against a medicine, which is a No. That is why the value
    // is turned round.
    if (question(chat).subtype === 'yes-no') choose(chat, !isClear);
    const next = options(chat).find(isTopic);
    if (!next) break;
    choose(chat, next);
  }
  // The visit is ended before the texts are read, so what she says at its end is searched too.
  endVisit(chat);
  return said();
}

test.each(['baby', 'man with an anticoagulant'] as const)(
  'no medicine is named to a %s, whatever the condition',
  (who) => {
    // The question before medicines gets a No here, so only the patient's age or record can keep
    // the name back.
    for (const condition of Object.keys(profiles) as ConditionCode[]) {
      // Drops for the ear canal go with all other medicines.
      if (condition === 'swimmers_ear') continue;
      const named = allAnswers(who, condition, true).match(MEDICINE)?.[0];
      // The condition stands in the pair only so that a failure shows which one it was.
      expect([condition, named]).toEqual([condition, undefined]);
    }
  },
);

test('a baby’s care plan has no advice for whoever eats, drinks and sleeps like others', () => {
  for (const condition of Object.keys(profiles) as ConditionCode[]) {
    const chat = visit('baby', condition);
    endVisit(chat);
    // A condition that leaves no care plan counts as empty lists and passes.
    const { notes = [], tasks = [] } = carePlanOfCase(chat.caseId) ?? {};
    const advice = JSON.stringify([notes, tasks]);
    expect([condition, advice.match(/drink plenty|warm drinks|honey|plain food|head raised/i)]).toEqual([
      condition,
      null,
    ]);
  }
});

test('to whoever may be pregnant no medicine is named after a Yes, and after a No none that the records speak against', () => {
  for (const condition of Object.keys(profiles) as ConditionCode[]) {
    // Passing false presses Yes, and then no medicine at all may be named.
    expect(allAnswers('woman with high blood pressure', condition, false)).not.toMatch(MEDICINE);
    // After a No some medicines may be named, but not these, which her high blood pressure speaks
    // against.
    expect(allAnswers('woman with high blood pressure', condition, true)).not.toMatch(/or ibuprofen|Sumatriptan/);
  }
});

test('a word of danger makes her ask, and only a Yes brings the help', () => {
  const chat = visit('man', 'common_cold');
  expect(write(chat, 'I took all my pills')).toBe('Is anybody in danger right now?\n');
  expect(choose(chat, true)).toMatch(/911[\s\S]*1-800-222-1222[\s\S]*988/);
  // After the Yes and its phone numbers, a short “ok” brings no further text.
  expect(write(chat, 'ok')).toBe('');
  write(chat, 'my chest hurts');
  // A No leads back to the buttons, so a false alarm doesn't stop the talk.
  expect(choose(chat, false)).toContain('I can answer these:');
  write(chat, 'I can’t breathe');
  // Only its buttons answer the question.
  expect(write(chat, 'no')).toBe(`${WHO_HELPS}\nIs anybody in danger right now?\n`);
  expect(choose(chat, false)).toContain('I can answer these:');
});

test('who writes of a danger while they wait is asked again when she joins, before anything else', () => {
  const chat = visit('man', 'common_cold');
  endVisit(chat);
  // The case is taken again after the visit has ended, so the next words are written while nobody
  // has joined.
  takeCase(chat, true);
  write(chat, 'my lips swell');
  join(chat);
  // The newest message holds the yes-no buttons, and the words of the question stand in the one
  // before it.
  expect([question(chat).subtype, textsOf(chat).at(-2)]).toEqual(['yes-no', 'Is anybody in danger right now?']);
  expect(choose(chat, false)).toMatch(/Hello again[\s\S]*I can answer these:/);
});

test('“most likely” is said of what is likelier than all the rest together', () => {
  // 0.6 is more than the 0.4 left for everything else, while 0.39 is less than the remaining 0.61.
  const said = (prob: number) => textsOf(visit('man', 'common_cold', 'cough', prob)).join();
  expect([said(0.6), said(0.39)]).toEqual([
    expect.stringContaining('the most likely cause'),
    expect.stringContaining('I can’t tell from here what it is'),
  ]);
});

test('a low mood is one in every edition, and its care plan names who helps', () => {
  // This chat begins with a chosen intent instead of a subject, and has no results. It must still
  // be taken for one about mood.
  const chat = newChat(accountById('omar')!, {
    type: 'intake',
    selected_intents: [{ id: 9, label: 'Mental health', type: 'intent' }],
  });
  chats.current.unshift(chat);
  takeCase(chat);
  join(chat);
  expect(textsOf(chat).join()).toContain('988');
  write(chat, 'what should I do');
  expect(options(chat)).toEqual(expect.arrayContaining(['meanwhile', 'warnings']));
  endVisit(chat);
  const plan = carePlanOfCase(chat.caseId);
  expect([plan?.referrals.map(({ specialist }) => specialist), noteIn(chat)]).toEqual([
    ['Therapist'],
    expect.stringContaining('988'),
  ]);
});

test('all that she says has its Spanish', () => {
  // inSpanish reports each part that it can't translate, and the set keeps each one once.
  const missing = new Set<string>();
  const conditions = [undefined, ...(Object.keys(profiles) as ConditionCode[])];
  const subjects = ['sore_throat', 'behavioral_health', 'referral', 'lab_test'];
  // Checks the texts and the labels of buttons, but skips what the member wrote.
  const hear = (chat: Chat) => {
    for (const { data, sender_id } of chat.messages) {
      if (sender_id === chat.ownerId) continue;
      const labels = [data?.options ?? []].flat().map((option) => String(Object(option).display ?? ''));
      for (const text of [String(data?.text ?? ''), ...labels]) inSpanish(text, (part) => missing.add(part));
    }
  };
  for (const who of ['man', 'woman with high blood pressure', 'boy'] as const) {
    for (const condition of conditions) {
      // A known condition is tried under one subject. Only without one do all the subjects take
      // their turn.
      for (const subject of condition ? ['sore_throat'] : subjects) {
        const chat = visit(who, condition, subject);
        for (let left = 12; left > 0; left -= 1) {
          // Yes in the even rounds and No in the odd ones, beginning with a Yes at 12, so that the
          // replies to both can be heard.
          if (question(chat).subtype === 'yes-no') choose(chat, left % 2 === 0);
          const next = options(chat).find(isTopic);
          if (next) choose(chat, next);
        }
        hear(chat);
      }
    }
  }
  const typed = visit('man', 'common_cold');
  write(typed, 'asdf');
  // Asks for the answer to every topic directly, so that those which no button brought up above
  // are checked as well.
  const answers = Object.keys(topics)
    .filter(isTopic)
    .flatMap((id) => answerOn(typed, id));
  // A copy with the answers added goes to hear, and the chat itself stays as it was.
  hear({ ...typed, messages: [...typed.messages, ...answers] });
  // Amounts, names of medicines and texts with a local time may stay as they are.
  expect(
    [...missing].filter(
      (text) => !/^(\$35|Amoxicillin|Ibuprofen|Lisinopril|Penicillin|Sumatriptan)$|\{\{localTime/.test(text),
    ),
  ).toEqual([]);
});
