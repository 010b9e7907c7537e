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
  const page = new EmbeddedPage((address) => events.push(`show ${address}`));
  page.open(LOGIN, listeners);
  const report = (url: string) =>
    page.receive({ data: { type: 'page-address', url }, origin: 'http://pages.test' }, listeners);
  return { events, listeners, page, report };
}

test('tells each address once it is reported, and a silent page when its frame has loaded', () => {
  const { events, listeners, page, report } = openPage();
  page.end(listeners);
  report(DONE);
  page.end(listeners);
  expect(events).toEqual([`start ${LOGIN}`, `end ${LOGIN}`, `start ${DONE}`, `end ${DONE}`]);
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
