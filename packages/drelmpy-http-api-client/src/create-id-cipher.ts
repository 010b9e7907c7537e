// The whole library would come with certificates and a connection of its own.
import 'node-forge/lib/pem';
import 'node-forge/lib/rsa';

import { asn1, pem, pki, util } from 'node-forge/lib/forge';
import { random } from '#/platform/src/random';

/**
 * Makes the form of an id that the owner of the key alone can read: RSA with PKCS #1 v1.5, made fit for a path. The same
 * id comes out differently each time.
 */
export function createIdCipher(publicKey: string): (id: string) => string {
  const key = pki.publicKeyFromAsn1(asn1.fromDer(pem.decode(publicKey)[0]?.body ?? ''));
  const length = key.n.bitLength() / 8;
  return (id) => `e_${util.encode64(key.encrypt(pad(util.encodeUtf8(id), length), 'RAW')).replaceAll('/', '_')}`;
}

/** The library would pad too, but finds no source of good randomness on phones. */
function pad(message: string, length: number): string {
  const filler = random.bytes(length - message.length - 3).map((byte) => byte || 1);
  return `\x00\x02${String.fromCharCode(...filler)}\x00${message}`;
}
