/*
 * Sends links through the controller and checks which handlers acted, by reading the shared
 * `heard` list that the fake handlers fill. The last test follows links that arrive during loading
 * into the recorder and out again by replay. The controller's list of handlers outlives a test, so
 * each one has to start from a cleared state.
 */
import { configureStore } from '@reduxjs/toolkit';
import { fakeLinks } from '#/platform/src/links/fake';
import { provideContent } from '#/services/src/testing/provide-content';
import { rootReducer } from '../../store/root-reducer';
import { getState, setStore } from '../../store/store-holder';
import { AppUrlController, type UrlHandler } from './app-url-controller';
import { hasPendingUrl, pendingUrlRecorder } from './handlers/pending-url-recorder';
import { loadingUrlHandlers } from './handlers/sets/loading';
import { rootUrlHandlers } from './handlers/sets/root';

let heard: string[] = [];

/** Takes the links that hold its name. */
const handler = (name: string, apply?: UrlHandler['apply']): UrlHandler => ({
  // Every link here begins with `zelk`, so a handler of that name takes them all.
  isApplicable: (url) => url.includes(name),
  apply: apply ?? ((url) => heard.push(`${name} ${url}`)),
});
/**
 * Kept as constants because a handler is removed by the same object that was added.
 */
const chat = handler('chat');
const all = handler('zelk');

beforeEach(() => {
  provideContent();
  setStore(configureStore({ reducer: rootReducer }));
  fakeLinks.reset();
  heard = [];
  AppUrlController.removeUrlHandlers([chat, all]);
});

test('every handler that takes a link acts on it, in order and once however often it was added', async () => {
  AppUrlController.addUrlHandlers([chat, all]);
  // Adding them again the other way round changes neither their order nor their number.
  AppUrlController.addUrlHandlers([all, chat]);
  await AppUrlController.onURL({ url: 'zelk://chat' });
  await AppUrlController.onURL({ url: 'zelk://home' });
  AppUrlController.removeUrlHandlers([all]);
  await AppUrlController.onURL({ url: 'zelk://chat/2' });
  expect(heard).toEqual(['chat zelk://chat', 'zelk zelk://chat', 'zelk zelk://home', 'chat zelk://chat/2']);
});

test('a handler that fails, even at once, keeps no other from the link', async () => {
  // It throws before there is any promise, and it stands first, so `chat` being heard shows that
  // the failure stopped nobody.
  const failing = handler('zelk', () => {
    throw new Error('no such chat');
  });
  AppUrlController.addUrlHandlers([failing, chat]);
  await expect(AppUrlController.onURL({ url: 'zelk://chat' })).rejects.toThrow('no such chat');
  // The common setup does not know this handler, so it has to go here.
  AppUrlController.removeUrlHandlers([failing]);
  expect(heard).toEqual(['chat zelk://chat']);
});

// No handler is added in this test, so the result tells of the link and not of anyone taking it.
// The text that is no link comes first, while the flag is still unset.
test('a link marks the app as opened from outside, also when nobody takes it; another text is no link', async () => {
  expect(await AppUrlController.onURL({ url: 'not a link' })).toBe(false);
  expect(getState().foregroundFlags.isAppOpenFromNotification).toBe(false);
  expect(await AppUrlController.onURL({ url: 'zelk://home' })).toBe(true);
  expect(getState().foregroundFlags.isAppOpenFromNotification).toBe(true);
});

test('links that come before the end of the loading wait for the next phase, which gets each of them once', async () => {
  // Has to be set before `configureUrlLinking`, which picks up the link the app was launched with.
  fakeLinks.initialURL = 'zelk://chat/launch';
  AppUrlController.addUrlHandlers(rootUrlHandlers);
  await AppUrlController.configureUrlLinking();
  AppUrlController.addUrlHandlers(loadingUrlHandlers);
  fakeLinks.receive('zelk://chat/loading');
  // The root's list still stands, but the recorder that both lists hold goes.
  AppUrlController.removeUrlHandlers(loadingUrlHandlers);
  // Nothing records any more, so this link turns up in neither replay.
  fakeLinks.receive('zelk://chat/late');

  expect([hasPendingUrl(chat), hasPendingUrl(handler('home'))]).toEqual([true, false]);
  // Takes the loading link during the replay and records it afresh, as a handler does that is not
  // ready for it yet.
  const postponing = handler('loading', (url, parsed) => pendingUrlRecorder.apply(url, parsed));
  await pendingUrlRecorder.replay([chat, postponing]);
  expect(heard).toEqual(['chat zelk://chat/launch', 'chat zelk://chat/loading']);
  await pendingUrlRecorder.replay([chat]);
  // The launch link was used up by the first replay; the postponed one comes back once.
  expect(heard.slice(2)).toEqual(['chat zelk://chat/loading']);
});
