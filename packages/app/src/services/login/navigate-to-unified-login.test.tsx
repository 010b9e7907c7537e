import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { GenericPopup } from '#/zelkui/src/generic-popup/generic-popup';
import { setDefaultLinkHandler } from '#/zelkui/src/links/link-handler';
import { Themed } from '#/zelkui/src/test/themed';
import { clear } from '../../actions/auth';
import { setUserConfig } from '../../actions/user/user-actions';
import { defaultLinkHandler } from '../../initialisers/default-link-handler';
import { noteFirstScreen } from '../../loader/first-screen';
import { store } from '../../store/store';
import { drelmContentful } from '../../utils/contentful/content-store';
import { TOS_SHOWN_VERSION } from '../onboarding/terms-gate';
import { navigateToUnifiedLogin } from './navigate-to-unified-login';

const Plain = () => null;
setDefaultLinkHandler(defaultLinkHandler);
drelmContentful.isComplementaryAvailable = true;

beforeEach(async () => {
  fakeConfiguration.reset();
  fakeKeyValueStore.reset();
  provideContent({ 'common.close.popup': 'Close Pop-up' });
  store.dispatch(clear());
  await renderApp(
    {
      [Routes.Welcome]: { component: Plain },
      [Routes.UnifiedLogin]: { component: Plain },
      [Routes.GenericPopup]: { component: GenericPopup, metadata: { isTransparentModal: true } },
    },
    Themed,
  );
});

const signUp = () => act(async () => void navigateToUnifiedLogin(true));
const accept = () => act(async () => fireEvent.press(screen.getByTestId('tos.accept')));
const setTerms = (version?: string) => act(async () => store.dispatch(setUserConfig({ tos: { version } })));

test.each([
  ['zelk', false, 'redurivore/login'],
  ['wendril', true, 'wendril/sign-up'],
  ['orvane-cresh', false, 'orvane-cresh/login'],
])('%s, signing up: %s', async (edition, isSignUp, page) => {
  fakeConfiguration.switchEdition(edition);
  drelmContentful.locale = 'es-US';
  await act(() => navigateToUnifiedLogin(isSignUp));
  drelmContentful.locale = 'en-US';
  const url = `http://localhost:4000/pages/account-ui/${page}?client=native&language=es_US&lang=es`;
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ url });
});

test('changed terms are asked for until they are accepted, and then no more', async () => {
  fakeKeyValueStore.items.set(TOS_SHOWN_VERSION, '8');
  await setTerms('7');
  const refusals = [
    () => fireEvent.press(screen.getByRole('button', { name: 'Close Pop-up' })),
    () => void handleHardwareBack(),
  ];
  for (const refuse of refusals) {
    await signUp();
    expect(openScreens()).toEqual([Routes.Welcome, Routes.GenericPopup]);
    await act(async () => refuse());
    expect(openScreens()).toEqual([Routes.Welcome]);
    expect(fakeKeyValueStore.items.get(TOS_SHOWN_VERSION)).toBe('8');
  }
  await signUp();
  await accept();
  expect(openScreens()).toEqual([Routes.Welcome, Routes.UnifiedLogin]);

  await act(async () => NavService.back());
  await signUp();
  expect(openScreens()).toEqual([Routes.Welcome, Routes.UnifiedLogin]);
});

test('a version that the backend sends as a number is not asked for again', async () => {
  fakeKeyValueStore.items.set(TOS_SHOWN_VERSION, '7');
  await setTerms(JSON.parse('7'));
  await signUp();
  expect(openScreens()).toEqual([Routes.Welcome, Routes.UnifiedLogin]);
});

test.each([
  ['the version is not known', undefined, undefined],
  ['the acceptance can not be noted', '7', new Error('The disk is full')],
])('whoever accepts goes on, also when %s', async (_, version, error) => {
  await setTerms(version);
  await signUp();
  fakeKeyValueStore.error = error;
  await accept();
  expect(openScreens()).toEqual([Routes.Welcome, Routes.UnifiedLogin]);
  expect(fakeKeyValueStore.items.has(TOS_SHOWN_VERSION)).toBe(false);
});

test('on the first start a document of the terms opens as soon as its address is known', async () => {
  Object.assign(Container.getInstance(Ids.Analytics), { trackUrlPress: async () => {} });
  const texts: Record<string, string> = { 'gdpr.popup.welcome_screen': '[Terms]({{termsUrl}})' };
  provideContent(texts);
  await setTerms('7');
  await act(noteFirstScreen);
  await signUp();
  const link = await screen.findByRole('link', { name: 'Terms' });
  fireEvent.press(link);
  fireEvent.press(link);
  await waitFor(() => expect(fakeAlerts.open).toHaveLength(1));
  expect(fakeLinks.openedInBrowser).toEqual([]);

  texts['welcomepage.terms.url'] = 'https://example.org/terms';
  await act(async () => fakeAlerts.press('Try again'));
  expect(fakeLinks.openedInBrowser).toEqual([expect.stringContaining('https://example.org/terms')]);
});
