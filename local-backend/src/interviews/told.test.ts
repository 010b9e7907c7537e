/*
 * Plays an urgent care chat through and checks what the interview has taken from the first
 * free-text complaint. The helper answers one open question after another, with the given words
 * for the complaint and the first sample for the others, and reads the facts anew before it
 * answers. The table then compares those facts with what the words tell, and makes sure that no
 * question was asked whose answer was known.
 */
import { answerChat } from '../chats/answer-chat';
import { createChat } from '../chats/create-chat';
import { sittingOf } from '../chats/interview-chat';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { accountById } from '../people/accounts';
import { openQuestion, recall } from './interviewer';

beforeEach(() => {
  resetAll();
  clock.stop();
});

/** Every question that follows, and what is known of time, fever and place before the first of them. */
function tell(complaint: string): { asked: string[]; known: string[] } {
  const ana = accountById('ana')!;
  const chat = createChat(ana, { type: 'pre_health_chat', subject: 'urgent_care', member_id: 'ana-member' });
  const asked: string[] = [];
  let known: string[] = [];
  // The open question is looked up again after an answer, since that answer can change what comes
  // next. The loop ends when nothing is open, or at a question without a sample.
  for (let open = openQuestion(sittingOf(chat)!); open; open = openQuestion(sittingOf(chat)!)) {
    const { facts } = recall(sittingOf(chat)!);
    const [sample] = open.step.question.samples(recall(sittingOf(chat)!));
    // One question has been answered by now, the complaint, so no sample answer has added to these
    // facts yet.
    if (asked.length === 1) known = [...facts].filter((fact) => /^(since|fever|temperature|where):/.test(fact));
    asked.push(open.step.id);
    if (!sample) break;
    const answer = open.step.id === 'complaint' ? { type: 'answer', data: { value: complaint } } : sample;
    answerChat(ana, chat, { ...answer, question_info: { question_id: open.message._id! } });
  }
  return { asked, known };
}

test.each([
  ['Sore throat since yesterday, 102 fever', ['since:days', 'fever:yes', 'temperature:102', 'temperature:high']],
  ['My throat hurts since this morning, no fever', ['since:today', 'fever:no']],
  [
    'Me duele la garganta desde hace dos semanas, fiebre de 39',
    ['since:weeks', 'fever:yes', 'temperature:102.2', 'temperature:high'],
  ],
  ['I cough, it started last night', ['since:yesterday']],
  ['Coughing for two weeks', ['since:two_weeks']],
  ['My ear hurts, and I have a fever', ['fever:yes']],
  ['feeling low for weeks', ['since:weeks']],
  ['My throat hurts, but I don’t have a fever', ['fever:no']],
  ['No he tenido fiebre, me duele la garganta', ['fever:no']],
  ['No cough, but fever and a sore throat', ['fever:yes']],
  ['My son had a fever, and now my throat hurts', []],
  ['I have a rash on my left arm', ['where:3106']],
  ['Tengo sarpullido en la cara y las manos', ['where:3101', 'where:3107']],
  ['A rash on my arms, and it’s spreading', []],
  ['My rash began on Monday', []],
  ['I’ve had asthma for 3 years, and a sore throat for 2 days', []],
  ['I have hay fever, and my throat is sore', []],
  ['My throat hurts, and I think I had a fever', []],
  ['I’m 38, and my throat hurts', []],
])('"%s" tells %j, which nobody asks again', (words, told) => {
  const { asked, known } = tell(words);
  expect(known).toEqual(told);
  // A fact is the step’s id, a colon and a value: with since:days known, a step with the id since
  // must not have been asked.
  expect(asked.filter((id) => known.some((fact) => fact.startsWith(`${id}:`)))).toEqual([]);
});

test('a temperature that was written can be an emergency, too', () => {
  expect(tell('Sore throat with a fever of 105').asked.at(-1)).toBe('emergency');
});
