import type { Journey } from '../harness/journey';
import { makesAccount } from '../harness/web-page';

/** Somebody new reads the terms, makes an account on the web page and is in the app. */
export const webSignUp: Journey = {
  name: 'web-sign-up',
  async walk(person) {
    await person.opensApp();
    await person.sees('New here?');
    await person.picture('welcome');

    await person.presses('Get started');
    await person.sees('never sell it');
    await person.picture('terms');
    await person.presses('Close');
    await person.nolongerSees('never sell it');
    await person.presses('Get started');
    await person.presses(/^Accept$/);

    await makesAccount(person, 'account');
    await person.picture('home');
  },
};
