import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import { ONE_TIME_CODE } from './people';
import { sameContact } from './same-contact';

export interface SentCode {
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

export function sendCode(to: string, channel: SentCode['channel'], link?: string): void {
  const now = Date.now();
  const recent = sentCodes.current.filter((sent) => sameContact(sent.to, to) && now - sent.sentAt < PAUSE);
  const [first] = recent;
  if (first && recent.length >= MOST_IN_A_PAUSE) {
    const seconds = Math.ceil((first.sentAt + PAUSE - now) / 1000);
    refuse(429, 'throttled', { reason: 'same_contact_number', seconds });
  }
  sentCodes.current.push({ to, channel, code: ONE_TIME_CODE, link, sentAt: now, used: false });
}

/** As if their time had passed. */
export function expireCodes(): void {
  for (const sent of sentCodes.current) sent.sentAt -= VALID_FOR + 1;
}

/** A code counts once, and only from where it was sent. */
export function acceptCode(to: string, code: unknown): void {
  const sent = sentCodes.current.findLast((candidate) => sameContact(candidate.to, to));
  if (!sent || sent.used || sent.code !== String(code)) refuse(400, 'not_valid');
  if (Date.now() - sent.sentAt > VALID_FOR) refuse(400, 'expired');
  sent.used = true;
}
