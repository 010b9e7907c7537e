import { act, fireEvent, screen } from '@testing-library/react-native';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeDateTimePicker } from '#/platform/src/date-time-picker/fake';
import { engagement } from '#/platform/src/engagement/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { endSession } from '#/utils/src/async/session-scope';
import type { User } from '#/wire/src/users';
import { Themed } from '#/zelkui/src/test/themed';
import { clear } from '../../actions/auth';
import { setUserData } from '../../actions/user/user-actions';
import { network } from '../../routers/test/network';
import { provideLoginService } from '../../services/live-services';
import { store } from '../../store/store';
import { MissingDetailsScreen } from './missing-details-screen';

const SAVE = '/api/v2/users/me';
const Plain = () => null;
const root = { login: jest.fn(), logout: jest.fn() };
provideLoginService(root);
Container.registerProvider(Ids.Appboy, () => engagement);
initMainClient({ baseUrl: 'http://backend.invalid' }, { isBot: false, locale: 'en-US', os: 'ios' });

beforeEach(() => {
  jest.clearAllMocks();
  network.reset();
  fakeAlerts.reset();
  provideContent();
  store.dispatch(clear());
});

async function ask(user: Partial<User>) {
  const onCancel = jest.fn();
  store.dispatch(setUserData(user));
  await renderApp(
    { [Routes.Welcome]: { component: Plain }, [Routes.WelcomeChat]: { component: MissingDetailsScreen } },
    Themed,
  );
  provideService(Ids.Analytics, {
    setContext: () => {},
    trackFunnelEvent: async () => {},
    trackScreenView: async () => {},
  });
  await act(async () => NavService.navigate(Routes.WelcomeChat, { onCancel }));
  return onCancel;
}

const pressContinue = () => act(async () => fireEvent.press(screen.getByTestId('missing_details.continue')));
const isReady = () => !screen.getByTestId('missing_details.continue').props.accessibilityState?.disabled;

async function chooseBirthDate(year: number) {
  await act(async () => fireEvent.press(screen.getByRole('button', { name: /^Date of birth/ })));
  await act(async () => fakeDateTimePicker.shown?.onChange(new Date(year, 5, 8)));
}

test('a visitor tells all, and is let in once it is saved', async () => {
  await ask({ _id: 'visitor', name: null, profile: {} });
  await act(async () => fireEvent.changeText(screen.getByLabelText('Name'), 'Rosa 2'));
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: 'Female' })));
  await chooseBirthDate(new Date().getFullYear() - 10);
  expect(screen.getByText('You have to be 18 or older.')).toBeTruthy();
  await chooseBirthDate(1990);
  expect(isReady()).toBe(false);
  await act(async () => fireEvent.changeText(screen.getByLabelText('Name'), 'Rosa Lind '));
  expect(isReady()).toBe(true);

  network.isDown = true;
  await pressContinue();
  expect(root.login).not.toHaveBeenCalled();
  network.isDown = false;
  await act(async () => fakeAlerts.press('Try again'));
  const { name, profile } = store.getState().user;
  expect({ name, ...profile }).toMatchObject({
    name: 'Rosa Lind',
    gender: 'female',
    dob: expect.stringMatching(/^1990-06-08/),
  });
  expect(root.login).toHaveBeenCalledTimes(1);
});

test('a member is asked only for what their account lacks', async () => {
  await ask({ _id: 'chloe', name: 'Chloe Martin', profile: { gender: 'female' } });
  expect(screen.queryByLabelText('Name')).toBeNull();
  expect(screen.queryByRole('radio')).toBeNull();
  await chooseBirthDate(1992);
  await pressContinue();
  expect(store.getState().user).toMatchObject({ name: 'Chloe Martin', profile: { gender: 'female' } });
  expect(root.login).toHaveBeenCalledTimes(1);
});

test('an answer that is saved after a logout lets nobody in', async () => {
  await ask({ _id: 'chloe', name: 'Chloe Martin', profile: { gender: 'female' } });
  await chooseBirthDate(1992);
  const release = network.hold(SAVE);
  await pressContinue();
  endSession();
  await act(async () => release());
  expect(root.login).not.toHaveBeenCalled();
});

test('whoever goes back has answered nothing', async () => {
  const onCancel = await ask({ _id: 'chloe', name: 'Chloe Martin', profile: {} });
  await act(async () => fireEvent.press(screen.getByTestId('navigation_back')));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(openScreens()).toEqual([Routes.Welcome]);
});
