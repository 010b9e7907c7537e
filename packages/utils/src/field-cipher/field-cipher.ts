// The local backend imports this module too, so it may import nothing that needs a phone.
import { gcm } from '@noble/ciphers/aes.js';
import { sha256 } from '@noble/hashes/sha2.js';

const VERSION = 'v1.';
const NONCE_LENGTH = 12;

/** Makes a field of a patient's record unreadable without the id. The nonce is 12 random bytes, new for each text. */
export function sealField(text: string, id: string, nonce: Uint8Array): string {
  const sealed = gcm(keyOf(id), nonce).encrypt(new TextEncoder().encode(text));
  return VERSION + btoa(Array.from([...nonce, ...sealed], (byte) => String.fromCharCode(byte)).join(''));
}

/** Throws when the text was sealed with another id, or changed since. */
export function decrypt(text: string, id: string): string {
  if (!text.startsWith(VERSION)) throw new Error('This is no encrypted field');
  const bytes = Uint8Array.from(atob(text.slice(VERSION.length)), (character) => character.charCodeAt(0));
  const opened = gcm(keyOf(id), bytes.slice(0, NONCE_LENGTH)).decrypt(bytes.slice(NONCE_LENGTH));
  return new TextDecoder().decode(opened);
}

function keyOf(id: string): Uint8Array {
  return sha256(new TextEncoder().encode(`drelm-field:${id}`));
}
