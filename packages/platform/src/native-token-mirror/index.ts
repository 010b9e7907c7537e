import type { NativeTokenMirror } from './types';

/** A browser runs no native code that could want the tokens. */
export const nativeTokenMirror: NativeTokenMirror = {
  isAvailable: false,
  saveTokens: async () => false,
};
