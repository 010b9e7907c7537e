/*
 * Follows what a clinician's referrals, plans and full pages lead to, from the button in the chat
 * to the screen or reply behind it. Most walks get a send function from isWithClinician and call
 * it for one message after another in the same chat, so earlier messages stay on the page while
 * later ones are tested. Two walks open a chat of their own from the app instead. Where a page is
 * double-clicked, the walk ends by counting the person's messages on the backend, which shows
 * whether a click was taken twice.
 */
import { strict as assert } from 'node:assert';
import { becomesTrue } from '../harness/becomes-true';
import {
  answers,
  isAbout,
  isInNoDanger,
  isWithClinician,
  NO,
  newestChatOf,
  opensChat,
  rightToLeft,
  YES,
} from '../harness/chat';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

/**
 * The exact name keeps Close from also matching "Save and close".
 */
const button = (person: Person, name: string) => person.page.getByRole('button', { name, exact: true });

async function answersIn(person: Person, chatId: string, owner: string): Promise<number> {
  // Reads the chat from the backend and not from the screen, so a message sent twice is counted
  // even if the page shows it once.
  const { messages } = await person.backend.get(`chats/${chatId}`);
  return messages.filter(({ sender_id }: { sender_id: string }) => sender_id === owner).length;
}

async function followsReferrals(person: Person): Promise<void> {
  const { send } = await isWithClinician(person);
  await send('referral-expired-visit');
  await person.sees('Start a video visit');
  await person.picture('referral');
  await person.presses('Start a video visit');
  await person.sees('This step is no longer open.');
  await person.picture('expired');
  await person.page.getByTestId('start_live_visit_expired_popup').click();
  // The button is disabled only some time after the popup is closed, so the state is awaited and
  // not read once.
  await becomesTrue('the referral has run out', () => button(person, 'Start a video visit').isDisabled());

  await send('referral-check-in');
  await button(person, 'Check in').click();
  await person.sees('Thank you, you’re checked in.');
  // The second press is meant: the button stays usable after a check-in, and has to answer with a
  // popup instead of checking in again.
  await button(person, 'Check in').click();
  await person.sees('You’re already checked in');
  await person.picture('checked-in');
  await person.page.getByTestId('scheduling_not_available_popup').click();

  await send('referral-blood-pressure');
  await person.presses('Add a reading');
  await person.sees('Save and close');
  await person.picture('blood-pressure');
  // Leaves the form without saving. The offer must still be there, so that a reading can be added
  // later.
  await person.goesBack();
  await person.nolongerSees('Save and close');
  await person.sees('Add a reading');

  // Set before the message is sent, so that the widget is already switched on when it arrives.
  await person.backend.setFlag('enable-chat-questionnaire-widget', true);
  await send('referral-chat-questionnaire');
  await person.sees('Answer the questions');
  await person.picture('widget');
  await person.presses('Answer the questions');
  await answers(person, 'an allergic reaction', NO, 'questionnaire');
  await answers(person, 'any antibiotics', YES);
  await answers(person, 'Which is easier to take?', 'Tablets');
  await person.sees('Your clinician has your answers');
  await person.picture('questionnaire-answered');
  // Several Close buttons may be on the page by now, and Playwright would refuse to choose between
  // them.
  await button(person, 'Close').last().click();
  await person.sees('See my answers');

  await send('referral-primary-care');
  await person.presses('Go to primary care');
  await person.sees('Your visit is next week.');
}

async function looksAtPlans(person: Person): Promise<void> {
  const { send } = await isWithClinician(person, { subject: 'birth_control' });
  await send('referral-wellness-visit');
  await person.presses('Ask for a visit');
  await person.sees('some times for your wellness visit');
  await person.picture('wellness-visit');
  await send('treatment-plan');
  await answers(person, 'Before you get a medicine', NO);
  await person.sees('nothing is in the way of your treatment');
  // Moves the backend's clock on by 30 000 ms, half a minute, without the walk having to wait that
  // long.
  await person.backend.post('clock/advance', { milliseconds: 30_000 });
  await send('care-plan');
  await person.sees('See my treatment plan');
  await person.sees('Your care plan was updated');
  await person.picture('plans');
  await person.page.getByTestId('care_plan_message').click();
  // Waiting for the selected tab shows that the message opens the care plan itself and not just
  // the screen that holds it.
  await person.page.getByRole('tab', { name: 'Care Plan', selected: true }).waitFor();
}

/** Every page gets a double tap, and the server one answer. */
async function isWelcomed(person: Person): Promise<void> {
  // Stopped before the login, so the backend's clock stands still for the whole walk.
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('ben');
  await person.opensApp();
  await opensChatUnderPage(person);
  await person.sees('Care that stays with you');
  await person.picture('welcome-generic');
  await button(person, 'Get started').dblclick();
  await answers(person, 'What is it about?', 'Asthma');
  await isInNoDanger(person);
  await person.sees('best looked after by one doctor who knows you');
  await person.picture('goes-on');
  // One message each for the welcome, the topic and the danger question makes 3. A double click
  // taken twice would make 4. The id is looked up because the app opened this chat by itself.
  assert.equal(await answersIn(person, (await newestChatOf(person, 'ben')).id, 'ben'), 3);
}

function opensChatUnderPage(person: Person): Promise<void> {
  // Needs the app to be open already: the route is reached from the home tab, and these values
  // describe the chat to start.
  const initChatData = { type: 'primary_care', subject: 'primary_care', source: 'app' };
  return isLedTo(person, 'button.tab.home', 'app_chat', { initChatData });
}

async function isShownPages(person: Person): Promise<void> {
  const { chatId, send } = await isWithClinician(person);
  await send('intro');
  await person.sees('Let’s get to know you');
  await person.picture('intro');
  await button(person, 'Let’s begin').dblclick();
  await person.sees('How have you been since we last spoke?');
  await send('welcome');
  await person.sees('Welcome to primary care');
  await person.picture('welcome');
  await button(person, 'Continue').dblclick();
  await person.sees('I’m glad to have you with us.');
  await send('personal-welcome');
  await person.sees('Ana, meet your care team');
  await person.picture('welcome-custom');
  await button(person, 'Get care').dblclick();
  await person.nolongerSees('Ana, meet your care team');
  // The same reply was already given to the earlier welcome page, so merely seeing it would prove
  // nothing. nth counts from 0, which makes nth(1) the second occurrence.
  await person.page.getByText('I’m glad to have you with us.').nth(1).waitFor();
  await send('checkout');
  await person.sees('There is nothing to pay today.');

  await send('assessment');
  // The locator is resolved at each use, so it can be made before the frame has loaded.
  const flow = person.page.frameLocator('iframe[src*="web-flow"]');
  for (const question of [0, 1]) await flow.getByLabel('No', { exact: true }).nth(question).check();
  await person.picture('assessment');
  await flow.getByText('Send my answers').click();
  await person.sees('Thank you, I have your answers.');
  // Counted only after the thank-you is seen, when the assessment has been answered. The total
  // covers the whole chat, so another page added to this walk changes it.
  assert.equal(await answersIn(person, chatId, 'ana'), 5);
}

/**
 * The page is the same in both editions but for the button that leaves it, so its name is passed
 * in.
 */
async function isExcluded(person: Person, leaves: string): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { initChatData: { type: 'anamnestic', subject: 'broken_bone', member_id: 'ana-member' } });
  await isAbout(person);
  await isInNoDanger(person);
  await answers(person, 'Is the skin over it broken', NO);
  await person.sees('This needs to be seen in person');
  await person.picture('exclusion');
  await button(person, leaves).last().click();
  await person.page.getByTestId('button.tab.home').click();
  // Leaving must really close the page: it may not still lie over the home tab.
  await person.nolongerSees('This needs to be seen in person');
}

export const referralJourneys: Journey[] = [
  { name: 'referral-actions', walk: followsReferrals },
  { name: 'referral-plans', walk: looksAtPlans },
  { name: 'referral-plans-on-white', edition: 'wendril', walk: looksAtPlans },
  { name: 'referral-plans-right-to-left', walk: rightToLeft(looksAtPlans) },
  { name: 'referral-primary-care', walk: isWelcomed },
  { name: 'referral-primary-care-right-to-left', walk: rightToLeft(isWelcomed) },
  { name: 'referral-pages', walk: isShownPages },
  { name: 'referral-exclusion', walk: (person) => isExcluded(person, 'Back to home') },
  { name: 'referral-exclusion-on-white', edition: 'wendril', walk: (person) => isExcluded(person, 'Close') },
];
