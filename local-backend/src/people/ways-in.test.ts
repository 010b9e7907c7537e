/*
 * Checks which ways to log in an e-mail address opens, depending on how it came into the account,
 * and whether it is still free for a sign-up. A history builds Rosa's account in the shared store,
 * a road then tries to log in with the same address, and isOpenedBy turns the outcome into a
 * boolean. The store outlives a single attempt, so resetAll has to run before a history is played.
 */
import { resetAll } from '../core/seeded';
import { type Account, accountByContact, accounts, createAccount } from './accounts';
import { associateEmail, confirmEmail, disownEmail } from './associate-contact';
import { checkPassword } from './check-password';
import { logInByCode, sendLoginCode } from './login-by-code';
import { expireCodes } from './login-codes';
import { ONE_TIME_CODE as CODE } from './people';

const EMAIL = 'rosa@example.com';
const rosa = {
  firstName: 'Rosa',
  lastName: 'Lind',
  dob: '1990-02-03',
  locale: 'en-US',
  acceptedTerms: '',
  children: [],
};

function begin(password?: string): Account {
  const account = createAccount({ ...rosa, id: 'rosa', password });
  accounts.current.push(account);
  return account;
}

function give(account: Account, email = EMAIL): Account {
  associateEmail(account, email, '');
  return account;
}

function confirm(account: Account, email = EMAIL): Account {
  confirmEmail(give(account, email), email, CODE);
  return account;
}

function disown(account: Account): Account {
  disownEmail(EMAIL, CODE);
  // Once the address is disowned, the same code must not confirm it any more. Otherwise the
  // history wouldn't be what its name says.
  expect(() => confirmEmail(account, EMAIL, CODE)).toThrow();
  return account;
}

/** How the address came into the account. */
const histories: Record<string, (password?: string) => Account> = {
  'was confirmed': (password) => confirm(begin(password)),
  'was given at the sign-up': (password) => give(begin(password)),
  'was given at the sign-up, and a number later': (password) =>
    Object.assign(give(begin(password)), { phone: '+16175550177' }),
  'was given at the sign-up, and another one later': (password) => give(give(begin(password)), 'r@example.com'),
  'was given at the sign-up, and another one confirmed': (password) => confirm(give(begin(password)), 'r@example.com'),
  'was added to an account with a number': (password) =>
    give(Object.assign(begin(password), { phone: '+16175550177' })),
  "is somebody else's, who said so": (password) => disown(give(begin(password))),
  "was added to an account with a number, and is somebody else's, who said so": (password) =>
    disown(give(Object.assign(begin(password), { phone: '+16175550177' }))),
};

const readMailbox = () => sendLoginCode(EMAIL, 'email');

const roads = {
  'the mailbox'() {
    readMailbox();
    return logInByCode(EMAIL, CODE);
  },
  'the mailbox and a guess'() {
    readMailbox();
    // One day off from Rosa's birth date, so this is a wrong guess.
    return logInByCode(EMAIL, CODE, '1990-02-04');
  },
  'the mailbox and the birth date'() {
    readMailbox();
    return logInByCode(EMAIL, CODE, rosa.dob);
  },
  'the password': () => checkPassword(EMAIL, 'long-enough'),
};

const isOpenedBy = (road: () => Account) => {
  try {
    // Compares the id, because a road that opens somebody else's account must not count. A refusal
    // comes as an exception and counts as closed.
    return road().user._id === 'rosa';
  } catch {
    return false;
  }
};

const everything = Object.keys(roads);
const ownKnowledge = ['the mailbox and the birth date', 'the password'];

// While it is taken, nobody can sign up with it.
test.each<[string, string[], 'taken' | 'free']>([
  ['was confirmed', everything, 'taken'],
  ['was given at the sign-up', ownKnowledge, 'taken'],
  ['was given at the sign-up, and a number later', ownKnowledge, 'taken'],
  ['was given at the sign-up, and another one later', ownKnowledge, 'taken'],
  ['was given at the sign-up, and another one confirmed', [], 'free'],
  ['was added to an account with a number', ['the password'], 'free'],
  ["is somebody else's, who said so", ['the password'], 'free'],
  ["was added to an account with a number, and is somebody else's, who said so", ['the password'], 'free'],
])('an address that %s opens the account with %j, and is %s', (history, opening, state) => {
  // Each road gets a fresh account, since one login changes what the next may do: after the right
  // birth date the mailbox alone is enough.
  const opened = Object.entries(roads).filter(([, road]) => {
    resetAll();
    histories[history]?.('long-enough');
    return isOpenedBy(road);
  });
  // The names come in the order in which the roads are written above, so the expected lists have
  // to keep to it.
  expect(opened.map(([name]) => name)).toEqual(opening);
  resetAll();
  // Played afresh, because the last road may have changed the account. This time there is no
  // password.
  histories[history]?.();
  expect(accountByContact(EMAIL) ? 'taken' : 'free').toBe(state);
});

test.each([
  [4, true],
  [5, false],
])('after %d wrong birth dates the right one still opens the account: %s', (wrong, opens) => {
  resetAll();
  give(begin());
  for (let guess = 0; guess < wrong; guess += 1) {
    expect(isOpenedBy(roads['the mailbox and a guess'])).toBe(false);
    // Ends the code of this round, and the next guess is made with a new one. The wrong guesses
    // must add up across codes, or the fifth would never shut the door.
    expireCodes();
  }
  expect(isOpenedBy(roads['the mailbox and the birth date'])).toBe(opens);
  // From then on the address is confirmed.
  expect(isOpenedBy(roads['the mailbox'])).toBe(opens);
});

test('the owner of a mistyped address signs up with it, and takes no login away', () => {
  resetAll();
  give(begin('long-enough'));
  // They read the letter late, and aren't sure that they have pressed.
  expireCodes();
  for (const _ of ['once', 'twice']) disownEmail(EMAIL, CODE);
  const owner = createAccount({ ...rosa, id: 'other-rosa', password: 'another-one' });
  accounts.current.push(owner);
  confirm(owner);
  // Two accounts now hold the address, and the password decides which of them opens. One that fits
  // neither is refused.
  expect(checkPassword(EMAIL, 'another-one')).toBe(owner);
  expect(checkPassword(EMAIL, 'long-enough').user._id).toBe('rosa');
  expect(() => checkPassword(EMAIL, 'x')).toThrow();
});
