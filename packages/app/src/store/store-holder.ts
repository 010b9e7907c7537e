import type { Store, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './root-reducer';

let held: Store<RootState>;

/** Code that is no screen reaches the store here. The start-up sets it once, before anything is drawn. */
export function setStore(store: Store<RootState>): void {
  held = store;
}

export const getStore = () => held;

export const getState = () => held.getState();

export const dispatch = <Action extends UnknownAction>(action: Action) => held.dispatch(action);
