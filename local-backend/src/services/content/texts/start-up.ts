import type { Texts } from './text';

/** Before the first screen, and when there can't be one. */
export const startUpTexts: Texts = {
  'auth.signin.error.general.body': {
    en: 'We could not finish signing you in. Please try again.',
    es: 'No pudimos completar el inicio de sesión. Inténtelo de nuevo.',
  },
  'auth.signin.error.general.title': { en: 'Sign-in failed', es: 'No se pudo iniciar sesión' },
  'common.newversionstore': {
    en: 'A new version of the app is ready. Please update it to go on.',
    es: 'Hay una nueva versión de la aplicación. Actualícela para continuar.',
  },
  'common.updatezelk': { en: 'Update the app', es: 'Actualizar la aplicación' },
  'error.unrecoverable.message': {
    en: 'The app could not start. Check your connection and open it again.',
    es: 'La aplicación no pudo iniciarse. Revise su conexión y ábrala de nuevo.',
  },
  'error.unrecoverable.talktosupport': { en: 'Contact support', es: 'Contactar a soporte' },
  'error.unrecoverable.title': { en: 'We ran into a problem', es: 'Tuvimos un problema' },
  'store.load.error.title': { en: 'We could not load your data', es: 'No pudimos cargar sus datos' },
  'system.maintenance.screen': {
    en: 'We are making improvements from {{startDate}} to {{endDate}}. Thank you for your patience.',
    es: 'Estamos haciendo mejoras del {{startDate}} al {{endDate}}. Gracias por su paciencia.',
  },
  'system.maintenance.screen.fallback': {
    en: 'We are making improvements and will be back soon. Thank you for your patience.',
    es: 'Estamos haciendo mejoras y volveremos pronto. Gracias por su paciencia.',
  },
  'system.maintenance.screen.title': { en: 'Be right back', es: 'Volvemos enseguida' },
};
