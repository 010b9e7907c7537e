import type { Credentials, SecureStorage } from './types';

export const fakeSecureStorage = {
  /** By server name. */
  entries: new Map<string, Credentials>(),
  /** While set, every operation rejects with it, as a locked or damaged keychain does. */
  error: undefined as Error | undefined,
  reset() {
    fakeSecureStorage.entries.clear();
    fakeSecureStorage.error = undefined;
  },
};

async function use<Result>(operation: (entries: Map<string, Credentials>) => Result): Promise<Result> {
  if (fakeSecureStorage.error) throw fakeSecureStorage.error;
  return operation(fakeSecureStorage.entries);
}

export const secureStorage: SecureStorage = {
  read: (server) => use((entries) => entries.get(server)),
  write: (server, credentials) => use((entries) => void entries.set(server, { ...credentials })),
  remove: (server) => use((entries) => void entries.delete(server)),
};
