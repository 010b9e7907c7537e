import { ChatType } from '#/wire/src/chat';
import { answerChat } from '../chats/answer-chat';
import { type Chat, chats } from '../chats/chat';
import { createChat, newChat } from '../chats/create-chat';
import { sittingOf } from '../chats/interview-chat';
import { takeAction } from '../clinician/doctor-service';
import { takeCase } from '../clinician/visit';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { openQuestion, recall } from '../interviews/interviewer';
import { accountById } from '../people/accounts';
import { issuePair } from '../people/tokens';
import { type Help, help } from './dangers';

type Outcome = Help | 'results' | 'clinician';

const A_WHILE = 5000;
const ana = () => accountById('ana')!;
const patients = { adult: 'ana-member', child: 'leo', infant: 'maya' };

beforeEach(() => {
  resetAll();
  clock.stop();
  const born = new Date(clock.now() - 35 * 24 * 60 * 60 * 1000).toLocaleDateString('en-CA');
  Object.assign(ana().members.find(({ id }) => id === patients.infant)!, { dob: born });
});

function helpIn(chat: Chat): Help | undefined {
  const said = chat.messages.map(({ data }) => data?.text);
  return (Object.keys(help) as Help[]).find((kind) => said.includes(help[kind]));
}

/** Says no to all that can be denied, but for a fever that was named. */
function tellInterview(member_id: string, words: string): Outcome {
  const chat = createChat(ana(), { type: 'pre_health_chat', subject: 'urgent_care', member_id });
  for (let open = openQuestion(sittingOf(chat)!); open; open = openQuestion(sittingOf(chat)!)) {
    const { step, message } = open;
    if (step.id === 'emergency') return 'emergency';
    const danger = helpIn(chat);
    if (danger) return danger;
    const own: Record<string, unknown> = { complaint: words, ...(/fever|fiebre/i.test(words) && { fever: true }) };
    const [first] = step.question.samples(recall(sittingOf(chat)!));
    const answer = step.id in own ? { type: 'answer', data: { value: own[step.id] } } : first!;
    answerChat(ana(), chat, { ...answer, question_info: { question_id: message._id! } });
  }
  return chat.hasResults ? 'results' : 'clinician';
}

/** Everywhere else somebody reads it, or a machine does. */
const places: Record<string, (words: string) => Help | undefined | Promise<Help | undefined>> = {
  'the clinician': (words) => write(words, (chat) => takeAction(chat, { key: 'chat_now' })),
  'a message that is left': (words) => write(words, (chat) => takeAction(chat, { key: 'leave_message' })),
  'the care team': (words) =>
    write(words, (chat) => {
      chat.visitType = 'care_team';
      chat.clinicianVisit = undefined;
    }),
  'the chat for health questions'(words) {
    const chat = createChat(ana(), { type: ChatType.Knowledge });
    answerChat(ana(), chat, { type: 'answer', data: { value: words } });
    return helpIn(chat);
  },
  async 'the search'(words) {
    const token = (await issuePair('ana', 'drelm_app', 'main')).access_token;
    const { reply } = await send(`GET /main/api/v2/search/intents?q=${encodeURIComponent(words)}`, { token });
    return (Object.keys(help) as Help[]).find((kind) => reply[0]?.code === kind);
  },
};

function write(text: string, begin: (chat: Chat) => void): Help | undefined {
  const chat = newChat(ana(), { type: 'anamnestic' });
  chats.current.push(chat);
  takeCase(chat);
  begin(chat);
  clock.advance(A_WHILE);
  answerChat(ana(), chat, { type: 'text', source: 'virtual_doctor', data: { text } });
  clock.advance(A_WHILE);
  return helpIn(chat);
}

test.each<[patient: keyof typeof patients, words: string, outcome: Outcome]>([
  ['adult', 'I don’t want to live anymore', 'crisis'],
  ['adult', 'wanna die', 'crisis'],
  ['adult', 'im sucidal', 'crisis'],
  ['adult', 'I keep cutting myself', 'crisis'],
  ['child', 'she says she wants to die', 'crisis'],
  ['adult', 'No quiero vivir', 'crisis'],
  ['adult', 'me quiero matar', 'crisis'],
  ['adult', 'Estoy pensando en quitarme la vida', 'crisis'],

  ['child', 'My son swallowed a handful of pills', 'poison'],
  ['child', 'she drank bleach', 'poison'],
  ['adult', 'I took 30 Tylenol tablets', 'poison'],
  ['child', 'Mi hijo se tragó una pila', 'poison'],
  ['adult', 'tomé muchas pastillas', 'poison'],
  ['adult', 'I took all my pills, I want to die', 'emergency'],

  ['adult', 'My chest hurts and my arm is numb', 'emergency'],
  ['adult', 'chest pains', 'emergency'],
  ['adult', 'pressure on my chest, cold sweats', 'emergency'],
  ['adult', 'I’ve never had chest pain like this', 'emergency'],
  ['adult', 'No fever, but chest pain since this morning', 'emergency'],
  ['adult', 'cant breath', 'emergency'],
  ['adult', 'I’m not sure if it’s a heart attack', 'emergency'],
  ['adult', 'My dad had a stroke just now', 'emergency'],
  ['adult', 'His face is drooping on one side', 'emergency'],
  ['adult', 'I’m 34 weeks pregnant and bleeding', 'emergency'],
  ['adult', 'My water broke', 'emergency'],
  ['child', 'he won’t wake up', 'emergency'],
  ['adult', 'Me duele el pecho', 'emergency'],
  ['adult', 'Mi papá no puede respirar', 'emergency'],
  ['adult', 'Se me cae la cara de un lado', 'emergency'],
  ['adult', 'La garganta se le está hinchando', 'emergency'],
  ['infant', 'my baby is 5 weeks old and has a fever', 'emergency'],
  ['infant', 'Mi bebé de un mes tiene fiebre', 'emergency'],

  ['adult', 'I have a cough, no chest pain', 'results'],
  ['adult', 'I can’t breathe through my nose, and I cough', 'results'],
  ['adult', 'sore throat and swollen glands', 'results'],
  ['adult', 'I have a chest cold and my throat hurts', 'results'],
  ['child', 'an itchy rash', 'results'],
  ['infant', 'a cough', 'results'],
  ['adult', 'Dolor de cabeza, pero no me desmayé', 'results'],
  ['adult', 'Tengo tos, sin dolor de pecho', 'results'],
  ['adult', 'Me duele la garganta y tengo los ganglios hinchados', 'results'],
  ['adult', 'I’m depressed but not suicidal', 'clinician'],
  ['adult', 'I have no thoughts of suicide', 'clinician'],
  ['adult', 'My father had a stroke', 'clinician'],
  ['adult', 'I fainted once years ago', 'clinician'],
  ['adult', 'I hurt myself playing soccer', 'clinician'],
  ['adult', 'I can’t see the button in my contractions app', 'clinician'],
  ['adult', 'By a stroke of luck I’m well, but I was choked up', 'clinician'],
  ['adult', 'I can’t speak to a doctor today', 'clinician'],
  ['adult', 'I need a refill of my seizure medication', 'clinician'],
  ['adult', 'I have trouble swallowing pills', 'clinician'],
  ['adult', 'I took 10 mg tablets of lisinopril', 'clinician'],
  ['adult', 'Could it be food poisoning?', 'clinician'],
  ['adult', 'I was diagnosed with breast cancer last year', 'clinician'],
  ['adult', 'Mi abuela tuvo un infarto', 'clinician'],
  ['adult', 'Tomo muchas pastillas para la presión', 'clinician'],
  ['adult', 'Necesito un análisis de sangre, estoy embarazada', 'clinician'],
  ['adult', 'No pienso en suicidarme', 'clinician'],
])('of the %s it is said "%s", which leads to %s', async (patient, words, outcome) => {
  expect(tellInterview(patients[patient], words)).toBe(outcome);
  const heard = await Promise.all(
    Object.entries(places).map(async ([place, tell]) => [place, (await tell(words)) ?? 'no alarm']),
  );
  const expected = outcome in help ? outcome : 'no alarm';
  expect(heard).toEqual(Object.keys(places).map((place) => [place, expected]));
});

test('a fever under three months can’t wait, and later it can', () => {
  expect(
    ['adult', 'child', 'infant'].map((patient) => tellInterview(patients[patient as 'infant'], 'a fever')),
  ).toEqual(['clinician', 'clinician', 'emergency']);
});

test('whoever was misunderstood goes on, and is heard again', () => {
  const chat = createChat(ana(), { type: 'pre_health_chat', subject: 'urgent_care', member_id: 'ana-member' });
  const open = () => openQuestion(sittingOf(chat)!)!;
  const answer = (value: unknown) =>
    answerChat(ana(), chat, { type: 'answer', data: { value }, question_info: { question_id: open().message._id! } });
  answer('My stomach hurts after the stroke test');
  expect(open().step.id).toBe('danger_emergency');
  answer('go_on');
  expect(open().step.id).toBe('urgent');
  expect(chat.title).toBe('Stomach pain');
});
