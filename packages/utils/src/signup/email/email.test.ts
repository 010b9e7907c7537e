/*
 * Tests the two ways an e-mail address reaches the service: sending a link with onSubmitEmail and
 * following one with onConfirmMail. The account service is a set of mocks that succeed unless a
 * test queues another answer, and the engagement service is a fake whose attributes are compared.
 * Events and session ends are timed with setImmediate, because much of what is tested is the order
 * of steps around an awaited answer. Texts are expected as their content keys.
 */
import { NavService } from '#/navigation/src/nav-service';
import { engagement, fakeEngagement } from '#/platform/src/engagement/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { endSession } from '#/utils/src/async/session-scope';
import {
  Emitter,
  EVENT_IDENTITY_DATA_UPDATE,
  EVENT_LOGIN_DID_FINISH,
  ON_VERIFY_EMAIl,
} from '#/utils/src/events/events';
import { refusal } from '../test/refusal';
import { getAlertByCode } from './get-alert-by-code';
import { onConfirmMail } from './on-confirm-mail';
import { onSubmitEmail } from './on-submit-email';

const EMAIL = 'ana@example.com';
const user = { login_email: EMAIL };
const tokens = { access_token: 'a', refresh_token: 'r' };

// The code under test looks its services up in the Container at the time of use, so registering
// them once for the module is enough.
Container.registerProvider(Ids.Appboy, () => engagement);
const account = provideService(Ids.SignupEmailUtil, {
  triggerEmailLogin: jest.fn().mockResolvedValue({}),
  triggerEmailAssociation: jest.fn().mockResolvedValue({}),
  updateLoginEmailForUser: jest.fn().mockResolvedValue(user),
  confirmLogin: jest.fn().mockResolvedValue({ ...tokens, identity_tokens: tokens }),
  confirmEmailAssociation: jest.fn().mockResolvedValue({ result: user }),
  getUser: jest.fn().mockRejectedValue(new Error('Nobody is logged in')),
  dispatchConfirmLoginSuccess: jest.fn(),
  dispatchSetIdentityData: jest.fn(),
  homepageOnLoginFinish: jest.fn(),
  // Throws on purpose: a sign-up and a confirmed address must still succeed when reporting the new
  // account fails. In onSubmitEmail the report runs inside the try, where an escaping error would
  // turn a sent link into a refusal.
  getAccountCreatedService: () => ({
    accountCreated: () => {
      throw new Error('Nobody listens');
    },
  }),
  mayAddContact: jest.fn().mockResolvedValue(true),
  raiseAlert: jest.fn().mockResolvedValue(undefined),
});
/**
 * Popups arrive here as navigations to 'popup_modal', so a test can read their content from the
 * arguments.
 */
const navigate = jest.spyOn(NavService, 'navigate').mockReturnValue();

beforeEach(() => {
  provideContent();
  // A new object for each test, since the tests compare the whole set of attributes and leftovers
  // would fail them.
  fakeEngagement.attributes = {};
  // Clears recorded calls but keeps the default answers from above. Answers queued with a "Once"
  // method stay queued too, so a test has to use up those it adds.
  jest.clearAllMocks();
});

// Rows two and four differ just in the inline flag: with it the offer leaves the second button, so
// undefined is expected there although the guest still gets a way on. The row for 'existing'
// expects no title because that alert has a message alone.
test.each([
  ['not_valid', 'signup', '', false, 'auth.email.title.notfound', undefined],
  ['not_valid', 'signin', 'guest', false, 'auth.email.title.notfound', 'continueAsGuest'],
  ['not_valid', 'signin', '', false, 'auth.email.title.notfound', 'signUp'],
  ['not_valid', 'signin', 'guest', true, 'auth.email.title.notfound', undefined],
  ['throttled', 'signin', '', false, 'auth.email.error.title.throttled', undefined],
  ['existing', 'signup', '', false, undefined, undefined],
  [undefined, 'signup', '', false, 'common.error', undefined],
] as const)('%s in "%s" from "%s", inline: %s', (error, mode, secondary, inline, title, offer) => {
  const alert = getAlertByCode(error, mode, secondary, inline);
  expect([alert.title, alert.secondButton?.step]).toEqual([title, offer]);
});

// The last row stands for a mode that sendLink does not know: nothing is asked of the service, yet
// the submission succeeds and the address is noted.
test.each([
  ['signup', 'triggerEmailAssociation'],
  ['signin', 'triggerEmailLogin'],
  ['update', 'updateLoginEmailForUser'],
  ['zelk4c-signup', undefined],
] as const)('an address in mode %s goes to %s', async (mode, operation) => {
  await expect(onSubmitEmail(mode, '', EMAIL)).resolves.toMatchObject({ isSuccess: true });
  const sent = [account.triggerEmailAssociation, account.triggerEmailLogin, account.updateLoginEmailForUser];
  // Compares the complete list of called operations, so a second, unwanted request would fail the
  // test as well as a missing one.
  expect(sent.filter((called) => called.mock.calls.length > 0)).toEqual(operation ? [account[operation]] : []);
  expect(fakeEngagement.attributes).toEqual({ email: EMAIL, emailValidated: 0 });
});

test('an unknown address is offered a way on below the field, and no second one in a popup', async () => {
  // Uses up the one queued rejection; the next call would succeed again.
  account.triggerEmailLogin.mockRejectedValueOnce(refusal({ error: 'not_valid' }));
  const result = await onSubmitEmail('signin', '', EMAIL, true, true);
  expect(result).toMatchObject({
    isSuccess: false,
    alert: { message: 'common.invalidemail.doesent_exists', statusActionText: 'common.signup' },
  });
  // The popup is built from the same inline plan, whose offer sits in the status and not in a
  // second button.
  expect(navigate).toHaveBeenCalledWith(
    'popup_modal',
    expect.objectContaining({ title: 'auth.email.title.notfound', secondaryButtonTitle: undefined }),
  );
  // The address is noted after the service has accepted it, so a refusal leaves no trace.
  expect(fakeEngagement.attributes).toEqual({});
});

test('an address is confirmed once the member knows, however the alert goes away', async () => {
  const events: string[] = [];
  Emitter.once(EVENT_IDENTITY_DATA_UPDATE, () => events.push('stored'));
  Emitter.once(ON_VERIFY_EMAIl, () => events.push('verified'));
  // Replaced by the promise's resolve function below, which lets the test decide when the alert
  // closes.
  let dismiss = () => {};
  account.raiseAlert.mockReturnValueOnce(
    new Promise<void>((resolve) => {
      dismiss = resolve;
    }),
  );
  const confirmation = onConfirmMail('assoc', '123456', EMAIL);
  // Lets the pending promise steps run until onConfirmMail is held up by the open alert. By then
  // the identity is stored, but ON_VERIFY_EMAIl must still be waiting.
  await new Promise(setImmediate);
  expect(events).toEqual(['stored']);
  dismiss();
  await expect(confirmation).resolves.toBe(true);
  expect(events).toEqual(['stored', 'verified']);
  expect(fakeEngagement.attributes).toEqual({ emailValidated: 1 });
});

test.each([
  ['login', account.confirmLogin, account.triggerEmailLogin],
  ['assoc', account.confirmEmailAssociation, account.triggerEmailAssociation],
])('in place of an expired link, "%s", the member has a new one sent', async (variant, confirm, send) => {
  confirm.mockRejectedValueOnce(refusal({ error: 'expired' }));
  await onConfirmMail(variant, '123456', EMAIL);
  // The retry button comes first because getLinkAlert lists 'auth.button.tryagain' before
  // 'common.ok' for an expired link.
  const [tryAgain] = account.raiseAlert.mock.lastCall[0].options;
  await tryAgain.onPress();
  expect(send).toHaveBeenCalledWith(EMAIL);
  // The last alert confirms the new link. The explanation of the expired one was raised before it.
  expect(account.raiseAlert).toHaveBeenLastCalledWith({ title: 'menu.account.email_sent_title' });
});

test.each([
  ['given', () => onSubmitEmail('signup', '', EMAIL)],
  ['confirmed', () => onConfirmMail('assoc', '123456', EMAIL)],
])('an address is stored with nobody when its member logs out while it is %s', async (_, sends) => {
  // Ends the session after the member has agreed but before the service answers. Both callbacks go
  // through setImmediate, and endSession is queued first.
  account.mayAddContact.mockImplementationOnce(async () => {
    setImmediate(endSession);
    return true;
  });
  // Takes two rounds of setImmediate, so the answer arrives when the session is already over. With
  // an immediate answer the session would still be the same and the address would be stored.
  const answer = () => new Promise((resolve) => setImmediate(() => setImmediate(resolve, { result: user })));
  account.triggerEmailAssociation.mockImplementationOnce(answer);
  account.confirmEmailAssociation.mockImplementationOnce(answer);
  await sends();
  expect(account.dispatchSetIdentityData).not.toHaveBeenCalled();
  expect(account.raiseAlert).not.toHaveBeenCalled();
});

test('a login link ends with the login', async () => {
  const confirmation = onConfirmMail('login', '123456', EMAIL);
  // Gives logIn time to reach its wait for EVENT_LOGIN_DID_FINISH. An event emitted before anybody
  // listens would be lost and the confirmation would never settle.
  await new Promise(setImmediate);
  expect(account.confirmLogin).toHaveBeenCalledWith(EMAIL, 'login_email', '123456');
  expect(account.homepageOnLoginFinish).toHaveBeenCalled();
  Emitter.emit(EVENT_LOGIN_DID_FINISH, true);
  await expect(confirmation).resolves.toBe(true);
});

// 'constructor' is a name that plain objects inherit, so it would be found if the variants were
// ever looked up in an object without an own-property check.
test.each(['signin', 'constructor', ''])('a made-up link, "%s", does nothing', async (variant) => {
  await expect(onConfirmMail(variant, '123456', EMAIL)).resolves.toBeNull();
  expect(fakeEngagement.attributes).toEqual({});
  expect(account.dispatchConfirmLoginSuccess).not.toHaveBeenCalled();
  expect(account.raiseAlert).not.toHaveBeenCalled();
});

// The last row has no error code and expects the message that getLinkAlert keeps for NO_ANSWER.
test.each([
  [refusal({ error: 'not_valid' }), 'auth.email.code.error.title.notvalid', undefined],
  [refusal({ error: 'expired' }), 'auth.phone.code.error.title.expired', undefined],
  [refusal(), 'common.error', 'common.error.server.body'],
])('a refused link is explained: %#', async (failure, title, message) => {
  // After this rejection findOwner asks for the open account. The default getUser rejects as well,
  // so the refusal stands and is explained.
  account.confirmLogin.mockRejectedValueOnce(failure);
  await expect(onConfirmMail('login', '123456', EMAIL)).resolves.toBeNull();
  // The message is compared where a row gives one; the first two rows check the title alone.
  expect(account.raiseAlert).toHaveBeenCalledWith(expect.objectContaining({ title, ...(message && { message }) }));
  expect(account.dispatchConfirmLoginSuccess).not.toHaveBeenCalled();
});
