/*
 * Opens the cards that a chat can show, follows what they lead to and checks which answers reach
 * the backend. Most journeys about the clinician's cards are put together by a wrapper that enters
 * one seeded chat and runs the given walks in order. The COVID-19 and knowledge chat journeys find
 * their own way in. Several walks run again in another edition or from right to left, so they rely
 * on texts and test ids that hold there too.
 */
import { strict as assert } from 'node:assert';
import { covidOffer } from '../../local-backend/src/interviews/covid';
import { clinicianReport } from '../../local-backend/src/services/phone-frame/cards/reports';
import {
  answers,
  complainsOf,
  hasChat,
  isInNoDanger,
  isWithClinician,
  NO,
  newestChatOf,
  opensChat,
  opensKnowledgeChat,
  rightToLeft,
  YES,
} from '../harness/chat';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

const CHAT = 'chat-clinician-active';

/** In a chat with the clinician, with the clock stopped. */
const withClinician =
  (...walks: Array<Journey['walk']>) =>
  async (person: Person) => {
    await isWithClinician(person, { chatId: CHAT });
    for (const walk of walks) await walk(person);
  };

const isSent = (person: Person, name: string) => person.backend.post(`clinician/${CHAT}/send/${name}`);
/**
 * Screens lie on top of each other, and each may have its Back. The last one in the document
 * belongs to the topmost.
 */
const goesBack = (person: Person) =>
  person.page
    .getByRole('button', { name: /^Back$/ })
    .last()
    .click();

/**
 * Collects the status of each message that has one. An empty list in place of a missing status
 * vanishes in flatMap, so a message without status followed by one with "success" gives
 * ["success"].
 */
async function syncAnswers(person: Person): Promise<unknown[]> {
  const { messages }: { messages: Array<{ status?: string }> } = await person.backend.get(`chats/${CHAT}`);
  return messages.flatMap(({ status }) => status ?? []);
}

async function readsProfile(person: Person): Promise<void> {
  await person.backend.post(`clinician/${CHAT}/join`);
  await person.sees('I’ve read your answers.');
  await person.picture('card');
  await person.page.getByTestId('chat.infoCard.doctorProfileImage.profileImageContainer.touchable').click();
  await person.sees('Gujarati');
  await person.picture('profile');
  await goesBack(person);
  // Waits until the profile has gone, so that the next walk finds the chat and not a screen on its
  // way out.
  await person.nolongerSees('About me');
}

async function opensActionCards(person: Person): Promise<void> {
  // Each row holds the message to send, the text of its button and a line of the screen behind it.
  // The first also names the pictures.
  for (const [name, action, advice] of [
    ['covid-result', 'See what to do', 'Wear a mask'],
    ['follow-up-result', 'See what to watch for', 'Risk of your symptoms'],
    ['sub-acute-result', 'Read what helps', 'Moist air at night'],
  ] as const) {
    await isSent(person, name);
    await person.sees(action);
    await person.picture(name);
    await person.presses(action);
    await person.sees(advice);
    await person.picture(`${name}-screen`);
    await goesBack(person);
    await person.nolongerSees(advice);
  }
  // The message field is back once the last screen has closed, which leaves the chat ready for
  // another walk.
  await person.page.getByTestId('text_input_footer').waitFor();
}

async function followsSync(person: Person): Promise<void> {
  await isSent(person, 'record-sync');
  await person.sees('0% done');
  // The clock stands still otherwise, so the share done is exact. The numbers fit a sync of 6000
  // milliseconds: 2250 of them are 37.5 percent, shown as 38, and 1500 in the walk below are 25.
  await person.backend.post('clock/advance', { milliseconds: 2250 });
  await person.sees('38% done');
  await person.picture('under-way');

  // Leaving the chat and coming back must neither restart the sync nor lose its progress.
  await goesBack(person);
  await opensChat(person, { chatId: CHAT });
  await person.sees('38% done');
  // Together with the first step this makes 6250 milliseconds, just past the end.
  await person.backend.post('clock/advance', { milliseconds: 4000 });
  await person.sees('I can see your records now.');
  await person.sees('All done');
  await person.picture('finished');
  // Exactly one answer may be there, although the card was opened twice.
  assert.deepEqual(await syncAnswers(person), ['success']);
}

async function losesSync(person: Person): Promise<void> {
  await isSent(person, 'record-sync');
  await person.backend.post('clock/advance', { milliseconds: 1500 });
  await person.sees('25% done');
  // The break comes midway, after the card has shown progress, so it has to turn from a running
  // state into a failed one.
  await person.backend.post('sync/break-off');
  await person.sees('Records not found');
  await person.sees('We can go on without them.');
  await person.picture('broken-off');
  assert.deepEqual(await syncAnswers(person), ['failure']);
  const streams = await person.backend.requests('/patient/patient/v1/jobs');
  // A single request for the events shows that the app didn't connect again after the break.
  assert.equal(streams.filter(({ path, method }) => method === 'GET' && path.endsWith('/events')).length, 1);
}

async function takesAssessment(person: Person): Promise<void> {
  await complainsOf(person, 'COVID-19');
  await answers(person, 'First: is any of this happening', NO, 'first-question');
  await answers(person, 'Which of these have you had', /A new cough/);
  // The pattern allows one character before the word that isn't a letter, digit or underscore,
  // such as a mark in front of the label.
  await person.presses(/^\W?Done$/);
  await answers(person, 'Have you been near somebody', YES);
  await answers(person, 'Are you over 65', NO);
  await person.sees('Take a test today.');
  await person.picture('result');
  await goesBack(person);
  // The result screen was closed without a choice, and the same advice can still be taken from the
  // bubble in the chat.
  await answers(person, 'Medium risk', /Take a test, and stay home/, 'bubble');

  await person.presses(/Find a COVID-19 test site/);
  // The map is a page of its own inside a frame, so its texts and buttons have to be looked up
  // there.
  const map = person.page.frameLocator('iframe[src*="test-sites"]');
  await map.getByText('Riverside Pharmacy').waitFor();
  await person.picture('map');
  await map.getByRole('button', { name: 'Get a referral for a test' }).click();
  await answers(person, 'Who is this about?', /^\W?Me$/, 'referral');
  await isInNoDanger(person);
  // The referral asks the questions again. This time the answers are harmless, so the risk drops
  // from medium to low.
  await answers(person, 'Which of these have you had', /None of/);
  await answers(person, 'Have you been near somebody', /Not that I know/);
  await person.sees('About your referral');
  await person.picture('low-risk');
  await person.page.getByTestId('cta_in_screen').getByRole('button').first().click();
  await person.nolongerSees('About your referral');
  await person.sees('Which state are you in right now?');
  // The search goes over the whole chat as text, so it doesn't matter which message carries the
  // risk.
  assert.match(JSON.stringify((await newestChatOf(person, 'ana')).messages), /"risk":"low"/);
}

/** No local interview puts a COVID result into its report, so the offer is planned. */
async function takesOfferBehindReport(person: Person): Promise<void> {
  // The chat with its report is made before Ana logs in, and so is the planned offer, so both are
  // there when the app first asks.
  const chatId = await hasChat(person, 'ana', clinicianReport.say());
  const body = { post_results_cta: [covidOffer] };
  await person.backend.plan({ path: '/main/api/v2/post_results_cta', method: 'GET', status: 200, body });
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.page.getByTestId('irr_message').click();
  await person.page.getByTestId('results.result_card').click();
  // The label comes from the same object that was planned, so the two can't drift apart.
  const offer = person.page.getByTestId('corona.result_screen').getByRole('button', { name: covidOffer.display });
  await offer.waitFor();
  await person.picture('result');
  await offer.click();
  // Taking the offer closes the result and also the report beneath it, back to the chat.
  await person.page.getByTestId('irr_screen').waitFor({ state: 'detached' });
  await person.nolongerSees('Need a test, or treatment?');
  await person.page.getByTestId('irr_message').waitFor();
  await person.picture('answered');
  const { messages } = await newestChatOf(person, 'ana');
  // The answer must have been sent once, not again for the second screen that closes.
  assert.equal(messages.filter(({ data }) => data?.value === covidOffer.value).length, 1);
}

async function booksFromKnowledgeChat(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await isLedTo(person, 'button.tab.home', 'knowledge_agent_chat');
  await person.sees('Knowledge Agent');
  await person.picture('knowledge-agent');
  // A browser's own Back passes over a page that nobody has used.
  await person.presses('Knowledge Agent');
  await person.goesBack();
  await opensKnowledgeChat(person);
  await person.sees('Ask me anything');
  // The offer to book must not be there before a question has been answered. It is looked for
  // again further down.
  await person.nolongerSees('Book a visit with a provider');
  await person.types('Ask a health question', 'How much sleep do I need?');
  await person.presses(/^send/i);
  await answers(person, 'I can tell you about these:', 'Sleep');
  await person.sees('Did this answer help?');
  await answers(person, 'Book a visit with a provider', /^Book$/, 'bar');
  await person.sees('How can we help?');
}

/**
 * The failing sync is the one included, without the successful one: both walks expect a single
 * sync answer in this chat, and a second would break that check.
 */
const seesEveryCard = withClinician(readsProfile, opensActionCards, losesSync);

export const cardJourneys: Journey[] = [
  { name: 'cards-clinician', walk: withClinician(readsProfile) },
  { name: 'cards-clinician-orvane', edition: 'orvane-cresh', walk: withClinician(readsProfile) },
  { name: 'cards-action-cards', walk: withClinician(opensActionCards) },
  { name: 'cards-sync', walk: withClinician(followsSync) },
  { name: 'cards-sync-breaks-off', walk: withClinician(losesSync) },
  { name: 'cards-on-white', edition: 'wendril', walk: seesEveryCard },
  { name: 'cards-right-to-left', walk: rightToLeft(seesEveryCard) },
  { name: 'cards-covid', walk: takesAssessment },
  { name: 'cards-covid-on-white', edition: 'wendril', walk: takesAssessment },
  { name: 'cards-covid-right-to-left', walk: rightToLeft(takesAssessment) },
  { name: 'cards-covid-from-report', walk: takesOfferBehindReport },
  { name: 'cards-knowledge-bar', walk: booksFromKnowledgeChat },
];
