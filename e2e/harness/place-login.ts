import type { Page } from 'playwright-core';
import { PartnerType } from '#/wire/src/editions';
import { clientOf, issueLogin } from '../../local-backend/src/people/tokens';

/**
 * Leaves on the phone what an app leaves there that is closed in the middle of a login: it has the tokens but not yet
 * the member. Its next start ends the login, without the login's pages. Tokens of a partner's member name the partner, but
 * not those of somebody who began as a guest.
 */
export async function placeLogin(page: Page, app: string, personId: string, beganAsGuest = false): Promise<void> {
  const empty = `${app}/empty`;
  await page.route(empty, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(empty);
  const configuration = await page.request.get(app).then((reply) => reply.text());
  const edition = Object.values(PartnerType).find((type) => configuration.includes(`"PARTNER_TYPE":"${type}"`));
  const { access_token, refresh_token, identity_tokens } = await issueLogin(
    personId,
    clientOf(beganAsGuest ? undefined : edition),
  );
  const pairs = {
    '@Drelm/AESKeyServer_DrelmPYTokens': { accessToken: access_token, refreshToken: refresh_token },
    '@Drelm/AESKeyServer_IdentityTokens': {
      accessToken: identity_tokens.access_token,
      refreshToken: identity_tokens.refresh_token,
    },
  };
  await page.evaluate(async (entries) => {
    const done = (request: IDBRequest) =>
      new Promise((resolve, reject) => {
        request.onsuccess = resolve;
        request.onerror = reject;
      });
    const encode = (text: string) => new TextEncoder().encode(text);
    const opening = indexedDB.open('secure-storage');
    opening.onupgradeneeded = () => opening.result.createObjectStore('entries');
    await done(opening);
    const open = () => opening.result.transaction('entries', 'readwrite').objectStore('entries');

    const stored = open().get('key');
    await done(stored);
    const algorithm = { name: 'AES-GCM', length: 256 };
    const key = stored.result ?? (await crypto.subtle.generateKey(algorithm, false, ['encrypt', 'decrypt']));
    await done(open().put(key, 'key'));
    for (const [server, pair] of Object.entries(entries)) {
      const nonce = crypto.getRandomValues(new Uint8Array(12));
      const cipher = { name: 'AES-GCM', iv: nonce, additionalData: encode(server) };
      const entry = JSON.stringify({ username: 'journey', password: JSON.stringify(pair) });
      const text = await crypto.subtle.encrypt(cipher, key, encode(entry));
      await done(open().put({ nonce, text }, `entry ${server}`));
    }
    opening.result.close();
    localStorage.setItem('@@DRELM/UNFINISHED_LOGIN', 'true');
  }, pairs);
}
