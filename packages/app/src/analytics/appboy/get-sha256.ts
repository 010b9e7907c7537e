import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { resetAtLogout } from '#/utils/src/async/session-scope';

const digests = new Map<string, string>();
resetAtLogout(() => digests.clear());

/** In lower-case hexadecimal digits; each text is hashed once a session. */
export function getSha256(text: string | null | undefined): string | null {
  if (!text) return null;
  const digest = digests.get(text) ?? bytesToHex(sha256(utf8ToBytes(text)));
  digests.set(text, digest);
  return digest;
}
