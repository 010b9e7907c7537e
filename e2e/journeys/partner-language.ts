import type { Journey } from '../harness/journey';

/** Where the app follows the phone's language, a partner's welcome says which one that is and how to change it. */
export const partnerLanguage: Journey = {
  name: 'partner-language',
  edition: 'wendril',
  locale: 'es-MX',
  async walk(person) {
    await person.backend.setFlag('enable-phone-settings-language', true);
    await person.opensApp();
    await person.sees('Atención que le conoce');
    await person.picture('welcome');
    await person.presses('Idioma de la aplicación, ES');
    await person.sees('Ajustes del teléfono');
    await person.picture('instructions');
    await person.presses('Cerrar');
    await person.nolongerSees('Ajustes del teléfono');
    await person.sees('Atención que le conoce');
  },
};
