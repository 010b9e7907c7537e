import { EmbeddedPage } from './embedded-page';

const LOGIN = 'http://pages.test/login';
const DONE = 'http://pages.test/done?token=1';

function openPage(refused?: string) {
  const events: string[] = [];
  const log = (name: string) => (event: { url: string }) => events.push(`${name} ${event.url}`);
  const listeners = {
    shouldLoad: (url: string) => url !== refused,
    onLoadStart: log('start'),
    onLoadEnd: log('end'),
    onMessage: ({ data, url }: { data: string; url: string }) => events.push(`${data} from ${url}`),
  };
  const page = new EmbeddedPage('http://app.test', (address) => events.push(`show ${address}`));
  page.open(LOGIN, listeners);
  const report = (url: string, referrer = 'http://pages.test/') =>
    page.receive({ data: { type: 'page-address', url, referrer }, origin: 'http://pages.test' }, listeners);
  return { events, listeners, page, report };
}

test('tells each address once, when it is reported', () => {
  const { events, listeners, page, report } = openPage();
  report(LOGIN);
  page.end(listeners);
  report(DONE);
  page.end(listeners);
  expect(events).toEqual([`start ${LOGIN}`, `end ${LOGIN}`, `start ${DONE}`, `end ${DONE}`]);
});

test.each<[string, (opened: ReturnType<typeof openPage>) => void, boolean]>([
  ['that loads in silence', ({ page, listeners }) => page.end(listeners), true],
  ['that goes on before it has loaded', ({ report }) => report(DONE, 'http://elsewhere.test/'), true],
  ['that goes on and hides itself', ({ report }) => report(DONE, ''), true],
  ['that is shown again', ({ report }) => report(LOGIN, 'http://app.test/'), false],
  ['that the browser has gone back to', ({ report }) => report(DONE, 'http://app.test/'), false],
])('a page %s', (_, act, isUnknown) => {
  const opened = openPage();
  opened.report(LOGIN);
  opened.page.end(opened.listeners);
  opened.events.length = 0;
  act(opened);
  expect(opened.events.includes('start about:blank')).toBe(isUnknown);
});

test('returns from a page that may not load', () => {
  const { events, report } = openPage(DONE);
  report(LOGIN);
  events.length = 0;
  report(DONE);
  expect(events).toEqual([`show ${LOGIN}`]);
});

test.each([
  ['http://elsewhere.test', DONE],
  ['http://pages.te', DONE],
  ['http://pages.test', 'http://pages.test@elsewhere.test/done'],
  ['http://pages.test', 'redurivore://login?token=1'],
  ['null', 'redurivore://login?token=1'],
  ['null', DONE],
])('does not believe a page of %s that claims to be at %s', (origin, url) => {
  const { events, listeners, page } = openPage();
  const shouldLoad = jest.fn(() => true);
  page.receive({ data: { type: 'page-address', url }, origin }, { ...listeners, shouldLoad });
  expect(shouldLoad).not.toHaveBeenCalled();
  expect(events).toEqual([`start ${LOGIN}`]);
});

test('goes back through the pages the person saw, not through redirects', () => {
  const { events, listeners, page, report } = openPage();
  report('http://pages.test/redirected');
  report(DONE);
  events.length = 0;
  page.goBack(listeners);
  page.goBack(listeners);
  expect(events).toEqual(['show http://pages.test/redirected', 'start http://pages.test/redirected']);
});

test('has nothing to go back to once the browser’s own Back has led to its first page', () => {
  const { events, listeners, page, report } = openPage();
  for (const url of [LOGIN, DONE, LOGIN]) report(url);
  events.length = 0;
  page.goBack(listeners);
  expect(events).toEqual([]);
});

test('goes back from a page that the app has opened itself', () => {
  const { events, listeners, page } = openPage();
  page.end(listeners);
  page.open('http://help.test', listeners);
  page.end(listeners);
  events.length = 0;
  page.goBack(listeners);
  expect(events).toEqual([`show ${LOGIN}`, `start ${LOGIN}`]);
});

test('names the origin of a text when the page behind it did not report itself', () => {
  const { events, listeners, page, report } = openPage();
  report(DONE);
  events.length = 0;
  page.receive({ data: 'paid', origin: 'http://pages.test' }, listeners);
  page.receive({ data: 'paid', origin: 'http://elsewhere.test' }, listeners);
  expect(events).toEqual([`paid from ${DONE}`, 'paid from http://elsewhere.test']);
});
