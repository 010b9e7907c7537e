import type { Store } from '@reduxjs/toolkit';
import { createPersistoid, type PersistConfig, type Persistoid } from 'redux-persist';
import { firstScreen } from '../loader/first-screen';
import type { RootState } from './root-reducer';

/** A run without screens, which a push may start, writes after this long. */
const LONGEST_WAIT = 5000;

let writer: Persistoid | undefined;
/** Until it is called, nothing is written. */
let begin: (() => void) | undefined;
let unsubscribe: (() => void) | undefined;

/**
 * Writes the store as it is, and from then on whenever it changes. Encrypting takes long, so this begins with the first
 * screen, or with the first change that can't wait.
 */
export function startWriting(store: Store<RootState>, config: PersistConfig<RootState>): void {
  const persistoid = createPersistoid(config);
  const write = () => persistoid.update(store.getState());
  const start = () => {
    if (begin !== start) return;
    begin = undefined;
    clearTimeout(timer);
    write();
    unsubscribe = store.subscribe(write);
  };
  const timer = setTimeout(start, LONGEST_WAIT);
  writer = persistoid;
  begin = start;
  void firstScreen.then(start);
}

/** Writes what is pending, and nothing after that. */
export async function stopWriting(): Promise<void> {
  begin?.();
  unsubscribe?.();
  await writeNow();
  writer = undefined;
}

/** Resolves when all changes so far are on the disk; with false in a run that may not write. */
export async function writeNow(): Promise<boolean> {
  begin?.();
  await writer?.flush();
  return !!writer;
}
