import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import type { Account } from './accounts';
import { ONE_TIME_CODE } from './people';
import { sameContact } from './same-contact';

/** Who asked for a code, and what it does for them. */
export interface CodeOrder {
  account: Account;
  purpose: 'login' | 'association' | 'doctor-service';
}

export interface SentCode {
  userId: string;
  purpose: CodeOrder['purpose'];
  /** Phone number or e-mail address. */
  to: string;
  channel: 'sms' | 'call' | 'email';
  code: string;
  /** What the e-mail offers to open. */
  link?: string;
  sentAt: number;
  used: boolean;
}

const VALID_FOR = 10 * 60 * 1000;
const PAUSE = 60 * 1000;
const MOST_IN_A_PAUSE = 5;

/** Every code sent since the start, newest last. Tests read it at /control/codes. */
export const sentCodes = seeded<SentCode[]>(() => []);

export function sendCode(
  { account, purpose }: CodeOrder,
  to: string,
  channel: SentCode['channel'],
  link?: string,
): void {
  const now = Date.now();
  const recent = sentCodes.current.filter((sent) => sameContact(sent.to, to) && now - sent.sentAt < PAUSE);
  const [first] = recent;
  if (first && recent.length >= MOST_IN_A_PAUSE) {
    const seconds = Math.ceil((first.sentAt + PAUSE - now) / 1000);
    refuse(429, 'throttled', { reason: 'same_contact_number', seconds });
  }
  const userId = account.user._id;
  sentCodes.current.push({ userId, purpose, to, channel, code: ONE_TIME_CODE, link, sentAt: now, used: false });
}

/** As if their time had passed. */
export function expireCodes(): void {
  for (const sent of sentCodes.current) sent.sentAt -= VALID_FOR + 1;
}

export function acceptCode(order: CodeOrder, to: string, code: unknown): void {
  findCode(order, to, code).used = true;
}

/** A code counts once: from where it was sent, for the account that ordered it, and for what it was ordered for. */
export function findCode({ account, purpose }: CodeOrder, to: string, code: unknown): SentCode {
  const sent = sentCodes.current.findLast(
    (candidate) =>
      sameContact(candidate.to, to) && candidate.userId === account.user._id && candidate.purpose === purpose,
  );
  if (!sent || sent.used || sent.code !== String(code)) refuse(400, 'not_valid');
  if (Date.now() - sent.sentAt > VALID_FOR) refuse(400, 'expired');
  return sent;
}

/**
 * Whoever reads the letter didn't order it. They may say so at any time, and more than once; from then on nobody confirms the
 * address with it.
 */
export function withdrawCodes(to: string, code: unknown): void {
  const letters = sentCodes.current.filter((sent) => sameContact(sent.to, to) && sent.code === String(code));
  if (letters.length === 0) refuse(400, 'not_valid');
  for (const letter of letters) letter.used = true;
}
