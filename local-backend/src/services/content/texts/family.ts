/*
 * Holds the bilingual wording for adding a child to an account, for the list of children and for
 * the agreements that go with their care. The keys are flat strings and their dots do not nest:
 * 'profile.add.child.firstName' is a label, while the same key with '.error' is a separate entry
 * for the message. One entry holds a web address instead of words, and its Spanish form adds
 * lang=es. The age limit is written into several texts, "under 18" in the birth date error and
 * "17" in the age range, so these have to change together.
 */
import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** The children on an account, and the form that adds one. */
export const familyTexts: Texts = {
  'care.plan.tests.orvane.search.url': {
    en: `${BACKEND}/pages/orvane/family`,
    es: `${BACKEND}/pages/orvane/family?lang=es`,
  },
  'profile.add.child.title': { en: 'Add a child', es: 'Agregar un hijo' },
  'profile.add.child.firstName': { en: 'First name', es: 'Nombre' },
  'profile.add.child.firstName.error': { en: 'Enter a first name.', es: 'Escriba un nombre.' },
  'profile.add.child.lastName': { en: 'Last name', es: 'Apellido' },
  'profile.add.child.lastName.error': { en: 'Enter a last name.', es: 'Escriba un apellido.' },
  'profile.add.child.relationship': { en: 'You are the child’s', es: 'Usted es su' },
  'profile.add.child.relationship.error': { en: 'Choose one.', es: 'Elija una opción.' },
  'profile.add.child.gender': { en: 'Sex assigned at birth', es: 'Sexo asignado al nacer' },
  'profile.add.child.gender.error': { en: 'Choose one.', es: 'Elija una opción.' },
  'profile.add.child.dob': { en: 'Date of birth', es: 'Fecha de nacimiento' },
  'profile.add.child.dob.error': {
    en: 'Enter the birth date of a child under 18.',
    es: 'Indique la fecha de nacimiento de un menor de 18 años.',
  },
  'profile.add.child.ssn': { en: 'Social Security number', es: 'Número de Seguro Social' },
  'profile.add.child.ssn.error': { en: 'Enter nine digits.', es: 'Escriba nueve dígitos.' },
  'profile.add.child.phone': { en: 'Phone number', es: 'Número de teléfono' },
  'profile.add.child.phone.error': { en: 'Enter a valid number, or none.', es: 'Escriba un número válido o ninguno.' },
  'profile.add.child.line1': { en: 'Street address', es: 'Dirección' },
  'profile.add.child.line1.error': { en: 'Enter a street address.', es: 'Escriba una dirección.' },
  'profile.add.child.line2': { en: 'Apartment or suite', es: 'Apartamento' },
  'profile.add.child.city': { en: 'City', es: 'Ciudad' },
  'profile.add.child.city.error': { en: 'Enter a city.', es: 'Escriba una ciudad.' },
  'profile.add.child.state': { en: 'State', es: 'Estado' },
  'profile.add.child.state.error': { en: 'Choose a state.', es: 'Elija un estado.' },
  'profile.add.child.zipCode': { en: 'ZIP code', es: 'Código postal' },
  'profile.add.child.zipCode.error': { en: 'Enter five digits.', es: 'Escriba cinco dígitos.' },
  'profile.add.child.save': { en: 'Save', es: 'Guardar' },
  'profile.add.child.incomplete': { en: 'Please check the marked fields.', es: 'Revise los campos marcados.' },
  'profile.add.child.failed': {
    en: 'Your child was not added. Please try again.',
    es: 'No se agregó a su hijo. Inténtelo de nuevo.',
  },
  'profile.manage.dependents.add.child.cta': { en: 'Add a child', es: 'Agregar un hijo' },
  'profile.manage.dependents.add.child.relationship.guardian': { en: 'Legal guardian', es: 'Tutor legal' },
  'profile.manage.dependents.add.child.relationship.parent': { en: 'Parent', es: 'Padre o madre' },
  'profile.manage.dependents.add.child.success.toast': { en: 'Your child was added.', es: 'Se agregó a su hijo.' },
  'profile.manage.dependents.add.label.markdown': {
    en: 'As a **parent or legal guardian** you can add a child, and get care for them here.',
    es: 'Como **padre, madre o tutor legal** puede agregar a un hijo y obtener atención para él aquí.',
  },
  'profile.manage.dependents.add.title': { en: 'Is somebody missing?', es: '¿Falta alguien?' },
  'profile.manage.dependents.baby': { en: 'Under 1 year', es: 'Menos de 1 año' },
  'profile.manage.dependents.link.cta': { en: 'Find my children', es: 'Buscar a mis hijos' },
  'profile.manage.dependents.verify': { en: 'Your children', es: 'Sus hijos' },
  'profile.manage.dependents.verify.mrn': { en: 'Sync and manage children', es: 'Sincronizar y administrar hijos' },
  'profile.manage.dependents.y.o': { en: 'y.o', es: 'años' },
  'profile.manage.empty.state.ages': { en: '({{youngest}} - 17)', es: '({{youngest}} a 17 años)' },
  'profile.manage.empty.state.description': {
    en: 'No child is on your account yet.',
    es: 'Aún no hay ningún hijo en su cuenta.',
  },
  'profile.manage.empty.state.description.mrn': {
    en: 'Once your children are registered on your patient portal you can sync them here.',
    es: 'Cuando sus hijos estén registrados en su portal del paciente, podrá sincronizarlos aquí.',
  },
  'profile.manage.empty.state.title': { en: 'Care for children', es: 'Atención para niños' },
  'tab.profile.manage.profiles': { en: 'Manage profiles', es: 'Administrar perfiles' },
  'profile.manage.identity.canceled': {
    en: 'Identity verification canceled',
    es: 'Se canceló la verificación de identidad',
  },
  'profile.manage.identity.failed': { en: 'Your identity wasn’t verified', es: 'No se verificó su identidad' },
};

/**
 * Keeps the longer wording apart from the short labels under the same type, so a consumer that
 * needs both has to take both exports. No key occurs in both objects, so merging them in either
 * order loses nothing. The teen consent also carries a partners entry: for orvane_cresh the parent
 * can read the chats only until a visit is over, while the general text sets no such end. A change
 * to the general promise does not reach the partner's wording, which repeats the whole sentence in
 * both languages and has to be edited as well.
 */
export const familyLongTexts: Texts = {
  'agreement.noticeToPatientsInCalifornia': {
    en: 'I have read the notice to patients in California.',
    es: 'He leído el aviso para pacientes de California.',
  },
  'agreement.teenConsent': {
    en: 'I agree to get care here, and know that my parent or guardian can read my chats.',
    es: 'Acepto recibir atención aquí y sé que mi padre, madre o tutor puede leer mis chats.',
    partners: {
      orvane_cresh: {
        en: 'I agree to get care here, and know that my parent or guardian can read my chats until a visit is over.',
        es: 'Acepto recibir atención aquí y sé que mi padre, madre o tutor puede leer mis chats hasta que termine la consulta.',
      },
    },
  },
  'profile.manage.dependents.add.child.cta.header': {
    en: 'One account for the whole family',
    es: 'Una cuenta para toda la familia',
  },
  'to.receive.care.agree.to.following.peds.child': {
    en: 'Please hand the phone to your child. To get care here, they agree to this:',
    es: 'Dele el teléfono a su hijo. Para recibir atención aquí, debe aceptar lo siguiente:',
  },
  'to.receive.care.agree.to.following.peds.guardian': {
    en: 'For your child to get care here, you agree to this:',
    es: 'Para que su hijo reciba atención aquí, usted acepta lo siguiente:',
  },
};
