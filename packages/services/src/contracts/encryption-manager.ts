import type { Credentials } from '#/platform/src/secure-storage/types';
import type { RefreshedTokens } from '#/wire/src/users';

/** Implemented in `app/src/services/device/encryption-manager-bridge`. */
export interface EncryptionManager {
  isAvailable(): boolean;
  getCredentials(service: string): Promise<Credentials | false>;
  setCredentials(service: string, userName: string, secret: string): Promise<boolean>;
  getStoreKey(): Promise<{ secretKey: string | null }>;
  loadSerializedTokens(): Promise<void>;
  deleteSerializedTokens(): Promise<void>;
  clearTokens(): Promise<void>;
  setAccountsTokens(accessToken?: string, refreshToken?: string): Promise<void>;
  setIdentityTokens(accessToken?: string, refreshToken?: string): Promise<void>;
  getAccountsTokens(): Partial<RefreshedTokens>;
  getIdentityTokens(): Partial<RefreshedTokens>;
  setSerializeTokens(on: boolean): void;
  /** Resolves when both pairs are written; await it before the app restarts. */
  setTokensAndSerialize(): Promise<void>;
  hasTokens(): boolean;
  setEncryptionPublicKey(key: string): void;
  /** Empty until the loader has fetched it. */
  getEncryptionPublicKey(): string;
}
