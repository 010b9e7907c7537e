/*
 * Walks the pages that explain a condition, reached from an interview's results, from a
 * clinician's diagnosis or directly by route. A condition is either a row of five pages, with a
 * menu first and then symptoms, tests, treatment and recovery, or a single page for something
 * urgent. Page numbers count from 1, and `isOnPage` confirms each move before the next is made.
 * Most walks enter through `seesDiagnosis`, which prepares a chat holding the diagnosis before the
 * app is opened.
 */
import { strict as assert } from 'node:assert';
import { complainsOf, describesSoreThroat, hasChat, opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import { isOnPage, swipe } from '../harness/pager';
import type { Person } from '../harness/person';

async function opensApp(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
}

/**
 * Makes a chat that holds the diagnosis from the start, whereas `getsDiagnosis` has it sent while
 * the chat is open. The ids become the message's value in the order given: `flu` and
 * `appendicitis` give `[{ id: 'flu' }, { id: 'appendicitis' }]`, and "Next condition" follows that
 * order.
 */
async function seesDiagnosis(person: Person, ...conditions: string[]): Promise<void> {
  const diagnosis = { type: 'doctor_diagnosis', data: { value: conditions.map((id) => ({ id })) } } as const;
  const chatId = await hasChat(person, 'ana', [diagnosis]);
  await opensApp(person);
  await opensChat(person, { chatId });
  await person.sees('Confirmed by your clinician');
}

/**
 * Sets the scroll position directly, since a gesture might be taken for a swipe to another page.
 * The search is confined to the page of this kind, as its neighbours may have a scroller with the
 * same test id.
 */
async function scrollsToEnd(person: Person, kind: string): Promise<void> {
  const scrolled = person.page.getByTestId(`ptt.${kind}`).getByTestId('pttscroll');
  await scrolled.evaluate((element) => {
    element.scrollTop = element.scrollHeight;
  });
}

/** From the search through an interview to the last page of the likeliest condition, and on to the next one. */
async function readsUpOnResults(person: Person): Promise<void> {
  await complainsOf(person, 'Sore throat');
  await describesSoreThroat(person);
  await person.page.getByTestId('resultItem-0').click();
  await person.sees('A cold is a mild infection');
  await person.picture('menu');
  await person.presses(/Based on .* similar cases/);
  await person.picture('header-unfolded');
  // The second press folds the header up again, before the menu beneath it is used.
  await person.presses(/Based on .* similar cases/);
  await person.page.getByTestId('ptt-menu-0').click();
  await person.sees('What you told us');
  await person.picture('symptoms');
  // The menu's first entry has led to page 2, so three swipes reach the end: 3, 4 and 5. Waiting
  // for each number keeps a swipe from starting while the last one is still moving.
  for (const number of [3, 4, 5]) {
    await swipe(person.page, 'left');
    await isOnPage(person.page, number);
  }
  await person.picture('last-page');
  // The last page must lie flush with the left edge, not stop part of the way. A page without a
  // box gives `undefined` and fails as well.
  assert.equal((await person.page.getByTestId('ptt.recovery').boundingBox())?.x, 0);
  await person.presses(/Next condition/);
  await person.sees('Strep throat is a bacterial infection');
  // The next condition begins at its menu, and not at the page where the last one was left.
  await isOnPage(person.page, 1);

  // The promotion closes both the pages and the report, and the chat goes on to the clinician.
  await person.page.getByTestId('pager').getByTestId('zelkmd_promo_button').click();
  // Waits for the report to be gone from the page altogether, as the chat's question could
  // otherwise be found beneath it.
  await person.page.getByTestId('irr_screen').waitFor({ state: 'detached' });
  await person.sees('Which state are you in right now?');
}

/** `forwards` is the side towards which a finger moves for the next page. */
const seesEveryKind = (forwards: 'left' | 'right') => async (person: Person) => {
  const { page } = person;
  await seesDiagnosis(person, 'flu', 'appendicitis');
  await person.picture('diagnosis');
  await person.presses(/^Flu/);
  await person.presses('Read more');
  await person.sees('A yearly vaccine');
  await person.picture('menu');
  await swipe(page, forwards);
  await isOnPage(page, 2);
  await person.picture('symptoms');
  await person.presses(/^Next$/);
  await page.getByRole('img', { name: /Normal is up to 10 mg\/L/ }).waitFor();
  await person.picture('tests');
  await person.presses(/^Next$/);
  await person.picture('treatment');
  // The chart is further down on this page. Tapping its 24% unfolds the medication's name, which
  // makes the page longer, so it is scrolled to the end once more for the picture.
  await scrollsToEnd(person, 'treatment');
  await page
    .getByRole('img', { name: /Medications taken/ })
    .getByText('24%')
    .tap();
  await person.sees('Ibrelle');
  await scrollsToEnd(person, 'treatment');
  await person.picture('medications');
  await person.presses(/^Next$/);
  await person.picture('recovery');
  await person.presses(/Next condition/);
  // The second condition is of the urgent kind and has a single page, so there is nothing to
  // swipe, and back leads straight to the diagnosis.
  await person.sees('Please get this checked today');
  await person.picture('one-page');
  await scrollsToEnd(person, 'ac_ptv');
  await person.picture('one-page-end');
  await page.getByTestId('navigation_back').click();
  await person.sees('Confirmed by your clinician');
};

async function triesAgain(person: Person): Promise<void> {
  await seesDiagnosis(person, 'pneumonia');
  // No number of times is given, so the failure isn't confined to the first request and is taken
  // back by `mend` before the retry. The delay leaves time for the loading to be seen.
  await person.backend.plan({ path: '/main/api/v2/chats/*/ptt', method: 'GET', status: 500, delay: 1500 });
  await person.presses(/^Pneumonia/);
  await person.sees('Try again');
  await person.picture('failed');
  await person.backend.mend();
  await person.presses('Try again');
  await person.presses(/How a clinician can make sure/);
  // The menu entry jumps over page 2 to the tests. Going back from there leads to the menu first,
  // and doesn't close the condition.
  await isOnPage(person.page, 3);
  await person.picture('ranges');
  await person.goesBack();
  await isOnPage(person.page, 1);
  await person.presses('Learn more');
  await person.page.locator('iframe[src*="not-a-diagnosis"]').waitFor();
}

async function isNotFrightened(person: Person): Promise<void> {
  await opensApp(person);
  await isLedTo(person, 'button.tab.home', 'ptt_ptv', { conditionId: 'tonsil_abscess', isAlpha: true, isSevere: true });
  await person.sees('Please get this checked today');
  await person.picture('severe');
  // The name of a severe condition is held back. `count` doesn't wait, so zero means something
  // only after the page's own words have been seen.
  assert.equal(await person.page.getByText('Abscess of a tonsil').count(), 0);
}

async function getsDiagnosis(person: Person): Promise<void> {
  const chatId = 'chat-clinician-active';
  await opensApp(person);
  await opensChat(person, { chatId });
  // Sent into the open chat, so the message has to appear without a reload.
  await person.backend.post(`clinician/${chatId}/send/diagnosis`);
  await person.sees('Confirmed by your clinician');
  await person.picture('diagnosis');
  await person.page.getByTestId('doctor_result_message').click();
  await isOnPage(person.page, 1);
}

export const conditionJourneys: Journey[] = [
  { name: 'condition-from-results', walk: readsUpOnResults },
  { name: 'condition-every-kind', walk: seesEveryKind('left') },
  { name: 'condition-on-white', edition: 'wendril', walk: seesEveryKind('left') },
  { name: 'condition-right-to-left', walk: rightToLeft(seesEveryKind('right')) },
  { name: 'condition-failed-load', walk: triesAgain },
  { name: 'condition-severe', walk: isNotFrightened },
  { name: 'condition-diagnosis', walk: getsDiagnosis },
];
