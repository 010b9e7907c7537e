import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import type { RefreshedTokens } from '#/wire/src/users';
import { getCredentials, resetCredentials, setCredentials } from './credentials';
import { resetTokensForVossel, saveTokensForVossel } from './save-tokens-for-vossel';

/** Empty while nobody is logged in. */
export type HeldTokens = Partial<RefreshedTokens>;

interface StoredEntry {
  server: string;
  username: string;
}

const ACCOUNTS: StoredEntry = {
  server: '@Drelm/AESKeyServer_DrelmPYTokens',
  username: '@Drelm/AESKeyUsername_DrelmPYTokens',
};
const IDENTITY: StoredEntry = {
  server: '@Drelm/AESKeyServer_IdentityTokens',
  username: '@Drelm/AESKeyUsername_IdentityTokens',
};

let accountsTokens: HeldTokens = {};
let identityTokens: HeldTokens = {};
let serialize = true;

/**
 * The two token pairs of the member: the main backend's, which nearly every service takes, and the identity service's.
 * They are held in memory and, unless the idle lock says otherwise, in secure storage.
 */
export const tokens = {
  getAccountsTokens: () => accountsTokens,

  getIdentityTokens: () => identityTokens,

  /** Whether somebody is logged in. */
  hasTokens: (): boolean =>
    !!accountsTokens.refreshToken && (shouldUseAccountsInsteadOfIdentity() || !!identityTokens.refreshToken),

  /** An empty or missing token keeps the one that is held. */
  async setAccountsTokens(accessToken?: string, refreshToken?: string): Promise<void> {
    accountsTokens = merge(accountsTokens, accessToken, refreshToken);
    if (!maySerialize()) return;
    saveTokensForVossel(accessToken, refreshToken);
    await write(ACCOUNTS, accountsTokens);
  },

  async setIdentityTokens(accessToken?: string, refreshToken?: string): Promise<void> {
    identityTokens = merge(identityTokens, accessToken, refreshToken);
    if (maySerialize()) await write(IDENTITY, identityTokens);
  },

  /** While off, the pairs live in memory only; turning it on does not write what is held. */
  setSerializeTokens(on: boolean): void {
    serialize = on;
  },

  /** Stores what is held. Await it before anything that may restart the app. */
  async setTokensAndSerialize(): Promise<void> {
    serialize = true;
    await Promise.all([
      tokens.setAccountsTokens(accountsTokens.accessToken, accountsTokens.refreshToken),
      tokens.setIdentityTokens(identityTokens.accessToken, identityTokens.refreshToken),
    ]);
  },

  async loadSerializedTokens(): Promise<void> {
    const isSameSession = inThisSession();
    const [accounts, identity] = await Promise.all([read(ACCOUNTS), read(IDENTITY)]);
    if (!isSameSession()) return;
    accountsTokens = accounts;
    identityTokens = identity;
    saveTokensForVossel(accounts.accessToken, accounts.refreshToken);
  },

  /** The pairs in memory stay. */
  async deleteSerializedTokens(): Promise<void> {
    if (sharedSession.isOver()) return;
    resetTokensForVossel();
    await Promise.all([resetCredentials(ACCOUNTS.server), resetCredentials(IDENTITY.server)]);
  },

  async clearTokens(): Promise<void> {
    accountsTokens = {};
    identityTokens = {};
    await tokens.deleteSerializedTokens();
  },

  /** Changes the copy that native code reads, and nothing else. */
  setVosselTokens: saveTokensForVossel,
};

/** After a logout in another tab, what is stored is somebody else's. */
const maySerialize = () => serialize && !sharedSession.isOver();

function merge(held: HeldTokens, accessToken?: string, refreshToken?: string): HeldTokens {
  return { accessToken: accessToken || held.accessToken, refreshToken: refreshToken || held.refreshToken };
}

async function write({ server, username }: StoredEntry, pair: HeldTokens): Promise<void> {
  await setCredentials(server, username, JSON.stringify(pair));
}

/** An entry that can't be understood is as good as none: the member logs in again. */
async function read({ server }: StoredEntry): Promise<HeldTokens> {
  const entry = await getCredentials(server);
  if (!entry) return {};
  try {
    const { accessToken, refreshToken }: HeldTokens = JSON.parse(entry.password);
    return { accessToken, refreshToken };
  } catch {
    // The parser's own error would quote the tokens.
    Container.getInstance(Ids.ChatExternals).notifyException({
      errorMessage: 'A stored token pair is damaged',
      context: `utils/encryption-manager/tokens/${server}`,
    });
    return {};
  }
}
