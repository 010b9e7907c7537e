/*
 * Drives the e-mail prompts through a rendered app with working navigation, while the services
 * that would send requests are replaced by mocks. Each test opens a prompt by its navigator, types
 * and presses by test id, and then looks at the visible text, the open screens and the recorded
 * calls. The mocks are shared by the whole file, so their default replies are set anew before each
 * test. Most failures are queued for one call only, which lets the same test go on to a successful
 * second try.
 */
import { act, configure, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { engagement } from '#/platform/src/engagement/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { Emitter, EVENT_LOGIN_DID_FINISH } from '#/utils/src/events/events';
import { refusal } from '#/utils/src/signup/test/refusal';
import { popupScreens } from '#/zelkui/src/popup-screens';
import { Themed } from '#/zelkui/src/test/themed';
import {
  navigateToEmailConfirmation,
  navigateToEmailPasswordPrompt,
  navigateToEmailPrompt,
  navigateToResetPasswordPrompt,
} from '../../services/login/prompt-navigators';
import { SignupLoginWizard } from './signup-login-wizard';

const EMAIL = 'ben@example.com';
// The first to open a prompt loads it.
configure({ asyncUtilTimeout: 20_000 });

/**
 * Serves both as the tokens of the login reply and, nested under `identity_tokens`, as those of
 * the identity.
 */
const tokens = { access_token: 'a', refresh_token: 'r' };

Container.registerProvider(Ids.Appboy, () => engagement);
const mail = provideService(Ids.SignupEmailUtil, { triggerEmailLogin: jest.fn() });
/**
 * The last entry is the real navigator and not a mock, so a reset that succeeds opens the actual
 * confirmation, whose text the tests look for.
 */
const authentication = provideService(Ids.Authentication, {
  triggerEmailPasswordLogin: jest.fn(),
  triggerResetPassword: jest.fn(),
  dispatchConfirmLoginSuccess: jest.fn(),
  homepageOnLoginFinish: jest.fn(),
  navigateToEmailConfirmation,
});

beforeEach(() => {
  // Has to come first: it also removes the mocks' replies, so after the lines below it would leave
  // them returning undefined.
  jest.resetAllMocks();
  // Only this key gets a text, to make the address visible on the confirmation. Others show up as
  // the key itself, such as "common.invalidemail".
  provideContent({ 'auth.signin.email.verify.explain': 'Sent to {{email}}' });
  fakeLinks.reset();
  mail.triggerEmailLogin.mockResolvedValue({});
  authentication.triggerEmailPasswordLogin.mockResolvedValue({ ...tokens, identity_tokens: tokens });
  authentication.triggerResetPassword.mockResolvedValue({});
});

const Plain = () => <Text>home</Text>;

/**
 * Resolves once the element with the given id is there, and returns the rendered app for tests
 * that need its analytics.
 */
async function openPrompt(open: () => void, testID: string) {
  // The list becomes a record by name, the form in which the other screens are passed, so that
  // alerts have a route to open on.
  const popups = Object.fromEntries(popupScreens.map(({ name, ...popup }) => [name, popup]));
  const app = await renderApp(
    {
      [Routes.HomeTab]: { component: Plain },
      [Routes.SignupLoginWizard]: { component: SignupLoginWizard },
      ...popups,
    },
    Themed,
  );
  act(open);
  await screen.findByTestId(testID);
  return app;
}

/**
 * The async `act` lets promises that the press has started settle, so a test can check the outcome
 * on its next line.
 */
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
const type = (testID: string, text: string) => act(async () => fireEvent.changeText(screen.getByTestId(testID), text));

test('an address is sent without the blanks around it, and the mailbox offered', async () => {
  await openPrompt(() => navigateToEmailPrompt({ mode: 'signin' }), 'login.email.input');
  // The field is still empty here, which counts as an invalid address.
  await press('login.next.button');
  expect(screen.getByText('common.invalidemail')).toBeTruthy();
  expect(mail.triggerEmailLogin).not.toHaveBeenCalled();

  await type('login.email.input', ` ${EMAIL} `);
  await press('login.next.button');
  // Comparing the whole list of calls proves two things at once: a single request, and an address
  // without its blanks.
  expect(mail.triggerEmailLogin.mock.calls).toEqual([[EMAIL]]);
  expect(await screen.findByText(`Sent to ${EMAIL}`)).toBeTruthy();
  // Only the link goes on from here.
  expect(screen.queryByText('Next')).toBeNull();

  fakeLinks.hasMailApp = false;
  await press('signup.emailConfirmation.openMailbox.button');
  expect(screen.getByText('auth.email.open_email_app.error')).toBeTruthy();
});

/**
 * Fills in the form without sending it. The blanks around the password are deliberate input for
 * the check that they are kept.
 */
async function openPasswordPrompt(parameters: Parameters<typeof navigateToEmailPasswordPrompt>[0]) {
  await openPrompt(() => navigateToEmailPasswordPrompt(parameters), 'login_with_password.email');
  await type('login_with_password.email', EMAIL);
  await type('login_with_password.passsword', ' blue ');
}

// Each row holds the reason of the refusal, the text it must show and, where there is one, the
// label of the offered action. The undefined reason gives the general server text.
test.each([
  [{ error: 'email_not_found' }, 'common.invalidemail.doesent_exists', 'common.signup.new_user'],
  [{ error: 'login_failed' }, 'auth.signin.password.problem_signin', undefined],
  [{ error: 'throttled' }, 'auth.email.error.title.throttled', undefined],
  [undefined, 'common.error.server.body', undefined],
])('a login that fails with %j can be tried again', async (reason, text, action) => {
  // Refuses the first call only; the second press gets the default reply and succeeds.
  authentication.triggerEmailPasswordLogin.mockRejectedValueOnce(refusal(reason));
  await openPasswordPrompt({ mode: 'signin', secondary: 'guest' });
  await press('login.email_password.next.button');
  expect(screen.getByText(text)).toBeTruthy();
  if (action) expect(screen.getByText(action)).toBeTruthy();

  await press('login.email_password.next.button');
  expect(authentication.triggerEmailPasswordLogin).toHaveBeenLastCalledWith(EMAIL, ' blue ');
  expect(authentication.dispatchConfirmLoginSuccess).toHaveBeenCalledTimes(1);
  // The login was accepted but has not finished, so this press must send nothing. The count stays
  // at two: the refused call and the accepted one.
  await press('login.email_password.next.button');
  await act(async () => Emitter.emit(EVENT_LOGIN_DID_FINISH, false));
  expect(authentication.triggerEmailPasswordLogin).toHaveBeenCalledTimes(2);
});

test('a password outside a login leaves the form usable', async () => {
  await openPasswordPrompt({ mode: 'signup' });
  await press('login.email_password.next.button');
  expect(authentication.triggerEmailPasswordLogin).not.toHaveBeenCalled();
  // The press must not leave the form busy, although no request was made that could end it.
  expect(screen.getByTestId('login.email_password.next.button')).toBeEnabled();
});

test('an account without a password gets one by e-mail', async () => {
  authentication.triggerEmailPasswordLogin.mockRejectedValueOnce(refusal({ error: 'email_verified_no_password' }));
  await openPasswordPrompt({ mode: 'signin' });
  await press('login.email_password.next.button');
  // The label can be on the screen more than once, so the first match is pressed.
  await act(async () => fireEvent.press(screen.getAllByText('auth.signin.password.set_password')[0]!));
  expect(authentication.triggerResetPassword).toHaveBeenCalledWith(EMAIL);
  expect(await screen.findByText(`Sent to ${EMAIL}`)).toBeTruthy();
});

test('an e-mail that is sent after its prompt was left opens nothing', async () => {
  let answer = (_reply: object) => {};
  // The promise stays open until the test calls `answer`. Its executor runs at once, so `answer`
  // is already the real resolver when the prompt asks.
  authentication.triggerResetPassword.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await openPrompt(
    () => navigateToResetPasswordPrompt({ mode: 'signin', email: EMAIL }),
    'login.reset_password.next.button',
  );
  await press('login.reset_password.next.button');
  // Leaving before the answer comes is the point of the test; in the other order the confirmation
  // would open rightly.
  act(() => NavService.back());
  await act(async () => answer({}));
  expect(openScreens()).toEqual([Routes.HomeTab]);
});

// The mocks can be named in the table, which is built before any test runs, because a reset clears
// them in place and keeps the same functions.
test.each([
  ['login.reset_password.next.button', authentication.triggerResetPassword, 'login'],
  ['login.email_password.Secondary', mail.triggerEmailLogin, 'reset'],
])('%s sends an e-mail to the address of the login form', async (button, request, context) => {
  const { analytics } = await openPrompt(
    () => navigateToResetPasswordPrompt({ mode: 'signin', email: ` ${EMAIL}` }),
    'login_with_password.email',
  );
  // The refusal must leave the prompt usable, so the same button is pressed again below and then
  // gets the default reply.
  request.mockRejectedValueOnce(refusal({ error: 'throttled' }));
  await press(button);
  expect(screen.getByText(/^auth\.email\.error\./)).toBeTruthy();

  await press(button);
  // Both tries carry the address without the leading blank it was opened with.
  expect(request.mock.calls).toEqual([[EMAIL], [EMAIL]]);
  expect(await screen.findByText(`Sent to ${EMAIL}`)).toBeTruthy();
  expect(analytics.setContext).toHaveBeenCalledWith(context);
});
