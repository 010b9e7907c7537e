import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Whether the persisted state store is to be encrypted. Tokens go to secure storage either way. */
export const isAvailable = (): boolean => Container.getInstance(Ids.Vezodadev).encryptionEnabled;
