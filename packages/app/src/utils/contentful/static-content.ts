import { api } from '#/drelmpy-http-api-client/src/api';
import { keyValueStore } from '#/platform/src/key-value-store';
import { NewestRun } from '#/utils/src/async/newest-run';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { contentKeys } from './content-keys';
import { drelmContentful } from './content-store';
import { isRecord } from './localise';

const log = createLogger('app/src/utils/contentful/static-content');
const STORAGE_KEY = '@@DRELM/STATIC_CONTENT';

const fetches = new NewestRun();
resetAtLogout(() => fetches.drop());

/** Fetches the texts that the main backend chooses for the member, uses and stores them. Without them the app goes on. */
export async function fetchStaticContent(): Promise<void> {
  const isNewest = fetches.start();
  const { locale, gender } = drelmContentful;
  try {
    const texts = await api.getStaticContent({ contentKeys, contentContext: { locale, gender } });
    if (!isNewest()) return;
    if (!isRecord(texts)) throw new Error('The backend answered with something else than texts');
    const content = { locale, gender, texts };
    setStaticContentCache(content);
    await keyValueStore.setItem(STORAGE_KEY, JSON.stringify(content));
  } catch (error) {
    log.warn('The static content was not fetched', error);
  }
}

/** Nothing when none is stored or it can't be read. */
export async function getStaticContentFromStorage(): Promise<Record<string, unknown> | undefined> {
  try {
    const content: unknown = JSON.parse((await keyValueStore.getItem(STORAGE_KEY)) ?? 'null');
    return isRecord(content) ? content : undefined;
  } catch (error) {
    log.warn('The stored static content is damaged', error);
    return undefined;
  }
}

/** Uses the content at once, as long as the member's language and gender are those that it was made for. */
export function setStaticContentCache({ locale, gender, texts }: Record<string, unknown>): void {
  if (typeof locale !== 'string' || typeof gender !== 'string' || !isRecord(texts)) return;
  drelmContentful.change({ staticContent: { locale, gender, texts } });
}

/** How many texts the main backend has chosen for the member, by content type. */
export function getStaticContentDataForLogs(): Record<string, number> {
  const types = Object.entries(drelmContentful.staticContent?.texts ?? {});
  return Object.fromEntries(types.map(([type, texts]) => [type, isRecord(texts) ? Object.keys(texts).length : 0]));
}

/** Has the next start fetch it anew. */
export async function clearStaticContentFromStorage(): Promise<void> {
  fetches.drop();
  await keyValueStore.removeItem(STORAGE_KEY);
}
