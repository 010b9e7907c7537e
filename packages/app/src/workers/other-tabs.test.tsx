import { fireEvent, screen } from '@testing-library/react-native';
import { CORE_TEXT_INPUT_TEST_ID } from '#/chat/src/chat-messages/input/text/core-footer-text';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeLayoutDirection } from '#/platform/src/layout-direction/fake';
import { fakeSecureStorage } from '#/platform/src/secure-storage/fake';
import { fakeSharedSession } from '#/platform/src/shared-session/fake';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { forgetUnfinishedOfOthers, hasUnsentWords, keepDraft, readDraft } from '#/utils/src/unfinished';
import { issueLogin } from '../../../../local-backend/src/people/tokens';
import { completeOnboarding } from '../actions/onboarding';
import { confirmLoginSuccess, updateCurrentUser } from '../actions/user/user-actions';
import { createAnonymousUser } from '../services/onboarding/create-anonymous-user';
import { writeNow } from '../store/state-writer';
import { dispatch, getState } from '../store/store-holder';
import { tokens } from '../utils/encryption-manager/tokens';
import { setLastLoggedInStatus } from '../utils/logout/last-logged-in-status';
import { logout } from '../utils/logout/logout';
import { leaveFormerUser } from './replace-user';

const logsInAs = async (person: string) => {
  const login = await issueLogin(person, 'drelm_app');
  await settle(() => dispatch(confirmLoginSuccess(login)));
  if (fakeAlerts.open.length > 0) await settle(() => fakeAlerts.press('Change accounts'));
};
const readsHome = () => settle(() => api.getHomepage().catch(() => undefined));

test.each([
  ['a login', undefined, () => logsInAs('ben'), true],
  ['a guest', undefined, () => settle(() => createAnonymousUser(undefined, () => true)), true],
  ['a change of accounts', 'ana', () => logsInAs('ben'), true],
  ['an expired session', 'ana', () => backend.control('POST /tokens/revoke').then(readsHome), true],
  ['a logout', 'ana', () => settle(logout), true],
  ['a renewed token', 'ana', () => backend.control('POST /tokens/expire').then(readsHome), false],
])('%s: the other tabs start anew: %#', async (_, member, act, isFollowed) => {
  if (member) await logIn(member);
  await renderApp();
  expect(fakeSharedSession.changes).toBe(0);
  const { accessToken } = tokens.getAccountsTokens();
  await act();
  expect(tokens.getAccountsTokens().accessToken).not.toBe(accessToken);
  expect(fakeSharedSession.changes > 0).toBe(isFollowed);
});

const opens = async (...route: Parameters<typeof NavService.navigate>) => {
  await settle(() => NavService.navigate(...route));
};

test.each([
  ['at the welcome screen', undefined, async () => {}],
  ['at home', 'ana', async () => {}],
  [
    'in a chat with unsent words',
    'ana',
    async () => {
      await opens(Routes.AppChat, { chatId: 'chat-clinician-active' });
      fireEvent.changeText(await screen.findByTestId(CORE_TEXT_INPUT_TEST_ID), 'It hurts');
    },
  ],
  ['in a checkout', 'ana', () => opens(Routes.Payment, { paymentTrack: PaymentTrack.paymentMethods })],
])('a tab %s starts anew when another one changes the login; nothing of it is kept or sent', async (_, member, go) => {
  if (member) await logIn(member);
  await renderApp();
  await go();
  await writeNow();
  const kept = () => [fakeKeyValueStore.items, fakeSecureStorage.entries, fakeFiles.contents].map((disk) => [...disk]);
  const [before, sent] = [kept(), backend.requests('/main').length];

  await settle(() => fakeSharedSession.endElsewhere());
  expect(fakeLayoutDirection.reloads).toBe(1);
  await settle(() => dispatch(updateCurrentUser({ name: 'Late' })));
  await settle(() => tokens.setAccountsTokens('late', 'late'));
  await settle(() => NavService.back());
  await writeNow();
  expect(kept()).toEqual(before);
  expect(backend.requests('/main')).toHaveLength(sent);
});

test.each([
  ['unsent words', 'It hurts', /hasn’t been sent/],
  ['nothing written', '', /^Please log in again/],
])('whose login expires with %s reads so', async (_, draft, message) => {
  await logIn('ana');
  await renderApp();
  keepDraft('chat', draft);
  await backend.control('POST /tokens/revoke');
  await readsHome();
  expect(fakeAlerts.open).toMatchObject([{ title: 'Your login has expired', message: expect.stringMatching(message) }]);
});

test.each([
  ['the same member', 'ana', ['It hurts', true]],
  ['somebody else', 'ben', [undefined, false]],
])('words of an expired login wait for the next one, by %s', async (_, next, found) => {
  await logIn('ana');
  await renderApp();
  keepDraft('chat', 'It hurts');
  await backend.control('POST /tokens/revoke');
  await readsHome();
  expect([getState().user._id, await hasUnsentWords()]).toEqual([undefined, false]);
  const sealed = [...fakeKeyValueStore.items.keys()].filter((key) => key.includes('Sealed'));
  await logIn(next);
  await forgetUnfinishedOfOthers();
  expect([await readDraft('chat'), sealed.some((key) => fakeKeyValueStore.items.has(key))]).toEqual(found);
});

test.each([
  ['whose tokens weren’t kept finds unsent words', 'LOGGED_IN', 'It hurts'],
  ['whose logout was cut short finds none', 'LOGGED_OUT', undefined],
] as const)('a member %s after the next start', async (_, status, found) => {
  await logIn('ana');
  await settle(() => keepDraft('chat', 'It hurts'));
  await setLastLoggedInStatus(status);
  await tokens.clearTokens();
  await renderApp();
  expect([openScreens(), getState().user._id]).toEqual([[Routes.Welcome], undefined]);
  // Whoever begins as a visitor, and then logs in, is the same member.
  await settle(() => createAnonymousUser(undefined, () => true));
  await leaveFormerUser();
  await logIn('ana');
  expect(await readDraft('chat')).toBe(found);
});

test.each([
  ['the next start', false, Routes.Welcome, undefined],
  ['a second tab', true, Routes.MainScreenTabsMenu, 'draft'],
])('a guest at %s', async (_, isOpenElsewhere, screenName, draft) => {
  await settle(() => createAnonymousUser(undefined, () => true));
  dispatch(completeOnboarding(false));
  await settle(() => keepDraft('chat', 'draft'));
  fakeSharedSession.isOpenElsewhere = isOpenElsewhere;
  await renderApp();
  expect(openScreens()).toEqual([screenName]);
  expect(tokens.hasTokens()).toBe(isOpenElsewhere);
  expect(await readDraft('chat')).toBe(draft);
});
