import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { logsInByPhone } from '../harness/web-page';

/** Chloe never gave her birth date. The app asks for that alone, at its next start as well, and keeps it. */
export const missingBirthDate: Journey = {
  name: 'missing-birth-date',
  async walk(person) {
    await person.opensApp();
    await person.presses('Log in');
    await logsInByPhone(person, '(617) 555-0113');
    await person.presses(/^Accept$/);
    await person.sees('When were you born?');
    await person.picture('question');
    // It stands for the chats, which somebody else who takes the phone could open with it.
    await followsLink(person, appLink('corona=true'));
    await person.sees('When were you born?');
    await person.page.getByLabel('Date of birth').pressSequentially('06081992');
    await person.picture('answer');
    await person.presses(/^send/i);
    await person.presses('Let’s go');
    // Now the link is followed.
    await person.sees('Who is this about?');
    await person.picture('link-followed');

    await person.opensApp();
    await person.page.getByTestId('button.tab.home').waitFor();
  },
};
