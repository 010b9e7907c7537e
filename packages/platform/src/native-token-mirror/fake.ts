import type { NativeTokenMirror } from './types';

export const fakeNativeTokenMirror = {
  saved: new Map<string, string>(),
  /** While set, saving rejects with it. */
  error: undefined as Error | undefined,
  reset() {
    fakeNativeTokenMirror.saved.clear();
    fakeNativeTokenMirror.error = undefined;
    nativeTokenMirror.isAvailable = true;
  },
};

export const nativeTokenMirror: NativeTokenMirror = {
  isAvailable: true,
  async saveTokens(key, json) {
    if (fakeNativeTokenMirror.error) throw fakeNativeTokenMirror.error;
    fakeNativeTokenMirror.saved.set(key, json);
    return true;
  },
};
