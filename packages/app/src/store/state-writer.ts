import type { Store } from '@reduxjs/toolkit';
import { createPersistoid, type PersistConfig, type Persistoid } from 'redux-persist';
import type { RootState } from './root-reducer';

let writer: Persistoid | undefined;

/** Writes the store as it is, and from then on whenever it changes. */
export function startWriting(store: Store<RootState>, config: PersistConfig<RootState>): void {
  const persistoid = createPersistoid(config);
  const write = () => persistoid.update(store.getState());
  writer = persistoid;
  write();
  store.subscribe(write);
}

/** Resolves when all changes so far are on the disk; with false in a run that may not write. */
export async function writeNow(): Promise<boolean> {
  await writer?.flush();
  return !!writer;
}
