/** Encrypts with the device's own cipher, which keeps no screen waiting as one in JavaScript would. */
export interface Cipher {
  /** Gives base64. The key has 32 bytes. */
  seal(text: string, key: Uint8Array): Promise<string>;
  /** Rejects what another key has sealed, or what was changed since. */
  open(sealed: string, key: Uint8Array): Promise<string>;
}
