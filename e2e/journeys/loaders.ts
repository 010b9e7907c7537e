import type { Journey } from '../harness/journey';

/** What each edition shows first. */
export const loaders = ['zelk', 'pravel', 'orvane-cresh', 'wendril'].map(
  (edition): Journey => ({
    name: `loader-${edition}`,
    edition,
    async walk(person) {
      await person.backend.plan({ path: '/main/pubkey', delay: 9000 });
      await person.opensApp();
      await person.page.getByRole('progressbar').waitFor();
      // By then the logo has been drawn and the bar has grown.
      await person.page.waitForTimeout(1500);
      await person.pictureOf('app_loader', 'loading');
    },
  }),
);
