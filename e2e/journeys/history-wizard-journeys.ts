/*
 * Walks through the history wizard that a clinician offers in a chat, from the medications to the
 * family history. opensHistoryWizard is the common start and leaves the person on the medications;
 * the helpers then move between a section's list, its search and its editor. The main.* controls
 * belong to the list and the edit.* ones to the editor. walksSections and opensHistoryWizard are
 * also used outside these journeys, so the step on which they end must stay the same.
 */
import assert from 'node:assert/strict';
import { opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const CHAT = 'chat-clinician-active';

/**
 * Ids such as edit.continue come back in each section, so only the visible ones count.
 */
const control = (person: Person, testId: string) => person.page.getByTestId(testId).filter({ visible: true });

/** The clinician invites to it in a chat. Ends on the medications. */
export async function opensHistoryWizard(person: Person, chatId = CHAT): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  // Waits until the chat is open, so that the invitation arrives in front of the person.
  await person.page.getByPlaceholder(/Write a message/).waitFor();
  await person.backend.post(`clinician/${chatId}/send/history-wizard`);
  await person.sees('Fill in the history');
  await person.picture('invitation');
  await person.presses('Fill in the history');
  await person.sees('It takes about five minutes');
  await person.picture('intro');
  await person.presses(/^Continue$/);
  // main.yes is the offer of a section without entries. This wait therefore also proves that the
  // medications are empty, which forChild relies on at its end.
  await control(person, 'main.yes').waitFor();
}

/** Takes the row that the wheel starts on. */
async function picks(person: Person, testId: string, picture?: string): Promise<void> {
  await control(person, testId).click();
  await person.page.getByTestId('wheel_picker').waitFor();
  if (picture) await person.picture(picture);
  await person.presses(/^Select$/);
  // The next wheel has the same test id. Without this wait, a second call could take the closing
  // wheel for its own.
  await person.page.getByTestId('wheel_picker').waitFor({ state: 'detached' });
}

/**
 * Ends on the section's list, which has main.add once it holds an entry.
 */
async function saves(person: Person): Promise<void> {
  await control(person, 'edit.continue').click();
  await control(person, 'main.add').waitFor();
}

/**
 * The next title has to be seen before going on, because the controls of the next section have the
 * same ids.
 */
async function goesOn(person: Person, nextTitle: string): Promise<void> {
  await control(person, 'main.continue').click();
  await person.sees(nextTitle);
}

async function addsMetformin(person: Person): Promise<void> {
  await person.picture('no-medications');
  await control(person, 'main.yes').click();
  await person.sees('Common searches');
  await person.picture('common-searches');
  // "met" matches both Metoprolol and Metformin, so the results show more than the one that is
  // chosen.
  await person.types('Search medications', 'met');
  await person.sees('Metoprolol');
  await person.picture('results');
  await person.presses('Metformin');
  await person.presses('500mg');
  await picks(person, 'edit.variant.dropdown', 'variants');
  await picks(person, 'edit.start');
  await person.types('How much, and how often?', '2.5 tablets, después de comer');
  await person.picture('medication');
  await saves(person);
  await person.sees('Tablet 500mg');
}

/**
 * Needs the medication search to be open, and stops before saving, so that the caller can take a
 * picture or break the connection first.
 */
async function typesMedication(person: Person): Promise<void> {
  await person.types('Search medications', 'calcium');
  await control(person, 'search.non.exist.item').click();
  await person.types('Name of the medication', 'Calcio añadido');
  await person.types(/^Form, such/, 'Chewable');
  await person.types(/^Dosage, such/, '1,000 mg');
}

/** Ends on the family history, with an entry in each list. */
export async function walksSections(person: Person): Promise<void> {
  await opensHistoryWizard(person);
  await addsMetformin(person);
  await person.presses('Add a medication');
  await typesMedication(person);
  await person.picture('typed-medication');
  await saves(person);
  await person.sees('Chewable 1,000 mg');
  await person.picture('medications');

  // Metformin was added first, so it is entry 0.
  await control(person, 'main.medication.edit.0').click();
  await person.sees('Metformin immediate release');
  // The text has to come back as it was typed, with its decimal point and accents. Changing the
  // strength from 500mg to 850mg must then change this entry.
  assert.equal(await control(person, 'edit.frequency').inputValue(), '2.5 tablets, después de comer');
  await person.presses('850mg');
  await saves(person);
  await person.sees('Tablet 850mg');

  await goesOn(person, 'Any chronic conditions?');
  await person.presses('Add a condition');
  await person.sees('Asthma');
  await person.picture('condition-search');
  await person.presses('Asthma');
  await picks(person, 'edit.start', 'years');
  await person.picture('condition');
  await saves(person);
  await person.sees('Asthma');
  // Entry 0 is the high blood pressure that was there before, not the asthma just added. Removing
  // it leaves the asthma, which the health profile expects later.
  await control(person, 'main.edit.0').click();
  await control(person, 'edit.remove').click();
  await control(person, 'main.add').waitFor();
  await person.nolongerSees('High blood pressure');
  await person.picture('conditions');

  await goesOn(person, 'Any allergies?');
  await person.picture('allergies');
  await control(person, 'main.add').click();
  await person.sees('Common searches');
  await person.picture('allergy-search');
  // Leaves the search without a choice; the allergy that is already in the list is edited instead.
  await person.goesBack();
  await control(person, 'main.edit.0').click();
  await picks(person, 'edit.reaction');
  await person.picture('allergy');
  await saves(person);

  await goesOn(person, 'Any past surgeries?');
  await person.picture('surgeries');
  await control(person, 'main.yes').click();
  // Nothing is found for this text, so it is taken over as an entry of its own and keeps its
  // accent.
  await person.types('Search surgeries', 'Cirugía de menisco');
  await person.picture('nothing-found');
  await control(person, 'search.non.exist.item').click();
  await control(person, 'edit.continue').waitFor();
  await person.picture('surgery');
  await saves(person);
  await person.sees('Cirugía de menisco');

  await goesOn(person, 'Do any conditions run in the family?');
  await person.picture('family-history');
  await control(person, 'main.yes').click();
  await person.sees('Type 2 diabetes');
  await person.picture('family-search');
  await person.presses('Type 2 diabetes');
  await person.presses('Father');
  await person.picture('relative');
  await saves(person);
  await person.sees('Type 2 diabetes');
}

const failedSave: Journey = {
  name: 'history-wizard-failed-save',
  async walk(person) {
    await opensHistoryWizard(person);
    await control(person, 'main.yes').click();
    await typesMedication(person);
    await person.losesConnection();
    await control(person, 'edit.continue').click();
    await person.sees('Error while trying to submit a medication');
    await person.picture('not-saved');
    await person.isConnectedAgain();
    await person.presses('Try again');
    // The delay keeps the first request open while the second click of the double click comes in.
    // The count below then shows that the medication was added once. It is planned after the
    // connection is back, so that it applies to the save that works.
    await person.backend.plan({ method: 'POST', path: '/main/api/v2/members/*/medication', delay: 300 });
    await control(person, 'edit.continue').dblclick();
    await person.sees('Chewable 1,000 mg');
    assert.equal(await person.page.getByText('Calcio añadido').count(), 1);
  },
};

/** What is entered in the child's chat is not in the mother's history, and closing leaves the invitation open. */
const forChild: Journey = {
  name: 'history-wizard-for-a-child',
  async walk(person) {
    const chat = await person.backend.post('chats', {
      owner: 'ana',
      memberId: 'leo',
      visitType: 'care_team',
      messages: [{ type: 'text', data: { text: 'How is Leo today?' } }],
    });
    // The result of the post has no known shape here, so Object() lets the id be read, and
    // String() gives the text that opensHistoryWizard takes.
    await opensHistoryWizard(person, String(Object(chat).id));
    await control(person, 'main.yes').click();
    await person.types('Search medications', 'advil');
    await person.presses(/^Ibuprofen/);
    await picks(person, 'edit.form.dropdown', 'forms');
    await person.presses('200mg');
    await person.picture('medication');
    await saves(person);
    await person.sees('Capsule 200mg');
    await person.presses(/^Close$/);
    // The wizard was closed before its end, yet the medication is still there: each entry is saved
    // on its own, not with the last step.
    await person.presses('Fill in the history');
    await person.presses(/^Continue$/);
    await person.sees('Capsule 200mg');
    await person.presses('Previous');
    await person.sees('It takes about five minutes');
    await person.presses(/^Close$/);
    await person.presses('Not now');
    await person.sees('Ask me whenever');

    // Opens the mother's own chat, where the wizard has to offer main.yes again; the child's
    // ibuprofen in her list would make this wait fail.
    await opensHistoryWizard(person);
  },
};

export const historyWizardJourneys: Journey[] = [
  { name: 'history-wizard-sections', walk: walksSections },
  {
    name: 'history-wizard-partner-right-to-left',
    edition: 'pravel',
    walk: rightToLeft(async (person) => {
      // addsMetformin needs an empty list of medications, which is how the wizard opens here.
      await opensHistoryWizard(person);
      await addsMetformin(person);
      await person.picture('medications');
    }),
  },
  failedSave,
  forChild,
];
