import * as mockCrypto from 'node:crypto';
import { cipher as plainCipher } from './fake';
import { cipher } from './index';

/** As Android has it: only parts are taken as text, and the room of the tag stays behind what was opened. */
jest.mock('expo-crypto', () => ({
  AESEncryptionKey: { import: async (key: Uint8Array) => key },
  AESSealedData: {
    fromCombined(combined: unknown) {
      if (!(combined instanceof Uint8Array)) throw new Error('Value is a string, expected an Object');
      return { combined, combinedSize: combined.length, ivSize: 12, tagSize: 16 };
    },
    fromParts(iv: string, ciphertext: string) {
      return this.fromCombined(Buffer.concat([iv, ciphertext].map((part) => Buffer.from(part, 'base64'))));
    },
  },
  async aesDecryptAsync({ combined }: { combined: Uint8Array }, key: Uint8Array) {
    const opening = mockCrypto.createDecipheriv('aes-256-gcm', key, combined.subarray(0, 12));
    opening.setAuthTag(combined.subarray(-16));
    return Buffer.concat([opening.update(combined.subarray(12, -16)), opening.final(), Buffer.alloc(16)]);
  },
}));

test.each(['', '{"name":"Zoë","photo":"/9j/4AAQ"}'])('what was sealed, %j, opens on Android', async (text) => {
  const key = new Uint8Array(32).fill(7);
  expect(await cipher.open(await plainCipher.seal(text, key), key)).toBe(text);
});
