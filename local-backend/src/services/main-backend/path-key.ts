import { constants, createPrivateKey, createPublicKey, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

// Kept between starts: the running app doesn't fetch the key again when the backend restarts.
const KEY_FILE = join(process.cwd(), 'node_modules/.cache/local-backend/path-key.pem');

let privateKey: string | undefined;

/** With this key the app encrypts the ids that it puts into paths. */
export function publicKey(): string {
  return createPublicKey(loadPrivateKey()).export({ type: 'spki', format: 'pem' }).toString();
}

/** "e_" and base64 with "_" for "/". Each time the same id reads differently. */
export function decryptPathId(segment: string): string {
  const encrypted = Buffer.from(segment.slice(2).replaceAll('_', '/'), 'base64');
  // Node refuses to take off this padding itself: 00 02, random bytes, 00, then the id.
  const padded = privateDecrypt(
    { key: createPrivateKey(loadPrivateKey()), padding: constants.RSA_NO_PADDING },
    encrypted,
  );
  if (padded.readUInt16BE(0) !== 2) throw new Error('Encrypted with another key');
  return padded.subarray(padded.indexOf(0, 2) + 1).toString('utf8');
}

function loadPrivateKey(): string {
  privateKey ??= readKept() ?? createAndKeep();
  return privateKey;
}

function readKept(): string | undefined {
  try {
    return readFileSync(KEY_FILE, 'utf8');
  } catch {
    return undefined;
  }
}

function createAndKeep(): string {
  const created = generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: { type: 'spki', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  });
  mkdirSync(dirname(KEY_FILE), { recursive: true });
  writeFileSync(KEY_FILE, created.privateKey, { mode: 0o600 });
  return created.privateKey;
}
