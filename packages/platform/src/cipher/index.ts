import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import type { Cipher } from './types';

/** The nonce stands first: 12 bytes, which base64 writes in exactly these. */
const NONCE_LETTERS = 16;

export const cipher: Cipher = {
  async seal(text, key) {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await AESEncryptionKey.import(key));
    return sealed.combined('base64');
  },
  async open(sealed, key) {
    // Android takes base64 in parts only, and gives the text with the tag's empty room behind it.
    const data = AESSealedData.fromParts(sealed.slice(0, NONCE_LETTERS), sealed.slice(NONCE_LETTERS));
    const bytes = await aesDecryptAsync(data, await AESEncryptionKey.import(key));
    return new TextDecoder().decode(bytes.subarray(0, data.combinedSize - data.ivSize - data.tagSize));
  },
};
