import type { Journey } from '../harness/journey';
import { logsInWithPassword } from '../harness/web-page';

/** The connection breaks when the page has let the member in and the app has not. They try again later. */
export const lostLogin: Journey = {
  name: 'lost-login',
  async walk(person) {
    const logsIn = async () => {
      await person.presses('Log in');
      await logsInWithPassword(person, 'ben@example.com', 'blue-kettle-42');
    };
    const app = `${person.backend.address}/main/**`;

    await person.opensApp();
    await person.sees('Log in');
    await person.phone.route(app, (route) => route.abort('connectionfailed'));
    await logsIn();
    await person.page.getByRole('alertdialog').waitFor();
    await person.picture('failed');
    await person.phone.unroute(app);
    await person.presses(/^Ok$/);

    await person.page.getByTestId('sso_logout').waitFor();
    await person.presses('Back');
    await logsIn();
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
