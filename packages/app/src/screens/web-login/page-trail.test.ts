import { PageTrail } from './page-trail';

const START = 'https://login.test/start';
const DONE = 'https://login.test/done?token=1';
const FOREIGN = 'https://elsewhere.test/';

test.each<[string, string[], string]>([
  ['the start alone', [START, DONE], 'counts'],
  ['a redirect of the start, which Android does not report', [DONE], 'counts'],
  ['the empty page of a new view', ['about:blank', START, DONE], 'counts'],
  ['a trusted redirect, a reload and a step back', [START, 'https://sso.test/', START, START, DONE], 'counts'],
  ['nothing: the view began there', [START], 'means nothing'],
  ['a page of others', [START, FOREIGN, DONE], 'spoilt'],
  ['a page of others, pages ago', [START, FOREIGN, START, 'https://sso.test/', DONE], 'spoilt'],
  ['a page that did not report itself', [START, 'about:blank', START, DONE], 'spoilt'],
  ['an address without a host', [START, 'data:text/html,', DONE], 'spoilt'],
  ['nothing that matters, at a page of others', [START, FOREIGN], 'means nothing'],
  ['what is no address', [START, '', DONE], 'spoilt'],
])('what led there: %s', (_, pages, worth) => {
  const trail = new PageTrail(START, (host) => ['login.test', 'sso.test', ''].includes(host));
  for (const page of pages) trail.arriveAt(page);
  expect(trail.judge(pages.at(-1) ?? '')).toBe(worth);
});
