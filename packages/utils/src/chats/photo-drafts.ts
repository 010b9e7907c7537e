import { files } from '#/platform/src/files';
import { createLogger } from '../logging/create-logger';

const log = createLogger('utils/src/chats/photo-drafts');

const FOLDER = `${files.documentsFolder}/photo-drafts`;

/** One after the other, or what is removed could take along what was kept since. */
let last: Promise<unknown> = Promise.resolve();

function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const run = last.then(step);
  last = run.catch(() => undefined);
  return run;
}

/** Keeps what was entered together with photos, for which the key-value store of some phones has no room. */
export function keepPhotoDraft(id: string, entered: object | undefined): void {
  const path = pathOf(id);
  inTurn(() => (entered ? files.writeText(path, JSON.stringify(entered)) : files.remove(path))).catch((error) =>
    log.warn('A photo could not be kept', error),
  );
}

export function readPhotoDraft<Entered extends object>(id: string): Promise<Entered | undefined> {
  return inTurn(async () => {
    const path = pathOf(id);
    return (await files.exists(path)) ? JSON.parse(await files.readText(path)) : undefined;
  }).catch((error) => {
    log.warn('A photo could not be read again', error);
    return undefined;
  });
}

export const forgetPhotoDrafts = (): Promise<void> => inTurn(() => files.remove(FOLDER));

const pathOf = (id: string) => `${FOLDER}/${id.replaceAll(/[^\w-]/g, '-')}`;
