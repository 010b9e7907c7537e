import type { Texts } from './text';

/** What a chat asks for before it shares anything with a clinician: the account, a photo ID, a look at the profile. */
export const accountWizardTexts: Texts = {
  'common.understand': { en: 'I understand', es: 'Entiendo' },
  'pellor.onboarding.me_review.confirm': { en: 'This is correct', es: 'Esto es correcto' },
  'pellor.onboarding.updatemesection.disclaimer': {
    en: 'Your changes stay in this app. Your hospital’s record is not changed.',
    es: 'Sus cambios quedan en esta aplicación. El historial de su hospital no cambia.',
  },
  'plexa.account_dob.dob.instructions': {
    en: 'You must be at least 18 years old.',
    es: 'Debe tener al menos 18 años.',
  },
  'plexa.account_email.instructions': {
    en: 'What’s your email address?',
    es: '¿Cuál es su correo electrónico?',
  },
  'plexa.account_name.email': { en: 'Email address', es: 'Correo electrónico' },
  'plexa.account_name.email.placeholder': { en: 'name@example.com', es: 'nombre@ejemplo.com' },
  'plexa.account_name.email.validation.wrongEmail': {
    en: 'Please enter a valid email address.',
    es: 'Escriba un correo electrónico válido.',
  },
  'plexa.account_name.firstName': { en: 'Legal first name', es: 'Nombre legal' },
  'plexa.account_name.form_field.placeholder': { en: 'As on the ID', es: 'Como en la identificación' },
  'plexa.account_name.instructions.full_name': {
    en: 'What’s your full legal name?',
    es: '¿Cuál es su nombre legal completo?',
  },
  'plexa.account_name.instructions.full_name_child': {
    en: 'What’s {{dependent_member_name}}’s full legal name?',
    es: '¿Cuál es el nombre legal completo de {{dependent_member_name}}?',
  },
  'plexa.account_name.instructions.remark': {
    en: 'Clinicians need the name that is on official documents.',
    es: 'Los médicos necesitan el nombre que figura en los documentos oficiales.',
  },
  'plexa.account_name.lastName': { en: 'Legal last name', es: 'Apellido legal' },
  'plexa.account_name.phone.validation.invalidPhone': {
    en: 'Please enter a valid phone number.',
    es: 'Escriba un número de teléfono válido.',
  },
  'plexa.account_name.placeholder.child_first_name': { en: 'Child’s first name', es: 'Nombre del menor' },
  'plexa.account_name.placeholder.child_last_name': { en: 'Child’s last name', es: 'Apellido del menor' },
  'plexa.account_name.title_exist': { en: 'Complete your account', es: 'Complete su cuenta' },
  'plexa.account_phone.instructions': {
    en: 'What’s your mobile number?',
    es: '¿Cuál es su número de celular?',
  },
  'plexa.account_phone_code.instructions': {
    en: 'Enter the code that we sent to {{phone}}',
    es: 'Escriba el código que enviamos al {{phone}}',
  },
  'plexa.account_segue_to_photo.instructions_short': {
    en: 'Have your photo ID at hand',
    es: 'Tenga a mano su identificación con foto',
  },
  'plexa.account_segue_to_photo.more_info': { en: 'Why is this needed?', es: '¿Por qué es necesario?' },
  'plexa.account_segue_to_photo.open_camera': { en: 'Open the camera', es: 'Abrir la cámara' },
  'plexa.address.city.label': { en: 'City', es: 'Ciudad' },
  'plexa.address.city.placeholder': { en: 'City', es: 'Ciudad' },
  'plexa.address.city.status.text': { en: 'Plain letters, please', es: 'Solo letras sin acentos' },
  'plexa.address.details.label': { en: 'Apartment, suite (optional)', es: 'Apartamento (opcional)' },
  'plexa.address.details.placeholder': { en: 'If there is one', es: 'Si lo hay' },
  'plexa.address.instructions': {
    en: 'What’s your address? We’ll use this to ship medications or find nearby pharmacies if needed.',
    es: '¿Cuál es su dirección? La usaremos para enviar medicamentos o buscar farmacias cercanas.',
  },
  'plexa.address.state.label': { en: 'State', es: 'Estado' },
  'plexa.address.state.placeholder': { en: 'State', es: 'Estado' },
  'plexa.address.street.label': { en: 'Street', es: 'Calle' },
  'plexa.address.street.placeholder': { en: 'Number and street', es: 'Calle y número' },
  'plexa.address.street.status.text': {
    en: 'Please enter your street, without accents or apostrophes.',
    es: 'Escriba su calle, sin acentos ni apóstrofos.',
  },
  'plexa.address.zip.placeholder': { en: '5 digits', es: '5 dígitos' },
  'plexa.address.zip.status.text': { en: '5 digits, please', es: 'Use 5 dígitos' },
  'plexa.address_confirm.instructions': {
    en: 'Please look carefully and confirm or edit your address:',
    es: 'Revise bien su dirección y confírmela o corríjala:',
  },
  'plexa.change_details_warning.body': {
    en: 'Your details were checked against your ID. After a change they have to be checked again.',
    es: 'Sus datos se comprobaron con su identificación. Si los cambia, habrá que comprobarlos de nuevo.',
  },
  'plexa.change_details_warning.title': { en: 'Change your details?', es: '¿Cambiar sus datos?' },
  'plexa.emergency_contact.name': { en: 'Full name', es: 'Nombre completo' },
  'plexa.emergency_contact.relationship': { en: 'Relationship', es: 'Relación' },
  'plexa.emergency_contact.title': { en: 'Add an emergency contact', es: 'Agregue un contacto de emergencia' },
  'plexa.photo_id_review.announce_text': {
    en: 'Can you read your name and birth date?',
    es: '¿Se leen su nombre y su fecha de nacimiento?',
  },
  'plexa.photo_selfie_instructions.info': {
    en: 'Take a selfie, so that your clinician can see that it’s you',
    es: 'Tómese una selfie para que su médico sepa que es usted',
  },
  'plexa.review.me.header': { en: 'Health profile', es: 'Perfil de salud' },
  'plexa.review.me.title': {
    en: 'Please check that this is right. Your clinician relies on it.',
    es: 'Compruebe que todo sea correcto. Su médico se basa en estos datos.',
  },
  'plexa.scan_photo_id.error.body': {
    en: 'You can go on. Please fill in your details yourself.',
    es: 'Puede continuar. Complete usted sus datos.',
  },
  'plexa.scan_photo_id.error.title': { en: 'We could not read your ID', es: 'No pudimos leer su identificación' },
  'profile.birth_date': { en: 'Date of birth', es: 'Fecha de nacimiento' },
};

export const accountWizardLongTexts: Texts = {
  'plexa.info_dialog.photo.disclaimer.body': {
    en: 'The law requires clinicians to know who they treat. Your ID is **stored securely**, and only your care team can see it.',
    es: 'La ley exige que los médicos sepan a quién atienden. Su identificación se **guarda de forma segura** y solo la ve su equipo de atención.',
  },
  'plexa.photo_selfie_review.announce_text_long': {
    en: 'Is your whole face in the picture, in good light?',
    es: '¿Se ve toda su cara, con buena luz?',
  },
};
