import type { Journey } from '../harness/journey';

/** Nobody has used the app on this phone; it greets them in the phone's language. */
export const firstStart: Journey = {
  name: 'first-start',
  locale: 'es-MX',
  async walk(person) {
    await person.backend.setFlag('enable-phone-settings-language', true);
    await person.backend.plan({ path: '/main/pubkey', delay: 2500 });
    await person.opensApp();
    await person.page.getByRole('progressbar').waitFor();
    await person.picture('loading');
    await person.sees('Iniciar sesión');
    await person.picture('welcome');
  },
};
