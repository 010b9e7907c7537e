import type { Journey } from '../harness/journey';
import { appLink, followsLink, opensLastEmail } from '../harness/links';

/** Ana has no password. A link in an e-mail lets her in without one, once. */
export const emailLinkLogin: Journey = {
  name: 'email-link-login',
  async walk(person) {
    await followsLink(person, appLink('login_with_password=true'));
    await person.types('Email address', 'ana@example.com');
    await person.types('Password', 'forgotten');
    await person.presses('Continue');
    await person.sees('This account has no password yet.');
    await person.picture('no-password');

    await person.presses('Need help logging in?');
    await person.presses('Email me a login link');
    await person.sees('We sent a login link to');
    await person.picture('check-email');
    await opensLastEmail(person, 'ana@example.com');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
