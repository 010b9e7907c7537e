import { signUpButton } from '../../local-backend/src/interviews/offers';
import { becomesTrue } from '../harness/becomes-true';
import {
  answers,
  complainsOf,
  getsResults,
  hasChat,
  isInNoDanger,
  NO,
  opensChat,
  rightToLeft,
  takesOffer,
  YES,
} from '../harness/chat';
import { comesAsGuest } from '../harness/guest';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

/** Up to the results. */
async function describesCough(person: Person): Promise<void> {
  await complainsOf(person, 'Cough');
  await isInNoDanger(person);
  await answers(person, 'coughing up blood', NO, 'yes-no-popup');
  await person.sees('When did the cough begin?');
  await person.page.getByTestId('chat.footer').getByRole('button').click();
  await person.sees('Several months ago');
  await person.goesBack();
  await person.nolongerSees('Several months ago');
  await person.presses('Choose from the list');
  await answers(person, 'Several months ago', 'Two weeks ago', 'long-list');
  await person.sees('Which of these came with it?');
  await person.page.getByRole('checkbox', { name: 'Tiredness' }).click({ delay: 800 });
  await answers(person, 'Having no energy', /^\W?Close$/, 'description');
  await answers(person, 'Which of these came with it?', 'Tiredness');
  await answers(person, 'Which of these came with it?', 'Fever');
  await answers(person, 'Which of these came with it?', 'Done', 'cards');
  await person.sees('Fever, Tiredness');
  await answers(person, 'yellow or green', 'Not sure', 'cards-answer');
  await person.sees('When is it worse?');
  await person.page.getByTestId('chat.footer').getByRole('button').click();
  await answers(person, 'In cold air', 'At night');
  await answers(person, 'In cold air', 'Done', 'several-of-many');
  await answers(person, 'a lung condition', 'Why do you ask?');
  await answers(person, 'can get worse quickly', NO, 'explained');
  await answers(person, 'Has anything helped', 'What counts?');
  await answers(person, 'Home remedies', 'Got it', 'help');
  await answers(person, 'Has anything helped', 'Search for it');
  await person.page.getByTestId('search_text_input').last().fill('tea');
  await person.presses('Tea with honey');
  await person.picture('search');
  await person.presses('Done');
  await person.sees('Your answers, compared');
  await getsResults(person, 'Flu', 'results');
}

async function cough(person: Person): Promise<void> {
  await describesCough(person);
  await takesOffer(person, 'The membership');
  await person.sees('A clinician is here whenever you want one');
  await person.page.getByTestId('zelkmd_promo_card').waitFor();
  await person.picture('membership');
  await person.presses('Learn more');
  await person.sees('renews every month for $29');
  await person.picture('terms');
}

/** The service has an animation of its own before the results, and the code that plays such documents never arrives. */
async function coughWithoutAnimation(person: Person): Promise<void> {
  const address = `${person.backend.address}/comparing.json`;
  await person.page.route(`${person.backend.address}/main/**`, async (route) => {
    const response = await route.fetch();
    const text = await response.text();
    await route.fulfill({ response, body: text.replaceAll('"SearchIcon"', JSON.stringify(address)) });
  });
  const document = { v: '5.7.0', fr: 60, ip: 0, op: 60, w: 96, h: 96, assets: [], layers: [] };
  await person.page.route(address, (route) =>
    route.fulfill({ json: document, headers: { 'access-control-allow-origin': '*' } }),
  );
  let wasAsked = false;
  await person.page.route(/lottie_light/, (route) => {
    wasAsked = true;
    return route.abort();
  });
  await cough(person);
  if (!wasAsked) throw new Error('The animation’s code was never asked for, so nothing was blocked');
  await person.page.unrouteAll({ behavior: 'ignoreErrors' });
}

async function headacheOfChild(person: Person): Promise<void> {
  await complainsOf(person, 'Headache', /Leo/);
  await isInNoDanger(person);
  // The chat was opened for Ana.
  await person.sees(/children like Leo/);
  await answers(person, 'Before we begin', 'I understand', 'disclaimer');
  await answers(person, 'Answering for a child', 'legal guardian');
  await answers(person, 'Answering for a child', 'I agree', 'consent');
  await answers(person, 'a blow to the head', NO);
  await answers(person, 'within a minute', NO);
  await answers(person, 'How long has this been going on?', 'For weeks or longer');
  await answers(person, 'What bothers the most', 'Show the pictures', 'cards-behind-a-button');
  await person.page.getByRole('button', { name: 'More info, Light hurts' }).click();
  await person.page.getByTestId('item_touchable.light_sensitivity').click();
  await person.sees('a dark room');
  await person.picture('cards-popup');
  await person.presses('Something else');
  await person.page.getByTestId('search_text_input').last().fill('DIZ');
  await person.presses('Dizziness');
  await getsResults(person, 'Tension headache');
  await person.picture('found-symptom');
}

/** As a page looks that is enlarged four times. */
async function headacheEnlarged(person: Person): Promise<void> {
  const { page } = person;
  await page.setViewportSize({ width: 320, height: 256 });
  await headacheOfChild(person);

  const body = 'Your clinician sees what you have answered. '.repeat(8);
  const overlays = {
    popup_modal: { body, primaryButtonTitle: 'Got it' },
    bottom_modal: { title: body, items: [{ title: 'Got it' }] },
  };
  for (const [route, params] of Object.entries(overlays)) {
    await person.opensApp();
    await isLedTo(person, 'button.tab.home', route, params);
    await page.getByRole('dialog').hover();
    await page.mouse.wheel(0, 1000);
    await becomesTrue(`the wheel brings the button of ${route} into sight`, async () => {
      const { y = 256, height = 0 } = (await page.getByText('Got it').boundingBox()) ?? {};
      return y + height < 256;
    });
    // A sheet may leave its content no height.
    await page.getByText('Got it').click({ trial: true });
  }
}

async function earPopup(person: Person): Promise<void> {
  await complainsOf(person, 'Ear pain', /Leo/);
  await isInNoDanger(person);
  await answers(person, 'How much does it bother', 'A little');
  await answers(person, 'About ear pain in children', 'Go on', 'popup');
  await person.sees('have a fever?');
}

async function signsUpFromChat(person: Person): Promise<void> {
  await comesAsGuest(person);
  const [{ ownerId }] = await person.backend.get('chats');
  const chatId = await hasChat(person, ownerId, [signUpButton()]);
  await opensChat(person, { chatId });
  await answers(person, 'keep this chat', 'Create an account', 'image-button');
  await person.page.getByRole('textbox').first().waitFor();
  await person.picture('wizard');
}

/** On a small phone the first question is taller than the screen, and its most urgent lines stand at the top. */
async function emergency(person: Person): Promise<void> {
  await person.page.setViewportSize({ width: 375, height: 553 });
  await complainsOf(person, 'Cough');
  await person.page.getByTestId('chat.footer').getByText(YES).waitFor();
  const first = person.page.getByText('First: is any of this happening');
  await becomesTrue('the question shows from its beginning', async () => {
    const [question, list] = [await first.boundingBox(), await person.page.getByTestId('chatList').boundingBox()];
    return question !== null && list !== null && question.y >= list.y;
  });
  await person.picture('urgent-signs');
  await isInNoDanger(person);
  await answers(person, 'coughing up blood', YES);
  await answers(person, 'Please call 911', 'Back to home', 'advice');
  await person.sees('Search a symptom or condition');
}

export const questionJourneys: Journey[] = [
  { name: 'questions-cough', walk: cough },
  { name: 'questions-cough-without-animation', walk: coughWithoutAnimation },
  { name: 'questions-cough-on-white', edition: 'wendril', walk: describesCough },
  { name: 'questions-cough-right-to-left', walk: rightToLeft(cough) },
  { name: 'questions-headache', walk: headacheOfChild },
  { name: 'questions-headache-enlarged', walk: headacheEnlarged },
  { name: 'questions-ear-popup', walk: earPopup },
  { name: 'questions-image-button', walk: signsUpFromChat },
  { name: 'questions-emergency', walk: emergency },
];
