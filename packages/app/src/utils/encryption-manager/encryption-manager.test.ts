import { fakeNativeTokenMirror } from '#/platform/src/native-token-mirror/fake';
import { secureStorage } from '#/platform/src/secure-storage';
import { fakeSecureStorage } from '#/platform/src/secure-storage/fake';
import { fakeSharedSession } from '#/platform/src/shared-session/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { settleOnce } from '#/utils/src/async/settle-once';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { PartnerType } from '#/wire/src/editions';
import { getKey } from './get-key';
import { tokens } from './tokens';

const ACCOUNTS = '@Drelm/AESKeyServer_DrelmPYTokens';
const IDENTITY = '@Drelm/AESKeyServer_IdentityTokens';
const STORE_KEY = '@Drelm/AESKeyServer_PersistedStore';

const notifyException = jest.fn();
const user: { partner?: string } = {};
provideService(Ids.ChatExternals, { notifyException });
Container.registerProvider(Ids.UserProvider, () => Object.assign(Object.create(null), user));
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());

beforeEach(async () => {
  fakeSecureStorage.reset();
  fakeNativeTokenMirror.reset();
  tokens.setSerializeTokens(true);
  await tokens.clearTokens();
  notifyException.mockClear();
  configuration.set('PARTNER_TYPE', PartnerType.Zelk);
});

const stored = (server: string) => JSON.parse(fakeSecureStorage.entries.get(server)?.password ?? 'null');
const mirrored = () => fakeNativeTokenMirror.saved.get('REDURIVORE_ACCOUNTS_TOKENS');

describe('the key of the persisted store', () => {
  test('is created once, also for callers that ask side by side', async () => {
    const [first, second] = await Promise.all([getKey(), getKey()]);
    expect(first).toEqual({ secretKey: expect.stringMatching(/^[\da-f-]{36}$/), isNew: true });
    expect(second).toEqual(first);
    expect(await getKey()).toEqual({ secretKey: first.secretKey, isNew: false });
  });

  test('survives a storage that can not be read for a while', async () => {
    const { secretKey } = await getKey();
    fakeSecureStorage.error = new Error('The keychain is locked');
    expect(await getKey()).toEqual({ secretKey: null, isNew: false });
    fakeSecureStorage.error = undefined;
    expect(await getKey()).toEqual({ secretKey, isNew: false });
  });

  test('is null where the storage takes nothing; what tried it out once more stays there', async () => {
    const write = jest.spyOn(secureStorage, 'write').mockRejectedValueOnce(new Error('Disk full'));
    expect((await getKey()).secretKey).toBeNull();
    write.mockRestore();
    expect([...fakeSecureStorage.entries.keys()]).toEqual([expect.stringMatching(/^[\da-f-]{36}$/)]);
    expect(notifyException.mock.calls[0]?.[0].context).toContain(`setCredentials/${STORE_KEY}`);
  });
});

describe('the token store', () => {
  test('keeps a held token where none is given, but tells native code what it was told', async () => {
    await tokens.setAccountsTokens('access', 'refresh');
    await tokens.setAccountsTokens('', 'next');
    expect(tokens.getAccountsTokens()).toEqual({ accessToken: 'access', refreshToken: 'next' });
    expect(stored(ACCOUNTS)).toEqual({ accessToken: 'access', refreshToken: 'next' });
    expect(mirrored()).toBe('{"accessToken":"","refreshToken":"next"}');
  });

  test('a write that is still under way at the logout does not bring the tokens back', async () => {
    const disk = settleOnce<void>();
    const { write } = secureStorage;
    jest.spyOn(secureStorage, 'write').mockImplementationOnce(async (...entry) => {
      await disk.promise;
      return write(...entry);
    });
    const login = tokens.setAccountsTokens('access', 'refresh');
    const logout = tokens.clearTokens();
    disk.resolve();
    await Promise.all([login, logout]);
    expect(tokens.getAccountsTokens()).toEqual({});
    expect(fakeSecureStorage.entries.size).toBe(0);
    expect(mirrored()).toBe('{"accessToken":null,"refreshToken":null}');
  });

  test('while the idle lock is on, the pairs live in memory until they are asked to be stored', async () => {
    tokens.setSerializeTokens(false);
    await tokens.setAccountsTokens('access', 'refresh');
    await tokens.setIdentityTokens('identity', 'identity refresh');
    expect(fakeSecureStorage.entries.size).toBe(0);

    await tokens.setTokensAndSerialize();
    expect([stored(ACCOUNTS).accessToken, stored(IDENTITY).accessToken]).toEqual(['access', 'identity']);
  });

  test('a damaged entry is no pair and spoils nothing else, and its text is reported nowhere', async () => {
    await tokens.setIdentityTokens('identity', 'identity refresh');
    await secureStorage.write(ACCOUNTS, { username: 'any', password: 'secret{"accessToken' });
    await tokens.loadSerializedTokens();
    expect(tokens.getAccountsTokens()).toEqual({});
    expect(tokens.getIdentityTokens()).toEqual({ accessToken: 'identity', refreshToken: 'identity refresh' });
    expect(notifyException).toHaveBeenCalledTimes(1);
    expect(JSON.stringify(notifyException.mock.calls)).not.toContain('secret');
  });

  test.each([
    ['the main edition needs the main pair alone', PartnerType.Zelk, undefined, true],
    ['a partner edition needs both', PartnerType.WENDRIL, undefined, false],
    ['unless the accounts service keeps the logins of its partner', PartnerType.WENDRIL, 'wendril', true],
  ])('%s', async (_, edition, partner, expected) => {
    configuration.set('PARTNER_TYPE', edition);
    user.partner = partner;
    expect(tokens.hasTokens()).toBe(false);
    await tokens.setAccountsTokens('access', 'refresh');
    expect(tokens.hasTokens()).toBe(expected);
  });
});

test('after a logout in another tab nothing of the former member is stored, nor anything of the next one removed', async () => {
  await tokens.setAccountsTokens('of ana', 'of ana');
  const bens = { username: 'x', password: JSON.stringify({ accessToken: 'of ben', refreshToken: 'of ben' }) };
  fakeSecureStorage.entries.set(ACCOUNTS, bens);
  fakeSharedSession.endElsewhere();
  await tokens.setAccountsTokens('renewed', 'renewed');
  await tokens.setIdentityTokens('renewed', 'renewed');
  await tokens.clearTokens();
  expect([stored(ACCOUNTS).accessToken, stored(IDENTITY)]).toEqual(['of ben', null]);
  fakeSharedSession.reset();
});
