import type { Journey } from '../harness/journey';

/** A service that is new lets in only those who were invited. */
export const invitation: Journey = {
  name: 'invitation',
  edition: 'pravel',
  async walk(person) {
    await person.backend.setFlag('enable-friends-family-gate', true);
    await person.opensApp();
    await person.sees('limited to invitees');
    await person.picture('gate');
    await person.types('Code', 'invite#42');
    await person.presses('Submit');
    await person.sees('Invalid Code');
    await person.picture('wrong-code');
    await person.presses('Close');
    await person.types('Code', 'invite#24');
    await person.presses('Submit');
    await person.sees('Care that knows you');
  },
};
