import { autorun } from 'mobx';
import { fakeLogCollection } from '#/platform/src/log-collection/fake';
import { provideContent } from '#/services/src/testing/provide-content';
import { clear } from '../../actions/auth';
import { setIdentityData, updateUser } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';
import { tokens } from '../../utils/encryption-manager/tokens';
import { UnitSystemProviderImplementation } from './unit-system-provider-implementation';
import { UserBridge } from './user-bridge';

provideContent();

beforeAll(() => import('../../store/store'));
beforeEach(() => {
  dispatch(clear());
});

test('what somebody new has not set yet', () => {
  dispatch(updateUser({ settings: { locale: undefined, chat_sound: undefined } }));
  const user = new UserBridge();
  expect([user.userLocale, user.sound, user.userHasAccount, user.userId]).toEqual(['en-US', true, false, undefined]);
  dispatch(updateUser({ settings: { chat_sound: false } }));
  dispatch(setIdentityData({ ac_id: '7' }));
  expect([new UserBridge().sound, new UserBridge().userHasAccount]).toEqual([false, true]);
});

test('a new name is drawn at once and reaches the store; the rest is read anew', () => {
  const user = new UserBridge();
  const drawn: unknown[] = [];
  const stop = autorun(() => drawn.push(user.userName));
  user.userName = 'Ana';
  stop();
  expect(drawn).toEqual([undefined, 'Ana']);

  user.userLocale = 'es-US';
  expect(user.userLocale).toBe('es-US');
  user.userFamilyModeActivated = true;
  user.userConfig = { tos: { version: '7' } };
  expect([user.userFamilyModeActivated, user.userConfig?.tos]).toEqual([false, {}]);
  expect(new UserBridge()).toMatchObject({
    userLocale: 'es-US',
    userFamilyModeActivated: true,
    userConfig: { tos: { version: '7' } },
  });
});

test('the units follow a choice', async () => {
  const units = new UnitSystemProviderImplementation();
  expect(units.unitSystem).toBe('english');
  await units.updateUnitSystem('metric');
  expect(units.unitSystem).toBe('metric');
});

test.each([
  [{ user_claims: { client_id: 'wendril' } }, 'wendril'],
  [{ identity: 'ana' }, undefined],
])('the partner of a token that says %j is %s', async (claims, partner) => {
  await tokens.setAccountsTokens(`.${btoa(JSON.stringify(claims))}.`, 'refresh');
  expect(new UserBridge().partner).toBe(partner);
});

test('without a token there is no partner', async () => {
  await tokens.clearTokens();
  fakeLogCollection.lines = [];
  expect(new UserBridge().partner).toBeUndefined();
  expect(fakeLogCollection.lines).toMatchObject([{ message: 'no token found' }]);
});
