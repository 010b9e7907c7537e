import type { InitialMessage, NewCase, ServerMessage } from '#/wire/src/chat';
import type { GivenAnswer } from '#/wire/src/messages/given-answer';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import type { Journey } from './journey';
import { isLedTo } from './open-route';
import type { Person } from './person';

/** From the tabs: opens a chat that exists, or starts a new one. */
export async function opensChat(person: Person, chat: { chatId: string } | { initChatData: NewCase }): Promise<void> {
  await isLedTo(person, 'button.tab.home', 'app_chat', chat);
  await person.page.getByTestId('chatList').waitFor();
}

/** The chat for health questions, without the disclaimer that a card on the home tab puts before it. */
export async function opensKnowledgeChat(person: Person): Promise<void> {
  await opensChat(person, { initChatData: { type: 'knowledge', subject: 'intake', source: 'app' } });
}

type Message = SaidMessage | GivenAnswer | InitialMessage;

/** A chat that holds just these messages, and that no interviewer leads. Gives its id. */
export async function hasChat(
  person: Person,
  owner: string,
  messages: readonly Message[],
  fields = {},
): Promise<string> {
  const reply = await person.backend.post('chats', { owner, messages, ...fields });
  return String(Object(reply).id);
}

/**
 * Somebody is in a chat with a clinician, a new one unless its id is given. She does nothing by herself; `send` has her
 * send a card, a form or a referral.
 */
export async function isWithClinician(
  person: Person,
  {
    owner = 'ana',
    beganAsGuest,
    chatId: known,
    ...fields
  }: { owner?: string; beganAsGuest?: boolean; chatId?: string; memberId?: string; subject?: string } = {},
) {
  await person.backend.post('clock/stop');
  const data = { text: 'Hello again.' };
  const greeting = { type: 'text', source: 'virtual_doctor', sender_id: 'nina-patel', data } as const;
  const visit = { visitType: 'virtual_doctor', status: 'in_progress', title: 'Sore throat', ...fields };
  const chatId = known ?? (await hasChat(person, owner, [greeting], visit));
  await person.isLoggedInAs(owner, beganAsGuest);
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.page.getByTestId('text_input_footer').waitFor();
  return { chatId, send: (name: string) => person.backend.post(`clinician/${chatId}/send/${name}`) };
}

export async function newestChatOf(person: Person, owner: string): Promise<{ id: string; messages: ServerMessage[] }> {
  const [newest] = await person.backend.get(`chats?owner=${owner}`);
  return newest;
}

/** Texts of differing lengths that begin "Message 1." and so on. */
export function longConversation(length: number): SaidMessage[] {
  return Array.from({ length }, (_, index) => ({
    type: 'text',
    data: { text: `Message ${index + 1}.${' Please rest, and drink enough.'.repeat(index % 4)}` },
  }));
}

export const YES = /^\W?Yes$/;
export const NO = /^\W?No$/;

/** From the home tab. A partner's has no symptom search, so there the way leads over the triage screen. */
export async function opensSymptomSearch(person: Person): Promise<void> {
  const partnersHome = person.page.getByTestId('book-visit-touchable');
  await person.page.getByText('Search a symptom or condition').or(partnersHome).first().waitFor();
  if (!(await partnersHome.isVisible())) return person.presses('Search a symptom or condition');
  await isLedTo(person, 'button.tab.home', 'chat_triage_screen');
  await person.presses('Type what’s bothering you');
}

export async function complainsOf(person: Person, complaint: string, patient?: RegExp): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensSymptomSearch(person);
  await person.page.getByTestId('search_text_input').fill(complaint);
  await person.page.getByTestId(`option+${complaint.toLowerCase()}`).click();
  await isAbout(person, patient);
}

/** Every interview first asks for whom it is, unless a child was chosen on the way. */
export async function isAbout(person: Person, patient: RegExp = /^\W?Me$/, picture?: string): Promise<void> {
  await answers(person, 'Who is this about?', patient, picture);
}

/** Each interview on a complaint first asks for what can't wait. */
export async function isInNoDanger(person: Person): Promise<void> {
  await answers(person, 'First: is any of this happening', NO);
}

/** Waits for the question and its control, and saves a picture of them where one is named. */
export async function answers(
  person: Person,
  question: string,
  choice: string | RegExp,
  picture?: string,
): Promise<void> {
  await person.sees(question);
  const control = person.page
    .getByRole('button', { name: choice })
    .or(person.page.getByRole('checkbox', { name: choice }));
  await control.first().waitFor();
  if (picture) await person.picture(picture);
  await person.presses(control);
}

export const rightToLeft = (walk: Journey['walk']) => async (person: Person) => {
  await person.page.addInitScript(() => window === top && localStorage.setItem('layout-direction', 'rtl'));
  await walk(person);
};

/** Waits through the animation for the report that names the condition, and goes back from it to the chat. */
export async function getsResults(person: Person, condition: string, picture?: string): Promise<void> {
  const report = person.page.getByTestId('irr_screen');
  await report.getByText(condition).first().waitFor();
  if (picture) await person.picture(picture);
  await person.page.getByTestId('back_from_irr_screen').click();
  await report.waitFor({ state: 'detached' });
}

/** In the chat, below the results. */
export async function takesOffer(person: Person, offer: string): Promise<void> {
  await person.page.getByTestId('chat.footer').getByRole('button', { name: offer }).click();
}

/** Answers the interview on a sore throat, up to its results. */
export async function describesSoreThroat(person: Person): Promise<void> {
  await isInNoDanger(person);
  await answers(person, 'How long has your throat been sore?', 'For a few days');
  await answers(person, 'Do you drool, because you can’t swallow', NO);
  await answers(person, 'Do you have a fever?', NO);
  await answers(person, 'Which of these came with it?', /None of/);
  await answers(person, 'Do you smoke or vape?', NO);
  await answers(person, 'Is there anything else that I should know?', 'Skip');
}

/** Of a child whom the account lacks. */
export async function tellsOfNoah(person: Person): Promise<void> {
  await person.types('First name', 'Noah');
  await person.presses('Send');
  await answers(person, 'What sex were they', /^\W?Male$/);
  await person.types(person.page.getByTestId('date_input_footer'), '2019-04-05');
  await person.presses('Send');
}
