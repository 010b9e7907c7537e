import type { Journey } from '../harness/journey';
import { appLink, followsLink, lastEmailLink } from '../harness/links';

/** Ben has forgotten his password, and his phone has no connection at first. */
export const passwordReset: Journey = {
  name: 'password-reset',
  async walk(person) {
    await followsLink(person, appLink('login_with_password=true'));
    await person.types('Email address', 'ben@example.com');
    await person.presses('Need help logging in?');
    await person.sees('We will email you a link');
    await person.picture('help');
    await person.losesConnection();
    await person.presses('Reset password');
    await person.sees(/connection|try again/i);
    await person.picture('no-connection');
    await person.isConnectedAgain();

    await person.presses('Reset password');
    await person.sees('Check your email');
    const browser = await person.page.context().newPage();
    await browser.goto(await lastEmailLink(person, 'ben@example.com'));
    await browser.getByLabel('Password, at least 8 characters').fill('green-kettle-43');
    await browser.getByRole('button', { name: 'Continue' }).click();
    await browser.getByText('Your password is changed').waitFor();
    await browser.close();

    await followsLink(person, appLink('login_with_password=true'));
    await person.types('Email address', 'ben@example.com');
    await person.types('Password', 'green-kettle-43');
    await person.presses('Continue');
    await person.page.getByTestId('button.tab.home').waitFor();
  },
};
