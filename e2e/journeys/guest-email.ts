import { beginsAsGuest } from '../harness/guest';
import type { Journey } from '../harness/journey';
import { opensLastEmail } from '../harness/links';

/**
 * Rosa comes as a guest, and adds an e-mail address in the welcome chat. The first one that she tries is Ben's. She is still
 * there at the next start, and then follows the link in her e-mail.
 */
export const guestEmail: Journey = {
  name: 'guest-email',
  async walk(person) {
    await beginsAsGuest(person);

    await person.types('Email address', 'rosa@');
    await person.presses(/^send/i);
    await person.picture('no-address');
    await person.types('Email address', 'ben@example.com');
    await person.presses(/^send/i);
    await person.sees('another account');
    await person.picture('taken-address');
    await person.presses(/^OK$/i);
    await person.sees('That’s all I need');
    await person.presses(/undo/i);
    await person.types('Email address', 'rosa@example.com');
    await person.presses(/^send/i);
    await person.presses('Let’s go');
    await person.page.getByTestId('button.tab.home').waitFor();

    await person.presses('Chats');
    await person.sees('You haven’t started any chats yet.');
    await person.picture('no-chats');

    await person.opensApp();
    await person.sees(/^Hi Rosa/);
    await opensLastEmail(person, 'rosa@example.com');
    await person.sees('Your email address is confirmed');
    await person.picture('confirmed');
  },
};
