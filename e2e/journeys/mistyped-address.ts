import type { Journey } from '../harness/journey';
import { lastEmailLink } from '../harness/links';
import { logsOut } from '../harness/profile-tab';
import { logsInWithPassword, makesAccount } from '../harness/web-page';

/** Rosa signs up with an address that is somebody else's, who gets no further. She corrects it, and comes back with the new one. */
export const mistypedAddress: Journey = {
  name: 'mistyped-address',
  edition: 'wendril',
  async walk(person) {
    await person.opensApp();
    await person.presses('Create an account');
    await makesAccount(person);

    const owner = await person.page.context().newPage();
    await owner.goto(await lastEmailLink(person, 'rosa@example.com'));
    await owner.getByText('This account isn’t mine').click();
    await owner.getByText('Take my email out').click();
    await owner.getByText('The account no longer holds your email').waitFor();
    await owner.close();

    await logsOut(person);
    await person.sees('Is rosa@example.com right?');
    await person.picture('question');
    await person.presses('Correct it');
    await person.presses('rosa@example.com');
    await person.page.getByLabel('Email').fill('rosa.lind@example.com');
    await person.page.keyboard.press('Enter');
    await person.presses('rosa.lind@example.com');
    await person.presses('Back');

    await logsOut(person);
    await person.presses(person.page.getByRole('alertdialog').getByText('Log out'));
    await person.presses('Back');
    await person.presses('Log in');
    await logsInWithPassword(person, 'rosa.lind@example.com', 'long-enough');
    await person.page.getByTestId('button.tab.home').waitFor();
  },
};
