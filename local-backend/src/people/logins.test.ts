/*
 * Tests logins, one-time codes and tokens from the outside, by sending requests to the identity,
 * account and main paths and looking at status and reply. Most cases order a code or log in with a
 * password, then use the resulting token for the next request. The control paths stand in for time
 * and mail: they expire codes and tokens, revoke tokens and list the codes that were sent. The
 * seeded people ana and ben play the two sides wherever one must not get what belongs to the
 * other.
 */
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { issuePair } from './tokens';

const IDENTITY = '/identity/api/v1';
/**
 * Ana logs in by phone and has no password, so tests that only need her token issue it directly.
 */
const ana = { login_phone: '+16175550111' };
const ben = { login_email: 'ben@example.com', login_password: 'blue-kettle-42' };

// Accounts and sent codes are shared state. Without the reset, codes sent to ana in one test would
// count towards the limit of five a minute in the next.
beforeEach(resetAll);

/**
 * Returns the whole reply, because callers need different parts of it: the access token, the
 * refresh token or the separate pair for the identity service.
 */
async function logIn(credentials = ben) {
  const { reply } = await send(`POST ${IDENTITY}/login_password`, { body: credentials });
  return reply;
}

describe('logging in', () => {
  test('a code is refused when it is wrong, counts once, and opens the account that it was sent to', async () => {
    await send(`POST ${IDENTITY}/login_phone`, { body: ana });
    // A wrong code doesn't use up the one that was sent, which is why the right one still works
    // below.
    const wrong = await send(`POST ${IDENTITY}/login`, { body: { ...ana, code: '000000' } });
    expect([wrong.status, wrong.reply.error]).toEqual([400, 'not_valid']);

    const right = await send(`POST ${IDENTITY}/login`, { body: { ...ana, code: '123456', client_id: 'wendril' } });
    const user = await send('GET /main/api/v2/users/authenticated', { token: right.reply.access_token });
    expect(user.reply.name).toBe('Ana Rivera');
    // The token has parts separated by dots, and the second is JSON in base64url. Reading it shows
    // that the client_id from the login ends up in the claims.
    const [, payload = ''] = right.reply.access_token.split('.');
    const claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
    expect(claims).toMatchObject({ identity: 'ana', user_claims: { client_id: 'wendril' } });

    // The same code is now marked as used, so it gets the same answer as a wrong one.
    const again = await send(`POST ${IDENTITY}/login`, { body: { ...ana, code: '123456' } });
    expect(again.reply.error).toBe('not_valid');
  });

  // A 401 would make the app refresh its tokens and then log out.
  test.each([
    ['login_phone', { login_phone: '+16175550999' }, 'not_valid'],
    ['login_email', { login_email: 'nobody@example.com' }, 'not_valid'],
    ['login', { ...ana, code: '123456' }, 'not_valid'],
    ['login_password', { login_email: 'nobody@example.com', login_password: 'x' }, 'email_not_found'],
    ['login_password', { ...ben, login_password: 'x' }, 'login_failed'],
    ['login_password', { login_email: 'ana@example.com', login_password: 'x' }, 'email_verified_no_password'],
    ['reset_password_request', { email: 'nobody@example.com' }, 'email_not_found'],
  ])('%s of %j is refused with %s and never with 401', async (path, body, error) => {
    // No code is sent beforehand, so even the right digits fail for ana. Her address with a
    // password fails differently from ben's, because a missing password is noticed before the two
    // are compared.
    const { status, reply } = await send(`POST ${IDENTITY}/${path}`, { body });
    expect(status).not.toBe(401);
    expect(reply.error).toBe(error);
  });

  test('the account client logs in by the code of the flow that it started, and a new address waits to be verified', async () => {
    const started = await send('POST /account/api/v2/account/session/login/send/phone', {
      body: { phoneNumber: ana.login_phone },
    });
    // The flow id takes the place of the phone number here: the confirmation doesn't name the
    // number again.
    const login = { flowId: started.reply.flowId, code: '123456' };
    const { reply } = await send('POST /account/api/v2/account/session/login/confirm/phone', { body: login });
    const token = reply.access_token;
    await send('POST /account/api/v2/accounts/authenticated/associate/email', {
      token,
      body: { email: 'a@example.com' },
    });
    const own = '/account/api/v2/accounts/authenticated/user';
    // The reply shows the address that was given last, even though nobody has opened its link, and
    // marks it as not verified.
    expect((await send(`GET ${own}`, { token })).reply).toMatchObject({
      loginEmail: 'a@example.com',
      isEmailVerified: false,
    });
  });

  // Ben already has a confirmed address, so the mistyped one is stored as unconfirmed only and not
  // among the sign-up addresses that also lead to an account.
  test('an address that nobody has confirmed lets nobody into an account with another way in, and takes none away', async () => {
    const { access_token: token } = await logIn();
    const [mistyped, own] = [{ login_email: 'bem@example.com' }, { login_email: 'ben@example.com' }];
    await send(`POST ${IDENTITY}/users/authenticated/login_email`, { token, body: mistyped });
    const { reply } = await send(`GET ${IDENTITY}/users/authenticated`, { token });
    expect(reply).toMatchObject({ ...own, unverified_login_email: 'bem@example.com' });
    // The mistyped address finds no account, so no code goes out to it. The old address and the
    // password go on working.
    expect((await send(`POST ${IDENTITY}/login_email`, { body: mistyped })).status).toBe(404);
    expect((await send(`POST ${IDENTITY}/login_email`, { body: own })).status).toBe(200);
    expect((await logIn()).access_token).toBeTruthy();
  });

  // The guest has neither phone nor confirmed email, so the address is kept as a sign-up address,
  // and that is how the login finds her. The birth date has to be saved first, as it is what the
  // login compares with.
  test('a guest comes back by an address that they never confirmed, and their birth date, which confirms it', async () => {
    const profile = { dob: "1990-02-03'T'00:00:00.000000" };
    const guest = await send('POST /main/api/v2/users', { body: { name: null, profile: {}, settings: {} } });
    const token = guest.reply.access_token;
    const email = { login_email: 'rosa@example.com' };
    // The app would take her for a member otherwise, who can log in again.
    expect((await send(`GET ${IDENTITY}/users/authenticated`, { token })).reply.ac_id).toBe('');
    await send('PATCH /main/api/v2/users/me', { token, body: { profile } });
    await send(`POST ${IDENTITY}/users/authenticated/login_email`, { token, body: email });
    await send(`POST ${IDENTITY}/login_email`, { body: email });
    // Refused for want of the birth date. The code isn't marked as used until that check has
    // passed, so the link in the same letter still works below.
    expect((await send(`POST ${IDENTITY}/login`, { body: { ...email, code: '123456' } })).status).toBe(403);

    const { reply: sent } = await send('GET /control/codes');
    // The newest code is the last in the list, so this is the link of the login letter and not
    // that of the earlier one, which was sent when the address was added.
    const { pathname, search } = new URL(sent.at(-1).link);
    const choose = (birthDate: string) =>
      send(`POST ${pathname}${search}`, { body: new URLSearchParams({ birthDate, password: 'long-enough' }) });
    // An empty date is refused without counting as a wrong guess, of which five are allowed. The
    // right one matches the first ten characters of the stored date.
    expect((await choose('')).text).toContain('This isn’t the date of birth');
    expect((await choose('1990-02-03')).text).toContain('Your password is changed');
    const { access_token } = await logIn({ ...email, login_password: 'long-enough' });
    const identity = await send(`GET ${IDENTITY}/users/authenticated`, { token: access_token });
    // The guest keeps her old user id: confirming the address leads back to the same account
    // instead of making a new one.
    expect(identity.reply).toMatchObject({ ...email, ac_id: guest.reply._id });
  });

  test('a sixth code within a minute has to wait', async () => {
    // The sends have to follow one another. The sixth finds five codes that are less than 60
    // seconds old and is turned away.
    for (let sent = 0; sent < 5; sent += 1) await send(`POST ${IDENTITY}/login_phone`, { body: ana });
    const { status, reply } = await send(`POST ${IDENTITY}/login_phone`, { body: ana });
    expect(status).toBe(429);
    // The seconds depend on how long ago the first of the five was sent: after 0.2 seconds, 59.8
    // are left, rounded up to 60.
    expect(reply).toEqual({ error: 'throttled', reason: 'same_contact_number', seconds: expect.any(Number) });
  });

  test('a visitor becomes a user with both kinds of tokens, and attaches a phone number', async () => {
    const visitor = await send('POST /main/api/v2/users', { body: { name: null, profile: {}, settings: {} } });
    const registered = await send(`POST ${IDENTITY}/users`, { body: { client: {} } });
    // Joins the two halves: the visitor's token says which user it is, and the registered token,
    // which can be claimed once, brings the identity.
    const identity = await send('POST /main/api/v2/users/authenticated/associate_identity', {
      token: visitor.reply.access_token,
      body: { token: registered.reply.token },
    });
    const token = identity.reply.access_token;
    // Refused when the code is ordered, before anything is sent, because the number leads to ana's
    // account.
    const taken = await send(`POST ${IDENTITY}/users/authenticated/login_phone`, { token, body: ana });
    expect([taken.status, taken.reply.error]).toEqual([409, 'existing']);

    const phone = { login_phone: '+16175550177' };
    await send(`POST ${IDENTITY}/users/authenticated/login_phone`, { token, body: phone });
    const path = `${IDENTITY}/users/authenticated/login_phone_confirm`;
    const confirmed = await send(`POST ${path}`, { token, body: { ...phone, code: '123456' } });
    expect(confirmed.reply.result).toMatchObject(phone);
  });
});

describe('a code', () => {
  const ACCOUNTS = '/account/api/v2/accounts/authenticated';
  const OWN = `${IDENTITY}/users/authenticated`;
  const code = '123456';
  const [phone, email] = ['+16175550177', 'new@example.com'];

  // One way to get a code and to use it. The confirmation takes both the contact and the flow id,
  // and each kind uses the one that its request needs, so the test can hand a code to a kind that
  // it wasn't ordered for.
  interface Kind {
    purpose: 'login' | 'association' | 'doctor-service';
    to: string;
    order: [operation: string, body: object];
    confirm(to: string, flowId: string): [operation: string, body: object];
  }
  const kinds: Record<string, Kind> = {
    'a login by phone': {
      purpose: 'login',
      to: ana.login_phone,
      order: [`POST ${IDENTITY}/login_phone`, ana],
      confirm: (to) => [`POST ${IDENTITY}/login`, { login_phone: to, code }],
    },
    'a login by e-mail': {
      purpose: 'login',
      to: 'ana@example.com',
      order: [`POST ${IDENTITY}/login_email`, { login_email: 'ana@example.com' }],
      confirm: (to) => [`POST ${IDENTITY}/login`, { login_email: to, code }],
    },
    'a login by the account client': {
      purpose: 'login',
      to: ana.login_phone,
      order: ['POST /account/api/v2/account/session/login/send/phone', { phoneNumber: ana.login_phone }],
      confirm: (_, flowId) => ['POST /account/api/v2/account/session/login/confirm/phone', { flowId, code }],
    },
    'a new phone number': {
      purpose: 'association',
      to: phone,
      order: [`POST ${OWN}/login_phone`, { login_phone: phone }],
      confirm: (to) => [`POST ${OWN}/login_phone_confirm`, { login_phone: to, code }],
    },
    'a new phone number at the account client': {
      purpose: 'association',
      to: phone,
      order: [`POST ${ACCOUNTS}/associate/phone`, { phone }],
      confirm: (to) => [`POST ${ACCOUNTS}/associate/phone/confirm`, { phoneNumber: to, code }],
    },
    'a new e-mail address': {
      purpose: 'association',
      to: email,
      order: [`POST ${OWN}/login_email`, { login_email: email }],
      confirm: (to) => [`POST ${OWN}/login_email_confirm`, { login_email: to, code }],
    },
    'a new e-mail address at the account client': {
      purpose: 'association',
      to: email,
      order: [`POST ${ACCOUNTS}/associate/email`, { email }],
      confirm: (_, flowId) => ['POST /account/api/v2/account/verification/verify/email', { flowId, code }],
    },
    "the doctors' phone number": {
      purpose: 'doctor-service',
      to: phone,
      order: [`POST ${OWN}/zelkfc_phone`, { zelkfc_phone: phone }],
      confirm: (to) => [`POST ${OWN}/zelkfc_phone_confirm`, { login_phone: to, code }],
    },
  };

  // Runs once for each kind: an expired code first, then a fresh one that is tried in the wrong
  // places, then in the right one, and then there again.
  test.each(Object.keys(kinds))('for %s counts once, for that and for whoever ordered it', async (name) => {
    const { purpose, to, order, confirm } = kinds[name]!;
    const tokens = { ana: (await issuePair('ana', 'a', 'main')).access_token, ben: (await logIn()).access_token };
    const ask = ([operation, body]: [string, object], token = tokens.ana) => send(operation, { token, body });

    const late = (await ask(order)).reply;
    // Moves the sending time back by more than ten minutes. The late code therefore doesn't count
    // towards the limit for a minute either, and the second order goes through.
    await send('POST /control/codes/expire');
    expect((await ask(confirm(to, late.flowId))).reply.error).toBe('expired');

    const { flowId } = (await ask(order)).reply;
    for (const [other, { purpose: use, confirm: confirmOther }] of Object.entries(kinds)) {
      // For the same purpose only ben is tried, since ana's attempt would rightly succeed and use
      // up the code. For another purpose even ana, who ordered it, has to be refused.
      const users = use === purpose ? [tokens.ben] : Object.values(tokens);
      // Whoever logs in has no token yet.
      if (use === 'login' && purpose === 'login') continue;
      for (const token of users) {
        const { status } = await ask(confirmOther(to, flowId), token);
        // The name and the token's owner are compared with themselves only so that a failure shows
        // which combination it was. A status of 500 fails too, as a crash is no refusal.
        expect([other, token === tokens.ana, status >= 400 && status < 500]).toEqual([
          other,
          token === tokens.ana,
          true,
        ]);
      }
    }
    // Works after all those refusals, so a failed attempt leaves the code usable.
    expect((await ask(confirm(to, flowId))).status).toBe(200);
    expect((await ask(confirm(to, flowId))).reply.error).toBe('not_valid');
  });
});

test("a login at the health plan's pages counts once, for whoever logged in there and for what they wanted", async () => {
  const page = '/pages/partner-login/api/auth/pellor/login/return';
  // These are token pairs and hide the login details of the same names above.
  const [ana, ben] = await Promise.all(['ana', 'ben'].map((id) => issuePair(id, 'a', 'identity')));
  const own = (await issuePair('ben', 'a', 'main')).access_token;
  const logInAtPlan = async (query: string) => {
    const { location } = await send(`POST ${page}?${query}`, {
      body: new URLSearchParams({ email: 'ben@example.com' }),
    });
    // The plan's page answers with a redirect, and its query parameters are what the app would
    // send on. The base address only makes a relative location readable.
    return { gen_token: Object.fromEntries(new URL(location ?? '', 'http://localhost').searchParams) };
  };
  const connect = (token: string, body: object) => send(`POST ${IDENTITY}/pellor_associate`, { token, body });
  const enter = (body: object) => send(`POST ${IDENTITY}/pellor_login`, { body });

  const login = await logInAtPlan('loginWithMe=true');
  // A login made for entering can't be used to connect an account. The refusal doesn't use it up,
  // as it still opens the account below.
  expect((await connect(ben!.access_token, login)).status).toBe(403);
  // Details that nobody got from the plan's page are refused, even when they name a real member.
  expect((await enter({ gen_token: { provider: 'pellor', member: 'ben' } })).status).toBe(403);
  // The two requests run one after the other, so the first uses up the login and the second is
  // refused.
  expect([(await enter(login)).status, (await enter(login)).status]).toEqual([200, 403]);

  const connection = await logInAtPlan(`associateWithMe=${own}`);
  expect((await enter(connection)).status).toBe(403);
  expect((await connect(ben!.access_token, connection)).status).toBe(200);
  // The connection was begun with ben's token, so ana can't finish it, though it is new and
  // unused.
  expect((await connect(ana!.access_token, await logInAtPlan(`associateWithMe=${own}`))).status).toBe(403);
});

describe('tokens', () => {
  const refresh = (token: string) => send('GET /accounts/account/refresh?userId=ben', { token });

  test('an expired access token is refused until it is refreshed; an old refresh token stays valid', async () => {
    const { access_token, refresh_token } = await logIn();
    await send('POST /control/tokens/expire');
    expect((await send('GET /main/api/v2/homepage', { token: access_token })).status).toBe(401);

    // Expiring hits the access token alone; the refresh token still brings a new pair, and does so
    // again below, since using it doesn't end it.
    const first = await refresh(refresh_token);
    expect((await send('GET /main/api/v2/homepage', { token: first.reply.accessToken })).status).toBe(200);
    expect((await refresh(refresh_token)).status).toBe(200);
    const older = await send('POST /main/users/tokens/refresh', { token: refresh_token });
    // This older path names the tokens with underscores, while the one above answers with
    // accessToken.
    expect(older.reply).toEqual({ access_token: expect.any(String), refresh_token: expect.any(String) });

    await send('POST /control/tokens/revoke');
    expect((await refresh(refresh_token)).status).toBe(401);
  });

  test('somebody whose account is gone gets no new tokens, so that the app logs out', async () => {
    const { refresh_token, identity_tokens } = await logIn();
    await send(`DELETE ${IDENTITY}/users/ben`, { token: identity_tokens.access_token });
    // Here a 401 is wanted, unlike at the login, where it would throw the user out over a typing
    // error.
    expect((await refresh(refresh_token)).status).toBe(401);
  });

  test('revoking ends the one pair and no other', async () => {
    // Two logins of the same user, so that the second pair shows whether revoking goes by token or
    // by user.
    const [lost, kept] = [await logIn(), await logIn()];
    const { access_token, refresh_token } = lost.identity_tokens;
    // Access and refresh token are revoked by separate requests, each sent with the token that it
    // ends.
    await send(`POST ${IDENTITY}/users/tokens/access_revoke`, { token: access_token });
    await send(`POST ${IDENTITY}/users/tokens/refresh_revoke`, { token: refresh_token });
    expect((await send(`GET ${IDENTITY}/users/authenticated`, { token: access_token })).status).toBe(401);
    expect((await send(`POST ${IDENTITY}/users/tokens/refresh`, { token: refresh_token })).status).toBe(401);
    const other = kept.identity_tokens.access_token;
    expect((await send(`GET ${IDENTITY}/users/authenticated`, { token: other })).status).toBe(200);
  });

  test.each([
    ['GET /main/api/v2/chats/chat-results', 404],
    ['GET /main/api/v2/users/ana', 403],
    ['GET /main/api/v2/members/leo/me', 404],
    ['GET /accounts/user/ana/profile', 403],
    ['GET /patient/members/v1/leo', 404],
    ['DELETE /identity/api/v1/users/ana', 403],
  ])("another member's token gets nothing from %s", async (operation, status) => {
    const { access_token } = await logIn();
    expect((await send(operation, { token: access_token })).status).toBe(status);
    // Without a token the answer is 401, which tells a missing login apart from a login that has
    // no right to the data.
    expect((await send(operation)).status).toBe(401);
  });

  test('the main backend refuses tokens of the identity service, and a refresh token opens nothing', async () => {
    const { refresh_token, identity_tokens } = await logIn();
    // Ben's own identity token is valid at its own service, so the refusal comes from the kind of
    // token and not from its owner or age.
    expect((await send('GET /main/api/v2/homepage', { token: identity_tokens.access_token })).status).toBe(401);
    expect((await send('GET /main/api/v2/homepage', { token: refresh_token })).status).toBe(401);
  });
});
