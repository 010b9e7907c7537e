/** The web pages that the app embeds or opens. */
export const webPages = {
  'Nothing was sent. Check your connection, and try again.':
    'No se ha enviado nada. Revise su conexión e inténtelo de nuevo.',
  // Logging in and out
  'Log in': 'Iniciar sesión',
  'Welcome back.': 'Nos alegra verle de nuevo.',
  Email: 'Correo electrónico',
  Phone: 'Teléfono',
  'Mobile number': 'Número de celular',
  Password: 'Contraseña',
  'Send code': 'Enviar código',
  'Enter your code': 'Escriba su código',
  'We sent it to {{phone}}': 'Lo enviamos al {{phone}}',
  '6-digit code': 'Código de 6 dígitos',
  'I forgot my password': 'Olvidé mi contraseña',
  'Check your email': 'Revise su correo',
  'We sent you a link to choose a new password.': 'Le enviamos un enlace para elegir una contraseña nueva.',
  'Choose a new password': 'Elija una contraseña nueva',
  'Nobody has confirmed this email yet. Your date of birth shows that the account is yours.':
    'Nadie ha confirmado aún este correo. Su fecha de nacimiento demuestra que la cuenta es suya.',
  'Open the app': 'Abra la aplicación',
  'Open this link on the phone that has the app.': 'Abra este enlace en el teléfono que tiene la aplicación.',
  'This account isn’t mine': 'Esta cuenta no es mía',
  'Somebody may have given your email by mistake. We can take it out of their account. If the account is yours, just close this page.':
    'Es posible que alguien haya dado su correo por error. Podemos quitarlo de su cuenta. Si la cuenta es suya, cierre esta página.',
  'Take my email out': 'Quitar mi correo',
  'Thank you. The account no longer holds your email, and you can create one of your own with it.':
    'Gracias. La cuenta ya no ocupa su correo, y puede crear con él una propia.',
  'This isn’t the date of birth in this account.': 'Esta no es la fecha de nacimiento de la cuenta.',
  'Too many wrong dates of birth. Please write to our support team.':
    'Demasiadas fechas de nacimiento incorrectas. Escriba a nuestro equipo de asistencia.',
  'This email is confirmed already.': 'Este correo ya está confirmado.',
  'This link no longer works': 'Este enlace ya no funciona',
  'It has been used, or is too old. In the app you can log in, or ask for a new link.':
    'Ya se usó o es demasiado antiguo. En la aplicación puede iniciar sesión o pedir un enlace nuevo.',
  'Your password is changed': 'Su contraseña ha cambiado',
  'Return to the app, and log in with it.': 'Vuelva a la aplicación e inicie sesión con ella.',
  'Send a new code': 'Enviar un código nuevo',
  'Use another number': 'Usar otro número',
  'New here?': '¿Es su primera vez?',
  'Create account': 'Crear cuenta',
  'It takes less than a minute.': 'Tarda menos de un minuto.',
  'Last name': 'Apellidos',
  'Date of birth': 'Fecha de nacimiento',
  'Password, at least 8 characters': 'Contraseña, mínimo 8 caracteres',
  'Already have an account?': '¿Ya tiene una cuenta?',
  'By creating an account you accept the terms and the privacy policy.':
    'Al crear una cuenta acepta los términos y la política de privacidad.',
  'Log in as {{email}}': 'Iniciar sesión como {{email}}',
  'Type your email, and we’ll send you a link to choose a new password.':
    'Escriba su correo y le enviaremos un enlace para elegir una contraseña nueva.',
  'There is no account with this email.': 'No hay ninguna cuenta con este correo.',
  'This account has no password. Log in with your phone.':
    'Esta cuenta no tiene contraseña. Inicie sesión con su teléfono.',
  'The password is wrong.': 'La contraseña no es correcta.',
  'There is no account with this number. If it’s new, log in with the old one, or by email.':
    'No hay ninguna cuenta con este número. Si es nuevo, inicie sesión con el anterior o por correo.',
  'This code is wrong. Check it and try again.': 'El código no es correcto. Revíselo e inténtelo de nuevo.',
  'This code has expired. Ask for a new one.': 'El código ha caducado. Pida uno nuevo.',
  'Too many codes. Wait a minute and try again.': 'Demasiados códigos. Espere un minuto e inténtelo de nuevo.',
  'Fill in every field.': 'Complete todos los campos.',
  'Check the email address.': 'Revise la dirección de correo.',
  'Choose a password of at least 8 characters.': 'Elija una contraseña de al menos 8 caracteres.',
  'There is already an account with this email. Log in instead.': 'Ya hay una cuenta con este correo. Inicie sesión.',
  'Check the date of birth.': 'Revise la fecha de nacimiento.',
  'You have to be 18 or older. A parent can add you to their account.':
    'Debe tener 18 años o más. Su padre o su madre puede agregarle a su cuenta.',
  'Logged in': 'Sesión iniciada',
  'You are logged in': 'Inició sesión',
  'You can return to the app.': 'Puede volver a la aplicación.',
  'Logged out': 'Sesión cerrada',
  'You are logged out': 'Cerró la sesión',
  'See you soon.': 'Hasta pronto.',
  'Log in again': 'Iniciar sesión de nuevo',
  'Log in to your plan': 'Inicie sesión en su plan',
  'The plan has no member with this email.': 'El plan no tiene ningún miembro con este correo.',
  'Not connected': 'Sin conexión',
  'One moment': 'Un momento',
  'The app goes on from here.': 'La aplicación sigue desde aquí.',

  // Help
  'Help center': 'Centro de ayuda',
  'Questions and answers': 'Preguntas y respuestas',
  'Are my results a diagnosis?': '¿Mis resultados son un diagnóstico?',
  'No. They show what people with answers like yours turned out to have. Only a clinician can make a diagnosis.':
    'No. Muestran qué resultaron tener personas con respuestas como las suyas. Solo un profesional puede dar un diagnóstico.',
  'How soon does a clinician answer?': '¿Cuánto tarda en responder un profesional?',
  'Most often within minutes. You get a notification when they write.':
    'Casi siempre, minutos. Recibe una notificación cuando le escribe.',
  'Can I use the app for my child?': '¿Puedo usar la aplicación para mi hijo?',
  'Yes. Add your child to your profile, and choose them before you start a chat.':
    'Sí. Agregue a su hijo o hija a su perfil y elíjalo antes de empezar un chat.',
  'Who sees my answers?': '¿Quién ve mis respuestas?',
  'You, and the clinicians whom you ask for care.': 'Usted y los profesionales a quienes les pide atención.',
  'What do I do in an emergency?': '¿Qué hago en una emergencia?',
  'Call 911 or go to the nearest emergency room.': 'Llame al 911 o vaya a la sala de emergencias más cercana.',
  'Find care near you': 'Busque atención cerca de usted',
  'Look for “urgent care” on your phone’s map. Call first, and ask whether they take X-rays.':
    'Busque “urgent care” en el mapa de su teléfono. Llame antes y pregunte si hacen radiografías.',
  'If it gets worse, or if you can’t get there, call 911.': 'Si empeora, o si no puede llegar, llame al 911.',
  'Delete your account': 'Eliminar su cuenta',
  'Write to us, and we delete your account once we have made sure that it is you who asks.':
    'Escríbanos, y eliminaremos su cuenta cuando hayamos comprobado que es usted quien lo pide.',
  'The law requires clinicians to keep the records of your visits, so those stay with them.':
    'La ley obliga a los profesionales a conservar el historial de sus consultas, así que lo conservan ellos.',
  'Without a Social Security Number': 'Sin número de Seguro Social',
  'No Social Security Number?': '¿No tiene número de Seguro Social?',
  'Write to us, and we find another way to make sure that it is you.':
    'Escríbanos, y buscaremos otra forma de comprobar que es usted.',
  'Contact support': 'Contactar a soporte',
  'We answer by email. In an emergency, call 911.':
    'Respondemos por correo electrónico. En una emergencia, llame al 911.',
  Name: 'Nombre',
  Send: 'Enviar',
  'Thank you': 'Gracias',
  'We will answer you at {{email}}.': 'Le responderemos a {{email}}.',

  // Membership, laboratories and test sites
  'Cancel the renewal': 'Cancelar la renovación',
  'Your membership stays until the end of the time that you have paid for.':
    'Su membresía sigue hasta el final del tiempo que pagó.',
  'Email or phone number of your login': 'Correo o teléfono con el que inicia sesión',
  'We know no membership under this address or number.': 'No conocemos ninguna membresía con este correo o número.',
  'Renewal cancelled': 'Renovación cancelada',
  'The renewal is cancelled': 'La renovación está cancelada',
  'You can close this page.': 'Puede cerrar esta página.',
  Map: 'Mapa',
  'Any laboratory': 'Cualquier laboratorio',
  'Monday: {{hours}}': 'Lunes: {{hours}}',
  'Tuesday: {{hours}}': 'Martes: {{hours}}',
  'Wednesday: {{hours}}': 'Miércoles: {{hours}}',
  'Thursday: {{hours}}': 'Jueves: {{hours}}',
  'Friday: {{hours}}': 'Viernes: {{hours}}',
  'Saturday: {{hours}}': 'Sábado: {{hours}}',
  'Riverside Lab, 12 Elm Street, is open until 6 pm.': 'Riverside Lab, 12 Elm Street, está abierto hasta las 6 p. m.',
  'Appointments at {{laboratory}}': 'Citas en {{laboratory}}',
  'Tomorrow, 8:30 AM, is still free.': 'Mañana a las 8:30 a. m. todavía hay lugar.',
  'COVID-19 test sites': 'Lugares para la prueba de COVID-19',
  'Test sites near you': 'Lugares de prueba cerca de usted',
  'A map with the {{count}} sites of the list below': 'Un mapa con los {{count}} lugares de la lista de abajo',
  '0.4 miles · No appointment needed': '0.4 millas · Sin cita',
  '1.1 miles · Open until 8 pm': '1.1 millas · Abierto hasta las 8 p. m.',
  '2.3 miles · Needs a referral': '2.3 millas · Con derivación',
  Call: 'Llamar',
  'Call {{place}}': 'Llamar a {{place}}',
  'Get a referral for a test': 'Pedir una derivación para una prueba',

  // Treatments
  Assessment: 'Evaluación',
  'Is treatment safe for you?': '¿El tratamiento es seguro para usted?',
  'Have you had a heart attack or a stroke in the last six months?':
    '¿Ha tenido un infarto o un derrame cerebral en los últimos seis meses?',
  'Lasts for about 4 hours.': 'Dura unas 4 horas.',
  'Lasts for up to 36 hours.': 'Dura hasta 36 horas.',
  'How to take it': 'Cómo tomarlo',
  'Available in {{strengths}}. Call 911 for chest pain, or for an allergic reaction.':
    'Disponible en {{strengths}}. Llame al 911 si tiene dolor en el pecho o una reacción alérgica.',

  // Identity check
  'Identity check': 'Comprobación de identidad',
  'Show that it is you': 'Demuestre que es usted',
  'In the phones’ app the vendor’s own camera screens stand in this place.':
    'En la aplicación del teléfono, aquí aparecen las pantallas de cámara del proveedor.',
  'Photo of your ID': 'Foto de su identificación',
  'Photo of your face': 'Foto de su cara',
  'The photos did not arrive. Please try again.': 'Las fotos no llegaron. Inténtelo de nuevo.',
  'Use a specimen': 'Usar un ejemplo',
  Cancel: 'Cancelar',
  Document: 'Documento',

  // What members accept
  'Terms of Service': 'Términos del servicio',
  'Privacy Policy': 'Política de privacidad',
  'Legal information': 'Información legal',
  'Informed consent': 'Consentimiento informado',
  'You talk to licensed clinicians by text or by video. They can’t examine you in person, and may send you to somebody who can.':
    'Usted habla con profesionales con licencia, por escrito o por video. No pueden examinarle en persona y pueden enviarle a alguien que sí pueda.',
  'A connection can break off. Open the app again to go on, or call 911 in an emergency.':
    'La conexión puede cortarse. Abra de nuevo la aplicación para continuar o llame al 911 en una emergencia.',
  'You can end a visit whenever you like. It changes nothing about your care.':
    'Puede terminar una consulta cuando quiera. Eso no cambia nada en su atención.',
  'Privacy practices': 'Prácticas de privacidad',
  'Your health record is used to treat you, to settle what the treatment costs, and to make care better. Anything else needs your consent.':
    'Su historial de salud se usa para atenderle, para cobrar el tratamiento y para mejorar la atención. Para todo lo demás se necesita su consentimiento.',
  'You can read your record, have mistakes corrected, and ask who has received it.':
    'Puede leer su historial, pedir que se corrijan los errores y preguntar quién lo ha recibido.',
  'Tell us if you think that your privacy was not respected. It changes nothing about your care.':
    'Díganos si cree que no se respetó su privacidad. Eso no cambia nada en su atención.',
  'Consent of teenagers': 'Consentimiento de adolescentes',
  'From the age of 12 you agree to your care yourself, together with a parent or guardian.':
    'A partir de los 12 años usted acepta su atención por sí mismo, junto con su padre, madre o tutor.',
  'Your clinician tells you what stays between the two of you, and what your parent or guardian has to know.':
    'Su profesional le dirá qué queda entre ustedes dos y qué debe saber su padre, madre o tutor.',
  'About your care plan': 'Sobre su plan de atención',
  'It holds what your clinicians have ordered for you. Ask them before you change anything about it.':
    'Contiene lo que sus profesionales le han indicado. Pregúnteles antes de cambiar algo.',
  'The app shows what people with answers like yours turned out to have. It makes no diagnosis; clinicians do.':
    'La aplicación muestra lo que tuvieron otras personas con respuestas como las suyas. No hace diagnósticos; eso lo hacen los profesionales de salud.',
  'You have to be 18 or older. Parents and guardians may use the app for their children.':
    'Debe tener 18 años o más. Los padres y tutores pueden usar la aplicación para sus hijos.',
  'You see the price of a visit, a membership or a treatment before you pay. A membership can be cancelled at any time, and ends with the period that is paid.':
    'Verá el precio de una consulta, una membresía o un tratamiento antes de pagar. La membresía se puede cancelar en cualquier momento y termina con el período pagado.',
  'The app is not for emergencies. In an emergency, call 911.':
    'La aplicación no es para emergencias. En una emergencia, llame al 911.',
  'We keep what you tell us about your health in order to care for you, and never sell it.':
    'Guardamos lo que nos cuenta sobre su salud para poder atenderle, y nunca lo vendemos.',
  'It is seen by you, and by the clinicians whom you ask for care.':
    'Lo ven usted y los profesionales de salud a quienes pide atención.',
  'You can ask us at any time what we keep, and have your account deleted. The law requires clinicians to keep the records of your visits.':
    'Puede preguntarnos en cualquier momento qué guardamos y pedir que eliminemos su cuenta. La ley obliga a los profesionales de salud a conservar los registros de sus consultas.',

  // What the home tab's cards lead to
  'Get up at the same time every day, also on weekends: that steadies the hour at which you get tired.':
    'Levántese todos los días a la misma hora, también los fines de semana: así le da sueño siempre a la misma hora.',
  'Keep the bedroom dark, cool and quiet, and leave out coffee after noon.':
    'Mantenga el dormitorio oscuro, fresco y en silencio, y no tome café después del mediodía.',
  'If you have slept badly for more than a month, talk to a clinician. It can be treated, most often without pills.':
    'Si duerme mal desde hace más de un mes, hable con un profesional. Se puede tratar, casi siempre sin pastillas.',
  'Nearly everybody from six months of age on is advised to get one each year, best in the fall.':
    'Se recomienda a casi todos a partir de los seis meses de edad, una vez al año y mejor en otoño.',
  'Pharmacies and doctors’ offices give it, many without an appointment, and most insurers pay for it.':
    'La ponen en farmacias y consultorios, muchas veces sin cita, y casi todas las aseguradoras la pagan.',
  'After about two weeks it protects you. Wait with it while you have a fever.':
    'Protege después de unas dos semanas. Espere si tiene fiebre.',
  'High blood pressure is seldom felt, and so a reading is the only way to know.':
    'La presión alta casi nunca se nota, así que solo se sabe midiéndola.',
  'Sit still for five minutes first, with your back supported and your arm at the height of your heart.':
    'Antes, quédese sentado cinco minutos, con la espalda apoyada y el brazo a la altura del corazón.',
  'One high reading says little. Show a clinician those of several days, and call 911 for 180/120 or more with chest pain, shortness of breath or weakness.':
    'Una medición alta dice poco. Enseñe a un profesional las de varios días, y llame al 911 si tiene 180/120 o más con dolor en el pecho, falta de aire o debilidad.',
};
