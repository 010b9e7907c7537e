import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { logsInWithPassword, webPage } from '../harness/web-page';

/** The page that says goodbye lets the next member in. */
async function logsInAgain(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.page.getByTestId('button.tab.home').waitFor();
  await person.closesApp();
  await person.backend.post('tokens/revoke');
  await person.opensApp();
  await webPage(person).getByText('You are logged out').waitFor();
  await person.sees('Your login has expired');
  await person.picture('goodbye');
  await person.presses(/^Ok$/);
  await webPage(person).getByRole('link', { name: 'Log in again' }).click();
  await logsInWithPassword(person, 'ben@example.com', 'blue-kettle-42');
  await person.page.getByTestId('button.tab.home').waitFor();
  await person.picture('home');
}

export const loginsAfterLogout: Journey[] = [
  { name: 'login-after-logout', walk: logsInAgain },
  { name: 'login-after-logout-at-partner', edition: 'pravel', walk: logsInAgain },
];
