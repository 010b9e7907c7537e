import { randomUUID } from 'node:crypto';
import { sign, verify } from 'hono/jwt';
import { isPartner, type Partner, PartnerType } from '#/wire/src/editions';
import type { AccessTokenClaims, LoginResult, TokenPair } from '#/wire/src/users';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import { accountById } from './accounts';

/** The product's own services want a main token; the identity service takes its own and the main one. */
export type Audience = 'main' | 'identity';
export type TokenUse = 'access' | 'refresh';

export interface TokenClaims extends AccessTokenClaims {
  audience: Audience;
  use: TokenUse;
  jti: string;
  /** When it was made, in milliseconds; no two tokens share a time. */
  made: number;
}

// Fixed, so that the app stays logged in when the backend restarts.
const SECRET = 'local-backend';
const LIFETIME: Record<TokenUse, number> = { access: 15 * 60, refresh: 30 * 24 * 60 * 60 };

/** Tokens made until then are refused. */
const endedAt = seeded<Record<TokenUse, number>>(() => ({ access: 0, refresh: 0 }));
const revoked = seeded(() => new Set<string>());
let lastInstant = 0;

export async function issuePair(userId: string, clientId: string, audience: Audience): Promise<TokenPair> {
  const issue = (use: TokenUse) => {
    const claims: TokenClaims = {
      identity: userId,
      user_claims: { client_id: clientId },
      audience,
      use,
      jti: randomUUID(),
      made: nextInstant(),
      exp: Math.floor(Date.now() / 1000) + LIFETIME[use],
    };
    return sign({ ...claims }, SECRET, 'HS256');
  };
  return { access_token: await issue('access'), refresh_token: await issue('refresh') };
}

export async function issueLogin(userId: string, clientId: string): Promise<LoginResult> {
  const main = await issuePair(userId, clientId, 'main');
  return { ...main, identity_tokens: await issuePair(userId, clientId, 'identity') };
}

/** As whom an edition's members log in. */
export const clientOf = (edition: PartnerType | undefined): string => (isPartner(edition) ? edition : 'drelm_app');

/** In whose edition somebody has logged in; nothing in the main one. */
export function partnerOf({ user_claims: { client_id } }: TokenClaims): Partner | undefined {
  return Object.values(PartnerType).find((edition): edition is Partner => isPartner(edition) && edition === client_id);
}

/** A new pair of the same kind. The old refresh token stays valid: web pages refresh and throw their pair away. */
export async function refreshPair(authorization: string | undefined): Promise<TokenPair> {
  const { identity, user_claims, audience } = await readToken(authorization, 'refresh');
  // Whoever is refused here logs out. With a new pair the app would go on asking for somebody who is gone.
  if (!accountById(identity)) refuse(401, 'user_gone');
  return issuePair(identity, user_claims.client_id, audience);
}

/** Takes "Bearer …" and the bare token. Anything that isn't a valid token of this use gets a 401. */
export async function readToken(authorization: string | undefined, use: TokenUse): Promise<TokenClaims> {
  const token = authorization?.replace(/^bearer /i, '') ?? '';
  const payload = await verify(token, SECRET, 'HS256').catch(() => refuse(401, 'invalid_token'));
  if (!isClaims(payload) || payload.use !== use) return refuse(401, 'invalid_token');
  if (payload.made <= endedAt.current[use] || revoked.current.has(payload.jti)) return refuse(401, 'token_ended');
  return payload;
}

export async function revokeToken(authorization: string | undefined, use: TokenUse): Promise<void> {
  revoked.current.add((await readToken(authorization, use)).jti);
}

/** Ends every token of the use made so far, as if its time had passed. */
export function endTokens(use: TokenUse): void {
  endedAt.current[use] = nextInstant();
}

function nextInstant(): number {
  lastInstant = Math.max(Date.now(), lastInstant + 1);
  return lastInstant;
}

function isClaims(payload: object): payload is TokenClaims {
  return 'identity' in payload && 'use' in payload && 'made' in payload;
}
