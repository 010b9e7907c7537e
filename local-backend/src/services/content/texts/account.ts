import type { Texts } from './text';

/** The account, its family members and what they agree to. */
export const accountTexts: Texts = {
  'agreement.informedConsent': {
    en: 'Informed consent to telehealth',
    es: 'Consentimiento informado para la telesalud',
  },
  'agreement.noticeOfPrivacyPractices': { en: 'Notice of privacy practices', es: 'Aviso de prácticas de privacidad' },
  'auth.logout.popup.createMyAccount': { en: 'Create my account', es: 'Crear mi cuenta' },
  'auth.logout.popup.resetInformation': { en: 'Erase my information', es: 'Borrar mi información' },
  'auth.logout.popup.title': { en: 'Save your information first?', es: '¿Desea guardar antes su información?' },
  'auth.logout.unconfirmed.title': { en: 'Is {{email}} right?', es: '¿Es correcto {{email}}?' },
  'auth.logout.unconfirmed.body': {
    en: 'You have not confirmed this address yet, and it is your only way to log in again.',
    es: 'Aún no ha confirmado esta dirección, y es su única forma de volver a iniciar sesión.',
  },
  'auth.logout.unconfirmed.correct': { en: 'Correct it', es: 'Corregirlo' },
  'auth.logout.unsent.title': { en: 'Log out with something unsent?', es: '¿Cerrar sesión sin enviar lo escrito?' },
  'auth.logout.unsent.body': {
    en: 'Something that you have written hasn’t been sent yet. Logging out erases it.',
    es: 'Algo que ha escrito aún no se ha enviado. Al cerrar sesión se borrará.',
  },
  'auth.logout.unsent.stay': { en: 'Stay logged in', es: 'Mantener la sesión' },
  'common.logout': { en: 'Log out', es: 'Cerrar sesión' },
  'given.consent.for.care': { en: 'Consent for care', es: 'Consentimiento para la atención' },
  'given.consent.grant_permission': {
    en: 'Share the patient’s record with the care team',
    es: 'Compartir el historial del paciente con el equipo de atención',
  },
  'location.popup.accept': { en: 'Share my location', es: 'Compartir mi ubicación' },
  'location.popup.decline': { en: 'Not now', es: 'Ahora no' },
  'multimember.onboarding.go_to_home': { en: 'Go to home', es: 'Ir al inicio' },
  'multimember.popup.adults_only_flow': {
    en: 'These questions are for adults to answer. Continue if you are one.',
    es: 'Estas preguntas son para que las responda un adulto. Continúe si usted lo es.',
  },
  'notifications.popup.accept': { en: 'Notify me', es: 'Avísenme' },
  'notifications.popup.decline': { en: 'Not now', es: 'Ahora no' },
  'optin.sms.learn_more_link': { en: 'Learn more', es: 'Más información' },
  'optin.sms.notification': {
    en: 'Text me about my visits and my care.',
    es: 'Envíenme mensajes sobre mis consultas y mi atención.',
  },
  'plexa.account_wizard.account_result_error.body': {
    en: 'Your details were not saved. Please try again.',
    es: 'Sus datos no se guardaron. Inténtelo de nuevo.',
  },
  'plexa.account_wizard.account_result_error.title': {
    en: 'We could not update your account',
    es: 'No pudimos actualizar su cuenta',
  },
  'plexa.create_account_title.set_up': { en: 'Complete your account', es: 'Complete su cuenta' },
  'plexa.delete.popup.body': {
    en: 'It was shared with a clinician, so it is part of your medical record.',
    es: 'Se compartió con un médico y forma parte de su historial médico.',
  },
  'plexa.delete.popup.title': { en: 'This chat can’t be deleted', es: 'Este chat no se puede eliminar' },
  'plexa.deny.popup.body': {
    en: 'We need your consent to care for you. You can come back and give it at any time.',
    es: 'Necesitamos su consentimiento para atenderle. Puede volver y darlo en cualquier momento.',
  },
  'plexa.deny.popup.title': { en: 'Are you sure?', es: '¿Seguro que no?' },
  'plexa.emergency_contact.select': { en: 'Select...', es: 'Seleccione...' },
  'plexa.info_dialog.confirm.title': { en: 'Your privacy', es: 'Su privacidad' },
  'profile.add.child.disclaimer.gender.female': { en: 'Female', es: 'Femenino' },
  'profile.add.child.disclaimer.gender.male': { en: 'Male', es: 'Masculino' },
  'profile.manage.dependents.successful.sync': {
    en: 'Your family members are up to date.',
    es: 'Los datos de su familia están al día.',
  },
  'profile.name': { en: 'Name', es: 'Nombre' },
  'profile.picker.add.dependent': { en: 'Add a child', es: 'Agregar un hijo' },
  'profile.picker.hint': { en: 'Switches to another family member', es: 'Cambia a otro miembro de la familia' },
  'profile.picker.main.profile': { en: 'Main profile', es: 'Perfil principal' },
  'profile.picker.title': { en: 'Family members', es: 'Miembros de la familia' },
  'profile.Tfemale': { en: 'Female', es: 'Femenino' },
  'profile.Tmale': { en: 'Male', es: 'Masculino' },
  'to.receive.care.agree.to.following': {
    en: 'To receive care, please agree to the following:',
    es: 'Para recibir atención, acepte lo siguiente:',
    child: {
      en: 'For {{dependent_member_name}} to receive care, please agree to the following:',
      es: 'Para que {{dependent_member_name}} reciba atención, acepte lo siguiente:',
    },
  },
};

export const accountLongTexts: Texts = {
  'auth.logout.popup.longstring.message': {
    en: 'You use the app as a guest. If you log out now, your health history is **erased for good**. Create an account to keep it.',
    es: 'Usa la aplicación como invitado. Si sale ahora, su historial de salud se **borrará para siempre**. Cree una cuenta para conservarlo.',
  },
  'given.consent.opt-out': {
    en: 'Other clinicians can see the patient’s record through the health information exchange. To **opt out**, switch this off. Our support team can change it for you later.',
    es: 'Otros profesionales pueden ver el historial del paciente mediante el intercambio de información médica. Para **excluirse**, desactive esta opción. Nuestro equipo de soporte puede cambiarlo más adelante.',
  },
  'location.popup.message': {
    en: 'Clinicians are licensed by state. Share your location, so that we find one who may treat you **where you are now**.',
    es: 'Los médicos tienen licencia por estado. Comparta su ubicación para que encontremos a uno que pueda atenderle **donde está ahora**.',
  },
  'notifications.popup.message': {
    en: 'We tell you when a clinician answers, and remind you of your visits. **Nothing else.**',
    es: 'Le avisamos cuando un médico responde y le recordamos sus consultas. **Nada más.**',
  },
  'plexa.info_dialog.confirm.body': {
    en: 'What you tell us goes into your health record. Only you and your clinicians see it, and a pharmacy what it needs to fill your prescriptions.',
    es: 'Lo que nos cuenta pasa a su historial médico. Solo lo ven usted y sus médicos, y una farmacia lo que necesita para surtir sus recetas.',
  },
  'popup.optin_sms_notification': {
    en: 'We send texts about your visits, results and prescriptions. Message and data rates may apply. Reply **STOP** to end them.',
    es: 'Le enviamos mensajes sobre sus consultas, resultados y recetas. Pueden aplicarse tarifas de mensajes y datos. Responda **STOP** para dejar de recibirlos.',
  },
};
