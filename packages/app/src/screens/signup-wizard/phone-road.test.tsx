/*
 * Follows the phone number through its prompt, the code prompt and the end of the wizard, in a
 * rendered app with mocked account services. A login and the linking of a number to an account use
 * different requests, chosen by the mode 'signin' or 'signup', so both pairs are mocked. Several
 * tests hold an answer back, leave the screen and then release it, to prove that late answers
 * change nothing. The last group replaces the timers in order to control the wait before another
 * code.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, configure, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeDevice } from '#/platform/src/device/fake';
import { engagement } from '#/platform/src/engagement/fake';
import { fakeSmsCode, smsCode } from '#/platform/src/sms-code/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { Emitter, EVENT_LOGIN_DID_FINISH } from '#/utils/src/events/events';
import { refusal } from '#/utils/src/signup/test/refusal';
import type { LoginFailure } from '#/wire/src/users';
import { popupScreens } from '#/zelkui/src/popup-screens';
import { Themed } from '#/zelkui/src/test/themed';
import { openHelpPages } from '../../services/login/open-help-pages';
import { navigateToCodePrompt, navigateToPhonePrompt } from '../../services/login/prompt-navigators';
import { rootReducer } from '../../store/root-reducer';
import { setStore } from '../../store/store-holder';
import { SignupLoginWizard } from './signup-login-wizard';

const PHONE = '+16175550111';
// The first to open a prompt loads it.
configure({ asyncUtilTimeout: 20_000 });

const tokens = { access_token: 'a', refresh_token: 'r' };
/**
 * The answer to a linked number, which has to reach the caller's `onDone` whole.
 */
const reply = { result: { login_phone: PHONE } };

Container.registerProvider(Ids.Appboy, () => engagement);
// One store with the real reducer serves all the tests of this file; it is not renewed between
// them.
setStore(configureStore({ reducer: rootReducer }));
// The real function, so the test of a blocked phone can follow it to the web view.
provideService(Ids.Authentication, { openHelpPages });
const account = provideService(Ids.SignupPhoneUtil, {
  triggerPhoneLogin: jest.fn(),
  triggerPhoneAssociation: jest.fn(),
  confirmLogin: jest.fn(),
  confirmPhoneAssociation: jest.fn(),
  dispatchConfirmLoginSuccess: jest.fn(),
  // A plain function and not a mock, like the two further down, so the reset before each test
  // leaves it working.
  mayAddContact: async () => true,
  dispatchSetIdentityData: jest.fn(),
  homepageOnLoginFinish: jest.fn(),
  getAccountCreatedService: () => undefined,
  // The fake hands over the bare text, while the listener takes an object with a `message`.
  addOtpSmsListener: (listener) => void smsCode.listen((message) => listener({ message })),
});

beforeEach(() => {
  // Lets the tests type a number without its country code: "6175550111" is sent as "+16175550111".
  fakeDevice.simCountry = 'US';
  // Clears replies as well as calls, so the default answers have to be set after it.
  jest.resetAllMocks();
  provideContent();
  account.triggerPhoneLogin.mockResolvedValue({});
  account.triggerPhoneAssociation.mockResolvedValue({});
  account.confirmLogin.mockResolvedValue({ ...tokens, identity_tokens: tokens });
  account.confirmPhoneAssociation.mockResolvedValue(reply);
});

const Plain = () => <Text>home</Text>;

/**
 * The web view is replaced by a plain text, since the tests only ask whether its route is open.
 */
async function openApp() {
  const popups = Object.fromEntries(popupScreens.map(({ name, ...popup }) => [name, popup]));
  return renderApp(
    {
      [Routes.HomeTab]: { component: Plain },
      [Routes.SignupLoginWizard]: { component: SignupLoginWizard },
      [Routes.WebviewCard]: { component: Plain },
      ...popups,
    },
    Themed,
  );
}

async function openPhonePrompt(parameters: Parameters<typeof navigateToPhonePrompt>[0]) {
  const app = await openApp();
  act(() => navigateToPhonePrompt(parameters));
  await screen.findByTestId('phone_input');
  return app;
}

/**
 * Starts directly at the code prompt, so no request for a number is recorded before the test
 * begins.
 */
async function openCodePrompt(parameters: Omit<Parameters<typeof navigateToCodePrompt>[0], 'pendingPhone'>) {
  const app = await openApp();
  act(() => navigateToCodePrompt({ pendingPhone: PHONE, ...parameters }));
  await screen.findByTestId('code_input_field');
  return app;
}

const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
const type = (testID: string, text: string) => act(async () => fireEvent.changeText(screen.getByTestId(testID), text));

test('a number is sent once, when it is one, and its code asked for', async () => {
  const { analytics } = await openPhonePrompt({ mode: 'signin' });
  await type('phone_input', '617');
  await press('phone_prompt_next_button');
  expect(screen.getByText('common.invalidphone')).toBeTruthy();
  expect(account.triggerPhoneLogin).not.toHaveBeenCalled();
  // The press is tracked only after the number has passed its check.
  expect(analytics.trackButtonPress).not.toHaveBeenCalled();

  await type('phone_input', '6175550111');
  const next = screen.getByTestId('phone_prompt_next_button');
  // Both presses fall into one `act`, before the screen renders again. A button that is merely
  // disabled by the next render would let the second through, so the submission itself has to
  // refuse it.
  await act(async () => {
    fireEvent.press(next);
    fireEvent.press(next);
  });
  expect(await screen.findByTestId('code_input_field')).toBeTruthy();
  expect(account.triggerPhoneLogin.mock.calls).toEqual([[PHONE, 'sms']]);
});

test('a blocked phone is told so, and led to the help pages', async () => {
  account.triggerPhoneLogin.mockRejectedValue(refusal({ error: 'throttled', reason: 'same_source_request' }));
  await openPhonePrompt({ mode: 'signin', secondary: 'guest' });
  await type('phone_input', '6175550111');
  await press('phone_prompt_next_button');
  // The common start of three keys: the alert's text, the status that stays under the field, and
  // the label of its action.
  const title = 'auth.phone.error.title.throttled.exceed_limit_requests';
  expect(screen.getByText(`${title}.sorry`)).toBeTruthy();
  // The alert is closed first; the status below must outlast it, as it carries the way to the help
  // pages.
  await act(async () => fireEvent.press(screen.getByText('Ok')));

  expect(screen.getByText(`${title}.status`)).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByText(`${title}.contact_support`)));
  expect(openScreens()?.at(-1)).toBe(Routes.WebviewCard);
});

// Each row brings its own way to go back, and both must have the same outcome.
test.each([
  ['hardware back', async () => act(() => void handleHardwareBack())],
  ['the arrow', async () => act(() => fireEvent.press(screen.getByRole('button', { name: 'Back' })))],
])('%s calls the prompt off; a number that is sent meanwhile opens nothing', async (_, goBack) => {
  // Keeps the request open until the prompt has been left. The empty function is only there until
  // the promise puts its resolver in its place.
  let answer = (_reply: object) => {};
  account.triggerPhoneAssociation.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const onCancel = jest.fn();
  await openPhonePrompt({ mode: 'signup', onCancel });
  await type('phone_input', '6175550111');
  await press('phone_prompt_next_button');
  await goBack();
  await act(async () => answer({}));
  expect(openScreens()).toEqual([Routes.HomeTab]);
  // The callback may be reachable by more than one path on the way out, yet the caller must hear
  // of it once.
  expect(onCancel).toHaveBeenCalledTimes(1);
});

// The last column tells whether the same code may be tried again: not when it is wrong or expired,
// but when the attempt was throttled or got no answer. A reason of undefined stands for the
// missing answer.
test.each<[string, LoginFailure | undefined, string, boolean]>([
  ['wrong', { error: 'not_valid' }, 'phone.confirmation.invalidCode', false],
  ['expired', { error: 'expired' }, 'auth.phone.code.error.body.expired', false],
  ['one of too many', { error: 'throttled' }, 'auth.phone.error.body.throttled', true],
  ['stopped by a missing connection', undefined, 'common.error.server.body', true],
])('a code that is %s', async (_, reason, text, canRepeat) => {
  account.confirmLogin.mockRejectedValue(refusal(reason));
  await openCodePrompt({ mode: 'signin' });
  // No button is pressed in these tests: the sixth digit sends the code.
  await type('code_input_field', '111111');
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText('Try again') !== null).toBe(canRepeat);
  // The refused code stays in the field, so it can be corrected or sent once more.
  expect(screen.getByTestId('code_input_field').props.value).toBe('111111');

  // Any edit takes the complaint away, and a single digit is too short to send another request.
  await type('code_input_field', '1');
  expect(screen.queryByText(text)).toBeNull();
  expect(account.dispatchConfirmLoginSuccess).not.toHaveBeenCalled();
});

// The second column is the number of calls to `onDone`: one outside a login flow, none within it.
// The wizard closes in both cases.
test.each([
  [false, 1],
  [true, 0],
])('a confirmed number goes to the caller behind the wizard, in a login flow: %s', async (loginFlow, calls) => {
  // Records which screens are open at the very moment of the callback. Only the home tab may be
  // left, so a caller that navigates from there doesn't do so under the wizard.
  let behind: string[] | undefined;
  const onDone = jest.fn(() => {
    behind = openScreens();
  });
  await openCodePrompt({ mode: 'signup', onDone, loginFlow });
  await type('code_input_field', '123456');
  // Gives `[[reply]]` for one call and an empty list for none.
  expect(onDone.mock.calls).toEqual(Array(calls).fill([reply]));
  expect(behind ?? openScreens()).toEqual([Routes.HomeTab]);
});

// The first wizard is left and a second opened before the first gets its answer. Closing by route
// name alone would hit the second one; the key of the first no longer matches anything.
test('a number that is confirmed after its wizard was left closes no other one', async () => {
  let answer = (_reply: object) => {};
  account.confirmPhoneAssociation.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const onDone = jest.fn();
  await openCodePrompt({ mode: 'signup', onDone });
  await type('code_input_field', '123456');
  act(() => NavService.back());
  act(() => navigateToPhonePrompt({ mode: 'signup' }));
  await act(async () => answer(reply));
  expect(openScreens()).toEqual([Routes.HomeTab, Routes.SignupLoginWizard]);
  expect(onDone).not.toHaveBeenCalled();
});

// An accepted code is not yet a login: `onDone` waits for the event, and runs only if that says
// true. An event with false must not be shown as a wrong code either.
test.each([
  [true, 1],
  [false, 0],
])('a login that ends with %s', async (isLoggedIn, calls) => {
  const onDone = jest.fn();
  await openCodePrompt({ mode: 'signin', onDone });
  await type('code_input_field', '123456');
  await act(async () => Emitter.emit(EVENT_LOGIN_DID_FINISH, isLoggedIn));
  expect(onDone).toHaveBeenCalledTimes(calls);
  expect(screen.queryByText('phone.confirmation.invalidCode')).toBeNull();
});

test('an onboarding that follows a login is not covered by the busy overlay of the prompt', async () => {
  await openCodePrompt({ mode: 'signin' });
  await type('code_input_field', '123456');
  // No event has ended the login, so the prompt is still busy when the next screen opens.
  expect(await screen.findByTestId('activity')).toBeTruthy();
  await act(async () => NavService.navigate(Routes.WebviewCard));
  // Hidden elements are included because the prompt now lies under another screen, where an
  // ordinary query could miss an overlay that is still there.
  expect(screen.queryByTestId('activity', { includeHiddenElements: true })).toBeNull();
});

test('the code of a text message is entered by itself, once, and only while its prompt is open', async () => {
  await openCodePrompt({ mode: 'signin' });
  // The message and the typing bring the same code within one `act`, as when the system fills in
  // the field too. Only one of them may send it.
  await act(async () => {
    fakeSmsCode.receive('123456 is your code');
    fireEvent.changeText(screen.getByTestId('code_input_field'), '123456');
  });
  expect(account.confirmLogin.mock.calls).toEqual([[PHONE, 'login_phone', '123456']]);

  act(() => NavService.back());
  // A second prompt is opened and left again before its message comes, so the count of calls below
  // must stay at one.
  act(() => navigateToCodePrompt({ mode: 'signin', pendingPhone: '+16175550112' }));
  await screen.findByTestId('code_input_field');
  act(() => NavService.back());
  await act(async () => fakeSmsCode.receive('654321 is your code'));
  expect(account.confirmLogin).toHaveBeenCalledTimes(1);
});

describe('another code', () => {
  // `setImmediate` stays real, so work that waits on it goes on without the test moving the clock.
  beforeEach(() => void jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
  afterEach(() => void jest.useRealTimers());

  // Takes seconds, so 29 moves the timers by 29,000 milliseconds. The async form also lets
  // promises run between the timers.
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const canResend = () => screen.queryByTestId('phone.confirmation.send_another_code') !== null;

  test('may be asked for after half a minute, also one that was spent in another app', async () => {
    await openCodePrompt({ mode: 'signup', dialCode: '+1' });
    await type('code_input_field', '12');
    // One second short of the limit; the next step reaches 30 and must bring up the button.
    await pass(29);
    expect(canResend()).toBe(false);
    await pass(1);
    await press('phone.confirmation.send_another_code');
    // A sign-up passes the dial code as a third argument.
    expect(account.triggerPhoneAssociation.mock.calls).toEqual([[PHONE, 'sms', '+1']]);
    // The half-typed "12" belonged to the old code and is cleared, and the wait starts over.
    expect(screen.getByTestId('code_input_field')).toHaveProp('value', '');
    expect(canResend()).toBe(false);

    // Moves the clock without running any timer, as when the app is suspended. After one more
    // second a count of ticks would stand at 1, but the clock shows 61, so the wait has to be
    // measured by the clock.
    jest.setSystemTime(Date.now() + 60_000);
    await pass(1);
    expect(canResend()).toBe(true);
  });

  test('that is refused says why and can be asked for again', async () => {
    account.triggerPhoneLogin.mockRejectedValue(refusal({ error: 'throttled', seconds: 60 }));
    await openCodePrompt({ mode: 'signin' });
    await pass(30);
    await press('phone.confirmation.send_another_code');
    expect(screen.getByText('auth.phone.error.body.throttled')).toBeTruthy();
    // A refused request does not start a new wait.
    expect(canResend()).toBe(true);
  });

  test('that can’t be sent leaves the one that is there, with its other try', async () => {
    account.confirmLogin.mockRejectedValue(refusal(undefined));
    account.triggerPhoneLogin.mockRejectedValue(refusal(undefined));
    await openCodePrompt({ mode: 'signin' });
    // This first attempt fails for want of an answer, which is what offers "Try again".
    await type('code_input_field', '123456');
    await pass(30);
    await press('phone.confirmation.send_another_code');
    // The failed request for another code must leave both the typed code and this button. Pressing
    // it sends the old code a second time, hence the count of two.
    await act(async () => fireEvent.press(screen.getByText('Try again')));
    expect(account.confirmLogin).toHaveBeenCalledTimes(2);
  });
});
