import { contextTypes } from '#/services/src/enumerations/context-types';
import { Routes } from '#/services/src/routes';
import { reportScreenChange } from './report-screen-change';

const route = (name: string, params?: object) => ({ key: name, name, params });
const home = route(Routes.HomeTab);

test.each([
  ['a screen', route(Routes.Offer), home, Routes.Offer],
  ['the first screen', route(Routes.Loader), undefined, Routes.Loader],
  ['a screen with a name of its own', route(Routes.PopupModal, { analyticsScreenName: 'terms' }), home, 'terms'],
  ['the same screen with other parameters', route(Routes.HomeTab, { tab: 1 }), home, undefined],
  ['the chat, which reports itself', route(Routes.AppChat), home, undefined],
  ['a chat with a name of its own', route(Routes.AppChat, { analyticsScreenName: 'triage' }), home, 'triage'],
])('%s', (_, current, previous, reported) => {
  const analytics = { setContext: jest.fn(), trackScreenView: jest.fn() };
  reportScreenChange(current, previous, undefined, analytics);
  const view = { currentScreen: reported, prevScreen: previous ? Routes.HomeTab : '' };
  expect(analytics.trackScreenView.mock.calls).toEqual(reported ? [[reported, view]] : []);
});

test('context and replacement come from the route before the registration', () => {
  const analytics = { setContext: jest.fn(), trackScreenView: jest.fn() };
  const replaceTrack = jest.fn();
  const registered = { context: () => contextTypes.PAYMENTS, replaceTrack };
  reportScreenChange(route(Routes.Offer, { offer: 1 }), home, registered, analytics);
  expect(analytics.setContext).toHaveBeenCalledWith(contextTypes.PAYMENTS);
  expect(replaceTrack).toHaveBeenCalledWith({ offer: 1, currentScreen: Routes.Offer, prevScreen: Routes.HomeTab });
  expect(analytics.trackScreenView).not.toHaveBeenCalled();

  reportScreenChange(route(Routes.Offer, { metadata: { context: contextTypes.CHAT } }), home, registered, analytics);
  expect(analytics.setContext).toHaveBeenLastCalledWith(contextTypes.CHAT);
});
