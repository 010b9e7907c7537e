import { NavService } from '#/navigation/src/nav-service';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { refusal } from '../test/refusal';
import { getAlertByCode } from './get-alert-by-code';
import { onSubmitEmailPassword } from './on-submit-email-password';

const EMAIL = 'ben@example.com';
const tokens = { access_token: 'a', refresh_token: 'r' };

provideContent();
const authentication = provideService(Ids.Authentication, {
  triggerEmailPasswordLogin: jest.fn().mockResolvedValue({ ...tokens, identity_tokens: tokens }),
  triggerResetPassword: jest.fn().mockResolvedValue({}),
  dispatchConfirmLoginSuccess: jest.fn(),
  homepageOnLoginFinish: jest.fn(),
  navigateToEmailConfirmation: jest.fn(),
});
const navigate = jest.spyOn(NavService, 'navigate').mockReturnValue();

beforeEach(() => jest.clearAllMocks());

test.each([
  ['email_not_found', 'signup', '', {}],
  [
    'email_not_found',
    'signin',
    'guest',
    { statusErrorText: 'common.invalidemail.doesent_exists', step: 'continueAsGuest' },
  ],
  ['email_not_found', 'signin', 'new', { statusErrorText: 'common.invalidemail.doesent_exists', step: 'signUp' }],
  ['email_verified_no_password', 'signin', '', { step: 'setPassword' }],
  ['login_failed', 'signin', '', { loginErrorMsg: 'auth.signin.password.problem_signin' }],
  ['throttled', 'signin', '', { statusErrorText: 'auth.email.error.title.throttled' }],
  [undefined, 'signin', '', { statusErrorText: 'common.error' }],
] as const)('%s in "%s" from "%s"', (error, mode, secondary, expected) => {
  expect(getAlertByCode(error, mode, secondary)).toMatchObject(expected);
});

test('a login hands over to the app and does not wait for it', async () => {
  await expect(onSubmitEmailPassword('signin', '', EMAIL, ' blue ')).resolves.toMatchObject({ isSuccess: true });
  expect(authentication.triggerEmailPasswordLogin).toHaveBeenCalledWith(EMAIL, ' blue ');
  expect(authentication.dispatchConfirmLoginSuccess).toHaveBeenCalled();
});

test('an account without a password gets one by e-mail; if that fails the member hears of it', async () => {
  authentication.triggerEmailPasswordLogin.mockRejectedValueOnce(refusal({ error: 'email_verified_no_password' }));
  authentication.triggerResetPassword.mockRejectedValueOnce(refusal());
  const result = await onSubmitEmailPassword('signin', '', EMAIL, 'guess');
  if (result.isSuccess) throw new Error('The login should have failed.');
  result.onPress?.();
  expect(authentication.navigateToEmailConfirmation).toHaveBeenCalledWith({
    mode: 'signin',
    secondary: '',
    pendingEmail: EMAIL,
  });
  await new Promise(setImmediate);
  expect(navigate).toHaveBeenCalledWith('popup_modal', expect.objectContaining({ body: 'common.error.server.body' }));
});
