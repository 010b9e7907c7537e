/*
 * Gives the wording for logging in, signing up, adding an address or number, changing accounts and
 * leaving guest use, in a short and a long table. Placeholders must match across languages. In
 * login.replace.body the {{#unsureLogin}} section appears when that value is set; without it the
 * text ends at "goes to the other one." The space before the extra sentence sits inside the
 * section, so none is left dangling. Waiting times come in through {{seconds}} and {{timeout}},
 * but the ten minutes in auth.phone.code.error.body.expired are written out, so a different
 * lifetime means editing both languages by hand.
 */
import type { Texts } from './text';

/** Signing up and logging in by phone, e-mail or password, and everything that may go wrong on the way. */
export const loginTexts: Texts = {
  'login.expired.title': { en: 'Your login has expired', es: 'Su sesión ha caducado' },
  'login.expired.body': {
    en: 'Please log in again. If you had just entered something, check that it is there.',
    es: 'Inicie sesión de nuevo. Si acababa de introducir algo, compruebe que esté ahí.',
  },
  'login.expired.unsent': {
    en: 'Your last message or answer hasn’t been sent yet. It is kept here until you log in again.',
    es: 'Su último mensaje o respuesta aún no se ha enviado. Se guarda aquí hasta que vuelva a iniciar sesión.',
  },
  'login.address.title': { en: 'Add {{address}} to this account?', es: '¿Añadir {{address}} a esta cuenta?' },
  'login.address.body': {
    en: 'You are logged in as {{member}}. Whoever reads the emails to this address can then log in to this account. Add it only if it is yours.',
    es: 'Ha iniciado sesión como {{member}}. Quien lea los correos de esta dirección podrá entrar en esta cuenta. Añádala solo si es suya.',
  },
  'login.number.body': {
    en: 'You are logged in as {{member}}. Whoever has this number can then log in to this account.',
    es: 'Ha iniciado sesión como {{member}}. Quien tenga este número podrá entrar en esta cuenta.',
  },
  'login.address.replaces': {
    en: 'It takes the place of {{former}}.',
    es: 'Sustituye a {{former}}.',
  },
  'login.address.own_account': {
    en: 'For an account of your own, log out first.',
    es: 'Para tener una cuenta propia, cierre sesión primero.',
  },
  'login.address.confirm': { en: 'Add it', es: 'Añadir' },
  'login.address.guest': { en: 'a guest', es: 'invitado' },
  'login.address.logged_out.title': { en: 'Log in first', es: 'Primero inicie sesión' },
  'login.address.logged_out.body': {
    en: 'This link adds an email address to an account. Log in to yours, then open the link again.',
    es: 'Este enlace añade un correo electrónico a una cuenta. Inicie sesión en la suya y abra el enlace otra vez.',
  },
  'login.replace.title': { en: 'Log in as {{account}}?', es: '¿Iniciar sesión como {{account}}?' },
  'login.replace.body': {
    en: 'You are logged in as {{member}}. If you change accounts, whatever you write from then on goes to the other one.{{#unsureLogin}} You can come back only by {{unsureLogin}}, which you have not confirmed yet.{{/unsureLogin}}',
    es: 'Ha iniciado sesión como {{member}}. Si cambia de cuenta, todo lo que escriba desde entonces irá a la otra.{{#unsureLogin}} Solo podrá volver con {{unsureLogin}}, que aún no ha confirmado.{{/unsureLogin}}',
  },
  'login.replace.guest.body': {
    en: 'You use the app as a guest. If you log in, your chats and what you have paid for disappear for good. To keep them, stay here and choose “Save your data” in your profile.',
    es: 'Usa la aplicación como invitado. Si inicia sesión, sus chats y lo que haya pagado desaparecerán para siempre. Para conservarlos, quédese aquí y elija «Guarde sus datos» en su perfil.',
  },
  'login.replace.guest.confirm': { en: 'Log in without them', es: 'Entrar sin ellos' },
  'login.replace.guest.stay': { en: 'Keep my chats', es: 'Conservar mis chats' },
  'login.link.used.title': { en: 'This login link is used up', es: 'Este enlace de inicio de sesión ya se usó' },
  'login.link.used.body': {
    en: 'It works only once. To log in as {{address}} on another phone, ask for a new link there.',
    es: 'Sirve una sola vez. Para entrar como {{address}} en otro teléfono, pida allí un enlace nuevo.',
  },
  'login.replace.unsent': {
    en: 'Something that you have written hasn’t been sent yet. Changing accounts erases it.',
    es: 'Algo que ha escrito aún no se ha enviado. Al cambiar de cuenta se borra.',
  },
  'login.replace.unknown': { en: 'another account', es: 'otra cuenta' },
  'login.replace.confirm': { en: 'Change accounts', es: 'Cambiar de cuenta' },
  'login.replace.stay': { en: 'Stay logged in', es: 'Seguir aquí' },
  'guest.save_first.body': {
    en: 'You use the app as a guest. When it next starts, **everything here is erased**, also what you have paid for and what clinicians write to you. Add your phone number or email address to keep it.',
    es: 'Usa la aplicación como invitado. La próxima vez que se inicie, **se borrará todo lo que hay aquí**, también lo que haya pagado y lo que le escriban los médicos. Agregue su teléfono o correo electrónico para conservarlo.',
  },
  'guest.renews.body': {
    en: 'This renews by itself until you cancel it. Without your phone number or email address **nobody could log in again to do that**. Please add one first.',
    es: 'Esto se renueva solo hasta que lo cancele. Sin su teléfono o correo electrónico **nadie podría volver a entrar para hacerlo**. Agregue primero uno de ellos.',
  },
  'auth.button.continueasguest': { en: 'Continue as a guest', es: 'Continuar sin cuenta' },
  'auth.button.tryagain': { en: 'Try again', es: 'Intentar de nuevo' },
  'auth.email.already_verified': { en: 'Email is already verified', es: 'El correo ya está confirmado' },
  'auth.email.code.confirm.ack.body': {
    en: 'Your email address is confirmed. You can use it to log in from now on.',
    es: 'Su correo electrónico está confirmado. Desde ahora puede usarlo para iniciar sesión.',
  },
  'auth.email.code.confirm.ack.title': { en: 'Thank you!', es: '¡Gracias!' },
  'auth.email.code.error.body.notvalid': {
    en: 'Open the newest email from us and use the link in it.',
    es: 'Abra nuestro correo más reciente y use el enlace que contiene.',
  },
  'auth.email.code.error.title.notvalid': { en: 'This link did not work', es: 'Este enlace no funcionó' },
  'auth.email.error.body.throttled': {
    en: 'Please wait {{seconds}} seconds before you ask for another email.',
    es: 'Espere {{seconds}} segundos antes de pedir otro correo.',
  },
  'auth.email.error.title.throttled': { en: 'Too many attempts for now', es: 'Demasiados intentos por ahora' },
  'auth.email.open_email_app': { en: 'Open email app', es: 'Abrir el correo' },
  'auth.email.open_email_app.error': {
    en: 'We could not open your email app. Please open it yourself.',
    es: 'No pudimos abrir su aplicación de correo. Ábrala usted.',
  },
  'auth.email.title.notfound': { en: 'We do not know this email address', es: 'No conocemos este correo electrónico' },
  'auth.email.verify.check': { en: 'Check your email', es: 'Revise su correo' },
  'auth.email.verify.help': { en: 'No email? **Contact us**', es: '¿No le llegó? **Escríbanos**' },
  'auth.exists.email': {
    en: 'This email address belongs to another account.',
    es: 'Este correo electrónico pertenece a otra cuenta.',
  },
  'auth.exists.phone': {
    en: 'This phone number belongs to another account. Enter another number, or log in with it.',
    es: 'Este número de teléfono pertenece a otra cuenta. Escriba otro número o inicie sesión con él.',
  },
  // Also said of an e-mail's link, as is its title.
  'auth.phone.code.error.body.expired': {
    en: 'Codes and links expire after ten minutes. Please ask for a new one.',
    es: 'Los códigos y los enlaces vencen a los diez minutos. Pida uno nuevo.',
  },
  'auth.phone.code.error.body.notvalid': {
    en: 'Check the code in the newest message and enter it again.',
    es: 'Revise el código del mensaje más reciente y escríbalo de nuevo.',
  },
  'auth.phone.code.error.title.expired': { en: 'No longer valid', es: 'Ya no es válido' },
  'auth.phone.code.error.title.notvalid': { en: 'That code did not match', es: 'El código no coincide' },
  'auth.phone.confirm': { en: 'Send code', es: 'Enviar código' },
  'auth.phone.error.body.throttled': {
    en: 'Please wait {{seconds}} seconds before you try again.',
    es: 'Espere {{seconds}} segundos antes de intentarlo de nuevo.',
  },
  'auth.phone.error.landline.body': {
    en: 'We send the code by text message. Please enter a mobile number.',
    es: 'Enviamos el código por mensaje de texto. Escriba un número de celular.',
  },
  'auth.phone.error.landline.title': { en: 'This looks like a landline', es: 'Parece un teléfono fijo' },
  'auth.phone.error.notvalid.body': {
    en: 'Please check the number and the country code.',
    es: 'Revise el número y el código del país.',
  },
  'auth.phone.error.notvalid.title': { en: 'We could not reach this number', es: 'No pudimos contactar este número' },
  'auth.phone.error.title.throttled': { en: 'Too many attempts for now', es: 'Demasiados intentos por ahora' },
  'auth.phone.error.title.throttled.exceed_limit_requests': {
    en: 'You asked for several codes in a row. Please wait {{seconds}} seconds, or contact us.',
    es: 'Pidió varios códigos seguidos. Espere {{seconds}} segundos o escríbanos.',
  },
  'auth.phone.error.title.throttled.exceed_limit_requests.contact_support': {
    en: 'Contact support',
    es: 'Contactar a soporte',
  },
  'auth.phone.error.title.throttled.exceed_limit_requests.sorry': {
    en: 'Sorry, that was too many codes',
    es: 'Lo sentimos, demasiados códigos',
  },
  'auth.phone.error.title.throttled.exceed_limit_requests.status': {
    en: 'No more codes for now.',
    es: 'No hay más códigos por ahora.',
  },
  'auth.phone.notfoundalert': { en: 'We do not know this number', es: 'No conocemos este número' },
  'auth.reset_password.input_title': {
    en: 'Enter the email address of your account.',
    es: 'Escriba el correo electrónico de su cuenta.',
  },
  'auth.reset_password.magic_link': { en: 'Email me a login link', es: 'Enviarme un enlace de acceso' },
  'auth.reset_password.reset_button': { en: 'Reset password', es: 'Restablecer contraseña' },
  'auth.signin.email': {
    en: 'Enter your email address and we will send you a login link.',
    es: 'Escriba su correo electrónico y le enviaremos un enlace de acceso.',
  },
  'auth.signin.email.verify.explain': {
    en: 'We sent a link to **{{email}}**. Open it on this phone.',
    es: 'Enviamos un enlace a **{{email}}**. Ábralo en este teléfono.',
  },
  'auth.signin.password.need_help': { en: 'Need help logging in?', es: '¿Necesita ayuda para entrar?' },
  'auth.signin.password.no_password_associate': {
    en: 'This account has no password yet.',
    es: 'Esta cuenta aún no tiene contraseña.',
  },
  'auth.signin.password.problem_signin': {
    en: 'The email address or the password is not right.',
    es: 'El correo electrónico o la contraseña no son correctos.',
  },
  'auth.signin.password.set_password': { en: 'Set a password', es: 'Crear una contraseña' },
  'auth.signin.password.suggestPhone': { en: 'Log in with my phone', es: 'Entrar con mi teléfono' },
  'auth.signin.phone': {
    en: 'Enter your mobile number and we will text you a code.',
    es: 'Escriba su número de celular y le enviaremos un código.',
  },
  'auth.signin.suggestEmail': { en: 'Log in with email', es: 'Entrar con correo electrónico' },
  'auth.signin.suggestPhone': { en: 'Log in with phone', es: 'Entrar con teléfono' },
  'auth.signup.email': {
    en: 'Add an email address, so that you can log in from any phone.',
    es: 'Agregue un correo electrónico para entrar desde cualquier teléfono.',
  },
  'auth.signup.email.verify.explain': {
    en: 'We sent an email to **{{email}}**. Open the link in it to confirm your address: only then can you log in with it.',
    es: 'Enviamos un correo a **{{email}}**. Abra el enlace para confirmar su dirección: solo entonces podrá entrar con ella.',
  },
  'auth.signup.password.suggestPhone': { en: 'Use my phone instead', es: 'Usar mi teléfono' },
  'auth.signup.phone': {
    en: 'Add your mobile number to keep your health history safe.',
    es: 'Agregue su número de celular para proteger su historial de salud.',
  },
  'auth.signup.sms_cost_disclaimer': {
    en: 'Message and data rates may apply.',
    es: 'Pueden aplicarse tarifas de mensajes y datos.',
  },
  'auth.signup.suggestEmail': { en: 'Use email instead', es: 'Usar correo electrónico' },
  'auth.signup.suggestPhone': { en: 'Use phone instead', es: 'Usar teléfono' },
  'common.emailaddress': { en: 'Email address', es: 'Correo electrónico' },
  'common.help_login': { en: 'Login help', es: 'Ayuda para entrar' },
  'common.invalidemail.doesent_exists': {
    en: 'There is no account with this email address.',
    es: 'No hay ninguna cuenta con este correo electrónico.',
  },
  'common.login': { en: 'Log in', es: 'Iniciar sesión' },
  'common.login_with_phone': { en: 'Log in with phone', es: 'Entrar con teléfono' },
  'common.logout.onboarding': { en: 'Log out', es: 'Cerrar sesión' },
  'common.password': { en: 'Password', es: 'Contraseña' },
  'common.password.hide': { en: 'Hide', es: 'Ocultar' },
  'common.password.show': { en: 'Show', es: 'Mostrar' },
  'common.signup': { en: 'Sign up', es: 'Crear cuenta' },
  'common.signup.new_user': { en: 'Create a new account', es: 'Crear una cuenta nueva' },
  'login.code.prompt.title': {
    en: 'Enter the code we sent to **{{phone}}**',
    es: 'Escriba el código que enviamos a **{{phone}}**',
  },
  'menu.account.change_number': { en: 'Change number', es: 'Cambiar número' },
  'phone.confirmation.code': { en: 'Code', es: 'Código' },
  'phone.confirmation.invalidCode': { en: 'That code did not match.', es: 'El código no coincide.' },
  'phone.confirmation.phone_call_ptompt.button': { en: 'Call me', es: 'Llámenme' },
  'phone.confirmation.phone_call_ptompt.title': {
    en: 'Get the code by phone call',
    es: 'Recibir el código por llamada',
  },
  'phone.confirmation.problem_receiving': { en: 'I did not get a code', es: 'No recibí el código' },
  'phone.confirmation.send_another_code': { en: 'Send another code', es: 'Enviar otro código' },
  'phone.confirmation.send_another_code.disable': {
    en: 'You can ask for another code in {{timeout}} s.',
    es: 'Puede pedir otro código en {{timeout}} s.',
  },
  'phone.country.none': {
    en: 'No country has this name or code.',
    es: 'Ningún país tiene este nombre o código.',
  },
  'phone.country.search': { en: 'Search countries', es: 'Buscar países' },
  'phone.country.title': { en: 'Country', es: 'País' },
  'profile.personal.info.phone.number': { en: 'Phone number', es: 'Número de teléfono' },
};

/**
 * Kept apart from loginTexts because auth.button.continueasguest stands in both: a key alone does
 * not tell which entry is meant, and spreading the two into one object would let the later one
 * replace the earlier without an error. Change that button's wording in both places. The two "no
 * account" messages share their first sentence but differ in the way out: tryagain offers to
 * continue as a guest, whereas tryagain_frommenu points to the number or email used at sign-up.
 * Double asterisks wrap whole phrases, and {{phone}} sits inside such a pair, so the number itself
 * is emphasised.
 */
export const loginLongTexts: Texts = {
  'auth.button.continueasguest': { en: 'Continue as a guest', es: 'Continuar sin cuenta' },
  // These two are said of a phone number and of an e-mail address.
  'auth.fail.longstring.tryagain': {
    en: 'We found no account. Check what you typed and try again, or continue as a guest.',
    es: 'No encontramos ninguna cuenta. Revise lo que escribió e inténtelo de nuevo, o continúe sin cuenta.',
  },
  'auth.fail.longstring.tryagain_frommenu': {
    en: 'We found no account. Check what you typed, or use the number or email that you signed up with.',
    es: 'No encontramos ninguna cuenta. Revise lo que escribió, o use el teléfono o correo con el que se registró.',
  },
  'auth.reset_password.suggest_reset': {
    en: 'We will email you a link to choose a **new password**.',
    es: 'Le enviaremos un enlace para elegir una **contraseña nueva**.',
  },
  'auth.reset_password.suggest_signup': {
    en: 'Or log in **without a password**: we email you a link that opens the app.',
    es: 'O entre **sin contraseña**: le enviamos un enlace que abre la aplicación.',
  },
  'phone.confirmation.phone_call_ptompt.body': {
    en: 'We will call **{{phone}}** and read the code to you.',
    es: 'Llamaremos a **{{phone}}** y le leeremos el código.',
  },
};
