import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';

/** A link into a chat finds nobody logged in. Ana mistypes her number, then the code, and is in. */
export const phoneLogin: Journey = {
  name: 'phone-login',
  async walk(person) {
    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await person.sees('Enter your mobile number');
    await person.picture('number');
    await person.presses('Continue');
    await person.sees('Enter a valid phone number.');
    await person.types('Phone number', '6175550177');
    await person.presses('Continue');
    await person.sees('There is no account with this number');
    await person.picture('unknown-number');
    await person.presses(/^Try again$/);

    await person.types('Phone number', '6175550111');
    await person.presses('Continue');
    await person.sees('You can ask for another code');
    await person.picture('code');
    await person.types('Code', '111111');
    await person.sees('That code did not match.');
    await person.picture('wrong-code');
    await person.types('Code', '123456');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
