/*
 * Tests the account pages as a browser would use them, by posting forms and reading the page or
 * the redirect that comes back. A 303 means success with an address to go on to, while a 200 means
 * that a page is shown again with a message. The tests change accounts and passwords, so the
 * seeded state is restored before each one. The last test checks the texts of the pages without
 * any request.
 */
import { resetAll } from '../../../core/seeded';
import { send } from '../../../core/test-client';
import { inSpanish } from '../../../spanish/in-spanish';
import { accountTexts } from './texts';

const PAGES = '/pages/account-ui';
const ben = { email: 'ben@example.com', password: 'blue-kettle-42' };
const rosa = {
  firstName: 'Rosa',
  lastName: 'Lind',
  birthDate: '1990-02-03',
  sex: 'female',
  email: 'rosa@example.com',
  password: 'long-enough',
};

// Without this, Rosa's second sign-up would meet her own account, and Ben's changed password would
// break later logins.
beforeEach(resetAll);

/**
 * URLSearchParams makes the body a form, as the pages themselves send it.
 */
const submit = (path: string, form: Record<string, string>) =>
  send(`POST ${PAGES}/${path}`, { body: new URLSearchParams(form) });

// The first part of the path names the edition, and each edition has its own address to end on.
// The named group takes the access token up to the next "&", whether it stands in the query or
// after the "#".
test.each([
  ['redurivore/login', ben, /^\/api\/account\/session\/tokens\?kat=(?<token>[^&]+)&krt=.+&iat=.+&irt=.+/],
  ['redurivore/login?from=logout', ben, /^\/api\/authenticate\/success#access=(?<token>[^&]+)&refresh=.+/],
  // As links to the app name that edition.
  ['wdx/login', ben, /^\/api\/account\/session\/tokens\?kat=(?<token>[^&]+)/],
  ['wendril/sign-up', rosa, /^\/auth\/login\/success#access=(?<token>[^&]+)&refresh=.+/],
])('%s ends on an address that holds working tokens', async (path, form, address) => {
  const { status, location } = await submit(path, form);
  expect(status).toBe(303);
  // Without a matching address the token is undefined, and the check of the name below fails.
  const token = address.exec(location ?? '')?.groups?.token;
  const user = await send('GET /main/api/v2/users/authenticated', { token });
  // Only Rosa's form has a first name, so the shape of the form tells whose account must answer.
  expect(user.reply.name).toBe('firstName' in form ? 'Rosa Lind' : 'Ben Okafor');
});

// Not each row is a mistake: an empty email just brings back the prompt, and Ben's own gets the
// confirmation. The email in capitals shows that case doesn't make a new account, and the blank
// last name that spaces don't fill a field.
test.each([
  ['redurivore/login', { ...ben, password: 'x' }, 'The password is wrong.'],
  ['pravel/login?lang=es', { ...ben, password: 'x' }, 'La contraseña no es correcta.'],
  ['redurivore/login/email-link', { email: 'nobody@example.com' }, 'There is no account with this email.'],
  ['redurivore/login/email-link', { email: '' }, 'Type your email, and we’ll send you a link'],
  ['redurivore/login/email-link', ben, 'We sent you a link to choose a new password.'],
  ['redurivore/login/phone', { phone: '(617) 555-0999' }, 'There is no account with this number.'],
  ['redurivore/login/code', { phone: '(617) 555-0111', code: '123456' }, 'This code is wrong. Check it and try again.'],
  ['redurivore/sign-up', { ...rosa, lastName: ' ' }, 'Fill in every field.'],
  ['redurivore/sign-up', { ...rosa, birthDate: '2020-02-03' }, 'You have to be 18 or older.'],
  ['redurivore/sign-up', { ...rosa, email: 'BEN@example.com' }, 'There is already an account with this email.'],
  ['redurivore/sign-up', { ...rosa, password: 'short' }, 'Choose a password of at least 8 characters.'],
])('%s says what is wrong with %j', async (path, form, message) => {
  const { status, text } = await submit(path, form);
  expect(status).toBe(200);
  expect(text).toContain(message);
});

test('a new password takes the place of the forgotten one, once', async () => {
  await submit('redurivore/login/email-link', ben);
  // The same address serves for showing the page and for posting the new password.
  const link = 'redurivore/new-password?login_email=ben@example.com&code=123456';
  // A password that is refused doesn't use up the link: the next attempt with it still succeeds,
  // and just the ones after that fail.
  expect((await submit(link, { password: 'short' })).text).toContain('Choose a password of at least 8 characters.');
  expect((await submit(link, { password: 'green-kettle-43' })).text).toContain('Your password is changed');
  expect((await submit(link, { password: 'somebody-elses' })).text).toContain('This link no longer works');
  expect((await send(`GET ${PAGES}/${link}`)).text).toContain('This link no longer works');
  // The old password has to fail and the new one to work; "somebody-elses" came too late to count.
  expect((await submit('redurivore/login', ben)).text).toContain('The password is wrong.');
  expect((await submit('redurivore/login', { ...ben, password: 'green-kettle-43' })).status).toBe(303);
});

test('a code may be pasted with blanks', async () => {
  const phone = '(617) 555-0112';
  await submit('redurivore/login/phone', { phone });
  // The blanks stand both in front and in the middle, so trimming the ends wouldn't be enough.
  expect((await submit('redurivore/login/code', { phone, code: ' 123 456' })).status).toBe(303);
});

test('typed text comes back as text, not as markup', async () => {
  // The quote and bracket at the start would close an attribute and its tag if the email were put
  // back into the field unescaped.
  const { text } = await submit('redurivore/login', { email: '"><script>alert(1)</script>', password: 'x' });
  expect(text).not.toContain('<script>alert');
});

test('all that these pages say has its Spanish', () => {
  // A number or an address follows on these.
  const { codeSentTo, emailLink, ...texts } = accountTexts;
  const missing: string[] = [];
  // The callback collects each text that lacks a translation, so a failure names all of them at
  // once instead of the first.
  for (const text of Object.values(texts)) inSpanish(text, (lacking) => missing.push(lacking));
  expect(missing).toEqual([]);
});
