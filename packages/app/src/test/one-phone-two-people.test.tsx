import { NavService } from '#/navigation/src/nav-service';
import type { RouteName } from '#/navigation/src/route-params';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { device } from '#/platform/src/device';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeSecureStorage } from '#/platform/src/secure-storage/fake';
import { Routes } from '#/services/src/routes';
import { logIn, logOut } from '#/testing/src/app';
import { placesHolding } from '#/testing/src/held-by-modules';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import { keepUnfinished } from '#/utils/src/unfinished';
import { identity } from '../api/identity';
import { writeNow } from '../store/state-writer';
import { getState } from '../store/store-holder';

/** All of them open for a chat, or for a member of the family. */
const SCREENS = [
  Routes.ManageProfiles,
  Routes.MeSection,
  Routes.HealthProfile,
  Routes.PreVisitPrep,
  Routes.Questionnaire,
  Routes.PharmacyPicker,
  Routes.Subscription,
];

async function changeAccounts(): Promise<void> {
  await settle(() => identity.triggerEmailLogin('ben@example.com'));
  const link = `${device.bundleId}://login_email?variant=login&code=123456&login_email=ben%40example.com`;
  await settle(() => fakeLinks.receive(link));
  await settle(() => fakeAlerts.press('Change accounts'));
}

test.each([
  ['another member takes her place', changeAccounts, 'ben'],
  ['she logs out', logOut, undefined],
])('wherever Ana has been, nothing of hers is left in the running app once %s', async (_, leave, next) => {
  await logIn('ana');
  await renderApp();
  const chats = getState().chatsNew.order;
  const ofAna = new RegExp(['^ana$', 'ana-member', 'Rivera', 'ana@example', '6175550111', ...chats].join('|'));
  await settle(() => memberProvider.setActiveMemberById('leo'));
  for (const chatId of chats) await open(Routes.AppChat, { chatId });
  for (const screen of SCREENS) await open(screen, { chatId: chats[0], memberId: 'leo' });
  keepUnfinished('chat', { text: 'Rivera' });
  expect(placesHolding(ofAna)).not.toEqual([]);

  await leave();
  expect(getState().user._id).toBe(next);
  expect(placesHolding(ofAna)).toEqual([]);
  await writeNow();
  const stored = [fakeKeyValueStore.items, fakeSecureStorage.entries, fakeFiles.contents].flatMap((kept) => [...kept]);
  const kept = [...stored.map((entry) => entry.join(' ')), JSON.stringify(getState())];
  expect(kept.filter((text) => ofAna.test(text))).toEqual([]);
});

const open = (...route: [RouteName, object]) =>
  settle(() => (NavService.navigateToNewInstance as (...to: typeof route) => void)(...route));
