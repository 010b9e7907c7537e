import type { Journey } from '../harness/journey';
import { webPage } from '../harness/web-page';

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

    const page = webPage(person);
    await page.getByLabel('First name').fill('Rosa');
    await page.getByLabel('Last name').fill('Lind');
    await page.getByLabel('Date of birth').fill('1990-02-03');
    await page.getByText('Female').click();
    await page.getByLabel('Email').fill('rosa@example.com');
    await page.getByLabel('Password').fill('long-enough');
    await person.picture('account');
    await page.getByRole('button', { name: 'Create account' }).click();

    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
