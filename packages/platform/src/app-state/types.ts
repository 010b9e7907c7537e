import type { Subscription } from '../links/types';

export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppState {
  current(): AppStateName;
  addListener(listener: (state: AppStateName) => void): Subscription;
}
