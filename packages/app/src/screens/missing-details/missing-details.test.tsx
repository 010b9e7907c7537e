/*
 * Runs the missing-details screen through its WelcomeChat route against a fake backend, date
 * picker and alerts. The helpers open the screen and answer it as a person would; the tests then
 * judge by the store and by which screens are open. They cover a visitor who lacks everything, a
 * member who lacks only the birth date, a logout during the save, and going back.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeDateTimePicker } from '#/platform/src/date-time-picker/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { createAnonymousUser } from '../../services/onboarding/create-anonymous-user';
import { getState } from '../../store/store-holder';
import { logout } from '../../utils/logout/logout';

const SAVE = 'PATCH /main/api/v2/users/me';

async function ask() {
  const onCancel = jest.fn();
  await renderRoute(Routes.WelcomeChat, { initChatData: { type: 'onboarding', subject: 'onboarding' }, onCancel });
  return onCancel;
}

const continueButton = () => screen.getByTestId('missing_details.continue');

async function chooseBirthDate(year: number) {
  await press(screen.getByRole('button', { name: /^Date of birth/ }));
  // Months count from 0, so 5 is June: chooseBirthDate(1990) picks 8 June 1990, which the first
  // test expects back as 1990-06-08.
  await settle(() => fakeDateTimePicker.shown?.onChange(new Date(year, 5, 8)));
}

test('a visitor tells all, and is let in once it is saved', async () => {
  await createAnonymousUser(undefined, () => true);
  await ask();
  fireEvent.changeText(screen.getByLabelText('Name'), 'Rosa 2');
  await press(screen.getByRole('radio', { name: 'Female' }));
  // Relative to today, so the person is ten at most in whatever year the test runs.
  await chooseBirthDate(new Date().getFullYear() - 10);
  expect(screen.getByText('You have to be 18 or older.')).toBeTruthy();
  await chooseBirthDate(1990);
  expect(continueButton()).toBeDisabled();
  // The space at the end is deliberate input: the store must hold "Rosa Lind", which shows that
  // saving trims the name.
  fireEvent.changeText(screen.getByLabelText('Name'), 'Rosa Lind ');
  expect(continueButton()).toBeEnabled();

  // Fails a single time, so the first press leaves the screen open and the retry from the alert
  // gets through.
  backend.fail(SAVE, 'offline', { times: 1 });
  await press(continueButton());
  expect(openScreens()).toContain(Routes.WelcomeChat);
  await settle(() => fakeAlerts.press('Try again'));
  const { name, profile } = getState().user;
  expect({ name, ...profile }).toMatchObject({
    name: 'Rosa Lind',
    gender: 'female',
    dob: expect.stringMatching(/^1990-06-08/),
  });
  expect(openScreens()).toContain(Routes.MainScreenTabsMenu);
});

test('a member is asked only for what their account lacks', async () => {
  await logIn('chloe');
  await ask();
  expect(screen.queryByLabelText('Name')).toBeNull();
  expect(screen.queryByRole('radio')).toBeNull();
  await chooseBirthDate(1992);
  await press(continueButton());
  // Neither was asked for, so this checks that saving the birth date leaves them intact.
  expect(getState().user).toMatchObject({ name: 'Chloe Martin', profile: { gender: 'female' } });
  expect(openScreens()).toContain(Routes.MainScreenTabsMenu);
});

test('an answer that is saved after a logout lets nobody in', async () => {
  await logIn('chloe');
  await ask();
  await chooseBirthDate(1992);
  // Holds the answer back so that the logout falls between request and response. On release,
  // saveDetails finds its session over and neither updates the store nor opens the app.
  const release = backend.hold(SAVE);
  await press(continueButton());
  await settle(logout);
  await release();
  expect(openScreens()?.[0]).toBe(Routes.Welcome);
});

test('whoever goes back has answered nothing', async () => {
  await logIn('chloe');
  const onCancel = await ask();
  await press(screen.getByTestId('navigation_back'));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(openScreens()).toEqual([TEST_ROUTE]);
});
