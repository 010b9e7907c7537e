import '../../routers/test/network';
import '../../registrations/registrations';

import { act, fireEvent, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { PickerScreen } from '#/common-components/src/pickers/picker-screen';
import { setSupportedPickers } from '#/common-components/src/pickers/supported-pickers';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeLayoutDirection } from '#/platform/src/layout-direction/fake';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { configuration } from '#/utils/src/configuration/configuration';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { PartnerType } from '#/wire/src/editions';
import { Themed } from '#/zelkui/src/test/themed';
import { clear } from '../../actions/auth';
import { setUserData } from '../../actions/user/user-actions';
import { network } from '../../routers/test/network';
import { store, workerMiddleware } from '../../store/store';
import { startWorkers } from '../../workers/start-workers';
import { LanguagePicker } from './language-picker';
import { UnitsPicker } from './units-picker';

initMainClient({ baseUrl: 'http://backend.invalid' }, { isBot: false, locale: 'en-US', os: 'ios' });
initAccountServiceClient({ baseUrl: 'http://accounts.invalid' });
startWorkers(workerMiddleware.startListening);
setSupportedPickers({ languagePicker: LanguagePicker, unitsPicker: UnitsPicker });

const App = ({ children }: PropsWithChildren) => (
  <Themed>
    <Provider store={store}>{children}</Provider>
  </Themed>
);
const Home = () => null;
const onItemApproved = jest.fn();

async function open(pickerName: string) {
  await renderApp(
    {
      home: { component: Home },
      [Routes.PickerScreen]: { component: PickerScreen, metadata: { isTransparentModal: true } },
    },
    App,
  );
  provideContent({ 'locales.en-US': 'English', 'locales.es-US': 'Español' });
  act(() => NavService.navigate(Routes.PickerScreen, { pickerName, onItemApproved }));
}

const choose = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await act(async () => fireEvent.press(screen.getByText('Select')));
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  network.reset();
  store.dispatch(clear());
  fakeLayoutDirection.reset();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['another language', 'Español', 'ana', 1, ['/user/ana/profile', '/api/v2/users/me']],
  ['another language before the login', 'Español', undefined, 1, []],
  ['the same language', 'English', 'ana', 0, []],
])('whoever chooses %s', async (_, name, _id, reloads, requests) => {
  store.dispatch(setUserData({ _id }));
  const clearStaticContentFromStorage = jest.fn();
  await open('languagePicker');
  provideService(Ids.Content, { ...provideContent(), clearStaticContentFromStorage });
  await choose(name);
  expect(store.getState().user.settings.locale).toBe(name === 'Español' ? 'es-US' : 'en-US');
  expect([openScreens(), onItemApproved.mock.calls.length]).toEqual([['home'], 1]);
  expect(clearStaticContentFromStorage).toHaveBeenCalled();
  expect(network.requests).toEqual(requests);
  jest.advanceTimersByTime(2500);
  expect(fakeLayoutDirection.reloads).toBe(reloads);
});

test('a language that the account did not take leaves the picker open', async () => {
  store.dispatch(setUserData({ _id: 'ana' }));
  await open('languagePicker');
  network.isDown = true;
  await choose('Español');
  jest.advanceTimersByTime(2500);
  expect([openScreens(), fakeLayoutDirection.reloads]).toEqual([['home', Routes.PickerScreen], 0]);
});

test('partners show imperial units alone, until a flag says otherwise', async () => {
  configuration.set('PARTNER_TYPE', PartnerType.PRAVEL);
  await open('unitsPicker');
  expect(screen.queryByText('Metric (kg, cm)')).toBeNull();
  act(() => fakeFeatureFlagClient.set('hide-units-of-measure-profile-setting', false));
  await choose('Metric (kg, cm)');
  expect(store.getState().user.settings.unit_system).toBe('metric');
  expect([openScreens(), onItemApproved.mock.calls.length]).toEqual([['home'], 1]);
});
