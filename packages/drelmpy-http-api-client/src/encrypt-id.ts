import { pki, util } from 'node-forge';
import { random } from '#/platform/src/random';

/** The form of an id that the backend alone can read: RSA with PKCS #1 v1.5, made fit for a path. It differs each time. */
export function encryptId(id: string, publicKey: string): string {
  const key = pki.publicKeyFromPem(publicKey);
  const block = pad(util.encodeUtf8(id), key.n.bitLength() / 8);
  return `e_${util.encode64(key.encrypt(block, 'RAW')).replaceAll('/', '_')}`;
}

/** The library would pad too, but finds no source of good randomness on phones. */
function pad(message: string, length: number): string {
  const filler = random.bytes(length - message.length - 3).map((byte) => byte || 1);
  return `\x00\x02${String.fromCharCode(...filler)}\x00${message}`;
}
