import { appState } from '#/platform/src/app-state';
import { keyValueStore } from '#/platform/src/key-value-store';
import { random } from '#/platform/src/random';
import { Emitter, EVENT_SESSION_CREATED } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/analytics/background/analytics-session');
const STORAGE_KEY = '@@Drelm/Session/session';
const LONGEST_PAUSE = 5 * 60 * 1000;

/** One visit to the app, as analytics count them. Times are written as dates print themselves, to the second. */
interface Session {
  id: string;
  startTime: string;
  /** When the app last went to the background. */
  pauseTime?: string;
}

let current: Session | undefined;

export const analyticsSession = {
  /** The present session and its length in seconds; the first call of a run starts one. */
  get(): Session & { length: number } {
    const session = current ?? start();
    return { ...session, length: (Date.now() - Date.parse(session.startTime)) / 1000 };
  },
};

function start(): Session {
  const session = { id: random.uuid(), startTime: String(new Date()) };
  // Listeners report the new session at once, so it has to be the present one before they hear of it.
  current = session;
  store();
  Emitter.emit(EVENT_SESSION_CREATED);
  return session;
}

appState.addListener((state) => {
  if (state === 'background') {
    if (current) current = { ...current, pauseTime: String(new Date()) };
    store();
  }
  if (state === 'active' && current?.pauseTime && Date.now() - Date.parse(current.pauseTime) > LONGEST_PAUSE) start();
});

function store(): void {
  keyValueStore
    .setItem(STORAGE_KEY, JSON.stringify(current ?? null))
    .catch((error) => log.error('The analytics session could not be stored', error));
}
