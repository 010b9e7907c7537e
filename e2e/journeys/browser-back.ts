import type { FrameLocator, Page } from 'playwright-core';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import type { Person } from '../harness/person';
import { logsInWithPassword } from '../harness/web-page';

/** The browser's Back closes a drawer, a screen and a popup, leaves a tab, and at last the app. */
export const browserBack: Journey = {
  name: 'browser-back',
  async walk(person) {
    const { page } = person;
    await person.opensApp();
    await closesWhatOpens(person, page);
    await pressesBack(person);
    await page.waitForURL('about:blank');

    await person.opensApp();
    await person.sees('Log in');
    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await person.types('Phone number', '6175550177');
    await person.presses('Continue');
    await page.getByRole('dialog').waitFor();
    await pressesBack(person);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await person.sees('Enter your mobile number');
    await pressesBack(person);
    await person.nolongerSees('Enter your mobile number');
  },
};

/** The page below the app doesn't answer, so the browser is stopped on its way out. The next press leaves again. */
export const browserBackStopped: Journey = {
  name: 'browser-back-stopped',
  async walk(person) {
    const { page, backend } = person;
    const below = `${backend.address}/below`;
    await page.route(below, (route) => route.fulfill({ body: '' }));
    await page.goto(below);
    await person.opensApp();
    await closesWhatOpens(person, page);
    await page.route(below, () => {});
    const browser = await page.context().newCDPSession(page);
    for (const _press of ['stopped', 'again']) {
      const isLeaving = page.waitForRequest(below);
      await pressesBack(person);
      await isLeaving;
      await browser.send('Page.stopLoading');
    }
    await person.sees('Log in');
  },
};

/** The login's web pages add entries to the browser's history, and none of them swallows a press. */
export const browserBackAfterLogin: Journey = {
  name: 'browser-back-after-login',
  async walk(person) {
    const { page } = person;
    await person.opensApp();
    await person.presses('Log in');
    await logsInWithPassword(person, 'ben@example.com', 'blue-kettle-42');
    await page.getByTestId('button.tab.chats').click();
    await page.locator('[data-testid="button.tab.chats"][aria-selected="true"]').waitFor();
    await pressesBack(person);
    await page.locator('[data-testid="button.tab.home"][aria-selected="true"]').waitFor();
    await person.picture('home');

    // A double click on the browser's Back stays in the app.
    await page.getByTestId('button.tab.profile').click();
    await person.presses('Contact details');
    await person.sees('ben@example.com');
    await pressesBack(person, 2);
    await page.getByTestId('button.tab.home').click();

    await isRestored(page);
    await page.getByTestId('button.tab.profile').click();
    await person.presses('Contact details');
    await person.sees('ben@example.com');
    await pressesBack(person);
    await person.sees('Log out');
    await page.getByTestId('button.tab.home').click();
    await page.locator('[data-testid="button.tab.home"][aria-selected="true"]').waitFor();
    await pressesBack(person);
    await page.waitForURL('about:blank');
  },
};

/** The same where a page of another origin shows the app in a frame, as the phone's frame does. */
export const browserBackInFrame: Journey = {
  name: 'browser-back-in-frame',
  async walk(person) {
    const { page, backend } = person;
    await person.opensApp();
    const app = page.url();
    await page.goto(backend.address);
    await page.setContent(`<iframe src="${app}" title="The app" width="370" height="800"></iframe>`);
    await closesWhatOpens(person, page.frameLocator('iframe'));
  },
};

async function closesWhatOpens(person: Person, app: Page | FrameLocator): Promise<void> {
  await app.getByTestId('language.button').click();
  await app.getByTestId('first_wheel_picker').waitFor();
  await pressesBack(person);
  await app.getByTestId('first_wheel_picker').waitFor({ state: 'detached' });

  await app.getByRole('button', { name: 'Log in' }).click();
  await app.frameLocator('iframe[title]').getByLabel('Password').waitFor();
  await pressesBack(person);
  await app.locator('iframe[title]').waitFor({ state: 'detached' });
  await app.getByRole('button', { name: 'Log in' }).waitFor();
}

/** The browser has closed the tab and opened it again. It would load the page anew for each entry that it has kept. */
async function isRestored(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const { below } = Object(history.state);
    const onArrival = (event: PopStateEvent) => {
      if (typeof event.state !== 'number' || event.state >= below) return;
      event.stopImmediatePropagation();
      location.reload();
    };
    window.addEventListener('popstate', onArrival);
  });
  await page.goto('about:blank');
  await page.goBack();
}

/** `page.goBack` waits for the top page to navigate, which it doesn't for an entry of a frame. */
async function pressesBack({ page }: Person, times = 1): Promise<void> {
  await page.evaluate((count) => {
    for (let press = 0; press < count; press += 1) setTimeout(() => history.back());
  }, times);
  // Then the app has returned to its own entry.
  await page.waitForTimeout(300);
}
