/*
 * Follows a login by e-mailed link through its two failures, a link that has expired and a lost
 * connection, until the home tab opens. Each request sends a new e-mail, and `opensLastEmail`
 * follows the link in the latest one.
 */
import type { Journey } from '../harness/journey';
import { appLink, followsLink, opensLastEmail } from '../harness/links';

/** Ana has no password. A link in an e-mail lets her in without one, while it is fresh and she is connected. */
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
    await person.sees('We sent a link to');
    await person.picture('check-email');
    // Makes the link that was just sent stale, with no need to wait for its time to run out.
    await person.backend.post('codes/expire');
    await opensLastEmail(person, 'ana@example.com');
    await person.sees('No longer valid');
    await person.picture('expired-link');
    await person.presses(/^Try again$/);
    await person.sees('We sent you an email');
    await person.presses(/^Ok$/);
    await person.presses('Close');

    await person.presses('Email me a login link');
    await person.sees('We sent a link to');
    await person.losesConnection();
    await opensLastEmail(person, 'ana@example.com');
    await person.sees('Please check your connection');
    await person.picture('no-connection');
    await person.presses(/^Ok$/);
    await person.isConnectedAgain();
    // The same e-mail is opened again, with no new request. The attempt without a connection must
    // not have used up its link.
    await opensLastEmail(person, 'ana@example.com');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
