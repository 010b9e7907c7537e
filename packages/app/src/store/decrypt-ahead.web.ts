import { hexToBytes } from '@noble/ciphers/utils.js';
import { NONCE_LENGTH } from './encrypting-transform';

/**
 * The stored entries, decrypted by the browser's own cipher, which keeps nobody waiting. Those that it can't read stay as
 * they are, and so do all where a page has no cipher because it came without encryption.
 */
export async function decryptAhead(stored: string, secretKey: string): Promise<string> {
  const cipher = globalThis.crypto?.subtle;
  if (!cipher) return stored;
  const readKey = async () => {
    const digest = await cipher.digest('SHA-256', new TextEncoder().encode(secretKey));
    return cipher.importKey('raw', digest, 'AES-GCM', false, ['decrypt']);
  };
  const reading = readKey();

  async function decrypt([name, serialised]: [string, string]): Promise<[string, string]> {
    try {
      const key = await reading;
      const bytes = hexToBytes(JSON.parse(serialised));
      const how = { name: 'AES-GCM', iv: bytes.subarray(0, NONCE_LENGTH) };
      return [name, new TextDecoder().decode(await cipher.decrypt(how, key, bytes.subarray(NONCE_LENGTH)))];
    } catch {
      return [name, serialised];
    }
  }
  const entries: Record<string, string> = JSON.parse(stored);
  return JSON.stringify(Object.fromEntries(await Promise.all(Object.entries(entries).map(decrypt))));
}
