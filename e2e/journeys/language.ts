import type { Journey } from '../harness/journey';

/** Somebody who reads Spanish on a phone that speaks English. */
export const language: Journey = {
  name: 'language',
  async walk(person) {
    await person.opensApp();
    await person.page.getByTestId('language.button').click();
    await person.page.getByTestId('first_wheel_picker').waitFor();
    await person.picture('picker');
    await person.presses('Español');
    await person.presses('Select');
    await person.sees('Iniciar sesión');
    await person.picture('welcome');
    await person.opensApp();
    await person.sees('Iniciar sesión');
  },
};
