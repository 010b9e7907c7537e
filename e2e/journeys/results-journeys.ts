/*
 * Checks what a chat shows once a complaint has been assessed: the report with its likely causes,
 * the message that reopens it, and the offers that lead on. Two walks answer the questions
 * themselves, one reaching results and the other an emergency. The rest open a chat that already
 * holds its results, or one filled with messages built by the local backend's own functions. The
 * report is a screen of its own over the chat, so its texts are looked up inside it by the report
 * helper.
 */
import { scoreCard } from '../../local-backend/src/clinician/sendables/questionnaires';
import { clinicianReport } from '../../local-backend/src/services/phone-frame/cards/reports';
import {
  answers,
  complainsOf,
  describesSoreThroat,
  getsResults,
  hasChat,
  isInNoDanger,
  opensChat,
  rightToLeft,
  takesOffer,
  YES,
} from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const report = (person: Person) => person.page.getByTestId('irr_screen');

async function scrollsTo(person: Person, text: string, picture: string): Promise<void> {
  await report(person)
    .getByText(text)
    .first()
    .evaluate((element) => element.scrollIntoView({ block: 'start' }));
  await person.picture(picture);
}

async function toClinician(person: Person): Promise<void> {
  await complainsOf(person, 'Sore throat');
  await describesSoreThroat(person);
  // The drawing is awaited as well as its container, which alone could be pictured while still
  // empty.
  await person.page.getByTestId('irr.animation.container').locator('svg').waitFor();
  await person.pictureOf('health_chat_new', 'animation');
  // The first row must be the common cold: a report that lists it further down fails here.
  await report(person).getByTestId('resultItem-0').filter({ hasText: 'Common cold' }).waitFor();
  await person.picture('report');
  await scrollsTo(person, 'Also worth knowing', 'advice');
  await getsResults(person, 'Common cold');
  await person.sees('See 2 more');
  await person.picture('bubble');

  await person.page.getByTestId('irr_message').click();
  await report(person).getByRole('button', { name: 'Talk to a clinician', exact: true }).click();
  await person.sees('Which state are you in right now?');
  await person.picture('offer-taken');
  // Sends the click straight to the element, without Playwright's checks that it is visible, still
  // and uncovered.
  await person.page.getByTestId('chat.footer').getByText('Texas').dispatchEvent('click');
  await person.page.getByTestId('chat.footer').getByRole('button').last().click();
  await person.sees('I’m passing your answers on');
}

async function redFlag(person: Person): Promise<void> {
  await complainsOf(person, 'Sore throat');
  await isInNoDanger(person);
  await answers(person, 'How long has your throat been sore?', 'Since today');
  await answers(person, 'Do you drool, because you can’t swallow', YES);
  await person.sees('Please call 911');
  await person.picture('advice');
  // count() does not wait, so it only means something after the advice has been seen. The pattern
  // covers the report, its message and its animation, whose test ids all begin with irr.
  if (await person.page.getByTestId(/^irr/).count()) throw new Error('An emergency must not end in results');
}

async function opensOldResults(person: Person, chatId = 'chat-results'): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
}

async function choosesOffer(person: Person): Promise<void> {
  await opensOldResults(person);
  await person.sees('The membership');
  await person.picture('carousel');
  const carousel = person.page.getByTestId('zelkmd_promo_carousel');
  // Scrolls to 180, between the first card at 0 and the second at 220, and reads the position
  // back. It must have settled on the nearer card, so 220 is right, while 180 would mean that the
  // carousel stops between cards.
  const restsAt = await carousel.evaluate((element) => {
    element.scrollLeft = 180;
    return element.scrollLeft;
  });
  if (restsAt !== 220) throw new Error(`The carousel rests at ${restsAt}, and not at its second card`);
  await takesOffer(person, 'How a visit works');
  await answers(person, 'They can prescribe', 'Got it', 'popup');
  await person.picture('further-offers');
  await takesOffer(person, 'Talk to a clinician');
  await person.page.getByTestId('info_disclaimer_button').waitFor();
  await person.picture('disclaimer');
  // The disclaimer stands between the offer and the question about the state, and has to be
  // accepted first.
  await person.page.getByTestId('info_disclaimer_button').click();
  await person.sees('Which state are you in right now?');
}

async function checksForCovid(person: Person): Promise<void> {
  await opensOldResults(person);
  // Old results are shown as a message, and the report opens only when it is pressed.
  await person.page.getByTestId('irr_message').click();
  await report(person).getByTestId('resultItem-0').waitFor();
  await person.picture('report');
  await scrollsTo(person, 'Seasonal allergy', 'rows');
  await scrollsTo(person, 'What helps meanwhile', 'invitation');
  await person.presses('Start the check');
  await person.page.getByTestId('coviddisclaimer_approve').click();
  await person.sees('Let’s see how likely COVID-19 is');
}

async function otherCards(person: Person): Promise<void> {
  const messages = [scoreCard({ ownerId: 'ana', memberId: 'ana-member' }), ...clinicianReport.say()];
  // The chat is created first, because its id is needed to open it in place of the default one.
  await opensOldResults(person, await hasChat(person, 'ana', messages));
  await person.page.getByRole('img', { name: 'Anxiety: 11 of 21, Moderate' }).waitFor();
  await person.picture('bubbles');
  await person.page.getByTestId('irr_message').click();
  await report(person).getByTestId('results.icon_card').locator('svg').waitFor();
  await person.picture('cards');
  await scrollsTo(person, 'About COVID-19', 'more-cards');
  await person.page.getByTestId('results.result_card').click();
  await person.sees('Test today, and again in two days');
}

/**
 * The first three entries share one walk, so its texts and test ids must hold in both editions and
 * both directions.
 */
export const resultsJourneys: Journey[] = [
  { name: 'results-to-clinician', walk: toClinician },
  { name: 'results-on-white', edition: 'wendril', walk: toClinician },
  { name: 'results-right-to-left', walk: rightToLeft(toClinician) },
  { name: 'results-red-flag', walk: redFlag },
  { name: 'results-offers', walk: choosesOffer },
  { name: 'results-covid-check', walk: checksForCovid },
  { name: 'results-other-cards', walk: otherCards },
];
