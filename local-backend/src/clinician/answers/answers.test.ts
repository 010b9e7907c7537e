import { carePlanOfCase } from '../../care-plan/care-plans';
import { writeCarePlan } from '../../care-plan/write-care-plan';
import type { Chat } from '../../chats/chat';
import { newChat } from '../../chats/create-chat';
import { profiles } from '../../conditions/profiles';
import { clock } from '../../core/clock';
import { resetAll } from '../../core/seeded';
import type { ConditionCode } from '../../interviews/conditions';
import { accountById } from '../../people/accounts';
import { inSpanish } from '../../spanish/in-spanish';
import { answersTo } from '../answer-member';
import { sendables } from '../sendables';

beforeEach(() => {
  resetAll();
  clock.stop();
});

interface Visit {
  owner: string;
  memberId?: string;
  subject: string;
  condition?: ConditionCode;
}

const cold: Visit = { owner: 'omar', subject: 'sore_throat', condition: 'common_cold' };
const strep: Visit = { ...cold, condition: 'strep_throat' };
const ear: Visit = { owner: 'ana', memberId: 'leo', subject: 'ear_pain', condition: 'middle_ear_infection' };
const rash: Visit = { owner: 'omar', subject: 'rash', condition: 'contact_dermatitis' };
const back: Visit = { owner: 'omar', subject: 'back_pain', condition: 'muscle_strain' };
const belly: Visit = { owner: 'omar', subject: 'stomach_pain', condition: 'appendicitis' };
const mood: Visit = { owner: 'omar', subject: 'behavioral_health' };
const unclear: Visit = { owner: 'omar', subject: 'general' };
const ana: Visit = { ...cold, owner: 'ana' };

function visit({ owner, memberId, subject, condition }: Visit): Chat {
  const chat = newChat(accountById(owner)!, { type: 'anamnestic', member_id: memberId, subject });
  if (condition) chat.messages.push({ type: 'results', data: { value: [{ id: condition, prob: 0.6 }] } });
  return chat;
}

function ask(chat: Chat, text: string): string {
  chat.messages.push({ type: 'text', sender_id: chat.ownerId, data: { text } });
  return answersTo(chat, text).join('\n');
}

const EITHER = /^You can take acetaminophen or ibuprofen, never more than the label says/;
const CHILDREN = /^Children’s acetaminophen or ibuprofen, one of the two, .* Leo’s weight. No aspirin/;
const REFERRAL = /^The care plan now has a referral: Therapist/;

const asked: Array<[Visit, question: string, answer: RegExp]> = [
  [cold, 'do I need an antibiotic?', /fits best.\nAntibiotics don’t help against that/],
  [cold, 'can I take ibuprofen?', EITHER],
  [cold, 'What can I take for the pain', EITHER],
  [cold, 'is it contagious', /fits best.\nIt spreads through the air/],
  [cold, 'how long will it last?', /^Most people are well within 7 to 10 days/],
  [cold, 'When can I go back to work?', /^Work and school are fine once a full day has passed without a fever/],
  [cold, 'Can I get a note for work?', /^I can’t write notes .* A walk-in clinic .* same day/],
  [cold, 'What does this visit cost?', /^There is nothing to pay/],
  [cold, 'How much is the prescription, what does it cost?', /^The pharmacy tells you the price/],
  [cold, 'does my insurance cover this', /^Your insurer/],
  [cold, 'What do I have?', /^From what I’ve read, “Common cold/],
  [cold, 'Is it the flu?', /^From what I’ve read, “Common cold/],
  [cold, 'could it be covid', /^A home test/],
  [cold, 'Is it serious?', /Common cold[\s\S]*Get care right away[\s\S]*Trouble breathing/],
  [cold, 'When should I come back?', /^If it isn’t better in three days[\s\S]*Get care right away/],
  [cold, 'What helps with this cough?', /^Honey/],
  [cold, 'can I drink wine tonight?', /^Better without alcohol/],
  [cold, 'Can I go to the gym?', /^Gently/],
  [cold, 'do I need a strep test?', /fits best.\nNo test is needed/],
  [cold, 'What should I eat?', /^Whatever goes down/],
  [cold, 'when is a fever dangerous?', /From 103 °F/],
  [cold, 'What was the last thing you said?', /^All that we write stays here/],
  [cold, 'Will this work?', /^I don’t want to guess/],
  [cold, 'Should I go to the ER for the pain?', /Common cold[\s\S]*Get care right away/],
  [cold, 'Can I drink coffee?', /^Up to three cups/],
  [cold, 'Are these results accurate?', /^As sure as one can be/],
  [cold, 'How high is too high for a fever?', /From 103 °F/],
  [cold, 'Do I need to see a doctor?', /^If it isn’t better[\s\S]*Get care right away/],
  [cold, 'Can I take NyQuil?', /^Your pharmacist can tell you today/],
  [cold, 'How did I get this?', /It spreads through the air/],
  [cold, '¿Qué me recomienda?', /^Rest, warm drinks/],
  [cold, 'me puede recetar algo', /^It takes nothing on prescription/],
  [cold, 'Can I see a chiropractor?', /^It doesn’t take a specialist yet/],
  [cold, 'Are you a real doctor?', /^No, I answer automatically/],
  [cold, 'Can you refill my lisinopril?', /^A clinician renews prescriptions/],
  [
    cold,
    'Is it contagious and can I take ibuprofen?',
    /fits best.\nIt spreads[\s\S]*You can take acetaminophen or ibuprofen/,
  ],
  [cold, 'When I cough it hurts', /^$/],
  [cold, 'Cuando corro me duele la garganta', /^$/],
  [cold, 'es contagioso', /fits best.\nIt spreads/],
  [cold, 'I’m so tired, I need help', /^$/],
  [cold, 'How much should I sleep?', /seven to nine hours/],
  [cold, '¿Necesito antibiótico?', /Antibiotics don’t help/],
  [cold, '¿puedo tomar ibuprofeno?', EITHER],
  [cold, '¿Es contagioso?', /fits best.\nIt spreads/],
  [cold, 'cuándo voy a estar mejor', /^Most people are well/],
  [cold, '¿Cuánto cuesta la consulta?', /^There is nothing to pay/],
  [cold, '¿Me puede dar un justificante para el trabajo?', /^I can’t write notes/],
  [cold, '¿Qué tengo?', /^From what I’ve read, “Common cold/],

  // Whoever can't have something isn't told to take it.
  [
    ana,
    'can I take advil?',
    /^You can take acetaminophen, .*\nIbuprofen doesn’t go well with this: High blood pressure/,
  ],
  [cold, 'I take lisinopril. Can I take ibuprofen?', /Ibuprofen doesn’t go well with this: Lisinopril/],
  [cold, 'I’m on blood thinners, can I take ibuprofen?', /^I can’t judge that alone .* pharmacist can check it today/],
  [cold, 'I’m 20 weeks pregnant. Can I take ibuprofen?', /^You can take acetaminophen, .*\nIbuprofen isn’t/],
  [
    strep,
    'Do I need an antibiotic?',
    /fits best.\nAn antibiotic most likely helps against that, within two days.\nAfter this visit the care plan has a prescription for Amoxicillin/,
  ],
  [
    strep,
    'I’m allergic to penicillin. Do I need an antibiotic?',
    /fits best.\nAn antibiotic most likely helps against that, within two days.\nThe usual medicine isn’t right/,
  ],
  [strep, 'can I go to work', /after a full day of antibiotics/],
  [strep, 'What are the side effects?', /^Most are mild/],
  [strep, 'do I need a test?', /fits best.\nA test makes sense/],

  [ear, 'what can I give Leo for the pain?', CHILDREN],
  [ear, 'what can I give him?', CHILDREN],
  [ear, 'How do I bring the fever down?', CHILDREN],
  [ear, '¿Qué le puedo dar para el dolor?', CHILDREN],
  [ear, 'can I put drops in his ear?', /^Nothing in the ear/],
  [ear, 'Does he need an antibiotic?', /fits best.\nMost ear infections clear up without/],
  [ear, 'can he swim?', /^Keep the ear dry/],
  [ear, 'Can he go to school?', /^Work and school are fine once/],
  [ear, 'is it contagious?', /fits best.\nNobody can catch the ear infection itself/],
  [{ ...ear, memberId: 'maya' }, 'what can I give her?', /Maya’s weight/],

  [rash, 'Is it contagious?', /fits best.\nNobody can catch that/],
  [rash, 'what cream should I use?', /^Hydrocortisone helps/],
  [rash, 'Can I see a dermatologist?', /a referral: Dermatologist/],
  [rash, 'Will it spread to my face?', /^If it isn’t better in three days[\s\S]*spreading redness/],
  [rash, 'Can I shower?', /^A lukewarm shower/],
  [back, 'should I rest or move?', /^Keep moving gently/],
  [back, 'heat or ice?', /^Ice on the first two days/],
  [back, 'Do I need an x-ray?', /fits best.\nNo test is needed/],
  [belly, 'Can I take ibuprofen?', /Appendicitis[\s\S]*looked at in person today/],
  [belly, 'what does it cost?', /^There is nothing to pay/],

  [mood, 'can I see a psychologist?', REFERRAL],
  [mood, 'I’d like to talk to a therapist', REFERRAL],
  [mood, '¿puedo ver a un psicólogo?', REFERRAL],
  [mood, 'quiero ir a terapia', REFERRAL],
  [mood, 'is this confidential?', /^Only you and your care team/],
  [mood, '¿Cuánto cuesta el psicólogo?', /^Your insurer/],
  [mood, 'Is this normal?', /^Many people go through this/],
  [mood, 'Do I need pills?', /^I don’t start medicine for the mood/],
  [mood, '¿Qué puedo hacer?', /^Daylight/],

  // People write in a hurry, with an introduction, and without marks.
  [cold, 'shoud i take antibotics for this', /fits best.\nAntibiotics don’t help/],
  [cold, 'is it contagous', /fits best.\nIt spreads/],
  [ana, 'im pregnant can i take tylenol', /^You can take acetaminophen, /],
  [cold, 'estoy embarazada que puedo tomar', /^You can take acetaminophen, /],
  [cold, 'tomo anticoagulantes puedo tomar ibuprofeno', /^I can’t judge that alone/],
  [cold, 'im on lithium can i take ibuprofen', /^I can’t judge that alone/],
  [cold, 'can I take ibuprofen with my blood pressure pills', /^I can’t judge that alone/],
  [rash, 'que crema me pongo', /^Hydrocortisone helps/],
  [cold, 'la medicina que tomo es lisinopril', /^$/],
  [cold, 'no puedo dormir por la tos', /^$/],
  [cold, 'My throat is really bad', /^$/],
  [ear, 'he is 7 years old can he take tylenol', CHILDREN],
  [cold, 'are you there?', /^I’m here/],

  // An answer is as true of the opposite question.
  [cold, 'Is it safe to kiss my wife?', /fits best.\nIt spreads/],
  [cold, 'Should I avoid alcohol?', /^Better without alcohol/],
  [strep, 'can i stop the antibiotic when i feel better', /Don’t stop or double a prescribed medicine/],
  [strep, 'i got a rash from amoxicillin should i stop taking it', /with a new rash or a swollen face stop at once/],
  [mood, 'can i stop my sertraline', /Don’t stop or double a prescribed medicine/],
  [ear, 'can i give him my codeine', /^Please use nothing that is left over, or that was prescribed to somebody else/],
  [strep, 'can I take my wife’s old amoxicillin?', /^Please use nothing that is left over/],
  [ear, 'can he take benadryl to sleep', /^Please ask your pediatrician’s office/],
  [ear, 'he won’t drink anything', /small sips.* Without urine for eight hours/],
  [
    unclear,
    'i’m 30 weeks pregnant and my feet are swollen is that normal',
    /^Please call whoever looks after the pregnancy/,
  ],

  [unclear, 'do I need an antibiotic?', /^Antibiotics help only if bacteria are behind it.\nIt takes an examination/],
  [unclear, 'What do I have to do now?', /^Rest, drink enough/],
  [unclear, 'Is coffee bad for me?', /^Up to three cups/],
  [unclear, 'Where do I park?', /^I don’t want to guess/],
];

test.each(asked)('to %j, "%s" is answered %s', (about, question, answer) => {
  expect(ask(visit(about), question)).toMatch(answer);
});

test('whatever is asked, of whatever condition and patient, has an answer in Spanish', () => {
  const missing = new Set<string>();
  const conditions = [undefined, ...Object.keys(profiles)] as Array<ConditionCode | undefined>;
  for (const condition of conditions) {
    for (const [about, question] of asked) {
      for (const who of [about, { ...about, owner: 'ana', memberId: 'leo' }]) {
        inSpanish(ask(visit({ ...who, condition }), question), (text) => missing.add(text));
      }
    }
  }
  // A medicine is called what stands on its label.
  const names = ['Hydrocortisone', 'Cetirizine', 'Clotrimazole', 'Amoxicillin', 'Lisinopril', 'Sumatriptan'];
  expect([...missing].filter((text) => ![...names, 'Ofloxacin ear drops'].includes(text))).toEqual([]);
});

test('what she promises stands in the care plan, and nothing that was written speaks against it', () => {
  const promised = visit(strep);
  ask(promised, 'Can I see a psychologist?');
  ask(promised, 'Can I see a psychologist?');
  writeCarePlan(promised);
  const plan = carePlanOfCase(promised.caseId)!;
  expect([plan.referrals.map(({ specialist }) => specialist), plan.prescriptions.map(({ name }) => name)]).toEqual([
    ['Therapist'],
    ['Amoxicillin'],
  ]);
  ask(promised, 'Oh, and I’m alergic to penicilin');
  expect(writeCarePlan(promised)).toBe(true);
  expect(plan.prescriptions.filter(({ isReplaced }) => !isReplaced)).toEqual([]);
  expect(plan.tasks.map(({ subject }) => subject)).not.toContain('Pick up your prescription');
  expect(writeCarePlan(promised)).toBe(false);
});

test('whoever asks for the side effects gets an answer, and whoever has some is asked about them', () => {
  const sentFor = (text: string) => sendables.find(({ askedFor }) => askedFor?.test(text))?.name;
  expect([sentFor('What are the side effects?'), sentFor('I have side effects')]).toEqual([
    undefined,
    'questionnaire-side-effects',
  ]);
});
