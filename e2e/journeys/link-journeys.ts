import assert from 'node:assert/strict';
import { issueLogin } from '../../local-backend/src/people/tokens';
import type { Push } from '../../local-backend/src/services/pushes/pushes';
import { signsAgreements } from '../harness/agreements';
import { rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { appLink, followsLink, opensLastEmail } from '../harness/links';
import type { Person } from '../harness/person';
import { logsOut } from '../harness/profile-tab';

const SINUS_CHAT = appLink('launch_chat=true&chat_id=chat-clinician-active');
const IN_SINUS_CHAT = 'Is one side worse than the other?';

const chatLink: Journey = {
  name: 'links-four-moments',
  async walk(person) {
    await followsLink(person, SINUS_CHAT);
    await person.sees('Enter your mobile number');
    await person.picture('logged-out');

    await person.isLoggedInAs('ana');
    await followsLink(person, SINUS_CHAT);
    await seesOneChat(person, IN_SINUS_CHAT);
    await person.picture('closed');

    await followsLink(person, appLink('launch_chat=true&case_id=case-waiting-for-clinician'));
    await seesOneChat(person, 'On my left arm');
    await person.picture('running');

    await person.page.reload({ waitUntil: 'domcontentloaded' });
    await followsLink(person, SINUS_CHAT);
    await seesOneChat(person, IN_SINUS_CHAT);
    await person.picture('loading');
  },
};

const resultsLinks: Journey = {
  name: 'links-results',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await followsLink(person, appLink('open_irr=true&chat_id=chat-results'));
    await person.page.getByTestId('irr_screen').waitFor();
    await person.picture('report');

    await followsLink(person, appLink('start_preshare=true&chat_id=chat-results'));
    await person.sees('Your privacy');
    await person.picture('offer-taken');
  },
};

const websiteLinks: Journey = {
  name: 'links-website',
  edition: 'orvane-cresh',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await followsLink(person, 'https://app.zelk.invalid/home?memberId=leo');
    await person.sees('Hi Leo');
    await person.picture('child');
    await followsLink(person, 'https://app.zelk.invalid/care-team?memberId=ana-member');
    await seesOneChat(person, 'Can I get a copy of my last lab results?');
    await person.picture('care-team');
  },
};

const malformedLinks: Journey = {
  name: 'links-malformed',
  async walk(person) {
    const count = async () => (await person.backend.get('chats?owner=ana')).length;
    const before = await count();
    await person.isLoggedInAs('ana');
    await person.opensApp('/#link=%E0%A4%A');
    await seesTabs(person);
    for (const link of ['no link', appLink('launch_chat=true'), appLink('open_irr=true&chat_id='), appLink('tab=x')]) {
      await followsLink(person, link);
    }
    await person.opensApp('/#notification=%7B');
    await tapsPush(person, { type: 'launch_chat' });
    await person.picture('home');
    await followsLink(person, appLink('launch_chat=true&chat_id=nobodys'));
    await person.sees(/Sinus pain/i);
    await person.picture('unknown-chat');
    assert.equal(await person.page.getByTestId('chatList').count(), 0);
    assert.equal(await count(), before);
  },
};

/** Ben has an address added to his account, and passes the link of its e-mail on to Ana. */
const forwardedEmail: Journey = {
  name: 'links-forwarded-email',
  async walk(person) {
    const address = 'mallory@example.com';
    const { identity_tokens } = await issueLogin('ben', 'drelm_app');
    await fetch(`${person.backend.address}/identity/api/v1/users/authenticated/login_email`, {
      method: 'POST',
      headers: { Authorization: identity_tokens.access_token },
      body: JSON.stringify({ login_email: address }),
    });

    await person.isLoggedInAs('ana');
    await person.opensApp();
    await seesTabs(person);
    await opensLastEmail(person, address);
    await person.sees(`Add ${address} to this account?`);
    await person.sees('You are logged in as Ana Rivera');
    await person.picture('question');
    await person.presses('Cancel');

    await opensLastEmail(person, address);
    await person.presses('Add it');
    await person.sees('This link did not work');
    await person.picture('refused');
  },
};

/** A push that any page could make up. Neither at once nor after "Refresh" does its script run; a page gets no camera. */
const hostilePages: Journey = {
  name: 'links-hostile-pages',
  async walk(person) {
    await person.isLoggedInAs('ana');
    const push = (uri: string) => tapsPush(person, { uri, ab_use_webview: true });
    const page = person.page.locator('iframe[title]');
    await push('javascript:void(parent.document.title="stolen")');
    await person.sees('Something went wrong');
    await person.picture('refused');
    await person.presses('Refresh');
    assert.equal(await page.count(), 0);
    assert.notEqual(await person.page.title(), 'stolen');

    await push(`${person.backend.address}/pages/account-ui/redurivore/login`);
    const mayFilm = await page
      .contentFrame()
      .locator('body')
      .evaluate(() =>
        navigator.mediaDevices.getUserMedia({ video: true }).then(
          () => true,
          () => false,
        ),
      );
    assert.equal(mayFilm, false);
  },
};

/** On a shared computer. What one tab ends is over in the other, which doesn't bring the member back. */
const twoTabs: Journey = {
  name: 'logout-in-another-tab',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await seesTabs(person);
    const other = await person.phone.newPage();
    await other.goto(person.page.url());
    await other.getByTestId('button.tab.home').waitFor();
    await person.page.bringToFront();
    await logsOut(person);
    await person.page.locator('iframe[title]').contentFrame().getByText('You are logged out').waitFor();
    // A tab draws nothing while it is behind another.
    await other.bringToFront();
    await other.getByTestId('welcome.login').waitFor();
    await other.reload();
    await other.getByTestId('welcome.login').waitFor();
  },
};

const notification: Journey = {
  name: 'links-notification',
  async walk(person) {
    await person.isLoggedInAs('ana');
    await person.backend.post('clinician/chat-clinician-active/write', { text: 'Do you have a fever?' });
    const pushes: Push[] = await person.backend.get('pushes');
    await tapsPush(person, pushes[0]?.payload);
    await seesOneChat(person, 'Do you have a fever?');
    await person.picture('chat');
  },
};

async function welcomedToUrgentCare(person: Person): Promise<void> {
  await startsAfter(person, 'web-urgent-care');
  await person.sees('Welcome to urgent care');
  await person.picture('welcome');
  await person.presses('Start a chat');
  await person.page.getByTestId('chatList').waitFor();
  await person.opensApp();
  await seesTabs(person);
  await person.picture('next-start');
  assert.equal(await person.page.getByTestId('urgent_care_welcome').count(), 0);
}

const campaign: Journey = {
  name: 'start-prompts-campaign',
  async walk(person) {
    await startsAfter(person, 'web-campaign');
    await seesOneChat(person, 'Your answers are saved here.');
    await person.picture('chat');
  },
};

const terms: Journey = {
  name: 'start-prompts-terms',
  async walk(person) {
    await person.backend.setFlag('enable-home-tab-tos', true);
    await startsAfter(person, 'new-terms');
    await person.sees('Accept and continue');
    await person.picture('terms');
    await person.presses('Accept and continue');
    await signsAgreements(person);
    await seesTabs(person);
  },
};

const pushOptIn: Journey = {
  name: 'start-prompts-notifications',
  edition: 'pravel',
  async walk(person) {
    await person.page.addInitScript(() => {
      if (location.protocol === 'http:') localStorage.removeItem('DID_ACCEPT_NOTIFICATIONS');
    });
    await person.isLoggedInAs('ben');
    await person.opensApp();
    await person.sees('Notify me');
    await person.picture('opt-in');
    await person.presses('Not now');
    await person.nolongerSees('Notify me');
  },
};

export const linkJourneys: Journey[] = [
  chatLink,
  resultsLinks,
  websiteLinks,
  malformedLinks,
  notification,
  forwardedEmail,
  hostilePages,
  twoTabs,
  { name: 'start-prompts-urgent-care', walk: welcomedToUrgentCare },
  { name: 'start-prompts-urgent-care-rtl', edition: 'wendril', walk: rightToLeft(welcomedToUrgentCare) },
  campaign,
  terms,
  pushOptIn,
];

async function seesOneChat({ page }: Person, text: string): Promise<void> {
  await page.getByTestId('chatList').getByText(text).waitFor();
  assert.equal(await page.getByTestId('chatList').count(), 1);
}

const seesTabs = ({ page }: Person) => page.getByTestId('button.tab.home').waitFor();

const tapsPush = (person: Person, payload: unknown) =>
  person.opensApp(`/#notification=${encodeURIComponent(JSON.stringify(payload))}`);

async function startsAfter(person: Person, beginning: string): Promise<void> {
  await person.backend.post(`people/ben/${beginning}`);
  await person.isLoggedInAs('ben');
  await person.opensApp();
}
