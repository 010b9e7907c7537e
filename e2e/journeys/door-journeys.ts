/*
 * Walks what lies behind the home tab's doors: treatment, a question, mental health, and care for
 * a child. Most walks follow one pattern. `comesHome` logs Ben in with the clock stopped,
 * `merelyLooks` checks that a glance behind the door starts no chat, and between the steps
 * `leavesAndReturns` finds the chat again under its title. That helper ends inside the chat, so
 * the next step can go on where the last one stopped. The title to search for is settled by each
 * walk, as it depends on how the chat was begun.
 */
import { strict as assert } from 'node:assert';
import { addsCard, GOOD_CARD } from '../harness/cards';
import {
  answers,
  describesSoreThroat,
  getsResults,
  isAbout,
  isInNoDanger,
  newestChatOf,
  takesOffer,
  tellsOfNoah,
  YES,
} from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const opensTab = (person: Person, tab: string) => person.presses(person.page.getByTestId(`button.tab.${tab}`));

/**
 * Searches only within the chats tab. "Mental health", for one, is both a door on the home tab and
 * the title of a chat.
 */
const row = ({ page }: Person, title: string) => page.getByTestId('screen.chat.tab').getByText(title);

async function comesHome(person: Person): Promise<void> {
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('ben');
  await person.opensApp();
}

/**
 * The button's name need only begin with "send", in either case, so this fits the chat's input as
 * well as forms whose button says more.
 */
async function writes(person: Person, words: string): Promise<void> {
  await person.types(person.page.getByRole('textbox'), words);
  await person.presses(/^send/i);
}

/** Leaves the chat for the tabs and comes back, then closes the app in the middle and comes back once more. */
async function leavesAndReturns(person: Person, title: string, words: string | RegExp): Promise<void> {
  // Must be called from within the chat, and leaves the person in it again.
  await person.presses(/^Back$/);
  await opensTab(person, 'home');
  await person.sees('Get treatment now');
  await opensTab(person, 'chats');
  await person.presses(row(person, title));
  await person.sees(words);
  // Opening the app anew drops whatever the page held in memory. The chat and its place in the
  // conversation must then come from what was stored.
  await person.opensApp();
  await opensTab(person, 'chats');
  await person.presses(row(person, title));
  await person.sees(words);
}

/** Looks behind the door, and goes away without a word. */
async function merelyLooks(person: Person, door: string, words: string | RegExp): Promise<void> {
  await person.presses(door);
  await person.sees(words);
  await person.picture('door');
  await person.presses(/^Back$/);
  await opensTab(person, 'chats');
  await person.sees('You haven’t started any chats yet.');
  // The list is looked at twice, since a chat that was stored but not shown would turn up only
  // after a fresh start.
  await person.opensApp();
  await opensTab(person, 'chats');
  await person.sees('You haven’t started any chats yet.');
  await opensTab(person, 'home');
}

/**
 * Takes the state that the wheel already stands on, without turning it.
 */
async function namesState(person: Person): Promise<void> {
  await person.sees('Which state are you in right now?');
  await person.presses(person.page.getByTestId('wheelpicker-submit'));
}

async function getsTreatment(person: Person): Promise<void> {
  const { backend } = person;
  const title = 'Sore throat';
  // Posted before the app is opened. Among these walks this is the only one with the setting, and
  // the only one in which a plan and a card are asked for.
  await backend.post('people/ben/pays-for-visits');
  await comesHome(person);
  await merelyLooks(person, 'Get treatment now', 'Who is this about?');

  await person.presses('Get treatment now');
  await isAbout(person);
  await person.sees('What’s wrong?');
  await writes(person, 'My throat hurts');
  // The reason chosen here becomes the title in the list, not the words that Ben wrote: "My throat
  // hurts" is found again as "Sore throat".
  await answers(person, 'Which of these fits best?', title);
  await person.sees('I’m sorry to hear that, Ben');
  await person.picture('asked');
  // Left in the middle of the interview, at its first question, which `describesSoreThroat` then
  // answers as if nothing had happened.
  await leavesAndReturns(person, title, 'First: is any of this happening');
  await person.picture('half-way');
  await describesSoreThroat(person);
  await getsResults(person, 'Common cold');
  await leavesAndReturns(person, title, 'Want to talk it over?');
  await takesOffer(person, 'Talk to a clinician');
  await namesState(person);
  await person.sees('Which plan would you like?');
  await person.picture('plans');
  await person.presses(/One visit/);
  await person.presses('Continue');
  await addsCard(person, GOOD_CARD);
  await person.presses('Confirm');
  await person.sees('A clinician will be with you soon.');
  await leavesAndReturns(person, title, 'A clinician will be with you soon.');
  // The app doesn't show the chat's id, so it is taken from the backend. Ben had no chats before
  // this one, so the newest is the right one.
  const { id } = await newestChatOf(person, 'ben');
  await backend.post(`clinician/${id}/join`);
  await person.sees('I’ve read your answers.');
  await leavesAndReturns(person, title, 'I’ve read your answers.');
  await backend.post(`clinician/${id}/end`);
  await answers(person, 'How was your visit?', 'Great');
  // Even after the rating the chat stays in the list, with what the visit has added to it.
  await leavesAndReturns(person, title, 'Your care plan was updated');
  await person.picture('after-the-visit');
}

async function asksQuestion(person: Person): Promise<void> {
  // No illness is chosen in this walk, so the question itself is the title under which the chat is
  // found.
  const title = 'Is coffee good for me?';
  await comesHome(person);
  await merelyLooks(person, 'Ask a clinician', 'Who is this about?');
  await person.presses('Ask a clinician');
  await isAbout(person);
  await person.sees('What would you like to ask, Ben?');
  await writes(person, title);
  await leavesAndReturns(person, title, 'Which of these fits best?');
  await answers(person, 'Which of these fits best?', 'It’s not about an illness');
  await leavesAndReturns(person, title, 'a pharmacist can answer');
  await person.picture('who-answers');
  await person.presses('Talk to a clinician');
  await person.sees('A clinician will be with you soon.');
}

async function tellsHowTheyFeel(person: Person): Promise<void> {
  const title = 'Mental health';
  await comesHome(person);
  await merelyLooks(person, title, 'Who is this about?');
  await person.presses(title);
  await isAbout(person);
  await isInNoDanger(person);
  await answers(person, 'How have you been feeling lately?', 'Low or sad');
  // The question takes more than one answer. The first press only marks a feeling, and "Done"
  // sends the choice.
  await answers(person, 'How have you been feeling lately?', 'Done');
  await answers(person, 'How long has it been like this?', 'For some weeks');
  await leavesAndReturns(person, title, 'How much does it get in the way');
  await answers(person, 'How much does it get in the way', 'Quite a bit');
  await answers(person, 'hurting yourself', YES);
  // The crisis line is shown at once, but the conversation doesn't end there: the next question
  // follows, and the way to a clinician stays open.
  await person.sees('call or text 988');
  await person.picture('crisis');
  await answers(person, 'What would you like your clinician to know?', 'Skip');
  await namesState(person);
  // The state has been given by now, so on return the chat must stand at the question after it.
  await leavesAndReturns(person, title, 'How would you like to go on?');
}

/** Whatever Ben writes is kept, and he chooses what it is about. Noah is added on the way. */
async function writesOfChild(person: Person): Promise<void> {
  await comesHome(person);
  await person.presses('Get treatment now');
  await isAbout(person, /Another adult/);
  // An adult can't be treated through Ben's account. The chat says so and asks again who it is
  // about, so a wrong choice costs nothing.
  await answers(person, 'an account of their own', 'Choose somebody else', 'adult');
  await isAbout(person, /My child/, 'whose');
  await tellsOfNoah(person);
  await person.sees('What’s wrong with Noah?');
  await writes(person, 'He is 7, his throat hurts and he has a fever');
  await person.sees('1-800-222-1222');
  await answers(person, 'Which of these fits best?', 'Sore throat', 'reasons');
  await isInNoDanger(person);
  // The interview speaks of Noah by name, which shows that the child added on the way is the one
  // the chat is about.
  await person.sees('How long has Noah’s throat been sore?');
  await person.picture('child');
  await leavesAndReturns(person, 'Sore throat', 'How long has Noah’s throat been sore?');
}

/** A partner's member is led to where a child is added, and its identity checked. One who is there already is the answer, too. */
async function choosesProfile(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.presses('Book a video visit');
  // The first picker asks for a profile before there is a chat. Ana chooses herself there, and the
  // chat still asks whom it is about.
  await person.presses(person.page.getByTestId('intake_profile_picker').getByRole('button', { name: 'Ana' }));
  await person.presses('Fever');
  await isAbout(person, /Another child/);
  await person.sees('Is somebody missing?');
  // Coming back without adding anybody must leave the question open, so that it can be answered a
  // second time.
  await person.presses(/^Back$/);
  await isAbout(person, /Another child/);
  // Leo is on the account already. Choosing him takes the place of adding a child, and the chat
  // goes on about him.
  await person.presses(person.page.getByTestId('memberListItem.leo'));
  await person.sees('I’m sorry that Leo isn’t well');
}

/** Ben has told nobody of Noah yet. */
async function caresForChild(person: Person): Promise<void> {
  await comesHome(person);
  await person.presses('Care for your child');
  await person.sees('Let’s add your child');
  // Leaving the form must lead home and not into a half-begun chat, and the door has to work a
  // second time.
  await person.presses(/^Back$/);
  await person.sees('Get treatment now');
  await person.presses('Care for your child');
  await person.sees('Let’s add your child');
  await tellsOfNoah(person);
  await answers(person, 'From now on', 'Done');
  await person.types(person.page.getByTestId('search_text_input'), 'fever');
  await person.presses(person.page.getByTestId('option+fever'));
  await person.sees('I’m sorry that Noah isn’t well');
  await leavesAndReturns(person, 'Fever', 'I’m sorry that Noah isn’t well');
  // The chat was last entered from the chats tab, so back leads to the list, where it is marked
  // with the child's name.
  await person.presses(/^Back$/);
  await person.sees('For Noah');
  await person.picture('chats');
  const { memberId } = Object(await newestChatOf(person, 'ben'));
  // The chat must belong to the child's profile and not to Ben's. A missing id fails too, as
  // `assert.match` accepts only strings.
  assert.match(memberId, /^child-/);
}

/** The home tab's doors. Whatever was begun behind them is found again by every road. */
export const doorJourneys: Journey[] = [
  { name: 'door-treatment', walk: getsTreatment },
  { name: 'door-question', walk: asksQuestion },
  { name: 'door-mental-health', walk: tellsHowTheyFeel },
  { name: 'door-child', walk: caresForChild },
  { name: 'door-treatment-of-child', walk: writesOfChild },
  { name: 'door-visit-of-child', edition: 'wendril', walk: choosesProfile },
];
