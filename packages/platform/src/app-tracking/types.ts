/** The operating system's question whether the app may track the person; only iOS asks, elsewhere it counts as granted. */
export interface AppTracking {
  isGranted(): Promise<boolean>;
  request(): Promise<boolean>;
}
