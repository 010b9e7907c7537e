/** A copy of the main token pair for native code: the app's own native module keeps it on Android, the keychain on iOS. */
export interface NativeTokenMirror {
  isAvailable: boolean;
  saveTokens(key: string, json: string): Promise<boolean>;
}
