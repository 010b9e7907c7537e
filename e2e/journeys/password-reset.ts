import type { Journey } from '../harness/journey';
import { appLink, followsLink, opensLastEmail } from '../harness/links';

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
    await opensLastEmail(person, 'ben@example.com');
    await person.page.getByTestId('button.tab.home').waitFor();
  },
};
