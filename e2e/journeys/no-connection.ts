import assert from 'node:assert/strict';
import { isAnswered } from '../harness/is-answered';
import type { Journey } from '../harness/journey';

/** The backend is down when the app starts, for whoever opens it, and comes back while it is open. */
export const noConnection: Journey = {
  name: 'no-connection',
  async walk(person) {
    await person.losesConnection();
    await person.opensApp();
    await person.sees('Log in');
    await person.picture('welcome');
    await person.isConnectedAgain();
    await isAnswered(person, '/main/api/v2/client_config');

    await person.isLoggedInAs('ana');
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.losesConnection();
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('member-at-home');
    await person.backend.reset();
    await person.isConnectedAgain();
    await isAnswered(person, '/main/api/v2/members');
  },
};

/** The connection drops while the browser fetches the app's code, and again at its first screen's. */
export const lateCode: Journey = {
  name: 'late-code',
  async walk(person) {
    const scripts = ['root', 'welcome-page'];
    const dropped: string[] = [];
    for (const script of scripts) {
      await person.page.route(`**/${script}-*.js`, (route) => {
        if (dropped.includes(script)) return route.continue();
        dropped.push(script);
        return route.abort('connectionfailed');
      });
    }
    await person.opensApp();
    await person.sees('Log in');
    assert.deepEqual(dropped, scripts);
  },
};
