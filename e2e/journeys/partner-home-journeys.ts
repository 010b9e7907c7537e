import assert from 'node:assert/strict';
import type { Request } from 'playwright-core';
import { describesSoreThroat, getsResults, isAbout, newestChatOf, rightToLeft, takesOffer } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { opensProfileTab } from '../harness/profile-tab';

const CARE_PLANS = '/patient/patient/v2/care-plans';
const DUE = 'Time to book your follow-up';

async function comesHome(person: Person, who = 'ana'): Promise<void> {
  await person.isLoggedInAs(who);
  await person.opensApp();
  await person.sees('Book a video visit');
}

async function startsVisit(person: Person, patient: string, reason: string): Promise<void> {
  await person.presses('Book a video visit');
  await person.sees('Who is this visit for?');
  await person.picture('who');
  await person.page.getByTestId('intake_profile_picker').getByRole('button', { name: patient }).click();
  await person.sees('How can we help?');
  await person.sees(reason);
  await person.picture('reasons');
  await person.presses(reason);
}

async function switchesTo(person: Person, name: string): Promise<void> {
  await person.page.getByTestId('profilePicker').filter({ visible: true }).click();
  await person.page.getByRole('radio', { name }).click();
  await person.sees(`Hi ${name}`);
}

async function looksAroundAndBooks(person: Person): Promise<void> {
  await comesHome(person);
  await person.sees(DUE);
  await person.sees(/min wait/);
  await person.sees(/Openings in \d days: \d+/);
  await person.picture('home');
  await person.page.getByTestId('portal_card').scrollIntoViewIfNeeded();
  await person.sees('Need a hand?');
  await person.picture('resources');
  await person.presses('Looking for your in-person care team?');
  await person.sees('an account of its own');
  await person.picture('portal');
  await person.presses('Close');

  await startsVisit(person, 'Ana', 'Sore throat');
  await isAbout(person);
  await person.picture('chat');
  await describesSoreThroat(person);
  await getsResults(person, 'Common cold');
  await takesOffer(person, 'Talk to a clinician');
  await person.sees('Which state are you in');
  await person.picture('state');
}

async function booksForChild(person: Person): Promise<void> {
  await comesHome(person);
  await startsVisit(person, 'Leo', 'Ear pain');
  await person.sees(/Leo.* isn’t well/);
  await person.picture('chat');
  assert.equal(Object(await newestChatOf(person, 'ana')).memberId, 'leo');
  await person.presses(/back/i);
  await person.nolongerSees(/isn’t well/);
  await person.picture('left-chat');
}

async function followsUp(person: Person): Promise<void> {
  await comesHome(person);
  await person.presses(DUE);
  await isAbout(person);
  await person.sees('I’ll ask a few questions');
  await person.picture('chat');
  assert.equal(Object(await newestChatOf(person, 'ana')).title, 'Urinary tract infection');
}

/** Leo's care plan arrives after Maya's, whose follow-up has lapsed. */
async function switchesSlowly(person: Person): Promise<void> {
  await comesHome(person);
  await person.sees(DUE);
  await person.backend.plan({ path: CARE_PLANS, delay: 2500, times: 2 });
  const late: Array<Promise<unknown>> = [];
  const note = (request: Request) => request.url().includes(CARE_PLANS) && late.push(request.response());
  person.page.on('request', note);
  await switchesTo(person, 'Leo');
  person.page.off('request', note);
  assert.equal(await person.page.getByTestId('follow_up_card').count(), 0);
  await switchesTo(person, 'Maya');
  assert.notEqual(late.length, 0);
  await Promise.all(late);
  await person.picture('maya');
  assert.equal(await person.page.getByTestId(/^(follow_up|concierge)_card$/).count(), 0);
  await switchesTo(person, 'Leo');
  await person.sees('Call to book ahead');
  await person.picture('leo');
}

async function loadsFail(person: Person): Promise<void> {
  for (const path of [CARE_PLANS, '/patient/intake/v1/slots', '/patient/api/v1/estimated-wait-time']) {
    await person.backend.plan({ path, status: 500 });
  }
  await comesHome(person);
  await person.sees('Choose a time');
  await person.sees('Open now');
  await person.picture('failed');
  await person.backend.mend();
  await opensProfileTab(person);
  await person.page.getByTestId('button.tab.home').click();
  await person.sees(DUE);
  await person.sees(/Openings in \d days: \d+/);
}

async function declinesInvitation(person: Person): Promise<void> {
  await person.backend.setFlag('pediatric-care-widget-on-home-tab', true);
  await comesHome(person, 'ben');
  await person.sees('Care for your family');
  await person.picture('invitation');
  await person.presses('Not now');
  await person.sees('You can add a child here');
  await person.picture('tooltip');
  await person.presses('Okay');
  await person.nolongerSees('Care for your family');
}

export const partnerHomeJourneys: Journey[] = [
  ...['pravel', 'orvane-cresh', 'wendril'].flatMap((edition) => [
    { name: `partner-home-${edition}`, edition, walk: looksAroundAndBooks },
    { name: `partner-home-child-${edition}`, edition, walk: booksForChild },
  ]),
  { name: 'partner-home-right-to-left', edition: 'orvane-cresh', walk: rightToLeft(looksAroundAndBooks) },
  { name: 'partner-home-follow-up', edition: 'pravel', walk: followsUp },
  { name: 'partner-home-slow-switch', edition: 'wendril', walk: switchesSlowly },
  { name: 'partner-home-failed-loads', edition: 'pravel', walk: loadsFail },
  { name: 'partner-home-invitation', edition: 'wendril', walk: declinesInvitation },
];
