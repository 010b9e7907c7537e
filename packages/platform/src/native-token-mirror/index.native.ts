import { setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } from 'expo-secure-store';
import { NativeModules, Platform } from 'react-native';
import type { NativeTokenMirror } from './types';

const module: { saveTokens(key: string, json: string): Promise<boolean> } | undefined =
  NativeModules.VosselTokensManager;

export const nativeTokenMirror: NativeTokenMirror =
  Platform.OS === 'ios'
    ? {
        isAvailable: true,
        async saveTokens(key, json) {
          await setItemAsync(key, json, { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY });
          return true;
        },
      }
    : {
        isAvailable: !!module,
        saveTokens: async (key, json) => (await module?.saveTokens(key, json)) ?? false,
      };
