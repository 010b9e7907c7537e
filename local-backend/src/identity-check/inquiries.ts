import type { IdentityVerification } from '#/wire/src/accounts';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { seeded } from '../core/seeded';
import { type Account, memberOf } from '../people/accounts';
import { detailsOf } from '../people/members';
import { addIdentityDocument } from '../people/patients';

/** Left alone, a check passes after this time. */
const DECISION_TIME = 8000;

interface Inquiry {
  owner: Account;
  /** Where a field is absent, the result counts for every chat, and for both environments. */
  chatId?: string;
  sandbox?: boolean;
  record: IdentityVerification;
}

type Place = Pick<Inquiry, 'chatId' | 'sandbox'>;

const state = seeded(() => ({
  inquiries: [] as Inquiry[],
  /** What somebody has decided about the next check. */
  nextVerdict: undefined as boolean | undefined,
}));

/** The latest one that the question fits. */
export function findVerification(owner: Account, { chatId, sandbox }: Place): IdentityVerification | undefined {
  const fits = (asked: unknown, own: unknown) => asked === undefined || own === undefined || asked === own;
  return state.current.inquiries.findLast(
    (inquiry) => inquiry.owner === owner && fits(chatId, inquiry.chatId) && fits(sandbox, inquiry.sandbox),
  )?.record;
}

export function recordVerification(owner: Account, record: IdentityVerification): void {
  state.current.inquiries.push({ owner, record });
}

/** The member has shown everything. The verdict follows. */
export function submitInquiry(owner: Account, place: Place): void {
  const inquiry = { ...place, owner, record: { ...readDocument(owner), selfieCheckPassed: null } };
  state.current.inquiries.push(inquiry);
  const { nextVerdict } = state.current;
  state.current.nextVerdict = undefined;
  if (nextVerdict === undefined) clock.after(DECISION_TIME, () => decide(inquiry, true));
  else decide(inquiry, nextVerdict);
}

/** About the check that waits longest, else about the next one. Says which. */
export function decideNext(passes: boolean): 'waiting' | 'next' {
  const waiting = state.current.inquiries.find(({ record }) => record.selfieCheckPassed === null);
  if (waiting) decide(waiting, passes);
  else state.current.nextVerdict = passes;
  return waiting ? 'waiting' : 'next';
}

function decide({ owner, record }: Inquiry, passes: boolean): void {
  if (record.selfieCheckPassed !== null) return;
  record.selfieCheckPassed = passes;
  if (passes) addIdentityDocument(owner, newId('photo'), record.expirationDate);
}

/** Everybody's card is their own, and they all live in one street. */
function readDocument(account: Account): IdentityVerification {
  const { firstName, lastName, dob, gender } = detailsOf(memberOf(account, undefined));
  return {
    firstName,
    lastName: lastName || 'Sample',
    sex: gender === 'male' ? 'M' : 'F',
    birthdate: dob ?? '1990-04-23',
    expirationDate: '2040-04-23',
    address: { street1: '12 Harbor Street', city: 'Boston', subdivision: 'Massachusetts', postalCode: '02110' },
  };
}
