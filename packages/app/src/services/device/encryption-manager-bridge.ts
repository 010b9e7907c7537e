import type { EncryptionManager } from '#/services/src/contracts/encryption-manager';
import { getCredentials, setCredentials } from '../../utils/encryption-manager/credentials';
import { getKey } from '../../utils/encryption-manager/get-key';
import { isAvailable } from '../../utils/encryption-manager/is-available';
import { tokens } from '../../utils/encryption-manager/tokens';

let encryptionPublicKey = '';

/** What the phone keeps secret: tokens, the key of the state store, the backend's public key. */
export class EncryptionManagerBridge implements EncryptionManager {
  readonly isAvailable = isAvailable;
  readonly getCredentials = getCredentials;
  readonly setCredentials = setCredentials;
  readonly getStoreKey = getKey;
  readonly loadSerializedTokens = tokens.loadSerializedTokens;
  readonly deleteSerializedTokens = tokens.deleteSerializedTokens;
  readonly clearTokens = tokens.clearTokens;
  readonly setAccountsTokens = tokens.setAccountsTokens;
  readonly setIdentityTokens = tokens.setIdentityTokens;
  readonly getAccountsTokens = tokens.getAccountsTokens;
  readonly getIdentityTokens = tokens.getIdentityTokens;
  readonly setSerializeTokens = tokens.setSerializeTokens;
  readonly setTokensAndSerialize = tokens.setTokensAndSerialize;
  readonly hasTokens = tokens.hasTokens;

  setEncryptionPublicKey(key: string): void {
    encryptionPublicKey = key;
  }

  getEncryptionPublicKey(): string {
    return encryptionPublicKey;
  }
}
