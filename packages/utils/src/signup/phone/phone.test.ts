import { NavService } from '#/navigation/src/nav-service';
import type { LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { endSession } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_IDENTITY_DATA_UPDATE, EVENT_LOGIN_DID_FINISH } from '#/utils/src/events/events';
import { AlertTypes } from '../enumerations';
import { NO_ANSWER } from '../read-refusal';
import { refusal } from '../test/refusal';
import { getAlertByCode } from './get-alert-by-code';
import { onSubmitCode } from './on-submit-code';
import { onSubmitPhone } from './on-submit-phone';

const PHONE = '+16175550111';
const user = { login_phone: PHONE };
const tokens = { access_token: 'a', refresh_token: 'r' };

const account = provideService(Ids.SignupPhoneUtil, {
  triggerPhoneLogin: jest.fn().mockResolvedValue({}),
  triggerPhoneAssociation: jest.fn().mockResolvedValue({}),
  triggerZelk4CPhoneAssociation: jest.fn().mockResolvedValue({}),
  updateLoginPhoneForUser: jest.fn().mockResolvedValue({}),
  confirmLogin: jest.fn().mockResolvedValue({ ...tokens, identity_tokens: tokens }),
  confirmPhoneAssociation: jest.fn().mockResolvedValue({ result: user }),
  confirmZelk4CPhoneAssociation: jest.fn().mockResolvedValue({ result: user }),
  dispatchConfirmLoginSuccess: jest.fn(),
  mayAddContact: async () => true,
  dispatchSetIdentityData: jest.fn(),
  homepageOnLoginFinish: jest.fn(),
  getAccountCreatedService: () => undefined,
});
const analytics = provideService(Ids.Analytics, { trackScreenView: jest.fn() });
const navigate = jest.spyOn(NavService, 'navigate').mockReturnValue();

beforeEach(() => {
  provideContent({ 'auth.phone.error.body.throttled': 'Wait {{seconds}} seconds' });
  jest.clearAllMocks();
});

const { Phone, Code } = AlertTypes;

test.each([
  [{ error: 'not_valid' }, 'signin', 'guest', Phone, 'auth.phone.notfoundalert', 'continueAsGuest'],
  [{ error: 'not_valid' }, 'signin', 'new', Phone, 'auth.phone.notfoundalert', 'returnToConversation'],
  [{ error: 'not_valid' }, 'signin', '', Code, 'auth.phone.notfoundalert', 'signUp'],
  [{ error: 'not_valid' }, 'signup', '', Phone, 'auth.phone.error.notvalid.title', 'openSupportMenu'],
  [{ error: 'not_valid' }, 'signup', '', Code, 'auth.phone.code.error.title.notvalid', undefined],
  [
    { error: 'not_valid', reason: 'invalid_contact_land_line' },
    'update',
    '',
    Phone,
    'auth.phone.error.landline.title',
    'openSupportMenu',
  ],
  [{ error: 'expired' }, 'signin', 'guest', Code, 'auth.phone.code.error.title.expired', undefined],
  [
    { error: 'throttled', reason: 'same_source_request' },
    'signin',
    '',
    Phone,
    'auth.phone.error.title.throttled.exceed_limit_requests.sorry',
    'openHelpPages',
  ],
  [
    { error: 'throttled', reason: 'same_source_request' },
    'signin',
    '',
    Code,
    'auth.phone.error.title.throttled',
    undefined,
  ],
  [
    { error: 'throttled', reason: 'same_contact_number' },
    'signup',
    '',
    Phone,
    'auth.phone.error.title.throttled',
    undefined,
  ],
  [{ error: 'maintenance' }, 'signin', '', Phone, 'common.error', undefined],
  [{}, 'signin', '', Code, 'common.error', undefined],
] as const)('%j in "%s" from "%s" at the %s step', (failure, mode, secondary, step, title, offer) => {
  const alert = getAlertByCode(failure, mode, secondary, step);
  expect([alert.title, alert.secondButton?.step]).toEqual([title, offer]);
});

test('no answer is told from a refusal', () => {
  expect(getAlertByCode({ error: NO_ANSWER }, 'signin', '', Code).message).toBe('common.error.server.body');
});

test.each<[LoginMode | undefined, boolean, keyof typeof account | undefined, unknown[]]>([
  ['signup', false, 'triggerPhoneAssociation', [PHONE, 'sms', '+1']],
  ['signup', true, 'triggerPhoneAssociation', [PHONE, 'call', '+1']],
  ['signin', true, 'triggerPhoneLogin', [PHONE, 'call']],
  ['zelk4c-signup', true, 'triggerZelk4CPhoneAssociation', [PHONE]],
  ['update', false, 'updateLoginPhoneForUser', [PHONE]],
  [undefined, false, undefined, []],
])('a number in mode %s, by voice: %s, goes to %s', async (mode, byVoiceCall, operation, sent) => {
  await expect(onSubmitPhone(mode, '', PHONE, '+1', false, byVoiceCall)).resolves.toMatchObject({ isSuccess: true });
  const calls = Object.entries(account).flatMap(([name, called]) =>
    'mock' in called ? called.mock.calls.map((args: unknown[]) => [name, args]) : [],
  );
  expect(calls).toEqual(operation ? [[operation, sent]] : []);
});

test('a refused number becomes an alert, and a popup for whoever wants one', async () => {
  account.triggerPhoneLogin.mockRejectedValue(refusal({ error: 'throttled', seconds: 42 }));
  const result = await onSubmitPhone('signin', 'guest', PHONE, '+1');
  expect(result).toMatchObject({ isSuccess: false, alert: { message: 'Wait 42 seconds' } });
  expect(navigate).not.toHaveBeenCalled();

  await onSubmitPhone('signin', 'guest', PHONE, '+1', true);
  expect(navigate).toHaveBeenCalledWith(
    Routes.PopupModal,
    expect.objectContaining({ body: 'Wait 42 seconds', submitTestID: 'login_throttled_ok' }),
  );
});

test('a number of another account is noted, whoever shows the alert', async () => {
  account.triggerPhoneAssociation.mockRejectedValueOnce(refusal({ error: 'existing' }));
  await onSubmitPhone('signup', '', PHONE, '+1');
  expect(analytics.trackScreenView).toHaveBeenCalledWith('phone_in_use');
});

test.each<[LoginMode, keyof typeof account, unknown[]]>([
  ['signup', 'confirmPhoneAssociation', ['123456', PHONE, '+1']],
  ['update', 'confirmPhoneAssociation', ['123456', PHONE, '+1']],
  ['zelk4c-signup', 'confirmZelk4CPhoneAssociation', ['123456', PHONE]],
])('a code in mode %s confirms the number, which is announced', async (mode, operation, sent) => {
  const announced = jest.fn();
  Emitter.once(EVENT_IDENTITY_DATA_UPDATE, announced);
  const result = await onSubmitCode(mode, '123456', PHONE, '+1');
  expect(result).toEqual({ isSuccess: true, payload: { result: user } });
  expect(account[operation]).toHaveBeenCalledWith(...sent);
  expect(account.dispatchSetIdentityData).toHaveBeenCalledWith(user);
  expect(announced).toHaveBeenCalledWith(user);
});

test('a number that is confirmed after its member has logged out is stored with nobody', async () => {
  const confirmation = onSubmitCode('signup', '123456', PHONE, '+1');
  endSession();
  await confirmation;
  expect(account.dispatchSetIdentityData).not.toHaveBeenCalled();
});

test.each([true, false])('a login that ends with %s', async (isLoggedIn) => {
  const ended = jest.fn();
  const result = onSubmitCode('signin', '123456', PHONE).then(ended);
  await new Promise(setImmediate);
  expect(account.dispatchConfirmLoginSuccess).toHaveBeenCalled();
  expect(ended).not.toHaveBeenCalled();
  Emitter.emit(EVENT_LOGIN_DID_FINISH, isLoggedIn);
  await result;
  expect(ended).toHaveBeenCalledWith({ isSuccess: isLoggedIn });
});

test.each([
  ['signin', refusal({ error: 'expired' }), { error: 'expired' }],
  ['signin', refusal(), { error: NO_ANSWER }],
  [undefined, undefined, { error: undefined }],
] as const)('a code in mode %s that is refused', async (mode, failure, expected) => {
  if (failure) account.confirmLogin.mockRejectedValueOnce(failure);
  await expect(onSubmitCode(mode, '123456', PHONE)).resolves.toMatchObject({ isSuccess: false, ...expected });
  expect(account.dispatchConfirmLoginSuccess).not.toHaveBeenCalled();
});
