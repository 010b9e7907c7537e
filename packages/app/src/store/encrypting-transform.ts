import { gcm } from '@noble/ciphers/aes.js';
import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { createTransform } from 'redux-persist';
import { random } from '#/platform/src/random';

/** Each encrypted entry begins with its nonce. */
export const NONCE_LENGTH = 12;

interface Options {
  secretKey: string;
  /** Told of each entry that can't be decrypted; it is then restored as the text that was stored. */
  onError: (error: unknown) => void;
  /** The root keys that are encrypted. */
  whitelist: string[];
}

export function createEncryptingTransform({ secretKey, onError, whitelist }: Options) {
  const key = sha256(utf8ToBytes(secretKey));

  function encrypt(state: unknown): string {
    const nonce = random.bytes(NONCE_LENGTH);
    return bytesToHex(concatBytes(nonce, gcm(key, nonce).encrypt(utf8ToBytes(JSON.stringify(state)))));
  }

  function decrypt(stored: unknown): unknown {
    // Stored by a build without encryption.
    if (typeof stored !== 'string') return stored;
    try {
      const bytes = hexToBytes(stored);
      const opened = gcm(key, bytes.subarray(0, NONCE_LENGTH)).decrypt(bytes.subarray(NONCE_LENGTH));
      return JSON.parse(bytesToUtf8(opened));
    } catch (error) {
      onError(error);
      return stored;
    }
  }

  return createTransform(encrypt, decrypt, { whitelist });
}
