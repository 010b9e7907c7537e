/*
 * Walks a simulated person through the questionnaires of a clinician's chat, checking the texts
 * shown and, in two walks, the answers posted to the backend. All walks but the one that comes by
 * a link start in the chat and have the backend send a message there, from which the questionnaire
 * follows. From then on they go from question to question by answers and picks. What is chosen on
 * one page decides which page comes next, so a step can't be moved or dropped alone. The exported
 * list names the walks and sets an edition or a right-to-left wrapper where one is wanted.
 */
import { strict as assert } from 'node:assert';
import { becomesTrue } from '../harness/becomes-true';
import { holdsToCamera } from '../harness/camera';
import { isWithClinician, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import type { Person } from '../harness/person';

const CHAT = 'chat-clinician-active';
const ROUTES = '/main/api/v2/questionnaires';
const FAILED = 'That didn’t work';

const LABEL = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400"><rect width="600" height="400" fill="#fff"/>
  <text x="300" y="220" font-size="56" font-family="sans-serif" text-anchor="middle">Lisinopril 10 mg</text></svg>`;

/**
 * Playwright refuses to click a locator that matches several elements, so last() settles on one
 * when a test id occurs more than once.
 */
const tap = (person: Person, testId: string) => person.page.getByTestId(testId).last().click();
const sends = (person: Person, name: string) => person.backend.post(`clinician/${CHAT}/send/${name}`);

/** Presses each of the choices once the question is there. The picture is taken before the last of them. */
async function answers(person: Person, question: string, choices: string[], picture?: string): Promise<void> {
  await person.sees(question);
  // With ['Yes', 'Got it'] the picture comes after Yes and before Got it, so it shows the popup
  // that Yes has opened. With a single choice it shows the untouched question.
  for (const [index, choice] of choices.entries()) {
    if (picture && index === choices.length - 1) await person.picture(picture);
    // The anchors keep No from matching "None of these". The choice goes into the pattern
    // unescaped, so a text with a question mark or brackets would need escaping first.
    await person.presses(new RegExp(`^${choice}$`));
  }
}

/**
 * Submits the wheel where it stands, without turning it, so the values the walks look for
 * afterwards, such as 1990 or "Under 6 hours", are the ones it opens at. A field is passed where
 * the wheel opens from a named field and not from the dropdown.
 */
async function picks(person: Person, picture: string, field?: RegExp): Promise<void> {
  await (field ? person.presses(field) : tap(person, 'questionnaire.dropdown'));
  await person.page.getByTestId('wheel_picker').waitFor();
  await person.picture(picture);
  await tap(person, 'wheelpicker-submit');
  // The next press must not land on the wheel while it is still closing.
  await person.page.getByTestId('wheel_picker').waitFor({ state: 'detached' });
}

async function given(person: Person): Promise<unknown[]> {
  const posts = (await person.backend.requests(`${ROUTES}/questions`)).filter(({ method }) => method === 'POST');
  // Object() turns a missing body into an empty object, so such a post yields undefined instead of
  // throwing.
  return posts.map(({ body }) => Object(body).answer);
}

async function tellsHabits(person: Person): Promise<void> {
  await isWithClinician(person, { chatId: CHAT });
  await sends(person, 'referral-questionnaire');
  await person.presses('Open the questionnaire');
  await answers(person, 'There are no wrong answers.', ['Let’s begin'], 'bullets');
  await person.sees('How long do you sleep');
  await picks(person, 'select-picker');
  await answers(person, 'Under 6 hours', ['Next'], 'dropdown');
  await answers(person, 'Does your breathing pause', ['Yes', 'Got it'], 'info-popup');
  await person.presses('Next');
  await answers(person, 'Do you smoke?', ['More info', 'Got it', 'Yes'], 'yes-no');
  await person.sees('How many cigarettes');

  // Closing in the middle and opening again must lead back to the cigarettes question, not to the
  // start.
  await tap(person, 'questionnaire.close');
  await person.presses('Open the questionnaire');
  await person.types('Number', '5');
  // Previous leaves the page with the 5 still unsent, which is why no 5 is among the answers
  // compared at the end.
  await answers(person, 'How many cigarettes', ['Previous'], 'resumed');
  await person.page.getByRole('radio', { name: 'Yes', checked: true }).waitFor();
  await person.picture('previous');
  // The double click must count as one answer. No also leaves out the question about cigarettes,
  // so drinks come next.
  await person.page.getByRole('radio', { name: 'No' }).dblclick();
  await answers(person, 'What do you drink', ['Alcohol', 'Coffee or black tea', 'Next'], 'multi-choice');
  await person.types('Add a comment here', 'Less café, 2.5 cups');
  await answers(person, 'most like to change', ['Continue'], 'free-text');
  await answers(person, 'That is all we need', ['Send my answers'], 'success');
  await person.sees('Thank you, I have your answers.');
  const opener = person.page.getByRole('button', { name: 'Open the questionnaire', exact: true });
  await becomesTrue('it is over', () => opener.isDisabled());
  // Smoking appears twice, as true and then as false, because going back and answering anew posts
  // again. A double click that got through twice would add a second false and fail the comparison.
  const all = ['intro', 'short', 1, true, false, ['alcohol', 'coffee'], 'Less café, 2.5 cups', 'success'];
  assert.deepEqual(await given(person), all);
}

async function ordersDelivery(person: Person): Promise<void> {
  await isWithClinician(person, { chatId: CHAT });
  // Has to come before the camera is opened further down, so that the label is what it films.
  await holdsToCamera(person, LABEL);
  await sends(person, 'questionnaire-delivery');
  await person.sees('In which year');
  await picks(person, 'year-picker');
  await answers(person, '1990', ['Next']);
  await person.types('Which medicine?', 'lisin');
  await answers(person, 'Lisinopril', ['Lisinopril'], 'search');
  await person.sees('When was it last filled?');
  await picks(person, 'date-picker');
  await answers(person, 'When was it last filled?', ['Next'], 'date');
  await answers(person, 'Can you show us its label?', ['Open the camera'], 'photo');
  // A readyState of 4 means that the video has enough data to play. Before that, the picture and
  // the shot could be taken of an empty frame.
  await person.page.waitForFunction(() => document.querySelector('video')?.readyState === 4);
  await person.picture('camera');
  await tap(person, 'take_picture_button');
  await answers(person, 'Your clinician will see this photo', ['Continue'], 'preview');
  // Goes back to see that the photo is still there and can be continued with, without taking it
  // again.
  await answers(person, 'deliver it to your home', ['Previous']);
  await person.page.getByLabel('Your photo').waitFor();
  await answers(person, 'Can you show us its label?', ['Continue'], 'photo-is-kept');
  await answers(person, 'deliver it to your home', ['No']);
  await person.types('Name of the pharmacy', 'Elm Pharmacy');
  // Three digits bring up the demand for five. Previous still works with the faulty value, and the
  // other branch, home delivery, can then be chosen.
  await person.types('ZIP code', '123');
  await answers(person, 'Enter 5 digits', ['Previous'], 'pharmacy');
  await answers(person, 'deliver it to your home', ['Yes']);
  await person.sees('Where shall it go?');
  await person.types('Street address', '12 Peña Road');
  await person.types('ZIP code', '35004');
  await person.types('City', 'Moody');
  await picks(person, 'state-picker', /^State$/);
  await answers(person, 'Where shall it go?', ['Continue'], 'address');
  await answers(person, 'That is all we need', ['Send my answers']);
  await person.sees('Thank you, I have your answers.');
}

async function getsScores(person: Person): Promise<void> {
  await isWithClinician(person, { chatId: CHAT });
  await sends(person, 'referral-mental-health-assessment');
  await person.presses('Start the assessment');
  await answers(person, 'How have you been feeling?', ['Let’s begin'], 'items');
  await answers(person, 'no joy', ['On most days'], 'single-choice');
  for (const item of ['felt low', 'slept badly', 'worn out', 'eaten', 'hard on yourself', 'keep your mind', 'slower']) {
    await answers(person, item, ['On most days']);
  }
  // This answer brings in the crisis page before the assessment goes on.
  await answers(person, 'harming yourself', ['On a few days']);
  await answers(person, 'You don’t have to wait', ['Continue'], 'crisis');
  await answers(person, 'More than half is done', ['Continue'], 'stepper');
  for (const item of ['jittery', 'worry aside', 'many things', 'unwind', 'stay seated', 'patience', 'something bad']) {
    await answers(person, item, ['Never']);
  }
  await person.sees('Your plan');
  await person.picture('results');
  await answers(person, 'Your plan', ['Depression: More info', 'Close'], 'explained');
  await person.presses('Continue');
  await person.sees('Let’s go through them together.');
  // Eight answers of "On most days" at 2 points and one of "On a few days" at 1 make 8 × 2 + 1 =
  // 17. The highest score is 9 × 3 = 27. For anxiety, seven times Never gives 0 of 7 × 3 = 21.
  await person.page.getByLabel('Depression: 17 of 27, Marked').waitFor();
  await person.page.getByLabel('Anxiety: 0 of 21, Minimal').waitFor();
  await person.picture('score-card');
}

async function resumesMessages(person: Person): Promise<void> {
  await isWithClinician(person, { chatId: CHAT });
  await sends(person, 'questionnaire-side-effects');
  await answers(person, 'every day?', ['Yes']);
  await person.sees('Have you noticed');
  await tap(person, 'questionnaire.close');
  await person.presses('Tap to respond');
  await person.sees('Have you noticed');
  await tap(person, 'questionnaire.close');
  await person.presses(/^Back$/);
  // From the list of chats, the way back in is the chat's own text. Only visible matches count,
  // since a screen underneath may hold the same words.
  await person.page
    .getByText(/sinus pain/i)
    .filter({ visible: true })
    .last()
    .click();
  await person.presses('Tap to respond');
  await answers(person, 'Have you noticed', ['Nausea', 'Next'], 'resumed');
  await answers(person, 'bother you', ['Previous']);
  // Ends the questionnaire at once: it needs no Next, and the question of how much it bothers is
  // not asked, unlike after Nausea.
  await answers(person, 'Have you noticed', ['None of these']);
  await person.sees('Thank you, I have your answers.');
  await person.picture('answered');
}

async function comesByLink(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await followsLink(person, appLink(`questionnaire=ed_assessment&chatId=${CHAT}`));
  await answers(person, 'chest pain', ['Yes']);
  await answers(person, 'heart checked', ['Previous'], 'download');
  await answers(person, 'chest pain', ['No']);
  await answers(person, 'Before you get a medicine', ['No']);
  await person.types('Systolic (mmHg)', '128');
  await person.types('Diastolic (mmHg)', '82');
  await answers(person, 'Cuff position', ['Sitting', 'Upper left', 'Save and close'], 'blood-pressure');
  await answers(person, 'That is all we need', ['Previous']);
  // Going back from the end shows the reading as saved and not the form to fill in again.
  await answers(person, 'Saved!', ['Previous'], 'saved-blood-pressure');
  await answers(person, 'Before you get a medicine', ['Yes']);
  await answers(person, 'may not be safe', ['Back to my chats'], 'rejection');
  await person.sees(/sinus pain/i);
}

async function meetsFailures(person: Person): Promise<void> {
  await isWithClinician(person, { chatId: CHAT });
  await sends(person, 'referral-mental-health-refill');
  // Fails the first start only, so the second press of the same button gets through.
  await person.backend.plan({ path: `${ROUTES}/init`, status: 500, times: 1 });
  await person.presses('Start the check-in');
  await answers(person, FAILED, ['Close'], 'not-started');
  await person.presses('Start the check-in');
  await answers(person, 'Before you get a medicine', ['Yes']);
  await person.types('Add a comment here', 'Dizzy after 2.5 mg');
  // Planned after the earlier Yes, so that the single failure falls on the comment sent by
  // Continue.
  await person.backend.plan({ path: `${ROUTES}/questions`, status: 500, times: 1 });
  await person.presses('Continue');
  await person.sees(FAILED);
  await person.picture('not-answered');
  await tap(person, 'popupModal.primary.button');
  // The comment isn't typed again: the text must have outlived the failure, and the last answer
  // posted proves it.
  await person.presses('Continue');
  await person.sees('no joy');
  assert.equal((await given(person)).at(-1), 'Dizzy after 2.5 mg');
}

/**
 * Entries that share a walk differ only in edition or direction, so a change to getsScores or
 * tellsHabits has to hold for both of its entries.
 */
export const questionnaireJourneys: Journey[] = [
  { name: 'questionnaire-habits', walk: tellsHabits },
  { name: 'questionnaire-habits-right-to-left', walk: rightToLeft(tellsHabits) },
  { name: 'questionnaire-delivery', walk: ordersDelivery },
  { name: 'questionnaire-mood', walk: getsScores },
  { name: 'questionnaire-mood-on-white', edition: 'wendril', walk: getsScores },
  { name: 'questionnaire-as-messages', walk: resumesMessages },
  { name: 'questionnaire-link', walk: comesByLink },
  { name: 'questionnaire-failures', walk: meetsFailures },
];
