/*
 * These walks go through the search for symptoms and what it leads to: a new chat, an earlier one,
 * or the triage screens. The ways into the search are kept as data, each with a function that
 * opens it and marks that say what follows, so that Ana's walk and the one for her child can run
 * the same loop over them. Whether an old chat was found again is told by a greeting that stands
 * only in that chat. The remaining walks look at the search screens themselves and at an interview
 * full of searches.
 */
import { strict as assert } from 'node:assert';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { hasChat, isInNoDanger, opensChat, opensSymptomSearch, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

/** The screens that lead to a chat, each left again by its own way out. */
async function looksAround(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensSymptomSearch(person);
  await person.sees('Type a symptom or a condition');
  await person.picture('empty-search');
  await person.types('Type to search', 'pain');
  await person.sees('Stomach pain');
  await person.picture('results');
  await person.presses('All from A to Z');
  await person.sees('Anxiety');
  await person.picture('a-to-z');
  const legend = person.page.getByTestId('legend');
  // The letter is clicked by its place on the page, a little inside its upper left corner: a box
  // at 300, 200 is clicked at 302, 205.
  const letter = await legend.getByText('F').boundingBox();
  await person.page.mouse.click((letter?.x ?? 0) + 2, (letter?.y ?? 0) + 5);
  // Nothing tells when the jump is done, so it waits until some div has been scrolled down from
  // its top.
  await person.page.waitForFunction(() => [...document.querySelectorAll('div')].some(({ scrollTop }) => scrollTop > 0));
  await person.picture('jumped-to-f');
  // The list from A to Z lies above the search, so there are two to leave: first the list, then
  // the search.
  await person.presses('Close');
  await person.presses('Cancel');

  await person.opensApp();
  await isLedTo(person, 'button.tab.home', 'chat_triage_screen');
  await person.sees('In an emergency, call 911.');
  await person.picture('triage');
  await person.presses('Close');
  // The same screen again, now asked for in its second design by a parameter of the route.
  await isLedTo(person, 'button.tab.home', 'chat_triage_screen', { useV2Design: true });
  await person.sees('In an emergency, call 911.');
  await person.picture('triage-second-design');
}

/** The search for the reason of a visit, which a partner's home tab opens. */
async function looksAtReasons(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.presses('Book a video visit');
  await person.page.getByTestId('intake_profile_picker').getByRole('button', { name: 'Ana' }).click();
  await person.presses('View all A-Z');
  await person.sees('Back to search');
  await person.picture('reasons-a-to-z');
  await person.presses('close');
  await person.nolongerSees('Back to search');
}

/** By its button: the bubble of an earlier answer may have the same text. */
async function answers(person: Person, name: string): Promise<void> {
  // The exact name matters: 'No' would otherwise also fit any button whose label merely contains
  // these letters.
  await person.page.getByRole('button', { name, exact: true }).click();
}

/**
 * Needs an open search field. What is typed may be just a beginning, and the option's test id is
 * its label in lower case: 'High blood pressure' becomes option+high blood pressure.
 */
async function finds(person: Person, typed: string, result: string): Promise<void> {
  await person.page.getByTestId('search_text_input').fill(typed);
  await person.page.getByTestId(`option+${result.toLowerCase()}`).click();
}

/**
 * Waits for the question first, so that the field pressed belongs to it and not to the search
 * before.
 */
async function answersBySearch(person: Person, question: string, typed: string, result: string): Promise<void> {
  await person.sees(question);
  await person.presses('Type to search');
  await finds(person, typed, result);
}

/** From the home tab's search through an interview that uses every search there is. */
async function asksAboutMedication(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensSymptomSearch(person);
  await finds(person, 'side eff', 'Medication question');
  await person.sees('Who is this about?');
  await answers(person, 'Me');
  await isInNoDanger(person);

  await person.sees('have your lips or tongue swollen');
  await answers(person, 'No');
  await person.sees('Type to search');
  await person.picture('search-area');
  // The typed name and the chosen option differ: the walk settles for the option that stands for
  // some other medication.
  await answersBySearch(person, 'Which medication is it about?', 'Nitrofurantoin', 'Another medication');
  await person.sees('Are you doing well with it otherwise?');
  await answers(person, 'No');
  // Typed here only for the picture. The call of finds below fills the field again, which replaces
  // the text and doesn't add to it.
  await person.page.getByPlaceholder('Which condition is it for?').fill('high');
  await person.page.getByTestId('option+high blood pressure').waitFor();
  await person.picture('selection');
  await finds(person, 'high', 'High blood pressure');
  await answersBySearch(person, 'What have you noticed', 'dizzy', 'Dizziness');

  await person.sees('Is there another symptom too?');
  await answers(person, 'Yes');
  await person.sees('Type what else is bothering you');
  await person.picture('further-complaint');
  // Having said yes, Ana leaves the search without a choice, and the chat must take that as no
  // other symptom.
  await person.presses('Cancel');
  await person.sees('No other symptoms');
  await person.sees('Do you take another prescribed medication?');
  await answers(person, 'Yes');
  await answersBySearch(person, 'Which one?', 'ibu', 'Ibuprofen');
  await person.sees('Do you drink alcohol');
  await person.picture('answers');
  await answers(person, 'No');
  await person.sees('Want to talk it over?');
  await person.picture('results');
  await person.presses('Side effect of a medication');
  await person.page.getByTestId('cta_in_screen').getByRole('button').click();
  await person.sees('Which state are you in right now?');
}

async function startsFromTriage(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  // The home tab has to be there before the connection is cut, so that only the loading of the
  // triage fails.
  await person.sees('More ways to get care');
  await person.losesConnection();
  await person.presses('More ways to get care');
  await person.sees('Try again');
  await person.picture('failed');
  // The connection comes back before the second try, which then loads what the first could not.
  await person.isConnectedAgain();
  await person.presses('Try again');
  await person.presses('View more');
  await person.presses('Fatigue');
  await person.sees('Who is this about?');
  await person.picture('chat');
}

/**
 * One road into the search, with what the loops must know about it: whether somebody has to be
 * chosen after the search, and whether primary care can be found.
 */
interface WayIn {
  /**
   * Must end with the search field open, because finds is called right after it. The app is
   * already open when it runs. Only the ways through a prepared chat make use of the patient's id.
   */
  opens: (person: Person, patientId: string) => Promise<void>;
  /** The search is for this patient. Else a family is asked afterwards, should somebody of it have such a chat. */
  isForPatient?: true;
  /** It leaves out primary care, for everybody. */
  isForNewProblem?: true;
}

/**
 * Gives back a way in. The chat is made anew at each call, holds just this message and belongs to
 * the given member; the control named is what opens the search from it.
 */
const fromChat = (message: SaidMessage, control: string) => async (person: Person, memberId: string) => {
  await opensChat(person, { chatId: await hasChat(person, 'ana', [message], { memberId }) });
  await person.presses(control);
};

const searchBelowChat: SaidMessage = { type: 'input', subtype: 'symptoms', data: {} };
/**
 * Only the first option carries a handler that leads into the search; the other is a plain answer.
 */
const optionThatSearches: SaidMessage = {
  type: 'question',
  subtype: 'button',
  data: {
    options: [
      { value: 'new', display: 'It’s new', valueHandler: { type: 'navigation', data: { subtype: 'symptom_picker' } } },
      { value: 'known', display: 'As before' },
    ],
  },
};

/** All that lead into the symptom search, for oneself and for a child. */
const waysIn: WayIn[] = [
  { opens: opensSymptomSearch },
  { opens: (person) => followsLink(person, appLink('search=true')) },
  { opens: fromChat(searchBelowChat, 'Type to search'), isForPatient: true },
  { opens: fromChat(optionThatSearches, 'It’s new') },
  {
    // This chat is already on the backend, so the patient's id isn't needed.
    async opens(person) {
      await opensChat(person, { chatId: 'chat-visit-missed' });
      await person.presses('Report new health problem');
    },
    isForNewProblem: true,
  },
];

/**
 * Kept out of the common list because it picks Leo before the search, which would make no sense
 * when Ana searches for herself. It can use isFor, defined further down, since it runs only once a
 * walk calls it.
 */
const careForChild: WayIn = {
  async opens(person) {
    await person.presses('Care for your child');
    await isFor(person, 'Leo');
  },
  isForPatient: true,
};

const isFor = ({ page }: Person, name: string) =>
  page.getByTestId('intake_profile_picker').getByRole('button', { name }).click();

/** Ana has chats on her mind and with primary care, and comes back to them from wherever she searches. */
async function searchesForHerself(person: Person): Promise<void> {
  // Seeing this sentence after a search proves that the earlier chat was opened, as a new one
  // wouldn't hold it.
  const greeting: SaidMessage = { type: 'text', data: { text: 'Good to hear from you again, Ana.' } };
  await hasChat(person, 'ana', [greeting], { type: 'post_anamnestic', subject: 'behavioral_health' });
  await person.isLoggedInAs('ana');
  for (const { opens, isForPatient, isForNewProblem } of waysIn) {
    // Each round ends inside a chat, so the app is opened anew to begin the next from the same
    // place.
    await person.opensApp();
    await opens(person, 'ana-member');
    await finds(person, 'anxi', 'Anxiety');
    // Where the search wasn't for a certain patient, the family is asked now, because a chat on
    // this subject exists.
    if (!isForPatient) await isFor(person, 'Ana');
    await person.sees('Good to hear from you again, Ana.');
    // This way offers no primary care, so the second search would find nothing to press.
    if (isForNewProblem) continue;
    await person.opensApp();
    await opens(person, 'ana-member');
    await finds(person, 'primary', 'Primary care');
    await person.sees('Your visit is next week.');
  }
}

/** The first search begins Leo’s own chat, and all others lead back to it. */
async function searchesForChild(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await careForChild.opens(person, 'leo');
  // No chat of Leo's exists yet on this subject, so the questions about danger come first, as in
  // every new interview.
  await finds(person, 'anxi', 'Anxiety');
  await isInNoDanger(person);
  // The child's own way is tried again together with the five common ones, now that there is a
  // chat to come back to.
  for (const { opens, isForPatient } of [careForChild, ...waysIn]) {
    await person.opensApp();
    await opens(person, 'leo');
    if (isForPatient) {
      await person.types(person.page.getByTestId('search_text_input'), 'primary');
      // Counting doesn't wait. This option shows that the results have arrived, so that a count of
      // zero means primary care is left out and not merely late.
      await person.sees('Another concern');
      assert.equal(await person.page.getByTestId('option+primary care').count(), 0);
    }
    await finds(person, 'anxi', 'Anxiety');
    if (!isForPatient) await isFor(person, 'Leo');
    await person.sees('It’s good that you ask for Leo.');
  }
  const chats: Array<{ subject: string }> = await person.backend.get('chats?owner=ana');
  // Seven searches for anxiety have been made by now, and they must have left a single chat on
  // this subject.
  assert.equal(chats.filter(({ subject }) => subject === 'behavioral_health').length, 1);
}

/**
 * Some walks stand here several times, with another edition or wrapped by rightToLeft, so a
 * changed label or test id has to hold in each of them.
 */
export const searchJourneys: Journey[] = [
  { name: 'search-for-oneself', walk: searchesForHerself },
  { name: 'search-for-child', walk: searchesForChild },
  { name: 'search-screens', walk: looksAround },
  { name: 'search-screens-on-white', edition: 'wendril', walk: looksAround },
  { name: 'search-screens-right-to-left', walk: rightToLeft(looksAround) },
  { name: 'search-reasons', edition: 'wendril', walk: looksAtReasons },
  { name: 'search-reasons-right-to-left', edition: 'wendril', walk: rightToLeft(looksAtReasons) },
  { name: 'search-medication-question', walk: asksAboutMedication },
  { name: 'search-medication-question-on-white', edition: 'wendril', walk: asksAboutMedication },
  { name: 'search-triage', walk: startsFromTriage },
];
