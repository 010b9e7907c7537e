import { Hono } from 'hono';
import { html } from 'hono/html';
import { PartnerType } from '#/wire/src/editions';
import { newUserId } from '../../../core/new-id';
import { insuranceWanted } from '../../../payments/insurance-request';
import { wallets } from '../../../payments/wallets';
import { accountByContact, accounts, createAccount } from '../../../people/accounts';
import { associateEmail } from '../../../people/associate-contact';
import { yearsSince } from '../../../people/members';
import { TERMS_VERSION } from '../../../people/people';
import { clientOf } from '../../../people/tokens';
import { emailLink } from '../../identity/email-link';
import { finish, readVisit, refusalOf, show, showError, type Visit } from './visit';

export const signUpPages = new Hono();

const FIELDS = ['firstName', 'lastName', 'birthDate', 'sex', 'email', 'password'] as const;
type Form = Record<(typeof FIELDS)[number], string>;

signUpPages.get('/:slug/sign-up', (context) => showForm(readVisit(context)));

signUpPages.post('/:slug/sign-up', async (context) => {
  const visit = readVisit(context);
  const sent = await context.req.formData();
  const read = (name: string) => String(sent.get(name) ?? '').trim();
  const form: Form = {
    firstName: read('firstName'),
    lastName: read('lastName'),
    birthDate: read('birthDate'),
    sex: read('sex'),
    email: read('email'),
    password: read('password'),
  };
  const error = findError(form);
  if (error) return showForm(visit, form, error);

  const account = createAccount({
    id: newUserId(),
    firstName: form.firstName,
    lastName: form.lastName,
    dob: form.birthDate,
    gender: form.sex === 'male' ? 'male' : 'female',
    password: form.password,
    locale: context.req.query('lang') === 'es' ? 'es-US' : 'en-US',
    acceptedTerms: TERMS_VERSION,
    children: [],
  });
  const email = form.email.toLowerCase();
  Object.assign(account, { unconfirmedEmail: email, signUpEmails: [email] });
  accounts.current.push(account);
  // The account exists, whether or not its address can be asked for a confirmation at this moment.
  await refusalOf(() => associateEmail(account, email, emailLink(context, 'assoc', email)));
  // Nobody covers the visits of somebody new, unless a partner's patient has an insurance that does.
  wallets.get(account.user._id).paysForVisits = true;
  insuranceWanted.set(account.user._id, visit.edition.clientId !== clientOf(PartnerType.Zelk));
  return finish(visit, account.user._id, 'sign-up');
});

function findError(form: Form): string | undefined {
  if (FIELDS.some((field) => !form[field])) return 'incomplete';
  const age = yearsSince(form.birthDate, new Date());
  if (!/^\d{4}-\d\d-\d\d$/.test(form.birthDate) || Number.isNaN(age) || age < 0 || age > 120)
    return 'birth_date_invalid';
  if (age < 18) return 'too_young';
  if (!/^\S+@\S+\.\S+$/.test(form.email)) return 'email_invalid';
  if (accountByContact(form.email)) return 'existing';
  return form.password.length < 8 ? 'password_short' : undefined;
}

function showForm(visit: Visit, form?: Form, error?: string) {
  const { texts, base, query } = visit;
  const field = (name: keyof Form, label: string, type: string, autocomplete: string) =>
    html`<div>
      <label for="${name}">${label}</label>
      <input id="${name}" name="${name}" type="${type}" autocomplete="${autocomplete}" value="${form?.[name] ?? ''}" />
    </div>`;
  const choice = (value: 'female' | 'male') =>
    html`<label><input type="radio" name="sex" value="${value}" ${form?.sex === value ? 'checked' : ''} />${texts[value]}</label>`;
  return show(
    visit,
    texts.signUp,
    html`<h1>${texts.signUp}</h1>
      ${texts.signUpIntro}
      <form method="post" action="${base}/sign-up${query}" novalidate>
        ${showError(visit, error)}
        ${error === 'existing' ? html`<a class="button quiet" href="${base}/login${query}">${texts.logIn}</a>` : ''}
        ${field('firstName', texts.firstName, 'text', 'given-name')}
        ${field('lastName', texts.lastName, 'text', 'family-name')}
        ${field('birthDate', texts.birthDate, 'date', 'bday')}
        <fieldset>
          <legend>${texts.sex}</legend>
          <div class="choices">${choice('female')}${choice('male')}</div>
        </fieldset>
        ${field('email', texts.email, 'email', 'email')}
        ${field('password', texts.newPassword, 'password', 'new-password')}
        <small>
          ${texts.terms}
          <a href="/pages/site/terms-of-service${query}" target="_blank">${texts.termsOfService}</a> ·
          <a href="/pages/site/privacy-policy${query}" target="_blank">${texts.privacyPolicy}</a>
        </small>
        <button>${texts.signUp}</button>
      </form>
      <p class="aside">${texts.haveAccount} <a href="${base}/login${query}">${texts.logIn}</a></p>`,
  );
}
