import { isAnswered } from '../harness/becomes-true';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { logsOut } from '../harness/profile-tab';
import { readKept } from '../harness/read-kept';
import { webPage } from '../harness/web-page';

// The journeys look at what is kept.
const variables = { ZELK_FEATURES_ENCRYPTION_ENABLED: 'false' };

/** A member logs out on the profile tab. The next person finds the welcome screen, and nothing of them. */
export const logoutByHand: Journey = {
  name: 'logout-by-hand',
  variables,
  async walk(person) {
    await usesApp(person);
    await logsOut(person);
    await webPage(person).getByText('You are logged out').waitFor();
    await person.picture('goodbye');
    await person.presses('Back');
    await person.sees('Already a member?');
    await person.picture('welcome');
    for (const token of ['access', 'refresh'])
      await isAnswered(person, `/identity/api/v1/users/tokens/${token}_revoke`);
    await isForgotten(person);
  },
};

/** Whoever leaves the app alone for too long has to log in again. */
export const idleLogout: Journey = {
  name: 'idle-logout',
  variables: { ...variables, ZELK_FEATURE_APPLY_IDLE_TIME_ON_LOGIN: 'true', ZELK_MAX_IDLE_TIMEOUT: '4000' },
  async walk(person) {
    await usesApp(person);
    await person.sees('Log in with email');
    await person.picture('log-in-again');
    await isForgotten(person);
  },
};

/** The backend has ended the session, on another phone for example; the app learns it at its next start. */
export const endedSession: Journey = {
  name: 'ended-session',
  variables,
  async walk(person) {
    await usesApp(person);
    await person.closesApp();
    await person.backend.post('tokens/revoke');
    await person.opensApp();
    await person.page.getByTestId('sso_logout').waitFor();
    await person.picture('logged-out');
    await isForgotten(person);
  },
};

async function usesApp(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.page.getByTestId('button.tab.home').waitFor();
  if (!/Rivera/.test(await readKept(person.page))) throw new Error('The app keeps nothing of its member');
}

/** Nobody finds anything of the member on the phone, and the next start doesn't know them either. */
async function isForgotten(person: Person): Promise<void> {
  const traces = (await readKept(person.page)).match(
    /.{0,80}(Rivera|(?<!\p{L})ana(?!\p{L})|6175550111|\b1987\b|Tokens).{0,80}/gu,
  );
  if (traces) throw new Error(`The phone still knows the member: ${traces.join('\n')}`);
  await person.opensApp();
  await person.sees('Log in');
  await person.picture('next-start');
}
