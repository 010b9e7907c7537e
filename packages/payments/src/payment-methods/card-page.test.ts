/**
 * @jest-environment jsdom
 */

import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { createCardPage } from './card-page';

const posted = jest.fn();
let frame: HTMLIFrameElement | undefined;
let script: string;

beforeAll(() => {
  provideService(Ids.Vezodadev, {
    cardFrameUrl: 'https://cards.test/entry?theme=1',
    getInstamedAccountName: () => 'clinic "A"',
  });
  provideService(Ids.Content, { locale: 'es-US', getString: () => 'Agregue <una> tarjeta' });
  document.documentElement.innerHTML = createCardPage();
  [frame] = document.getElementsByTagName('iframe');
  script = document.querySelector('script')?.textContent ?? '';
  document.head.append(Object.assign(document.createElement('script'), { textContent: script }));
});

beforeEach(() => {
  posted.mockReset();
  Object.assign(window, { ReactNativeWebView: { postMessage: posted } });
});

test('the processor’s frame is told the account and the language', () => {
  expect(frame?.src).toBe('https://cards.test/entry?theme=1&account=clinic+%22A%22&lang=es');
  expect(frame?.title).toBe('Agregue <una> tarjeta');
});

test('a browser’s policy lets this script run, and no other inline one', () => {
  const policy = readFileSync('public/index.html', 'utf8').match(/script-src ([^;]*)/)?.[1];
  const hash = createHash('sha256').update(script).digest('base64');
  expect(policy?.split(' ')).toEqual(["'self'", "'wasm-unsafe-eval'", `'sha256-${hash}'`]);
});

test('only what the processor’s own page says of a card reaches the app', () => {
  const post = (data: unknown, origin = 'https://cards.test', source = frame?.contentWindow) =>
    window.dispatchEvent(new MessageEvent('message', { data, origin, source }));
  const card = { Token: 'token-4242', ExpDate: '0427' };
  post(card, 'https://elsewhere.test');
  post(card, 'https://cards.test', window);
  for (const chatter of [null, 'loaded', { height: 300 }]) post(chatter);
  expect(posted).not.toHaveBeenCalled();
  post(card);
  post('Cancelled');
  expect(posted.mock.calls).toEqual([['{"Token":"token-4242","ExpDate":"0427"}'], ['Cancelled']]);
});
