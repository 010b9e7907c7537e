/*
 * Follows a chat link without an account, chooses to go on as a guest and answers the welcome
 * questions up to the home tab. The answers come in a fixed order, and the name given first
 * appears in the next question.
 */
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';

/** Rosa has no account and goes on as a guest. Her connection breaks once; then she tells who she is. */
export const guestOnboarding: Journey = {
  name: 'guest-onboarding',
  async walk(person) {
    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await person.types('Phone number', '6175550177');
    await person.presses('Continue');
    await person.presses('Continue as a guest');
    await person.sees('never sell it');
    // The connection is cut before the tap on Accept, so that this tap is what fails. It has to be
    // back before Try again is pressed.
    await person.losesConnection();
    await person.presses(/^Accept$/);
    await person.sees('Please check your connection');
    await person.picture('no-connection');
    await person.isConnectedAgain();
    await person.presses(/^Try again$/);

    await person.types('Your name', 'Rosa Lind');
    await person.picture('name');
    await person.presses(/^send/i);
    await person.sees('assigned at birth, Rosa?');
    await person.picture('sex');
    await person.presses('Female');
    await person.types('Date of birth', '1990-02-03');
    await person.presses(/^send/i);
    await person.presses('Skip');
    await person.sees('That’s all I need');
    await person.picture('answers');
    await person.presses('Let’s go');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
