import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';

/** Ben mistypes his address and his password, looks at what he typed, and is in. */
export const passwordLogin: Journey = {
  name: 'password-login',
  async walk(person) {
    await followsLink(person, appLink('login_with_password=true'));
    await person.types('Email address', 'ben@exampel.com');
    await person.picture('form');
    await person.types('Password', 'blue-kettle');
    await person.presses('Continue');
    await person.sees('There is no account with this email address.');
    await person.picture('unknown-address');

    await person.types('Email address', 'ben@example.com');
    await person.presses('Continue');
    await person.sees('The email address or the password is not right.');
    await person.presses('Show');
    await person.picture('wrong-password');

    await person.types('Password', 'blue-kettle-42');
    await person.presses('Continue');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
