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
  },
};

/** The main edition has ended its service for Hebrew speakers in Israel. */
export const endOfService: Journey = {
  name: 'end-of-service',
  locale: 'he-IL',
  async walk(person) {
    await person.backend.plan({ path: '/lambdas/api/v1/region/by-ip', status: 200, body: { country: 'IL' } });
    await person.opensApp();
    await person.sees(/no longer supporting/);
    await person.page.mouse.click(195, 60);
    await person.page.waitForTimeout(1000);
    await person.sees(/no longer supporting/);
    await person.picture('service-ended');
  },
};
