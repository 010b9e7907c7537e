import { REHYDRATE } from 'redux-persist';
import { isRecord } from '../utils/contentful/localise';
import { defineAction } from './define-action';

/** What was read from the disk, by root key. An entry that could not be decrypted is still a text. */
export type RestoredState = Record<string, unknown>;

export const restoreState = defineAction(REHYDRATE, (restored: RestoredState) => ({ payload: restored }));

/** Merges one level deep, so that fields which the stored copy doesn't know keep their initial values. */
export function mergeRestored<State extends object>(state: State, restored: RestoredState): State {
  const merged = { ...state };
  for (const [key, current] of Object.entries(state)) {
    const stored = restored[key];
    // No root key holds a text: what comes back as one could not be decrypted.
    if (stored === undefined || typeof stored === 'string') continue;
    // Anything else but a record in the place of one is damaged.
    if (!isRecord(current)) Object.assign(merged, { [key]: stored });
    else if (isRecord(stored)) Object.assign(merged, { [key]: { ...current, ...stored } });
  }
  return merged;
}
