import { signsAgreements } from '../harness/agreements';
import type { Journey } from '../harness/journey';
import { logsInWithPassword, webPage } from '../harness/web-page';

/** Diego accepted terms on this phone that have changed since. He reads the new ones, in Spanish, once. */
export const changedTerms: Journey = {
  name: 'changed-terms',
  locale: 'es-US',
  async walk(person) {
    const config = { path: '/main/api/v2/client_config', status: 200 };
    await person.backend.setFlag('enable-phone-settings-language', true);
    await person.backend.plan({ ...config, body: { tos: { version: '5' }, nopp: { version: '3' } } });
    const terms = /nunca la vendemos/;
    const createsAccount = () => person.presses('Comenzar');

    await person.opensApp();
    await createsAccount();
    await person.sees(terms);
    await person.presses('Aceptar');
    await webPage(person).getByLabel('Nombre').waitFor();

    await person.backend.mend();
    await person.opensApp();
    await createsAccount();
    await person.sees(terms);
    await person.picture('new-terms');
    await person.presses('Aceptar');
    await webPage(person).getByLabel('Nombre').waitFor();
    await person.picture('account');
    await person.presses('Atrás');

    await createsAccount();
    await webPage(person).getByRole('link', { name: 'Iniciar sesión' }).click();
    await logsInWithPassword(person, 'diego@example.com', 'green-ladder-17');
    await signsAgreements(person);
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.sees('Inicio');
    await person.picture('home');
  },
};
