import assert from 'node:assert/strict';
import { answers, opensSymptomSearch } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const chatsTab = ({ page }: Person) => page.getByTestId('screen.chat.tab');

async function opensHome(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.page.getByTestId('home_buttons').waitFor();
}

/** Test ids of the screens and tabs that the focus passes until it comes back to where it is. */
async function goesRound({ page }: Person): Promise<Set<string>> {
  const look = () =>
    page.evaluate(() => {
      const { activeElement } = document;
      const place = activeElement?.closest('[data-testid^="screen."][data-testid$=".tab"], [role=tab]');
      return { place: place?.getAttribute('data-testid') ?? '', isTab: activeElement?.getAttribute('role') === 'tab' };
    });
  const passed = new Set<string>();
  const start = await look();
  for (let steps = 0; steps < 150; steps += 1) {
    await page.keyboard.press('Tab');
    const { place } = await look();
    if (place === start.place) return passed;
    passed.add(place);
  }
  throw new Error(`The focus doesn’t come back to ${start.place}`);
}

/** Only the tab that shows can be reached. The one behind it stays as it was left. */
async function changesTabs(person: Person): Promise<void> {
  await opensHome(person);
  const { page } = person;
  const last = page.getByTestId('home_buttons').getByRole('button').last();
  person.usesKeyboard();
  await person.presses(page.getByTestId('button.tab.home'));
  await last.scrollIntoViewIfNeeded();
  const place = await last.boundingBox();
  await person.presses(page.getByTestId('button.tab.chats'));
  await chatsTab(person).getByText('Sore throat', { exact: true }).waitFor();
  const passed = await goesRound(person);
  assert(passed.has('screen.chat.tab') && passed.has('button.tab.home'), `Passed ${[...passed]}`);
  assert(!passed.has('screen.home.tab'), 'The keyboard reaches the tab that lies behind');

  await person.presses(page.getByTestId('button.tab.home'));
  await page.getByTestId('button.tab.home').and(page.locator(':focus')).waitFor();
  assert.deepEqual(await last.boundingBox(), place);
  assert(!(await goesRound(person)).has('screen.chat.tab'));
}

/** A finger on its way to a chat must not open the one that the banner has moved there. */
async function isSurprisedByBanner(person: Person): Promise<void> {
  const { page, phone } = person;
  // The visit that the banner tells of becomes known only when somebody looks at the row.
  let letThrough = () => {};
  const isWatched = new Promise<void>((resolve) => (letThrough = resolve));
  await phone.route(
    ({ pathname }) => pathname === '/main/api/v2/chats',
    async (route) => {
      if (route.request().method() === 'GET') await isWatched;
      await route.continue();
    },
  );
  await opensHome(person);
  await page.getByTestId('button.tab.chats').click();
  const row = chatsTab(person).getByText('Sore throat', { exact: true });
  await row.waitFor();
  const place = await row.evaluate((title) => {
    const { x, y } = title.getBoundingClientRect();
    return { x, y };
  });
  const moved = page.waitForFunction(
    ({ title, x, y }) => {
      if (!title || title.getBoundingClientRect().y === y) return false;
      return { control: document.elementFromPoint(x, y)?.closest('[tabindex="0"], button, a')?.outerHTML };
    },
    { title: await row.elementHandle(), ...place },
  );
  letThrough();
  const { control } = (await (await moved).jsonValue()) || {};
  assert.equal(control, undefined);
  await person.sees('Your visit is in progress');
  await row.click();
  await person.sees('First: is any of this happening');
}

/** Whoever leaves a chat that was begun on the home tab is among the chats, and goes on with any of them. */
async function leavesTwoChats(person: Person): Promise<void> {
  const { page } = person;
  await opensHome(person);
  for (const patient of ['Me', 'Leo']) {
    await person.presses(page.getByTestId('button.tab.home'));
    await opensSymptomSearch(person);
    await person.types(page.getByTestId('search_text_input'), 'fever');
    await person.presses(page.getByTestId('option+fever'));
    await answers(person, 'Who is this about?', patient);
    await person.sees('First: is any of this happening');
    await person.presses(page.getByTestId('chat_header_back_button'));
    await chatsTab(person).waitFor();
  }
  await chatsTab(person).getByText('For Leo').first().click();
  await person.sees('I’m sorry that Leo isn’t well');
}

export const tabJourneys: Journey[] = [
  { name: 'tabs-by-keyboard', walk: changesTabs },
  { name: 'tabs-late-banner', walk: isSurprisedByBanner },
  { name: 'tabs-after-chats', walk: leavesTwoChats },
];
