/*
 * Renders the whole app with ana logged in, lets a login link arrive, and checks what remains of
 * the first member in the store, the family list, the live channel, the alerts and the engagement
 * service. Replies that the backend holds back or fails decide which step of the change a test
 * looks at. The helpers separate following a link from agreeing to the change, because some tests
 * stop at the question.
 */
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { device } from '#/platform/src/device';
import { fakeEngagement } from '#/platform/src/engagement/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeLiveChannel } from '#/platform/src/live-channel/fake';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import { hasUnsentWords, keepUnfinished, unsentIn } from '#/utils/src/unfinished';
import { updateCurrentUser } from '../actions/user/user-actions';
import { identity } from '../api/identity';
import { dispatch, getState } from '../store/store-holder';
import { logout } from '../utils/logout/logout';

beforeEach(async () => {
  await logIn('ana');
  await renderApp();
});

/**
 * The link alone only raises the question; pressing its button is what carries the change through.
 */
async function openLoginLinkOf(person: string) {
  await followLoginLinkOf(person);
  await settle(() => fakeAlerts.press('Change accounts'));
}

/**
 * Requests the email login before its link arrives. Calling followLink by itself repeats a link
 * without a new request.
 */
async function followLoginLinkOf(person: string) {
  await identity.triggerEmailLogin(`${person}@example.com`);
  await followLink(person);
}

const followLink = (person: string) =>
  settle(() =>
    fakeLinks.receive(`${device.bundleId}://login_email?variant=login&code=123456&login_email=${person}%40example.com`),
  );

/**
 * Clients that have been stopped stay in the fake's list, so they are filtered out here.
 */
const openConnections = () => fakeLiveChannel.clients.filter(({ isStopped }) => !isStopped);

test("late replies for the first member don't reach the second", async () => {
  const chatsOfAna = getState().chatsNew.order;
  // Both replies are asked for in ana's session and released in ben's. Each hold catches one
  // request only, because ben's login reads the homepage too and must not wait for the release.
  const releaseChats = backend.hold('GET /main/api/v2/homepage', { times: 1 });
  const releaseUser = backend.hold('PATCH /main/api/v2/users', { times: 1 });
  const [channel] = openConnections()[0]!.channels;
  await backend.control('POST /live/messages', { channel, message: { id: 'live-1' } });
  await settle(() => dispatch(updateCurrentUser({ name: 'Ana R' })));

  await openLoginLinkOf('ben');
  await releaseChats();
  await releaseUser();
  // Compares ids, so chats of ben's own are allowed and only those that ana had before the change
  // count.
  expect(getState().chatsNew.order.filter((id) => chatsOfAna.includes(id))).toEqual([]);
  expect(getState().user).toMatchObject({ _id: 'ben', name: 'Ben Okafor' });
  expect(openScreens()?.[0]).toBe(Routes.MainScreenTabsMenu);
  expect(reportedErrors()).toEqual([]);
});

test("the first member's family goes, also when the second's can't be read", async () => {
  expect(memberProvider.dependentMembers).toHaveLength(3);
  // Set only after ana's three dependents are in. The list must then become empty without any
  // successful reply for ben.
  backend.fail('GET /main/api/v2/members');
  await openLoginLinkOf('ben');
  expect(getState().user._id).toBe('ben');
  expect(memberProvider.dependentMembers).toEqual([]);
  expect(memberProvider.activeMember).toBeUndefined();
});

test("the second member's channels are joined under their own id", async () => {
  await openLoginLinkOf('ben');
  expect(openConnections().map(({ settings }) => settings.userId)).not.toContain('ana');
  // The way back counts as a change as well: exactly one connection may be open afterwards, and it
  // has to be ana's.
  await openLoginLinkOf('ana');
  expect(openConnections().map(({ settings }) => settings.userId)).toEqual(['ana']);
});

test('a login link of her own takes nothing from the member', async () => {
  keepUnfinished(unsentIn('chat'), { answer: 'I am allergic to penicillin' });
  // No button is pressed here, so a question that did open would still be listed below.
  await followLoginLinkOf('ana');
  // A second tap finds its code used.
  await followLink('ana');
  expect(fakeAlerts.open).toEqual([]);
  expect(await hasUnsentWords()).toBe(true);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});

test('whoever changes accounts reads that unsent words go; whoever stays, that the link is used up', async () => {
  keepUnfinished(unsentIn('chat'), { answer: 'I am allergic to penicillin' });
  // Stops at the question, with ana still logged in. The pattern pins the end of the message,
  // where the loss of the unsent words is announced.
  await followLoginLinkOf('ben');
  expect(fakeAlerts.open).toMatchObject([
    { message: expect.stringMatching(/sent yet\. Changing accounts erases it\.$/) },
  ]);
  await settle(() => fakeAlerts.press('Stay logged in'));
  expect(fakeAlerts.open).toMatchObject([{ title: 'This login link is used up' }]);
  expect([getState().user._id, await hasUnsentWords()]).toEqual(['ana', true]);
});

test("somebody who has to complete their profile first can't go back to the first member's screens", async () => {
  await openLoginLinkOf('chloe');
  expect(getState().user._id).toBe('chloe');
  expect(openScreens()).not.toContain(Routes.MainScreenTabsMenu);
});

test('the engagement service forgets its user at a logout, and during a login in their place', async () => {
  expect(fakeEngagement.userId).toBe('ana');
  // Holding the homepage stops ben's login halfway, when ana has left and he is not yet in. No
  // user may be set in that gap.
  const release = backend.hold('GET /main/api/v2/homepage');
  await openLoginLinkOf('ben');
  expect(fakeEngagement.userId).toBeUndefined();
  await release();
  expect(fakeEngagement.userId).toBe('ben');
  await settle(logout);
  expect(fakeEngagement.userId).toBeUndefined();
});
