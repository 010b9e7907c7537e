import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

/** The backend is down when the app starts, for whoever opens it, and comes back while it is open. */
export const noConnection: Journey = {
  name: 'no-connection',
  async walk(person) {
    await person.losesConnection();
    await person.opensApp();
    await person.sees('Log in');
    await person.picture('welcome');
    await person.isConnectedAgain();
    await isAsked(person, '/main/api/v2/client_config');

    await person.isLoggedInAs('ana');
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.losesConnection();
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('member-at-home');
    await person.backend.reset();
    await person.isConnectedAgain();
    await isAsked(person, '/main/api/v2/members');
  },
};

async function isAsked(person: Person, path: string): Promise<void> {
  const end = Date.now() + 30_000;
  while (!(await person.backend.requests(path)).some(({ status }) => status === 200)) {
    if (Date.now() > end) throw new Error(`Nobody asked for ${path}`);
    await person.page.waitForTimeout(200);
  }
}
