import assert from 'node:assert/strict';
import { opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { opensChildren, opensProfileTab } from '../harness/profile-tab';

async function opensLeosProfile(person: Person): Promise<void> {
  await person.opensApp();
  await opensChildren(person);
  await person.presses(/Leo/);
  await person.sees('Height, weight and more');
}

async function opensOwnProfile(person: Person): Promise<void> {
  await person.opensApp();
  await opensProfileTab(person, 'My health profile');
  await person.sees('Height, weight and more');
}

async function picks(person: Person, question: RegExp, picture?: string): Promise<void> {
  await person.presses(question);
  await person.page.getByTestId('wheel_picker').waitFor();
  if (picture) await person.picture(picture);
  await person.presses(/^Select$/);
  await person.page.getByTestId('wheel_picker').waitFor({ state: 'detached' });
}

async function editsProfile(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await opensLeosProfile(person);
  await person.picture('profile');
  await person.presses(/Height, weight and more/);
  await picks(person, /^Height/, 'height');
  await person.sees('4 ft');
  await person.presses(/^Ethnicity/);
  await person.presses('Asian');
  await person.picture('popup');
  await person.presses('Done');
  await person.picture('general-information');

  await person.presses('Add to medications');
  await person.page.getByTestId('search_text_input').fill('ibu');
  await person.sees('Add "ibu"');
  await person.picture('search');
  await person.page.getByTestId('option+ibuprofen').dblclick();
  await person.presses('Edit Medications');
  await person.presses('Edit Ibuprofen');
  await picks(person, /^Since/);
  await person.types('Dosage and regimen:', '2.5 mg, twice a day');
  await person.picture('entry');
  await person.presses('Done');
  await person.sees('2.5 mg, twice a day');
  assert.equal(await person.page.getByRole('button', { name: 'Edit Ibuprofen' }).count(), 1);
  await person.picture('with-medication');
}

/** An answer given without a connection is in the child's record after a restart, and not in the mother's. */
const offline: Journey = {
  name: 'profile-answers-offline',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await opensLeosProfile(person);
    await person.presses(/Height, weight and more/);
    await person.losesConnection();
    await person.presses(/^Occupation/);
    await person.page.getByRole('textbox', { name: 'Occupation' }).fill('Pupil');
    await Promise.all([
      person.page.waitForEvent('requestfailed', (request) => request.url().endsWith('/me/observations')),
      person.presses('Done'),
    ]);
    await person.closesApp();
    await person.isConnectedAgain();

    await Promise.all([
      person.page.waitForResponse((reply) => reply.url().endsWith('/me/observations') && reply.status() === 200),
      opensOwnProfile(person),
    ]);
    await person.presses(/Height, weight and more/);
    await person.presses(/^Occupation\s*Add$/);
    await opensLeosProfile(person);
    await person.presses(/Height, weight and more/);
    await person.sees('Pupil');
  },
};

const inChat: Journey = {
  name: 'profile-answers-in-chat',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await opensChat(person, { chatId: 'chat-clinician-active' });
    await person.sees(/A photo of the swelling/);
    await person.backend.post('clinician/chat-clinician-active/send/profile-review');
    await person.presses('That is right');
    await person.sees('marked with a star');
    await person.presses(/^Ok$/);
    await picks(person, /^Height/);
    await picks(person, /^Weight/);
    await person.picture('general-information');
    await person.presses('That is right');
    await person.sees('Add to allergies');
    await person.picture('allergies');
    await person.presses('That is right');
    await person.sees('that is all I need');
  },
};

export const profileAnswerJourneys: Journey[] = [
  { name: 'profile-answers', walk: editsProfile },
  { name: 'profile-answers-partner-right-to-left', edition: 'pravel', walk: rightToLeft(editsProfile) },
  offline,
  inChat,
];
