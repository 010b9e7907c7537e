import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';

/** Rosa comes as a guest, and adds an e-mail address in the welcome chat. The first one that she tries is Ben's. */
export const guestEmail: Journey = {
  name: 'guest-email',
  async walk(person) {
    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await person.types('Phone number', '6175550177');
    await person.presses('Continue');
    await person.presses('Continue as a guest');
    await person.presses(/^Accept$/);
    await person.types('Your name', 'Rosa Lind');
    await person.presses(/^send/i);
    await person.presses('Female');
    await person.types('Date of birth', '1990-02-03');
    await person.presses(/^send/i);

    await person.types('E-mail address', 'rosa@');
    await person.presses(/^send/i);
    await person.picture('no-address');
    await person.types('E-mail address', 'ben@example.com');
    await person.presses(/^send/i);
    await person.sees('another account');
    await person.picture('taken-address');
    await person.presses(/^OK$/i);
    await person.sees('That’s all I need');
    await person.presses(/undo/i);
    await person.types('E-mail address', 'rosa@example.com');
    await person.presses(/^send/i);
    await person.presses('Let’s go');
    await person.page.getByTestId('button.tab.home').waitFor();

    await person.presses('Chats');
    await person.sees('You haven’t started any chats yet.');
    await person.picture('no-chats');
  },
};
