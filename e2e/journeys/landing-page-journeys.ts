import assert from 'node:assert/strict';
import { answers, opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

async function readsMembershipPage(person: Person): Promise<void> {
  await person.isLoggedInAs('ben');
  await followsLink(person, appLink('landing_page=membership'));
  await person.sees('$29 a month');
  await person.picture('offer');
  await person.page.getByText('Mental health', { exact: true }).last().scrollIntoViewIfNeeded();
  await person.picture('sections');
  await person.presses('Can I cancel?');
  await person.page.getByText('Care is a message away').scrollIntoViewIfNeeded();
  await person.sees('At any time');
  await person.picture('questions');
}

const landingPage: Journey = { name: 'landing-page', walk: readsMembershipPage };

const landingPageOfPartner: Journey = {
  name: 'landing-page-partner-right-to-left',
  edition: 'wendril',
  walk: rightToLeft(readsMembershipPage),
};

/** An entry for children and adults asks who is ill, and goes on with that complaint, or with questions of its own. */
const commonCare: Journey = {
  name: 'landing-page-common-care',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await isLedTo(person, 'button.tab.home', 'common_care');
    await person.sees('For adults and children');
    await person.picture('list');
    await person.page.getByRole('button', { name: /^Sore throat/ }).dblclick();
    await answers(person, 'Who is this about?', /Leo/, 'whose');
    await person.sees(/Leo isn’t well/);
    const chats: Array<{ subject: string; id: string }> = await person.backend.get('chats?owner=ana');
    assert.equal(chats.filter(({ id, subject }) => subject === 'sore_throat' && id !== 'chat-new').length, 1);

    await person.opensApp();
    await isLedTo(person, 'button.tab.home', 'common_care');
    await person.presses(/^Anxiety and depression/);
    await answers(person, 'Who is this about?', /^\W?Me$/);
    await person.sees('First: is any of this happening now?');
  },
};

const successAndPeople: Journey = {
  name: 'landing-page-success',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await opensChat(person, { chatId: 'chat-clinician-active' });
    await person.sees(/A photo of the swelling/);
    await person.backend.post('clinician/chat-clinician-active/send/request-sent');
    await person.sees('Your request is on its way');
    await person.picture('success');
    await person.page.getByTestId('success_screen').getByRole('button', { name: 'Close' }).click();
    await person.page.getByTestId('chatList').waitFor({ state: 'detached' });

    const messages = ['cough', 'fever', 'sore_throat'].map((shortCode) => ({ type: 'symptomAck', shortCode }));
    await isLedTo(person, 'button.tab.home', 'PLM', { plm: 722_509, context: 'anamnestic', messages });
    await person.sees(/722,509/);
    await person.picture('people-like-me');
  },
};

export const landingPageJourneys = [landingPage, landingPageOfPartner, commonCare, successAndPeople];
