import assert from 'node:assert/strict';
import type { Journey } from '../harness/journey';
import { makesAccount, webPage } from '../harness/web-page';

/**
 * Somebody new reads the terms, makes an account on the web page and is in the app. Once their account is gone, the app
 * logs them out.
 */
export const webSignUp: Journey = {
  name: 'web-sign-up',
  async walk(person) {
    await person.opensApp();
    await person.sees('New here?');
    await person.picture('welcome');

    await person.presses('Get started');
    await person.sees('never sell it');
    await person.picture('terms');
    const opened = person.phone.waitForEvent('page');
    await person.presses('Terms of Service');
    const terms = await opened;
    await terms.getByRole('heading', { name: 'Terms of Service' }).waitFor();
    await terms.close();
    await person.presses('Close');
    await person.nolongerSees('never sell it');
    await person.presses('Get started');
    await person.presses(/^Accept$/);

    const lastName = webPage(person).getByLabel('Last name');
    await person.types(lastName, 'Lindqvist');
    await person.presses('Help');
    await webPage(person).last().getByText('Are my results a diagnosis?').waitFor();
    await person.picture('help');
    await person.presses('Back');
    assert.equal(await lastName.inputValue(), 'Lindqvist');

    await makesAccount(person, 'account');
    await person.picture('home');

    await person.backend.reset();
    await person.opensApp();
    await person.page.getByTestId('sso_logout').waitFor();
    await person.sees('Your login has expired');
    await person.presses(/^Ok$/);
    await person.presses('Back');
    await person.sees('New here?');
  },
};
