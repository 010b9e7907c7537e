import type { Store } from '@reduxjs/toolkit';
import { createPersistoid, type PersistConfig, type Persistoid } from 'redux-persist';
import type { RootState } from './root-reducer';

let writer: Persistoid | undefined;
let unsubscribe: (() => void) | undefined;

/** Writes the store as it is, and from then on whenever it changes. */
export function startWriting(store: Store<RootState>, config: PersistConfig<RootState>): void {
  const persistoid = createPersistoid(config);
  const write = () => persistoid.update(store.getState());
  writer = persistoid;
  write();
  unsubscribe = store.subscribe(write);
}

/** Writes what is pending, and nothing after that. */
export async function stopWriting(): Promise<void> {
  unsubscribe?.();
  await writeNow();
  writer = undefined;
}

/** Resolves when all changes so far are on the disk; with false in a run that may not write. */
export async function writeNow(): Promise<boolean> {
  await writer?.flush();
  return !!writer;
}
