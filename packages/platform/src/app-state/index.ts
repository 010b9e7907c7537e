import { AppState, type AppStateStatus } from 'react-native';
import type { AppState as AppStateFacility, AppStateName } from './types';

export const appState: AppStateFacility = {
  current: () => nameOf(AppState.currentState),
  addListener: (listener) => AppState.addEventListener('change', (status) => listener(nameOf(status))),
};

/** iOS says "unknown" while it starts the app. */
function nameOf(status: AppStateStatus): AppStateName {
  return status === 'inactive' || status === 'background' ? status : 'active';
}
