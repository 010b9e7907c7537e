import { Listeners } from '../listeners';
import { tabStorage } from '../page-storage';
import { sharedSession } from '../shared-session/index';
import { GoneError } from './gone-error';
import type { AppCode } from './types';

type Load = (path: string) => Promise<void>;
declare global {
  var __loadBundleAsync: Load;
}

const LEFT_RELEASE = 'left-release';
/** The page's own scripts are named by their content. */
const release = [...document.scripts].map(({ src }) => src).join(' ');

const listeners = new Listeners<void>();
const gone = new Set<string>();
const typedIn = new WeakSet<EventTarget>();
let isReloading = false;

document.addEventListener('input', ({ target }) => target && typedIn.add(target), true);

/** Everything that the app imports late comes this way. */
const load = globalThis.__loadBundleAsync;
globalThis.__loadBundleAsync = async (path) => {
  const address = new URL(path, location.origin).href;
  if (!gone.has(address) && !(await isLoaded(address, () => load(path)))) gone.add(address);
  if (!gone.has(address)) return;
  listeners.emit();
  throw new GoneError(`The host has no script ${path}`);
};

/** False when the host has it no more; rejects when the network or the host fails. */
async function isLoaded(address: string, run: () => Promise<void>): Promise<boolean> {
  let isScript = true;
  // Many hosts answer an unknown address with the start page, which a browser takes for a script that is full of mistakes.
  const onError = (event: ErrorEvent) => {
    if (event.filename !== address || !(event.error instanceof SyntaxError)) return;
    isScript = false;
    event.preventDefault();
  };
  window.addEventListener('error', onError);
  try {
    await run();
    return isScript;
  } catch (error) {
    const { ok, status, headers } = await fetch(address, { cache: 'no-store' }).catch(() => Promise.reject(error));
    if (status >= 500 || (ok && headers.get('content-type')?.includes('javascript'))) throw error;
    return false;
  } finally {
    window.removeEventListener('error', onError);
  }
}

export const appCode: AppCode = {
  onGone(listener) {
    if (gone.size > 0) listener();
    return listeners.add(listener);
  },
  reload() {
    isReloading = true;
    tabStorage.setItem(LEFT_RELEASE, release);
    sharedSession.continueAfterReload();
    location.reload();
  },
  reloadOnce() {
    if (isReloading) return true;
    const mayLoop = tabStorage.getItem(LEFT_RELEASE) === release || !tabStorage.setItem(LEFT_RELEASE, release);
    if (!mayLoop) appCode.reload();
    return !mayLoop;
  },
  hasTypedText: () =>
    [...document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('input, textarea')].some(
      (field) => typedIn.has(field) && field.value,
    ),
};
