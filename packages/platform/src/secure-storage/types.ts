export interface Credentials {
  username: string;
  password: string;
}

/** The phone's keychain or keystore, one entry a server name. */
export interface SecureStorage {
  /** `undefined` only when there is no entry; a storage that can't be read rejects. */
  read(server: string): Promise<Credentials | undefined>;
  write(server: string, credentials: Credentials): Promise<void>;
  remove(server: string): Promise<void>;
}
