/*
 * Opens the browser screen through navigation and drives it with fakes for the web view, links,
 * files and sharing. `openPage` mounts the screen, `load` plays a page's navigation, and the
 * checks read what the fakes recorded or which screens are still open. The fakes are shared by the
 * whole module, so they are reset after each test. Together the tests cover addresses, hand-over
 * to other apps, going back, sharing and failed loads.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeSharing } from '#/platform/src/sharing/fake';
import { fakeWebView } from '#/platform/src/web-view/fake';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { configuration } from '#/utils/src/configuration/configuration';
import { openedScreens, openScreen } from '../test/open-screen';

const PAGE = 'https://pages.test/results.pdf';
const openPage = (params: object) => openScreen(Routes.WebviewCard, params);
/**
 * Resolves to whether the web view was allowed to load the address, which the hand-over test
 * checks.
 */
const load = (url: string, event = {}) => act(async () => fakeWebView.load(url, event));
const pressBack = () => fireEvent.press(screen.getByTestId('navigation_back'));

afterEach(() => {
  for (const fake of [fakeDevice, fakeFiles, fakeLinks, fakeSharing, fakeWebView]) fake.reset();
  fakeFeatureFlagClient.flags = {};
});

// "encodedURI/100%" can't be decoded, because no two hex digits follow the percent sign; the text
// after the prefix is then used unchanged.
test.each([
  [PAGE, PAGE],
  [`encodedURI/${encodeURIComponent(PAGE)}`, PAGE],
  ['encodedURI/100%', '100%'],
  ['fromConfig/help.page', 'https://help.test'],
])('%s shows %s', async (uri, shown) => {
  provideContent({ 'help.page': 'https://help.test', 'common.share': 'Share' });
  await openPage({ uri });
  expect(fakeWebView.shown?.uri).toBe(shown);
});

test('only Android needs help with a document', async () => {
  configuration.set('ZELK_DOCUMENT_VIEWER_URL', 'https://viewer.test');
  // The same parameters are used on both platforms, so the difference in the address comes from
  // the device alone.
  const params = { uri: `encodedURI/${encodeURIComponent(PAGE)}`, useAndroidEmbeddedPdfViewer: true };
  await openPage(params);
  expect(fakeWebView.shown?.uri).toBe(PAGE);
  fakeDevice.become({ os: 'android' });
  await openPage(params);
  expect(fakeWebView.shown?.uri).toBe(`https://viewer.test?embedded=true&url=${encodeURIComponent(PAGE)}`);
});

const FALLBACK = 'intent://join?link=https%3A%2F%2Fmeet.test';
// Columns: the address, which links the phone can open, what was opened, and whether the browser
// stays. It leaves when a map or a fallback page has opened in its place, and stays after a mail
// address or an intent that an app took.
test.each([
  ['https://elsewhere.test', true, [], 'stays'],
  ['mailto:care@zelk.invalid', true, ['mailto:care@zelk.invalid'], 'stays'],
  ['maps://?q=pharmacy', true, ['maps://?q=pharmacy'], 'leaves'],
  ['maps://?q=pharmacy', false, [], 'stays'],
  [FALLBACK, true, [FALLBACK], 'stays'],
  [FALLBACK, 'only web pages', ['https://meet.test'], 'leaves'],
  ['intent://join?link=', 'only web pages', [], 'stays'],
])('%s, when apps open it: %s', async (url, opens, opened, outcome) => {
  await openPage({ uri: PAGE });
  // "only web pages" refuses the intent itself but accepts its https fallback, which forces the
  // second way.
  fakeLinks.canOpen = (link) => (opens === 'only web pages' ? link.startsWith('https') : opens === true);
  // Only the https address may load in the web view; the others are held back even when no app
  // opens them.
  expect(await load(url)).toBe(url.startsWith('https'));
  expect(fakeLinks.opened).toEqual(opened);
  expect(openedScreens()).toEqual(outcome === 'leaves' ? [] : [Routes.WebviewCard]);
});

test('back goes through the pages first, and then asks the caller', async () => {
  const onBackPress = jest.fn();
  await openPage({ uri: PAGE, onBackPress });
  await load('https://pages.test/second', { canGoBack: true });
  pressBack();
  // The hardware button has to take the same way as the header's, hence two steps back in total.
  act(() => void handleHardwareBack());
  expect(fakeWebView.wentBack).toBe(2);
  // With no page left to go back to, the press goes to the caller. The screen stays open, as
  // leaving is then the caller's business.
  await load(PAGE, { canGoBack: false });
  pressBack();
  expect(onBackPress).toHaveBeenCalledTimes(1);
  expect(openedScreens()).toEqual([Routes.WebviewCard]);

  // `closeOnBack` skips the page history: `canGoBack` is true, and still the caller is asked, for
  // the second time in this test.
  act(() => NavService.navigate(Routes.WebviewCard, { uri: PAGE, onBackPress, closeOnBack: true }));
  await load('https://pages.test/second', { canGoBack: true });
  pressBack();
  expect(onBackPress).toHaveBeenCalledTimes(2);
});

test('a double tap on back leaves one screen', async () => {
  await openPage({ uri: PAGE });
  act(() => NavService.navigateToNewInstance(Routes.WebviewCard, { uri: PAGE }));
  // Both screens are mounted and each has a back button; the last one belongs to the screen on
  // top.
  const back = screen.getAllByTestId('navigation_back').at(-1);
  // Both presses are in one `act`, so the second arrives before the first has been rendered.
  act(() => {
    fireEvent.press(back!);
    fireEvent.press(back!);
  });
  expect(openedScreens()).toEqual([Routes.WebviewCard]);
});

test('the shared document is that of `uri`, whatever page is shown', async () => {
  fakeFeatureFlagClient.flags = { 'enable-care-plan-lab-share-button': true };
  // The download exists for `uri` alone. Had the button taken the address from `source`, there
  // would be no file to share.
  fakeFiles.downloads.set(PAGE, { text: '%PDF-1.4' });
  const source = { uri: 'https://pages.test/frame', headers: { token: 'x' } };
  await openPage({ uri: PAGE, source, showShareButton: true, showShareButtonTitle: 'Lab results' });
  expect(fakeWebView.shown).toMatchObject(source);
  fireEvent.press(screen.getByRole('button', { name: 'Share' }));
  await waitFor(() => expect(fakeSharing.sharedFiles[0]?.path).toMatch(/Lab results\.pdf$/));
});

// The first case registers no download, so fetching fails; the second succeeds with no content and
// has to end in the same popup.
test.each([
  ['can’t be fetched', undefined],
  ['is empty', { text: '' }],
])('a document that %s is reported and leaves no file', async (_, download) => {
  fakeFeatureFlagClient.flags = { 'enable-care-plan-lab-share-button': true };
  if (download) fakeFiles.downloads.set(PAGE, download);
  await openPage({ uri: PAGE, showShareButton: true });
  fireEvent.press(screen.getByRole('button', { name: 'Share' }));
  await screen.findByText('care.plan.tests.bottom.sheet.view.lab.results.error');
  // Checked after the popup has appeared, since the file is removed before the failure is shown.
  expect(fakeFiles.contents.size).toBe(0);
  fireEvent.press(screen.getByText('common.okay'));
  expect(openedScreens()).toEqual([Routes.WebviewCard]);
});

test('a page that did not load can be tried again or left, also where it brings its own way out', async () => {
  const onError = jest.fn();
  await openPage({ uri: PAGE, onError, showHeader: false });
  // The header is switched off, so there is no back button until the load fails.
  expect(screen.queryByRole('button', { name: /back/i })).toBeNull();
  act(() => fakeWebView.fail());
  expect(screen.getByRole('button', { name: /back/i })).toBeOnTheScreen();
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ url: PAGE }));
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(fakeWebView.reloads).toBe(1);
  expect(screen.queryByText('Try again')).toBeNull();
  // A new load clears the failure, and with it goes the header that had been shown because of it.
  await load(PAGE);
  expect(screen.queryByRole('button', { name: /back/i })).toBeNull();
});
