import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import type { Cipher } from './types';

export const cipher: Cipher = {
  async seal(text, key) {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await AESEncryptionKey.import(key));
    return sealed.combined('base64');
  },
  async open(sealed, key) {
    const bytes = await aesDecryptAsync(AESSealedData.fromCombined(sealed), await AESEncryptionKey.import(key));
    return new TextDecoder().decode(bytes);
  },
};
