import type { keyValueStore } from '../key-value-store/index';
import type { sharedSession } from './index';

const stored = new Map<string, string>();
const onChange: Array<() => void> = [];

Object.assign(globalThis, {
  navigator: {},
  window: { addEventListener: (_: string, listener: () => void) => onChange.push(listener) },
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem(key: string, value: string) {
      stored.set(key, value);
      for (const listener of onChange) listener();
    },
    removeItem: (key: string) => stored.delete(key),
  },
});

/** Each call is another tab of the same browser. */
function openTab() {
  const onEnd = jest.fn();
  let session: typeof sharedSession;
  let store: typeof keyValueStore;
  jest.isolateModules(() => {
    session = require('./index').sharedSession;
    store = require('../key-value-store/index').keyValueStore;
  });
  session!.onEnd(onEnd);
  return { session: session!, store: store!, onEnd };
}

test('the tab that changes the login goes on; all others hear of it, and keep nothing more', async () => {
  const [first, second] = [openTab(), openTab()];
  await second.store.setItem('draft', 'of the former member');
  first.session.change();
  await first.store.setItem('draft', 'of the next member');
  await second.store.setItem('draft', 'late');
  await second.store.removeItem('draft');
  expect([first.onEnd.mock.calls.length, second.onEnd.mock.calls.length]).toEqual([0, 1]);
  expect(stored.get('draft')).toBe('of the next member');

  // What is over can't end what came after it, and whoever opens a tab now is in the new session.
  second.session.change();
  expect(first.session.isOver()).toBe(false);
  expect(openTab().session.isOver()).toBe(false);
});

test('a tab that heard nothing while its code was loading starts anew, too', () => {
  const tab = openTab();
  const listeners = onChange.splice(0);
  openTab().session.change();
  onChange.push(...listeners);
  const onEnd = jest.fn();
  tab.session.onEnd(onEnd);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
