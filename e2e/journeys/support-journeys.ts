/*
 * Covers the help that needs no login: the help centre and its contact form, and the debug screens
 * for employees. Both walks start as nobody and go from screen to screen, so each step relies on
 * the one before it having been closed or left.
 */
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { webPage } from '../harness/web-page';

/** Somebody who is stuck at the login reads the help centre's answers and writes to support. */
const support: Journey = {
  name: 'support',
  async walk(person) {
    // A link to a chat needs somebody who is logged in, so it ends at the login, where this walk
    // wants to be.
    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await person.sees('Enter your mobile number');
    await person.presses('Help');
    await person.sees('Need help?');
    await person.picture('menu');

    await person.presses('Questions and answers');
    await webPage(person).getByText('Are my results a diagnosis?').waitFor();
    await person.picture('answers');
    // Closes the answers, so that the menu can be pressed again and webPage finds the form next.
    await person.page.keyboard.press('Escape');

    await person.presses('Contact support');
    const form = webPage(person);
    await form.getByLabel('Email').fill('ana@example.com');
    await form.getByLabel('How can we help?').fill('My code never comes.');
    await person.picture('form');
    await form.getByRole('button', { name: 'Send' }).click();
    await form.getByText('We will answer you at ana@example.com').waitFor();
  },
};

/** Two presses on the logo make an employee, who opens the debug screens. */
const debugScreens: Journey = {
  name: 'support-debug-screens',
  async walk(person) {
    await person.opensApp();
    await person.page.getByTestId('welcome.employee.login').dblclick();
    await person.sees('Identity service');
    // The picture waits until this notice has gone, or it would differ from run to run.
    await person.nolongerSees(/^Connected as/);
    await person.picture('backends');
    await person.presses('Debug Info');
    await person.sees('This build');
    await person.picture('debug-information');

    await person.presses('Geo Location Config');
    await person.page.getByLabel('Override Geo').click();
    await person.picture('geo');
    // The phone test is opened from the debug information, so the walk has to leave the geo screen
    // first.
    await person.goesBack();

    await person.presses('Test Phone Validation');
    await person.types('Phone number', '617555');
    await person.presses('Test if valid');
    await person.sees('phone is invalid!');
    await person.picture('phone');
    // Six digits were too few, and ten are valid. The new number has to replace the old one: added
    // to it, it would make sixteen.
    await person.types('Phone number', '6175550111');
    await person.presses('Test if valid');
    await person.sees('phone is valid!');
  },
};

export const supportJourneys = [support, debugScreens];
