import type { Journey } from '../harness/journey';
import { logsInWithPassword, webPage } from '../harness/web-page';

/** The page that says goodbye lets the next member in. */
export const loginAfterLogout: Journey = {
  name: 'login-after-logout',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.backend.post('tokens/revoke');
    await person.opensApp();
    await webPage(person).getByText('You are logged out').waitFor();
    await person.picture('goodbye');
    await webPage(person).getByRole('link', { name: 'Log in again' }).click();
    await logsInWithPassword(person, 'ben@example.com', 'blue-kettle-42');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
