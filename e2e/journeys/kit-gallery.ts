import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Locator } from 'playwright-core';
import { builds } from '../harness/builds';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

/** A section's title, which stands nowhere else in the app. */
const SECTION = 'Controls that features share';

/** In milliseconds, until what has begun to open is at rest. */
const MOVEMENT = 350;

/** The gallery's samples of the kit's popups, each with a button that closes it. */
const POPUPS = {
  'Popup modal': 'Keep the visit',
  'Popup modal that must be answered': 'Accept',
  'Popup modal from the bottom': 'Close',
  'Small popup': 'Leave',
  'Small popup with one button': 'Send another',
  'Popup drawer': 'Got it',
  'Generic popup': 'Close Pop-up',
  'Generic modal': 'Yes',
  'Bottom sheet': 'Close',
  'Bottom sheet as high as its content': 'Close',
};

/** Pictures of the whole kit, for whoever changes a component or a palette. */
export const kitGalleries: Journey[] = [
  ...['zelk', 'pravel', 'orvane_cresh', 'wendril'].map((edition) =>
    gallery(`kit-${edition}`, { 'left-to-right': `edition=${edition}`, 'right-to-left': `edition=${edition}&rtl` }),
  ),
  gallery('kit-large-letters', { large: 'large' }, staysInPopups),
];

export const noKitGallery: Journey = {
  name: 'no-kit-gallery-for-members',
  async walk(person) {
    await person.opensApp('/?kit');
    await person.sees('Log in');
    const files = await readdir(builds.production, { recursive: true });
    for (const file of files.filter((name) => name.endsWith('.js'))) {
      const script = await readFile(join(builds.production, file), 'utf8');
      if (script.includes(SECTION)) throw new Error(`The gallery has got into ${file}`);
    }
  },
};

function gallery(name: string, requests: Record<string, string>, goesOn?: Journey['walk']): Journey {
  return {
    name,
    build: 'development',
    async walk(person) {
      for (const [look, request] of Object.entries(requests)) {
        await person.opensApp(`/?kit&${request}`);
        // A development build is many times the size, and slow to start on a busy machine.
        await person.page.getByText(SECTION).first().waitFor();
        const picture = (title: string) =>
          person.pictureOf('section', `${look}-${title.replace(/\W+/g, '-').toLowerCase()}`);
        await looksAtSections(person, picture);
        await looksAtPopups(person, picture);
        await looksAtControlsInUse(person, picture);
      }
      await goesOn?.(person);
    },
  };
}

type Picture = (title: string) => Promise<void>;

async function looksAtSections(person: Person, picture: Picture): Promise<void> {
  // As high as the longest section, so that pictures show all of it.
  await person.page.setViewportSize({ width: 390, height: 8000 });
  for (const title of await person.page.getByRole('tab').allTextContents()) {
    await opensSection(person, title);
    // Pictures from the backend and the first movements of animations.
    await person.page.waitForTimeout(250);
    await picture(title);
  }
  await person.page.setViewportSize({ width: 390, height: 1400 });
}

async function looksAtPopups(person: Person, picture: Picture): Promise<void> {
  await opensSection(person, 'Popups, drawers and sheets');
  const dialog = person.page.getByRole('dialog');
  for (const [title, wayOut] of Object.entries(POPUPS)) {
    await person.page.getByRole('button', { name: title, exact: true }).click();
    await dialog.waitFor();
    await person.page.waitForTimeout(title.includes('sheet') ? 2 * MOVEMENT : MOVEMENT);
    await picture(title);
    await dialog.getByRole('button', { name: wayOut, exact: true }).click();
    await dialog.waitFor({ state: 'detached' });
  }
}

/** The keyboard's focus goes into each popup, stays there, and comes back when Escape or an answer closes it. */
async function staysInPopups(person: Person): Promise<void> {
  const { page } = person;
  await opensSection(person, 'Popups, drawers and sheets');
  person.usesKeyboard();
  const dialog = page.getByRole('dialog');
  const holdsFocus = async (place: Locator) =>
    page.waitForFunction((element) => element?.contains(document.activeElement), await place.elementHandle());
  for (const [title, answer] of Object.entries(POPUPS)) {
    const opener = page.getByRole('button', { name: title, exact: true });
    await person.presses(opener);
    await dialog.waitFor();
    for (const key of ['Tab', 'Tab', 'Tab', 'Tab', 'Shift+Tab', 'Shift+Tab']) {
      await holdsFocus(dialog);
      await page.keyboard.press(key);
    }
    await page.keyboard.press('Escape');
    if (title.includes('must be answered')) await person.presses(answer);
    await dialog.waitFor({ state: 'detached' });
    await holdsFocus(opener);
  }
}

async function looksAtControlsInUse(person: Person, picture: Picture): Promise<void> {
  const { page } = person;
  await opensSection(person, 'Expandable headers');
  await person.presses('Headache');
  await page.waitForTimeout(MOVEMENT);
  await picture('unfolded header');

  await opensSection(person, 'Activity');
  await page.getByRole('button', { name: 'Save' }).click();
  await person.sees('Saving your answers');
  await picture('busy');

  await opensSection(person, 'List items');
  const inPlace = await startOf(person, 'Sore throat');
  await swipesOpen(person, 'Sore throat');
  if ((await startOf(person, 'Sore throat')) === inPlace) throw new Error('A swipe did not open the row');
  await swipesOpen(person, 'Rash');
  await page.waitForFunction(({ row, x }) => row?.getBoundingClientRect().x === x, {
    row: await page.getByText('Sore throat').elementHandle(),
    x: inPlace,
  });
  await person.presses('Show a toast');
  await page.waitForTimeout(500);
  await picture('swiped row and toast');

  await opensSection(person, 'Choices');
  await person.types('Search...', 'span');
  await person.sees('Español');
  await picture('open dropdown');
  await person.presses('Edit an answer');
  const done = page.getByRole('button', { name: 'Done' });
  await page.waitForTimeout(MOVEMENT);
  await picture('input popup');
  await done.click();
  await done.waitFor({ state: 'detached' });

  await opensSection(person, 'Pictures');
  await page.getByTestId('button.retry').waitFor();
  await page.setViewportSize({ width: 390, height: 2200 });
  await picture('failed load');
}

const startOf = async (person: Person, text: string) => (await person.page.getByText(text).boundingBox())?.x;

/** Drags a compact row to the left, where it opens in either direction. */
async function swipesOpen({ page }: Person, title: string): Promise<void> {
  const { y = 0 } = (await page.getByText(title).boundingBox()) ?? {};
  await page.mouse.move(250, y);
  await page.mouse.down();
  await page.mouse.move(130, y, { steps: 6 });
  await page.mouse.up();
  await page.waitForTimeout(MOVEMENT);
}

const opensSection = (person: Person, title: string) =>
  person.page.getByRole('tab').getByText(title, { exact: true }).first().click();

export const kitJourneys: Journey[] = [noKitGallery, ...kitGalleries];
