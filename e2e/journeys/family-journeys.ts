/*
 * Walks the adding of a child in two ways, through a form and through a chat, and the empty list
 * of an account without children. The form's walk is the hardest on the app: it saves incomplete,
 * without a connection, and twice at once, and must still end with a single child. Each walk logs
 * in afresh and sets its own edition where it needs one.
 */
import assert from 'node:assert/strict';
import { answers } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { opensChildren, opensProfileTab } from '../harness/profile-tab';

/**
 * Matches the option in full, since Playwright otherwise finds parts of words regardless of case,
 * and "Parent" would fit "Grandparent" too. The text may also stand elsewhere on the page, so the
 * last match is taken.
 */
async function chooses(person: Person, field: RegExp, option: string): Promise<void> {
  await person.page.getByLabel(field).click();
  await person.page.getByText(option, { exact: true }).last().click();
}

/**
 * Ana adds a daughter from the home tab's picker. The first save fails, and the second is pressed twice. Its connection
 * breaks, at which the browser sends it again by itself.
 */
const addChild: Journey = {
  name: 'family-add-child',
  edition: 'pravel',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await person.page.getByTestId('profilePicker').first().click();
    await person.sees('Main profile');
    await person.picture('picker');
    await person.presses('Add a child');
    await person.sees('Sync and manage children');
    await person.picture('children');
    await person.presses('Add a child');
    await person.presses('Save');
    await person.sees('Enter a first name.');
    await person.picture('incomplete');

    await person.types('First name', 'Zoë');
    await person.types('Last name', 'Rivera');
    await chooses(person, /^You are the child’s/, 'Parent');
    await chooses(person, /^Sex assigned/, 'Female');
    // Reckoned from the current year, so the girl is six whenever the walk is run: in 2030 this
    // gives 2024-01-01.
    await person.types('Date of birth', `${new Date().getFullYear() - 6}-01-01`);
    await person.types('Street address', '12 Har');
    await person.sees(/Boston, MA/);
    await person.picture('suggestions');
    await person.page.getByText(/Boston, MA/).click();
    // The suggestion fills in the rest of the address, so the complaint about the digits has to go
    // without anything being typed.
    await person.nolongerSees('Enter five digits.');
    await person.losesConnection();
    await person.presses('Save');
    await person.sees('Your child was not added.');
    await person.picture('failed');
    // Nothing is typed again after this. The next save relies on the form having kept its entries
    // through the failure.
    await person.isConnectedAgain();
    // Only one request is cut off, so the one that the browser repeats gets through.
    await person.backend.plan({ method: 'POST', path: '/accounts/patient', answer: 'cut', times: 1 });
    await person.page.getByRole('button', { name: 'Save' }).dblclick();

    await person.sees('Consent for care');
    // `all` lists the boxes that are there at that moment and doesn't wait, so the heading has to
    // be seen first. Every box is ticked before the consent is given.
    for (const box of await person.page.getByRole('checkbox').all()) await box.click();
    await person.picture('consent');
    await person.page.getByTestId('consent_question').click();
    await person.nolongerSees('Consent for care');
    await person.sees('Zoë Rivera');
    // Neither the double press nor the repeated request may add a second Zoë. `count` doesn't wait
    // either, so it follows the line that saw her name.
    assert.equal(await person.page.getByTestId('manage_profiles').getByText('Zoë Rivera').count(), 1);
    await person.goesBack();
    // Back on the home tab, the greeting has changed to the new child without her being picked.
    await person.sees('Hi Zoë');
  },
};

const noChildren: Journey = {
  name: 'family-no-children',
  edition: 'orvane-cresh',
  async walk(person) {
    await person.isLoggedInAs('ben');
    await person.opensApp();
    await opensProfileTab(person, 'Manage profiles');
    await person.sees('No child is on your account yet.');
    await person.picture('empty');
  },
};

/** In the main edition a chat adds the child, and has no use for a grown-up's birth date. */
const addChildInChat: Journey = {
  name: 'family-add-child-in-chat',
  async walk(person) {
    await person.isLoggedInAs('ben');
    await person.opensApp();
    await opensProfileTab(person, 'Manage profiles');
    await person.presses('Add a child');
    await person.types('First name', 'Noah');
    await person.presses('Send');
    // Allows a single symbol ahead of the word, as in "♂Male", but nothing after it.
    await answers(person, 'What sex were they', /^\W?Male$/);
    // The complaint comes up as soon as the date is filled in, before "Send" is pressed. The field
    // stays open, and the second date simply replaces the first.
    await person.page.getByTestId('date_input_footer').fill('1950-04-05');
    await person.sees('A child is 17 or younger.');
    await person.picture('too-old');
    // A fixed year, unlike the form's: born in 2019, Noah counts as a child until he turns 18 in
    // 2037.
    await person.page.getByTestId('date_input_footer').fill('2019-04-05');
    await person.presses('Send');
    await answers(person, 'From now on', 'Done', 'added');
    // Looks for him outside the chat as well, since he must have become a profile that can be
    // opened.
    await opensChildren(person);
    await person.presses(/Noah/);
    await person.sees('Height, weight and more');
  },
};

export const familyJourneys = [addChild, noChildren, addChildInChat];
