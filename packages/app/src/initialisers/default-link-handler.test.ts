import { NavService } from '#/navigation/src/nav-service';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { defaultLinkHandler } from './default-link-handler';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
const navigate = jest.spyOn(NavService, 'navigate').mockImplementation();

beforeEach(() => {
  fakeLinks.reset();
  fakeDevice.reset();
  jest.clearAllMocks();
  configuration.set('ZELK_PDF_VIEWER_URL', 'https://viewer.example.com');
  configuration.set('ZELK_FEATURE_IS_BOT', 'false');
});

const PAGE = 'https://example.com/page';
const PDF = 'https://example.com/a b.pdf';
const VIEWER = 'https://viewer.example.com/pdf.js/web/viewer.html?file=';
const PARTNERS_PDF = 'https://pravel.invalid/visit.pdf';

test.each([
  ['a phone number', 'ios', 'tel:+16175550100', {}, 'phone'],
  ['a text message', 'ios', 'sms:+16175550100', {}, 'phone'],
  ['an email address', 'ios', 'mailto:care@example.com', {}, 'phone'],
  ["a page of the product's own website", 'ios', 'https://app.zelk.invalid/my-care', {}, 'phone'],
  ['a web page', 'ios', PAGE, {}, 'browser'],
  ['a PDF on an iPhone', 'ios', PDF, {}, 'browser'],
  ['a PDF on Android', 'android', PDF, {}, 'browser', VIEWER + encodeURIComponent(PDF)],
  [
    'a PDF of which only the type tells',
    'android',
    PAGE,
    { linkContentType: 'application/pdf' },
    'browser',
    VIEWER + encodeURIComponent(PAGE),
  ],
  ["a partner's PDF, which no page may show", 'android', PARTNERS_PDF, {}, 'browser'],
] as const)('%s', async (_, os, link, options, place, address = link) => {
  fakeDevice.become({ os });
  await defaultLinkHandler(link, options);
  const opened = { phone: fakeLinks.opened, browser: fakeLinks.openedInBrowser };
  expect(opened).toEqual({ phone: [], browser: [], [place]: [address] });
  expect(navigate).not.toHaveBeenCalled();
});

test('web pages open in the web view when the caller asks, without a browser and in a run without people', async () => {
  await defaultLinkHandler(PAGE, { useWebview: true });
  fakeLinks.hasBrowser = false;
  await defaultLinkHandler(PAGE, {});
  fakeLinks.hasBrowser = true;
  configuration.set('ZELK_FEATURE_IS_BOT', 'true');
  await defaultLinkHandler(PARTNERS_PDF, {});
  expect(navigate.mock.calls).toEqual([
    ['webview_modal', { uri: PAGE, useAndroidEmbeddedPdfViewer: false }],
    ['webview_modal', { uri: PAGE, useAndroidEmbeddedPdfViewer: false }],
    ['webview_modal', { uri: PARTNERS_PDF, useAndroidEmbeddedPdfViewer: true }],
  ]);
});

test('a number that the phone can not call goes nowhere', async () => {
  fakeLinks.canOpen = () => false;
  await defaultLinkHandler('tel:+16175550100', {});
  expect([fakeLinks.opened, navigate.mock.calls]).toEqual([[], []]);
});
