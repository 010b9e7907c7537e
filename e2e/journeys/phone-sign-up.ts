import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { isLedTo } from '../harness/open-route';

/**
 * A campaign asks Ben for his number. Somebody else who holds his phone reads whose account is open. The number he gives
 * first is Ana's; his own he can log in with from now on. Another one asks for his e-mail address.
 */
export const phoneSignUp: Journey = {
  name: 'phone-sign-up',
  async walk(person) {
    await person.isLoggedInAs('ben');
    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
    await followsLink(person, appLink('account_create=true'));
    await person.sees('Add your mobile number');
    await person.picture('number');
    await person.types('Phone number', '6175550111');
    await person.presses('Send code');
    await person.sees('You are logged in as Ben Okafor');
    await person.picture('whose-account');
    await person.presses('Cancel');
    await person.presses('Send code');
    await person.presses('Add it');
    await person.sees('This phone number belongs to another account.');
    await person.picture('taken-number');
    await person.presses(/^Try again$/);

    await person.types('Phone number', '6175550123');
    await person.presses('Send code');
    await person.presses('Add it');
    await person.types('Code', '123456');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');

    const emailPrompt = { screen: 'email_input', params: { mode: 'signup' } };
    await isLedTo(person, 'button.tab.home', 'signup_login_wizard', emailPrompt);
    await person.types('Email address', 'ben.okafor@example.com');
    await person.picture('email');
    await person.presses('Next');
    await person.presses('Add it');
    await person.sees('Check your email');
    await person.picture('check-email');
  },
};
