import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';

/**
 * A link into a chat finds nobody logged in. Ana mistypes her number, then the code, is too late for it, and
 * loses her connection before she is in.
 */
export const phoneLogin: Journey = {
  name: 'phone-login',
  async walk(person) {
    await person.page.clock.install();
    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await person.sees('Enter your mobile number');
    await person.picture('number');
    await person.presses('Continue');
    await person.sees('Enter a valid phone number.');
    await person.types('Phone number', '6175550177');
    await person.presses('Continue');
    await person.sees('We do not know this number');
    await person.picture('unknown-number');
    await person.presses(/^Try again$/);

    await person.types('Phone number', '6175550111');
    await person.presses('Continue');
    await person.sees('You can ask for another code');
    await person.picture('code');
    await person.types('Code', '111111');
    await person.sees('That code did not match.');
    await person.picture('wrong-code');

    await person.backend.post('codes/expire');
    await person.types('Code', '123456');
    await person.sees('expire after ten minutes');
    await person.page.clock.fastForward(30_000);
    await person.sees('Send another code');
    await person.picture('expired-code');
    await person.presses('Send another code');
    await person.sees('You can ask for another code');

    await person.losesConnection();
    await person.types('Code', '123456');
    await person.sees('Please check your connection');
    await person.picture('no-connection');
    await person.isConnectedAgain();
    await person.presses(/^Try again$/);
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
