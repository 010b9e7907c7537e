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
