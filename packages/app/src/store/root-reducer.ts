import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { meFormCache } from '#/me/src/form-cache/me-form-cache';
import { chatsReducer } from './chats/chats-reducer';
import { foregroundFlags } from './foreground-flags';
import { legacyReducer } from './legacy-reducer';
import { mergeRestored, restoreState } from './restore-state';
import { userReducer } from './user/user-reducer';

const combineRootKeys = () =>
  combineReducers({
    user: userReducer,
    chatsNew: chatsReducer,
    meFormCache,
    foregroundFlags,
    chats: legacyReducer,
    presentationMessages: legacyReducer,
    questionLocalState: legacyReducer,
    failedMessage: legacyReducer,
    pendingCredentials: legacyReducer,
    payments: legacyReducer,
    deviceData: legacyReducer,
    ontology: legacyReducer,
  });

type RootReducer = ReturnType<typeof combineRootKeys>;
export type RootState = ReturnType<RootReducer>;

let reduceKeys: RootReducer | undefined;

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  // Combining asks each key for its first state, for which the services must be registered.
  reduceKeys ??= combineRootKeys();
  return reduceKeys(state && restoreState.match(action) ? mergeRestored(state, action.payload) : state, action);
}

/** What becomes of each root key when the app closes. */
const STORAGE: Record<keyof RootState, 'encrypted' | 'plain' | 'memory'> = {
  user: 'encrypted',
  chatsNew: 'encrypted',
  meFormCache: 'encrypted',
  foregroundFlags: 'memory',
  chats: 'encrypted',
  presentationMessages: 'encrypted',
  questionLocalState: 'encrypted',
  failedMessage: 'encrypted',
  pendingCredentials: 'encrypted',
  payments: 'encrypted',
  deviceData: 'plain',
  ontology: 'plain',
};

export const REDUCERS_TO_PERSIST = keysStored('encrypted', 'plain');
export const REDUCERS_TO_ENCRYPT = keysStored('encrypted');

function keysStored(...ways: string[]): string[] {
  return Object.entries(STORAGE)
    .filter(([, way]) => ways.includes(way))
    .map(([key]) => key);
}
