import { LogBox } from 'react-native';

/** Hides a development warning that doesn't apply to this app. */
export function ignoreWarning(start: string): void {
  LogBox.ignoreLogs([start]);
}
