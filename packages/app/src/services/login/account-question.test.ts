/*
 * Checks for a visitor, a guest and a member which changes to the open account need a question
 * first. Each row of the table names a change and those who are asked about it.
 */
import { type AccountChange, needsQuestion, type OpenAccount } from './account-question';

const NUMBER = '+16175550111';
const ADDRESS = 'ana@example.com';

const visitor: OpenAccount = { who: 'visitor', id: 'here' };
const guest: OpenAccount = { who: 'guest', id: 'here' };
/**
 * The address is only pending, so a new one replaces nothing, whereas a new number replaces
 * `phone`. That is why a form of the account asks about the number alone.
 */
const member: OpenAccount = { who: 'member', id: 'here', phone: NUMBER, pendingEmail: ADDRESS };

/**
 * Without an id the login can't match `here`, and counts as somebody else's.
 */
const logIn = (id?: string): AccountChange => ({ to: 'account', id });
const add = (contact: string, from: 'account' | 'sign-up' | 'link'): AccountChange => ({
  to: 'contact',
  contact,
  from,
});

test.each<[string, AccountChange, who: string]>([
  ['a login to the same account', logIn('here'), ''],
  ['a login to another account', logIn('there'), 'guest member'],
  ['a login that does not say whose it is', logIn(), 'guest member'],

  ['another number, in a form of the account', add('+16175550177', 'account'), 'member'],
  ['another number, by whoever signs up', add('+16175550177', 'sign-up'), 'member'],
  // It takes the place of none.
  ['an address, in a form of the account', add('rosa@example.com', 'account'), ''],
  ['an address, by whoever signs up', add('rosa@example.com', 'sign-up'), 'member'],
  ['an address, by a link', add('rosa@example.com', 'link'), 'visitor guest member'],
])('%s is asked about with: %3$s', (_, change, who) => {
  // Filtering keeps this order, so the table has to name them in it too; an empty text means that
  // nobody is asked.
  const asked = [visitor, guest, member].filter((open) => needsQuestion(open, change));
  expect(asked.map((open) => open.who).join(' ')).toBe(who);
});

test.each(['account', 'sign-up', 'link'] as const)(
  "what is the member's own already is never asked about: %s",
  (from) => {
    expect([NUMBER, ADDRESS, 'Ana@Example.com'].filter((own) => needsQuestion(member, add(own, from)))).toEqual([]);
  },
);
