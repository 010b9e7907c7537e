import { Listeners } from '../listeners';
import type { AppState, AppStateName } from './types';

const listeners = new Listeners<AppStateName>();
let state: AppStateName = 'active';

export const fakeAppState = {
  change(next: AppStateName) {
    state = next;
    listeners.emit(next);
  },
  reset() {
    state = 'active';
    listeners.clear();
  },
};

export const appState: AppState = {
  current: () => state,
  addListener: (listener) => listeners.add(listener),
};
