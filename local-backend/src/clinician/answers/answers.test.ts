import { carePlanOfCase } from '../../care-plan/care-plans';
import { ORDERS } from '../../care-plan/orders';
import { answerChat } from '../../chats/answer-chat';
import { type Chat, chats } from '../../chats/chat';
import { newChat } from '../../chats/create-chat';
import { profiles } from '../../conditions/profiles';
import { clock } from '../../core/clock';
import { resetAll } from '../../core/seeded';
import type { ConditionCode } from '../../interviews/conditions';
import { accountById } from '../../people/accounts';
import { createMember } from '../../people/members';
import { addEntry, healthRecords } from '../../profile/health-records';
import { inSpanish } from '../../spanish/in-spanish';
import { endVisit, join } from '../doctor-service';
import { takeCase } from '../visit';
import { answerOn, GOODBYE, isTopic, type TopicId, topicIn, topics } from './topics';

beforeEach(() => {
  resetAll();
  clock.stop();
});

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
  const { owner, memberId }: { owner: string; memberId?: string } = patients[who];
  const account = accountById(owner)!;
  if (memberId === 'baby') {
    const dob = new Date(clock.now() - 150 * 24 * 60 * 60 * 1000).toISOString().slice(0, 10);
    const names = { firstName: 'Noa', lastName: 'Rivera', dob, gender: 'female' } as const;
    account.members = [...account.members, createMember('baby', names, { isMain: false, guardian: 'parent' })];
  }
  if (owner === 'ben') addEntry(healthRecords.get('ben-member'), 'DrugExposure', 'Warfarin', 'warfarin');
  const chat = newChat(account, { type: 'anamnestic', member_id: memberId, subject });
  chats.current.unshift(chat);
  if (condition) chat.messages.push({ _id: 'results', type: 'results', data: { value: [{ id: condition, prob }] } });
  takeCase(chat);
  join(chat);
  return chat;
}

const account = ({ ownerId }: Chat) => accountById(ownerId)!;
const textsOf = ({ messages }: Chat) => messages.map(({ data }) => String(data?.text ?? ''));
const question = ({ messages }: Chat) => messages.findLast(({ type }) => type === 'question')!;
const options = (chat: Chat) => [question(chat).data?.options ?? []].flat().map((option) => Object(option).value);

function write(chat: Chat, text: string): string {
  const before = chat.messages.length;
  answerChat(account(chat), chat, { type: 'text', source: 'virtual_doctor', data: { text } });
  clock.advance(5000);
  return textsOf({ ...chat, messages: chat.messages.slice(before + 1) }).join('\n');
}

function choose(chat: Chat, value: unknown): string {
  const before = chat.messages.length;
  const { _id = '' } = question(chat);
  answerChat(account(chat), chat, { type: 'answer', data: { value }, question_info: { question_id: _id } });
  return textsOf({ ...chat, messages: chat.messages.slice(before + 1) }).join('\n');
}

const prescribedIn = ({ caseId }: Chat) =>
  (carePlanOfCase(caseId)?.prescriptions ?? []).filter(({ isReplaced }) => !isReplaced).map(({ name }) => name);

test.each<[typed: string, topic: TopicId | typeof GOODBYE | undefined]>([
  ['shoud i take antibotics for this', 'antibiotic'],
  ['¿Necesito antibiótico?', 'antibiotic'],
  ['what can I give Leo for the pain?', 'medicine'],
  ['ibuprofen with my bp meds', 'medicine'],
  ['is ibuprofen ok with my blood pressure pills', 'medicine'],
  ['¿puedo tomar ibuprofeno?', 'medicine'],
  ['how much tylenol for an 8 month old 18 lbs', 'medicine'],
  ['is it contagous', 'contagion'],
  ['se lo puedo pegar a mi bebe', 'contagion'],
  ['how many days until its gone', 'duration'],
  ['cuánto dura esto', 'duration'],
  ['wondering if he can go to school', 'everydayLife'],
  ['Can I go to work?', 'everydayLife'],
  ['hi', 'greeting'],
  ['should i go to the er', 'warnings'],
  ['¿es grave?', 'warnings'],
  ['help', 'warnings'],
  ['What should I do?', 'helps'],
  ['¿Qué me recomienda?', 'helps'],
  ['is this the flu', 'cause'],
  ['when is it ready', 'pickUp'],
  ['what are the side effects', 'sideEffects'],
  ['i am allergic to penicillin', 'medicine'],
  ['can i take ibuprofen with warfarin and lisinopril', 'medicine'],
  ['can i see a dermatologist', 'dermatologist'],
  ['why was i charged twice', 'payment'],
  ['¿Cuánto cuesta la consulta?', 'price'],
  ['can i get a note for work', 'sickNote'],
  ['what did you say last', 'nextSteps'],
  ['are you a bot', 'person'],
  ['quiero cambiar de farmacia', 'pharmacy'],
  ['nope thats it ty', GOODBYE],
  ['no more questions, thanks', GOODBYE],
  ['no gracias, eso es todo', GOODBYE],
  ['thanks, but is it contagious?', 'contagion'],
  // She leaves these alone.
  ['my husband hits me', undefined],
  ['my blood sugar is 450', undefined],
  ['my rotator cuff hurts', undefined],
  ['I watched a video about it', undefined],
  ['where do i park', undefined],
  ['it started on monday', undefined],
  ['me duele la garganta', undefined],
  ['My throat hurts', undefined],
  ['my back hurts', undefined],
  ['who can', undefined],
  ['my skin itches', undefined],
  ['my poop is black', undefined],
  ['could this be cancer', undefined],
  ['I have blood in my pee', undefined],
  ['is it ok if he sleeps all day', undefined],
  ['no energy at all', undefined],
])('"%s" is about %s', (typed, topic) => {
  expect(topicIn(visit('man', 'common_cold'), [typed])).toBe(topic);
});

test('two questions get two answers, and somebody who writes of a warning sign sees all of them', () => {
  const chat = visit('man', 'urinary_tract_infection');
  expect(write(chat, 'is it contagious and can i go to work')).toMatch(/catch it\?[\s\S]*return to work/);
  expect(write(chat, 'i have a fever, my side hurts')).toContain('Get care right away for any of these');
});

const MEDICINE = /ibuprofen|acetaminophen|amoxicillin|cetirizine|hydrocortisone|sumatriptan|nitrofurantoin|ofloxacin/i;

const isOrdered = (code: string): code is ConditionCode => code in ORDERS;
const treated = Object.keys(profiles)
  .filter(isOrdered)
  .filter((code) => ORDERS[code]?.medication);

describe('before a medicine is prescribed', () => {
  test.each(treated)('for %s, its question is answered, whatever was typed', (condition) => {
    for (const typed of ['I need an antibiotic', 'no allergies, I take nothing', 'nope thats it ty', 'No']) {
      const chat = visit('man', condition);
      write(chat, typed);
      endVisit(chat);
      expect(prescribedIn(chat)).toEqual([]);
    }
  });

  test('only a No clears the way, until something is written that may speak against it', () => {
    const cleared = visit('man', 'strep_throat');
    expect(choose(cleared, false)).toContain('Amoxicillin 500 mg, on prescription');
    expect(write(cleared, 'is it contagious')).not.toContain('Before I name a medicine');
    endVisit(cleared);
    expect(prescribedIn(cleared)).toEqual(['Amoxicillin']);

    for (const typed of [
      'penicillin gives me hives',
      'my tongue itched the last time',
      'soy alérgica',
      'im alergic is it contagious',
    ]) {
      const chat = visit('man', 'strep_throat');
      choose(chat, false);
      expect(write(chat, typed)).toMatch(/Before I name a medicine|Is anybody in danger/);
      endVisit(chat);
      expect(prescribedIn(chat)).toEqual([]);
    }

    const risky = visit('man', 'strep_throat');
    expect(choose(risky, true)).toContain('has to be chosen in person');
    endVisit(risky);
    expect([prescribedIn(risky), carePlanOfCase(risky.caseId)?.tasks.map(({ subject }) => subject)]).toEqual([
      [],
      expect.arrayContaining(['Ask which medicine is right']),
    ]);
  });

  test('a medicine that was named is asked about again before it stands in the care plan', () => {
    const plain = visit('man', 'common_cold');
    choose(plain, 'medicine');
    expect(choose(plain, false)).toMatch(MEDICINE);
    expect(write(plain, 'ibuprofen upsets my stomach')).toContain('Before I name a medicine');
    expect(write(plain, 'thanks, that’s all')).toMatch(/^Before I name a medicine/);
    endVisit(plain);
    expect(carePlanOfCase(plain.caseId)?.notes.at(-1)?.text).toMatch(/What can I take\?\*\*\nWhich medicine is right/);
  });

  test('what the records know isn’t asked again, and a talk about something else keeps what was prescribed', () => {
    const known = visit('boy', 'strep_throat');
    expect(textsOf(known).join()).not.toContain('Before I name a medicine');

    const chat = visit('man', 'strep_throat');
    choose(chat, false);
    endVisit(chat);
    join(chat);
    choose(chat, 'contagion');
    endVisit(chat);
    expect(prescribedIn(chat)).toEqual(['Amoxicillin']);
  });
});

test('an antibiotic is never called useless against what takes one, or can’t wait', () => {
  const denied = (Object.keys(profiles) as ConditionCode[]).filter((condition) =>
    write(visit('man', condition), 'do i need antibiotics').includes('Antibiotics don’t help'),
  );
  expect(denied).toContain('common_cold');
  for (const condition of [...treated, 'appendicitis', 'gastritis', 'tonsil_abscess'] as const) {
    if (condition !== 'migraine') expect(denied).not.toContain(condition);
  }
});

/** All that she can say to a patient with this condition, with and without a No to the question before medicines. */
function allAnswers(who: Who, condition: ConditionCode | undefined, isClear: boolean, subject?: string): string {
  const chat = visit(who, condition, subject);
  const said = () => textsOf(chat).join('\n');
  for (let left = 12; left > 0; left -= 1) {
    if (question(chat).subtype === 'yes-no') choose(chat, !isClear);
    const next = options(chat).find(isTopic);
    if (!next) break;
    choose(chat, next);
  }
  endVisit(chat);
  return said();
}

test.each(['baby', 'man with an anticoagulant'] as const)(
  'no medicine is named to a %s, whatever the condition',
  (who) => {
    for (const condition of Object.keys(profiles) as ConditionCode[]) {
      // Drops for the ear canal go with all other medicines.
      if (condition === 'swimmers_ear') continue;
      const named = allAnswers(who, condition, true).match(MEDICINE)?.[0];
      expect([condition, named]).toEqual([condition, undefined]);
    }
  },
);

test('a baby’s care plan has no advice for whoever eats, drinks and sleeps like others', () => {
  for (const condition of Object.keys(profiles) as ConditionCode[]) {
    const chat = visit('baby', condition);
    endVisit(chat);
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
    expect(allAnswers('woman with high blood pressure', condition, false)).not.toMatch(MEDICINE);
    expect(allAnswers('woman with high blood pressure', condition, true)).not.toMatch(/or ibuprofen|Sumatriptan/);
  }
});

test('unknown words are answered with who can help, and with what she can answer', () => {
  for (const typed of ['my blood sugar is 450', 'it started on monday', 'asdf']) {
    for (const [condition, subject] of [
      ['common_cold', 'sore_throat'],
      [undefined, 'general'],
      [undefined, 'behavioral_health'],
    ] as const) {
      const chat = visit('man', condition, subject);
      const reply = write(chat, typed);
      // Behind a low mood may be more than the words say.
      const said = reply.startsWith('Is anybody in danger') ? choose(chat, false) : reply;
      expect(said !== reply).toBe(subject === 'behavioral_health');
      expect(said).toMatch(/automatically[\s\S]*911[\s\S]*1-800-222-1222[\s\S]*988/);
      expect(options(chat).length).toBeGreaterThan(1);
    }
  }
});

test.each([
  ['hi', 'Yes. Choose one of these questions'],
  ['Hola, doctora', 'Yes. Choose one of these questions'],
  ['hi, I have a plan', 'Is anybody in danger right now?'],
])('with a low mood, “%s” gets “%s”', (typed, reply) => {
  expect(write(visit('man', undefined, 'behavioral_health'), typed)).toContain(reply);
});

test('a word of danger makes her ask, and only a Yes brings the help', () => {
  const chat = visit('man', 'common_cold');
  expect(write(chat, 'I took all my pills')).toBe('Is anybody in danger right now?\n');
  expect(choose(chat, true)).toMatch(/911[\s\S]*1-800-222-1222[\s\S]*988/);
  write(chat, 'my chest hurts');
  expect(choose(chat, false)).toContain('I answer automatically');
  write(chat, 'I can’t breathe');
  expect(write(chat, 'please')).toContain('911');
  write(chat, 'I can’t breathe');
  expect(write(chat, 'no')).toContain('I answer automatically');
});

test('who writes of a danger while they wait is asked again when she joins, before anything else', () => {
  const chat = visit('man', 'common_cold');
  endVisit(chat);
  takeCase(chat, true);
  write(chat, 'my lips swell');
  join(chat);
  expect([question(chat).subtype, textsOf(chat).at(-2)]).toEqual(['yes-no', 'Is anybody in danger right now?']);
  expect(choose(chat, false)).toMatch(/the most likely cause[\s\S]*I answer automatically/);
});

test('“most likely” is said of what is likelier than all the rest together', () => {
  const said = (prob: number) => textsOf(visit('man', 'common_cold', 'cough', prob)).join();
  expect([said(0.6), said(0.39)]).toEqual([
    expect.stringContaining('the most likely cause'),
    expect.stringContaining('I can’t tell from here what it is'),
  ]);
});

test('a low mood is one in every edition, and its care plan names who helps', () => {
  const chat = newChat(accountById('omar')!, {
    type: 'intake',
    selected_intents: [{ id: 9, label: 'Mental health', type: 'intent' }],
  });
  chats.current.unshift(chat);
  takeCase(chat);
  join(chat);
  expect(textsOf(chat).join()).toContain('988');
  expect(write(chat, 'what should I do')).not.toMatch(/fever|Rest/);
  endVisit(chat);
  const plan = carePlanOfCase(chat.caseId);
  expect([plan?.referrals.map(({ specialist }) => specialist), plan?.notes.at(-1)?.text]).toEqual([
    ['Therapist'],
    expect.stringContaining('988'),
  ]);
});

test('all that she says has its Spanish', () => {
  const missing = new Set<string>();
  const conditions = [undefined, ...(Object.keys(profiles) as ConditionCode[])];
  const subjects = ['sore_throat', 'behavioral_health', 'referral', 'lab_test'];
  const hear = (chat: Chat) => {
    for (const { data, sender_id } of chat.messages) {
      if (sender_id === chat.ownerId) continue;
      const labels = [data?.options ?? []].flat().map((option) => String(Object(option).display));
      for (const text of [String(data?.text ?? ''), ...labels]) inSpanish(text, (part) => missing.add(part));
    }
  };
  for (const who of ['man', 'woman with high blood pressure', 'boy'] as const) {
    for (const condition of conditions) {
      for (const subject of condition ? ['sore_throat'] : subjects) {
        const chat = visit(who, condition, subject);
        for (let left = 12; left > 0; left -= 1) {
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
  const answers = Object.keys(topics)
    .filter(isTopic)
    .flatMap((id) => answerOn(typed, id, true));
  hear({ ...typed, messages: [...typed.messages, ...answers] });
  expect(
    [...missing].filter((text) => !/^(Amoxicillin|Ibuprofen|Penicillin|Sumatriptan)$|\{\{localTime/.test(text)),
  ).toEqual([]);
});
