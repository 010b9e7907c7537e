import { appLink, followsLink } from './links';
import type { Person } from './person';

/** Rosa begins without an account, up to the question for her e-mail address. */
export async function beginsAsGuest(person: Person): Promise<void> {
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
}

/** All the way to the home tab, without an address. */
export async function comesAsGuest(person: Person): Promise<void> {
  await beginsAsGuest(person);
  await person.presses('Skip');
  await person.presses('Let’s go');
}
