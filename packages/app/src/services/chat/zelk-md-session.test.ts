import { fakeSecureStorage } from '#/platform/src/secure-storage/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { updateUser } from '../../actions/user/user-actions';
import { getZelkMdCounter } from '../../store/chats/chats-selectors';
import { dispatch, getState } from '../../store/store-holder';
import { tokens } from '../../utils/encryption-manager/tokens';
import { activateAppLoginLock, init } from '../idle/login-lock';
import { closeZelkMd, openZelkMd } from './zelk-md-session';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
provideContent();

/** While the lock is on, tokens are not written to the phone. */
async function isLocked(): Promise<boolean> {
  fakeSecureStorage.reset();
  await tokens.setIdentityTokens('access', 'refresh');
  return fakeSecureStorage.entries.size === 0;
}

const state = async () => [getZelkMdCounter(getState()), await isLocked()];

beforeAll(async () => {
  await import('../../store/store');
  init();
});

test('the idle lock is off from the first session that opens to the last that closes, in Israel alone', async () => {
  activateAppLoginLock();
  openZelkMd();
  expect(await state()).toEqual([0, true]);

  dispatch(updateUser({ profile: { geo: { country: 'IL' } }, settings: { locale: 'he-IL' } }));
  openZelkMd();
  openZelkMd();
  closeZelkMd();
  expect(await state()).toEqual([1, false]);
  closeZelkMd();
  expect(await state()).toEqual([0, true]);
  closeZelkMd();
  expect(await state()).toEqual([0, true]);
});
