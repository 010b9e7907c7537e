import type { Texts } from './text';

/** The welcome screen, its terms, the choice of language and the gate for invited members. */
export const welcomeTexts: Texts = {
  'common.signup.button': { en: 'Get started', es: 'Comenzar' },
  'common.welcome': {
    en: 'Welcome',
    es: 'Le damos la bienvenida',
    partners: { pravel: 'Welcome to Pravel', orvane_cresh: 'Welcome to Orvane Cresh', wendril: 'Welcome to Wendril' },
  },
  'friends.family.gate.code': 'Invite#24',
  'gdpr.button.accept': { en: 'Accept and continue', es: 'Aceptar y continuar' },
  'language.change.title': { en: 'App language', es: 'Idioma de la aplicación' },
  'onboarding.details.adults_only': { en: 'You have to be 18 or older.', es: 'Debe tener 18 años o más.' },
  'onboarding.details.birth_date': { en: 'Date of birth', es: 'Fecha de nacimiento' },
  'onboarding.details.body': {
    en: 'Your care team needs this to treat you safely.',
    es: 'Su equipo de atención lo necesita para atenderle con seguridad.',
  },
  'onboarding.details.title': { en: 'A little about you', es: 'Un poco sobre usted' },
  'onboarding.signin': { en: 'Sign in', es: 'Iniciar sesión' },
  'onboarding.subtitle': {
    en: 'Talk to a clinician, day or night, from wherever you are.',
    es: 'Hable con un profesional de salud, de día o de noche, desde donde esté.',
  },
  'onboarding.title': { en: 'Care that knows you', es: 'Atención que le conoce' },
  'orvane.cresh.logo.label': 'Orvane Cresh',
  'pravel.logo.label': 'Pravel',
  'welcomepage.button.accept': { en: 'Accept', es: 'Aceptar' },
  'welcomepage.button.login': { en: 'Log in', es: 'Iniciar sesión' },
  'welcomepage.dont_have_account': { en: 'New here?', es: '¿Es su primera vez?' },
  'welcomepage.enroll_and_connect': {
    en: 'Create your account to connect with your care team.',
    es: 'Cree su cuenta para comunicarse con su equipo de atención.',
  },
  'welcomepage.login_text': { en: 'Already a member?', es: '¿Ya es miembro?' },
  'wendril.logo.label': 'Wendril',
};

export const welcomeLongTexts: Texts = {
  'coronavirus.longstring.disclaimer1': {
    en: 'This assessment helps you decide what to do next. It is **not a diagnosis** and does not replace a clinician. If you have trouble breathing, chest pain or bluish lips, call **911** now.',
    es: 'Esta evaluación le ayuda a decidir qué hacer. **No es un diagnóstico** ni sustituye a un profesional de salud. Si tiene dificultad para respirar, dolor en el pecho o los labios azulados, llame al **911** ahora.',
  },
  'gdpr.popup.home_screen':
    'We have updated our **Terms of Service** and **Privacy Policy**. They say how we use and protect your health information. Please accept them to go on.',
  'gdpr.popup.welcome_screen': {
    en: 'By continuing you accept our **Terms of Service** and **Privacy Policy**. We use your health information to care for you, and we never sell it.\n\nThis app is **not for emergencies**. If you think you have one, call 911.',
    es: 'Al continuar, acepta nuestros **Términos de servicio** y nuestra **Política de privacidad**. Usamos su información de salud para atenderle y nunca la vendemos.\n\nEsta aplicación **no es para emergencias**. Si cree que tiene una, llame al 911.',
  },
  'onboarding.subtitle': {
    en: 'Talk to a clinician, **day or night**, from wherever you are.',
    es: 'Hable con un profesional de salud, **de día o de noche**, desde donde esté.',
  },
};
