import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import type { Cipher } from './types';

const [NONCE, TAG] = [12, 16];

export const cipher: Cipher = {
  async seal(text, key) {
    const nonce = randomBytes(NONCE);
    const sealing = createCipheriv('aes-256-gcm', key, nonce);
    const sealed = [nonce, sealing.update(text, 'utf8'), sealing.final(), sealing.getAuthTag()];
    return Buffer.concat(sealed).toString('base64');
  },
  async open(sealed, key) {
    const bytes = Buffer.from(sealed, 'base64');
    const opening = createDecipheriv('aes-256-gcm', key, bytes.subarray(0, NONCE));
    opening.setAuthTag(bytes.subarray(-TAG));
    return opening.update(bytes.subarray(NONCE, -TAG), undefined, 'utf8') + opening.final('utf8');
  },
};
