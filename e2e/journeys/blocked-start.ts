/*
 * Checks what a person sees when something stops them from using the app: an update notice, a
 * maintenance notice or the end of the service. Each journey first prepares the backend through
 * flags or a planned answer, then looks at the screen. The notices that a flag brings are taken
 * away again by switching it off, and the app must then be usable.
 */
import type { Journey } from '../harness/journey';

export const forcedUpdate: Journey = {
  name: 'forced-update',
  async walk(person) {
    await person.backend.setFlag('enable-forced-update', true);
    await person.opensApp();
    await person.sees(/update/i);
    await person.picture('too-old');
    await person.backend.setFlag('enable-forced-update', false);
    await person.opensApp();
    await person.sees('Log in');

    await person.isLoggedInAs('ana');
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    // The flag is off by now, so this answer has to bring the notice, and it does so at a change
    // of tab instead of a start.
    await person.backend.plan({ path: '/main/gosv', answer: { text: '99.0' } });
    await person.presses('Chats');
    await person.sees(/update/i);
    await person.picture('too-old-for-the-next-tab');
  },
};

/** The notice covers the app of a member who is using it, and goes when the work is done. */
export const maintenance: Journey = {
  name: 'maintenance',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    // Both dates are set before the screen is enabled, so the notice can't appear without them.
    // Noon UTC falls on 5 March in zones from UTC-12 to UTC+11.
    await person.backend.setFlag('system-maintenance-screen-start-date', '2030-03-05T12:00:00Z');
    await person.backend.setFlag('system-maintenance-screen-end-date', '2030-03-05T16:00:00Z');
    await person.backend.setFlag('enable-system-maintenance-screen', true);
    await person.sees(/\b05 March/);
    await person.picture('notice');
    await person.backend.setFlag('enable-system-maintenance-screen', false);
    // There is no new start here: the open app itself has to drop the notice.
    await person.presses('Chats');
  },
};

/** The main edition has ended its service for Hebrew speakers in Israel. */
export const endOfService: Journey = {
  name: 'end-of-service',
  locale: 'he-IL',
  async walk(person) {
    // The answer must be planned before the app starts. The locale gives the language, and this
    // gives the country.
    await person.backend.plan({ path: '/lambdas/api/v1/region/by-ip', status: 200, body: { country: 'IL' } });
    await person.opensApp();
    await person.sees(/no longer supporting/);
    // A tap near the top and a second's wait give the notice time to close, if a tap could close
    // it.
    await person.page.mouse.click(195, 60);
    await person.page.waitForTimeout(1000);
    await person.sees(/no longer supporting/);
    await person.picture('service-ended');
  },
};
