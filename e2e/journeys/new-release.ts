import type { Route } from 'playwright-core';
import { comesAsGuest } from '../harness/guest';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { opensTab } from './browser-tab-journeys';

/** What hosts answer for a script that a new release has replaced. */
const answers = {
  'not-found': { status: 404, body: '' },
  'start-page': { contentType: 'text/html', body: '<!DOCTYPE html><html><body></body></html>' },
};

/** The page lacks all scripts that it has not fetched, until it is loaded again. */
async function getsNewRelease({ phone, page }: Person, answer: Parameters<Route['fulfill']>[0]): Promise<void> {
  const replace = (route: Route) => route.fulfill(answer);
  await phone.route('**/*.js', replace);
  page.once('request', function renew(request) {
    if (request.isNavigationRequest()) void phone.unroute('**/*.js', replace);
    else page.once('request', renew);
  });
}

const outlives = (answer: Parameters<Route['fulfill']>[0]) => async (person: Person) => {
  await person.isLoggedInAs('ana');
  // A start page that runs as a script counts as an error that the page did not catch, which would end the journey.
  const tab = await opensTab(person);
  const profile = tab.page.getByTestId('button.tab.profile');
  await tab.page.getByTestId('home_buttons').waitFor();

  // At home nothing can be lost.
  await getsNewRelease(tab, answer);
  const renewed = tab.page.waitForEvent('load');
  await tab.presses(profile);
  await renewed;
  await tab.presses(profile);
  await tab.sees('Log out');

  // The same release again: its host may not be done with it.
  await getsNewRelease(tab, answer);
  await tab.presses(tab.page.getByTestId('button.tab.chats'));
  await tab.sees('There is a new version');
  await tab.picture('new-version');
  const asked = tab.page.waitForEvent('load');
  await tab.presses('Reload');
  await asked;
  await tab.page.getByTestId('home_buttons').waitFor();
  for (const [finding, picture] of tab.findings) person.findings.set(finding, picture);
};

export const newRelease: Journey[] = Object.entries(answers).map(([name, answer]) => ({
  name: `new-release-${name}`,
  walk: outlives(answer),
}));

/** A guest's next start would end their session. */
export const newReleaseForGuest: Journey = {
  name: 'new-release-for-guest',
  async walk(person) {
    await comesAsGuest(person);
    await person.page.getByTestId('home_buttons').waitFor();
    await getsNewRelease(person, answers['not-found']);
    const renewed = person.page.waitForEvent('load');
    await person.presses(person.page.getByTestId('button.tab.profile'));
    await renewed;
    await person.sees('Hi Rosa');
  },
};
