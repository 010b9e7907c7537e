import { configureStore, createListenerMiddleware, Tuple } from '@reduxjs/toolkit';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type RootState, rootReducer } from './root-reducer';
import { setStore } from './store-holder';

const log = createLogger('app/src/store/store');

/** The workers run on it. One that throws stops neither the others nor itself. */
export const workerMiddleware = createListenerMiddleware<RootState>({
  onError: (error) => log.error('A worker failed', error),
});

/** The app's one global state. Its first state needs the content service: load this module after the registrations. */
export const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(workerMiddleware.middleware),
});

setStore(store);
