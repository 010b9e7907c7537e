/*
 * Shows a form in English or Spanish, and adds the child entered there to the parent's account.
 * The post looks up the parent by contact, builds the child, checks name and age, and only then
 * changes the account. A refused post shows the same form again with status 400, a message and the
 * typed values. The language travels in the query from the form to the post.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import type { Gender } from '#/wire/src/users';
import { shared } from '../../../../configuration/shared';
import { newId } from '../../core/new-id';
import { accountByContact } from '../../people/accounts';
import { createMember } from '../../people/members';
import { addIdentifiers } from '../../people/patients';
import { readContact } from '../../people/typed-contact';
import { page } from './page';

/** The clinic's portal. Parents register their children there, and find them in the app when they are back. */
export const portalPages = new Hono();

/**
 * The keys are more than labels: form looks texts up by field name, by gender and by problem, so a
 * renamed key has to change there too.
 */
const TEXTS = {
  en: {
    title: 'Register a child',
    intro: 'The clinic registers children here, in its own portal. Back in the app, you find your child there.',
    contact: 'Your email or phone number in the app',
    firstName: 'Child’s first name',
    lastName: 'Child’s last name',
    dob: 'Date of birth',
    gender: 'Sex assigned at birth',
    female: 'Female',
    male: 'Male',
    save: 'Register',
    unknown: 'The clinic knows nobody by this email or number.',
    wrong: 'Children are registered until they are 18.',
    done: 'Your child is registered',
    back: 'Go back to the app. Your child is on your account now.',
  },
  es: {
    title: 'Registrar a un hijo',
    intro:
      'La clínica registra aquí a los hijos, en su propio portal. De vuelta en la aplicación, los encontrará allí.',
    contact: 'Su correo electrónico o teléfono en la aplicación',
    firstName: 'Nombre del niño o la niña',
    lastName: 'Apellido',
    dob: 'Fecha de nacimiento',
    gender: 'Sexo asignado al nacer',
    female: 'Femenino',
    male: 'Masculino',
    save: 'Registrar',
    unknown: 'La clínica no conoce a nadie con este correo o número.',
    wrong: 'Se registra a los hijos hasta que cumplen 18 años.',
    done: 'Su hijo está registrado',
    back: 'Vuelva a la aplicación. Su hijo ya está en su cuenta.',
  },
};

/**
 * Any field may be missing from a post, since required binds only the browser.
 */
type Entries = Partial<Record<'contact' | 'firstName' | 'lastName' | 'dob' | 'gender', string>>;

portalPages.get('/family', (context) => context.html(form(context.req.query('lang'), {})));

portalPages.post('/family', async (context) => {
  const language = context.req.query('lang');
  const entries: Entries = await context.req.parseBody<Record<string, string>>();
  const { contact = '', firstName = '', lastName = '', dob = '' } = entries;
  const parent = accountByContact(readContact(contact));
  if (!parent) return context.html(form(language, entries, 'unknown'), 400);
  // Whatever is not "male", a missing choice included, is registered as female.
  const gender: Gender = entries.gender === 'male' ? 'male' : 'female';
  const details = { firstName: firstName.trim(), lastName: lastName.trim(), dob, gender };
  // Built before the checks because they need its age. It is no part of the account until it is
  // pushed below.
  const child = createMember(newId('member'), details, { isMain: false, guardian: 'parent' });
  // Written as a negated range so that an age of NaN is refused too, as every comparison with NaN
  // is false. An age of 0 or 17 passes; 18, or a birth in the future, doesn't.
  if (!details.firstName || !(child.age >= 0 && child.age < 18))
    return context.html(form(language, entries, 'wrong'), 400);
  // Posting the same child twice succeeds both times but adds one member. The same name with
  // another date of birth is another child.
  const isKnown = parent.members.some(({ name, dob: born }) => name === child.name && born === dob);
  if (!isKnown) parent.members.push(child);
  // Runs for a known child too, with a new id each time.
  addIdentifiers(parent, [{ system: shared.ZELK_EPIC_ID_SYSTEM ?? '', value: newId('ehr') }]);
  const texts = textsIn(language);
  return context.html(page(texts.done, html`<h1>${texts.done}</h1><p>${texts.back}</p>`, { language }));
});

/**
 * Everything except exactly "es" gets English, a missing language included.
 */
const textsIn = (language: string | undefined) => (language === 'es' ? TEXTS.es : TEXTS.en);

/**
 * The form has no action, so it posts to the address it was opened at, with ?lang=es still in the
 * query.
 */
function form(language: string | undefined, entries: Entries, problem?: 'unknown' | 'wrong') {
  const texts = textsIn(language);
  // One name serves as id, as field name and as key of both the label and the typed value.
  const field = (name: Exclude<keyof Entries, 'gender'>, type = 'text') => html`<div>
    <label for="${name}">${texts[name]}</label>
    <input id="${name}" name="${name}" type="${type}" value="${entries[name] ?? ''}" required />
  </div>`;
  const choice = (gender: Gender) => html`<label>
    <input type="radio" name="gender" value="${gender}" required ${entries.gender === gender ? 'checked' : ''} />
    ${texts[gender]}
  </label>`;
  return page(
    texts.title,
    html`<h1>${texts.title}</h1>
      <p>${texts.intro}</p>
      <form method="post">
        ${problem ? html`<p class="error" role="alert">${texts[problem]}</p>` : ''}
        ${field('contact')} ${field('firstName')} ${field('lastName')} ${field('dob', 'date')}
        <fieldset><legend>${texts.gender}</legend><div class="choices">${choice('female')} ${choice('male')}</div></fieldset>
        <button>${texts.save}</button>
      </form>`,
    { language },
  );
}
