import type { Locator } from 'playwright-core';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';

const LAPTOP = { width: 1280, height: 720 };

/** The app alone in a laptop's window: its screens, and what opens over them, keep a phone's width. */
export const wideWindow: Journey = {
  name: 'wide-window',
  async walk(person) {
    const { page } = person;
    await page.setViewportSize(LAPTOP);
    await person.opensApp();
    await person.sees('Log in');
    await person.picture('welcome');
    await page.getByTestId('language.button').click();
    await page.getByTestId('first_wheel_picker').waitFor();
    await person.picture('drawer');
    await isInTheMiddle(page.getByRole('dialog'));
    await person.presses('Select');

    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await person.sees('Enter your mobile number');
    await person.picture('prompt');
    await isInTheMiddle(page.getByLabel('Phone number'));
    await person.presses(/United States/);
    await person.sees('Afghanistan');
    await person.picture('countries');
    await isInTheMiddle(page.getByLabel('Search countries'));
  },
};

async function isInTheMiddle(element: Locator): Promise<void> {
  const box = await element.boundingBox();
  const margin = (LAPTOP.width - 440) / 2;
  if (!box || box.x < margin || box.x + box.width > LAPTOP.width - margin) {
    throw new Error(`${element} leaves the app's column: ${JSON.stringify(box)}`);
  }
}
