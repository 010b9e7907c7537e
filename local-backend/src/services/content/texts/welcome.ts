/*
 * Supplies the wording of the first screens a person meets, again as one table of short texts and
 * one of Markdown passages, both constant once loaded. An entry takes one of three shapes: a plain
 * string used for both languages, such as a logo label; an English and Spanish pair; or a pair
 * with further pairs per partner. The welcome greeting has the last shape: its general Spanish is
 * "Le damos la bienvenida", while the entry under pravel adds "a Pravel". One key,
 * onboarding.subtitle, stands in both tables, so merging them into one object would let the later
 * table replace the earlier wording.
 */
import type { Texts } from './text';

/** The welcome screen, its terms, the choice of language and the gate for invited members. */
export const welcomeTexts: Texts = {
  'common.signup.button': { en: 'Get started', es: 'Comenzar' },
  'common.welcome': {
    en: 'Welcome',
    es: 'Le damos la bienvenida',
    partners: {
      pravel: { en: 'Welcome to Pravel', es: 'Le damos la bienvenida a Pravel' },
      orvane_cresh: { en: 'Welcome to Orvane Cresh', es: 'Le damos la bienvenida a Orvane Cresh' },
      wendril: { en: 'Welcome to Wendril', es: 'Le damos la bienvenida a Wendril' },
    },
  },
  'friends.family.gate.code': 'Invite#24',
  'friends.family.gate.error.message': {
    en: 'The code you entered was incorrect. Please review and try again.',
    es: 'El código que escribió no es correcto. Revíselo e inténtelo de nuevo.',
  },
  'friends.family.gate.error.title': { en: 'Invalid Code', es: 'Código no válido' },
  'friends.family.gate.title': {
    en: 'This service is limited to invitees for now. Use the invite code we emailed you to proceed.',
    es: 'Por ahora este servicio es solo para invitados. Para continuar, use el código que le enviamos por correo.',
  },
  'gdpr.button.accept': { en: 'Accept and continue', es: 'Aceptar y continuar' },
  'language.change.button': { en: 'Phone Settings', es: 'Ajustes del teléfono' },
  'language.change.title': { en: 'App language', es: 'Idioma de la aplicación' },
  'onboarding.details.adults_only': { en: 'You have to be 18 or older.', es: 'Debe tener 18 años o más.' },
  'onboarding.details.oldest_age': {
    en: 'Accounts are for people aged 18 to 85. If you are older, our Support team can help you: {{phone}}',
    es: 'Las cuentas son para personas de 18 a 85 años. Si usted es mayor, nuestro equipo de soporte puede ayudarle: {{phone}}',
  },
  'onboarding.details.birth_date': { en: 'Date of birth', es: 'Fecha de nacimiento' },
  'onboarding.signin': { en: 'Log in', es: 'Iniciar sesión' },
  'onboarding.subtitle': {
    en: 'Talk to a clinician, day or night, from wherever you are.',
    es: 'Hable con un profesional de salud, de día o de noche, desde donde esté.',
  },
  'onboarding.title': { en: 'Care that knows you', es: 'Atención que le conoce' },
  'orvane.cresh.logo.label': 'Orvane Cresh',
  'plexa.account_name.title': { en: 'Create an account', es: 'Crear una cuenta' },
  'pravel.logo.label': 'Pravel',
  'welcomepage.button.accept': { en: 'Accept', es: 'Aceptar' },
  'welcomepage.button.login': { en: 'Log in', es: 'Iniciar sesión' },
  'welcomepage.dont_have_account': { en: 'New here?', es: '¿Es su primera vez?' },
  'welcomepage.enroll_and_connect': {
    en: 'Your account is ready. Log in to connect with your care team.',
    es: 'Su cuenta está lista. Inicie sesión para comunicarse con su equipo de atención.',
  },
  'welcomepage.login_text': { en: 'Already a member?', es: '¿Ya es miembro?' },
  'wendril.logo.label': 'Wendril',
};

/**
 * These passages rely on Markdown for more than bold: a blank line, written \n\n, starts a new
 * paragraph, and each numbered step needs its own line to become a list item. In the two consent
 * texts the slots sit inside link targets, so [Terms of Service]({{termsUrl}}) becomes a working
 * link only once termsUrl is filled in; privacyUrl works the same way, and both languages need
 * both slots. Here onboarding.subtitle repeats the sentence of the short table with "day or night"
 * in bold, so an edit to one belongs in the other too. The language steps speak of a button below,
 * which ties them to the screen's layout.
 */
export const welcomeLongTexts: Texts = {
  'coronavirus.longstring.disclaimer1': {
    en: 'This assessment helps you decide what to do next. It is **not a diagnosis** and does not replace a clinician. If you have trouble breathing, chest pain or bluish lips, call **911** now.',
    es: 'Esta evaluación le ayuda a decidir qué hacer. **No es un diagnóstico** ni sustituye a un profesional de salud. Si tiene dificultad para respirar, dolor en el pecho o los labios azulados, llame al **911** ahora.',
  },
  'gdpr.popup.home_screen': {
    en: 'We have updated our [Terms of Service]({{termsUrl}}) and [Privacy Policy]({{privacyUrl}}). They say how we use and protect your health information. Please accept them to go on.',
    es: 'Hemos actualizado nuestros [Términos del servicio]({{termsUrl}}) y nuestra [Política de privacidad]({{privacyUrl}}). Explican cómo usamos y protegemos su información de salud. Acéptelos para continuar.',
  },
  'gdpr.popup.welcome_screen': {
    en: 'By continuing you accept our [Terms of Service]({{termsUrl}}) and [Privacy Policy]({{privacyUrl}}). We use your health information to care for you, and we never sell it.\n\nThis app is **not for emergencies**. If you think you have one, call 911.',
    es: 'Al continuar, acepta nuestros [Términos del servicio]({{termsUrl}}) y nuestra [Política de privacidad]({{privacyUrl}}). Usamos su información de salud para atenderle y nunca la vendemos.\n\nEsta aplicación **no es para emergencias**. Si cree que tiene una, llame al 911.',
  },
  'language.change.instructions': {
    en: 'The app speaks **English** and **Spanish**, and follows your phone.\n\n1. Open the settings with the button below.\n2. Choose **Language**, then the one you prefer.\n3. Come back to the app.',
    es: 'La aplicación está en **inglés** y en **español**, y usa el idioma de su teléfono.\n\n1. Abra los ajustes con el botón de abajo.\n2. Elija **Idioma** y luego el que prefiera.\n3. Vuelva a la aplicación.',
  },
  'onboarding.subtitle': {
    en: 'Talk to a clinician, **day or night**, from wherever you are.',
    es: 'Hable con un profesional de salud, **de día o de noche**, desde donde esté.',
  },
};
