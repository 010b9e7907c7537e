import { files } from '#/platform/src/files';
import { sharedSession } from '#/platform/src/shared-session';
import { inTurn } from '../utils/encryption-manager/in-turn';

const pathOf = (name: string) => `${files.documentsFolder}/${name}`;
/** Whole before it takes the place of the file, which is gone for a moment while they change places. */
const nextOf = (name: string) => `${pathOf(name)}.next`;

/** Where the store is kept: one file a name. An app that is killed while it writes finds the former or the new text. */
export const fileStorage = {
  getItem: (name: string): Promise<string | null> =>
    inTurn(name, async () => {
      for (const path of [pathOf(name), nextOf(name)]) if (await files.exists(path)) return files.readText(path);
      return null;
    }),

  setItem: (name: string, text: string): Promise<void> =>
    inTurn(name, async () => {
      if (sharedSession.isOver()) return;
      await files.writeText(nextOf(name), text);
      await files.move(nextOf(name), pathOf(name));
    }),

  removeItem: (name: string): Promise<void> =>
    inTurn(name, async () => {
      await files.remove(nextOf(name));
      await files.remove(pathOf(name));
    }),
};
