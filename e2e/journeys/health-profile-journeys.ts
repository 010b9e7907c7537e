/*
 * Checks that what is entered in the history wizard or in the profile's own editors shows up in
 * the health profile. Two walks fill in the wizard and share walksGeneralSteps for its last part:
 * one goes through the sections with entries, the other skips them to get there quickly. The third
 * edits a child's profile directly and then looks at the mother's. The texts expected at the end
 * depend on what the earlier steps typed or picked, here and in walksSections.
 */
import assert from 'node:assert/strict';
import { hasChat, opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { opensProfileTab } from '../harness/profile-tab';
import { walksSections } from './history-wizard-journeys';

/**
 * Has a decimal point, a slash and an accented letter, since the note has to reach the backend
 * exactly as typed.
 */
const NOTE = 'Takes 2.5 mg at night; pressure was 120/80 on the día after';

/**
 * The wizard's steps use the same test ids, so hidden matches are left out.
 */
const control = (person: Person, testId: string) => person.page.getByTestId(testId).filter({ visible: true });
const goesOn = (person: Person) => control(person, 'edit.continue').click();
const goesBack = (person: Person) => person.presses(/^Back/);
/**
 * The match is exact and within the profile, so "23kg" is not found in a longer text such as
 * "123kg".
 */
const profileShows = (person: Person, text: string) =>
  person.page.getByTestId('health_profile').getByText(text, { exact: true }).waitFor();

async function opensHealthProfile(person: Person, name: string): Promise<void> {
  await opensProfileTab(person, 'Medical history');
  await person.sees('Whose history?');
  await person.page.getByRole('dialog').getByText(name).click();
  await person.sees('General information');
}

/** From the ethnicity to the wizard's end. */
async function walksGeneralSteps(person: Person): Promise<void> {
  await person.presses('Hispanic or Latino');
  await person.picture('ethnicity');
  await goesOn(person);

  await control(person, 'free.text.button').waitFor();
  await person.picture('height-and-weight');
  await control(person, 'free.text.button').click();
  await person.page.getByTestId('wheel_picker').waitFor();
  await person.picture('height-picker');
  await person.presses(/^Select$/);
  // 154.6 lb is about 70.1 kg, shown as 70 after the change of unit. The profile later expects
  // 155lbs, which is 154.6 rounded; going back from 70 kg would give 154.3 and so 154. The change
  // of unit must therefore not replace the typed weight by the rounded one.
  await control(person, 'free.text.input.weight').pressSequentially('154.6');
  await person.picture('fraction');
  await person.presses(/^lb$/);
  assert.equal(await control(person, 'free.text.input.weight').inputValue(), '70');
  await person.picture('in-kilograms');
  await person.presses(/^kg$/);
  await goesOn(person);

  await person.presses('Use tobacco products');
  await person.picture('risk-factors');
  await goesOn(person);

  await control(person, 'case.note.yes.button').waitFor();
  await person.picture('case-note');
  await control(person, 'case.note.yes.button').click();
  await control(person, 'free.text.input.case.note').pressSequentially(NOTE);
  await person.picture('case-note-typed');
  // A double click must send the note once. The wait for the step to go comes before the log is
  // read, and the comparison with a list of one fails on a missing, changed or repeated note.
  await control(person, 'edit.continue').dblclick();
  await control(person, 'case.note.no.button').waitFor({ state: 'detached' });
  const notes = (await person.backend.requests('/main/api/v2/chats')).filter(({ path }) => path.endsWith('/case_note'));
  assert.deepEqual(
    notes.map(({ body }) => body),
    [{ case_note: NOTE }],
  );
}

async function walksWholeWizard(person: Person): Promise<void> {
  await walksSections(person);
  // walksSections ends on the family history, so one more step leads to the ethnicity, where
  // walksGeneralSteps has to start.
  await control(person, 'main.continue').click();
  await walksGeneralSteps(person);
  await person.sees('Thank you, I can see the history now.');

  await goesBack(person);
  await opensHealthProfile(person, 'Ana Rivera');
  await person.picture('health-profile');
  // The typed entries are expected with capitals on each word: "Calcio añadido" was entered and
  // "Calcio Añadido" is shown.
  for (const text of [
    ...['Hispanic or Latino', `5' 6"`, '155lbs', 'Metformin', 'Calcio Añadido', 'Asthma', 'Penicillin'],
    ...['Cirugía De Menisco', 'Type 2 Diabetes', 'Father'],
  ]) {
    await profileShows(person, text);
  }
  await person.page.getByText('+ Add a family chronic condition').scrollIntoViewIfNeeded();
  await person.picture('health-profile-lists');
}

async function skipsToGeneralSteps(person: Person): Promise<void> {
  // The chat is made with a button that opens the wizard, so no clinician has to send an
  // invitation first.
  const valueHandler = { type: 'pass-through-dialog', data: 'medicalHistoryWizard' } as const;
  const options = [{ value: 'done', display: 'Fill in the history', valueHandler }];
  const chatId = await hasChat(person, 'ana', [{ type: 'question', subtype: 'button', data: { options } }]);
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.presses('Fill in the history');
  await person.presses(/^Continue$/);
  for (const title of [
    'Any chronic conditions?',
    'Any allergies?',
    'Any past surgeries?',
    'run in the family?',
    'Asian',
  ]) {
    // A section without entries offers main.no, one with entries main.continue. The loop takes
    // whichever is there and then waits for the next title; the first tap leaves the medications
    // and the last one lands on the ethnicity.
    await control(person, 'main.no').or(control(person, 'main.continue')).first().click();
    await person.sees(title);
    // Neighbouring steps have the same buttons, so the pause keeps the next tap off a step that is
    // still on its way out.
    await person.page.waitForTimeout(500);
  }
  await walksGeneralSteps(person);
  await goesBack(person);
  await opensHealthProfile(person, 'Ana Rivera');
  await person.picture('health-profile');
}

async function editsChildsProfile(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensHealthProfile(person, 'Maya Rivera');
  await person.picture('at-first');
  await person.presses(/^Help$/);
  await person.page.getByTestId('health_profile').waitFor({ state: 'hidden' });
  await person.picture('help');
  await person.goesBack();

  await person.presses(/^Height/);
  await person.presses(/^ft\/in$/);
  await control(person, 'free.text.input.height.metric').fill('121');
  await person.presses(/^lb$/);
  await control(person, 'free.text.input.weight').fill('23');
  await person.losesConnection();
  await person.presses(/^Done$/);
  await person.sees('Error while trying to submit');
  await person.picture('not-saved');
  await person.isConnectedAgain();
  await person.presses('Try again');
  // Trying again leads back to the editor, so Done has to be pressed once more to save the values,
  // which are not typed again.
  await person.presses(/^Done$/);
  await profileShows(person, '23kg');

  await person.presses(/^Smoking status/);
  await person.sees('Do you smoke');
  await person.picture('smoking');
  await person.presses('Never');
  await profileShows(person, 'Never');

  await person.presses(/Add a surgery/);
  await person.page.getByTestId('search_text_input').fill('tons');
  await person.page.getByTestId('option+tonsillectomy').click();
  await profileShows(person, 'Tonsillectomy');
  await person.presses(/^Tonsillectomy/);
  await person.presses(/^Since/);
  await person.presses(/^Select$/);
  await person.presses(/^Done$/);
  // The year is the one that the wheel starts on, so the check accepts any four digits.
  await person.sees(/^In \d{4}$/);
  await person.picture('edited');

  await goesBack(person);
  await opensHealthProfile(person, 'Ana Rivera');
  // Both profiles belong to the same login, and the child's entries must not turn up in the
  // mother's.
  assert.equal(await person.page.getByText(/23kg|Tonsillectomy/).count(), 0);
}

export const healthProfileJourneys: Journey[] = [
  { name: 'health-profile-after-the-wizard', walk: walksWholeWizard },
  { name: 'health-profile-right-to-left', edition: 'wendril', walk: rightToLeft(skipsToGeneralSteps) },
  { name: 'health-profile-edits', walk: editsChildsProfile },
];
