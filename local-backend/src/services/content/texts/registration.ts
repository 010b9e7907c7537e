import { HELP_CENTER } from '../backend-address';
import type { Texts } from './text';

/** The registration before a visit, and the identity check before records are fetched. */
export const registrationTexts: Texts = {
  'postzelkmd.satisfaction_answer.skip_this': { en: 'Skip for now', es: 'Omitir por ahora' },
  'profile.phone': { en: 'Phone number', es: 'Número de teléfono' },
  'visit.intake.pre-visit-prep.header': { en: 'Visit Registration', es: 'Registro de consulta' },
  'visit.intake.medical-history-sync-header': { en: 'Identity Verification', es: 'Verificación de identidad' },
  'visit.intake.instructions.header': {
    en: 'Lastly, review your account',
    es: 'Por último, revise su cuenta',
  },
  'visit.intake.instructions.restart': { en: 'Restart visit intake', es: 'Empezar de nuevo' },
  'visit.intake.contact_support': { en: 'Contact Support', es: 'Contactar a soporte' },
  'visit.intake.email_verification.ask': {
    en: 'Your care team needs an email address for your visit. We send a link there, and you continue from it.',
    es: 'Su equipo médico necesita un correo electrónico para la consulta. Le enviaremos un enlace para continuar desde allí.',
  },
  'visit.intake.email_verification.header': {
    en: 'Verify your email',
    es: 'Verifique su correo',
  },
  'visit.intake.email_verification.verify_email.bodyOne': {
    en: 'Our records indicate your email address isn’t verified. We sent a link to',
    es: 'Su correo electrónico aún no está verificado. Enviamos un enlace a',
  },
  'visit.intake.email_verification.verify_email.bodyTwo': {
    en: 'Please continue from there',
    es: 'Continúe desde allí',
  },
  'visit.intake.photo_id_upload.upload.header': {
    en: 'Scan both sides of your photo ID',
    es: 'Escanee ambos lados de su identificación',
  },
  'visit.intake.photo_id_upload.upload.body': {
    en: 'Use a state-issued ID. Make sure your images are clear and well-lit.',
    es: 'Use una identificación oficial. Las imágenes deben ser claras y tener buena luz.',
  },
  'visit.intake.photo_id_upload.scan_front_cta': { en: 'Scan front', es: 'Escanear el frente' },
  'visit.intake.photo_id_upload.scan_back_cta': { en: 'Scan back', es: 'Escanear el reverso' },
  'visit.intake.photo_id_upload.upload.scanError': {
    en: 'Card couldn’t be scanned. Upload a clearer image',
    es: 'No se pudo leer la tarjeta. Use una imagen más clara',
  },
  'visit.intake.photo_id_upload.upload.expiredError': {
    en: 'ID is expired. Upload valid ID.',
    es: 'La identificación está vencida. Use una vigente.',
  },
  'visit.intake.photo_id_upload.upload.disclaimer': {
    en: 'Telemedicine laws require us to verify your name and date of birth before we can connect you to a clinician. These images will be stored securely, and only your clinician and care team will be able to see them.',
    es: 'La ley de telemedicina nos exige verificar su nombre y fecha de nacimiento antes de conectarle con un médico. Guardamos estas imágenes de forma segura, y solo su médico y su equipo pueden verlas.',
  },
  'visit.intake.photo_upload.age_warning.header': {
    en: 'The birth date on your ID doesn’t match our records',
    es: 'La fecha de nacimiento de su identificación no coincide con nuestros datos',
  },
  'visit.intake.photo_upload.age_warning.body': {
    en: 'You can still proceed since the mismatch won’t impact the medical questions we ask, but note that we’ll use the birth date on your ID to update our records.',
    es: 'Puede continuar: la diferencia no cambia las preguntas médicas. Usaremos la fecha de su identificación para actualizar nuestros datos.',
  },
  'visit.intake.photo_upload.age_error.header': {
    en: 'The birth date on your ID doesn’t match our records',
    es: 'La fecha de nacimiento de su identificación no coincide con nuestros datos',
  },
  'visit.intake.photo_upload.age_error.body': {
    en: 'Your age informs which medical questions we ask. Restart the intake to get the correct questionnaires, and we’ll update our records to match your ID.',
    es: 'Su edad determina las preguntas médicas. Empiece de nuevo para recibir las correctas; actualizaremos nuestros datos según su identificación.',
  },
  'visit.intake.verification_failure.header': {
    en: 'Contact Support to continue',
    es: 'Contacte a soporte para continuar',
  },
  'visit.intake.verification_failure.body': {
    en: 'We apologize for the inconvenience, but our process keeps medical information secure. Our Support team will investigate the situation immediately.',
    es: 'Lamentamos la molestia: así protegemos la información médica. Nuestro equipo de soporte lo revisará de inmediato.',
  },
  'visit.intake.completion.patient_details.header': {
    en: 'Enter info to verify your identity',
    es: 'Complete sus datos para verificar su identidad',
  },
  'visit.intake.completion.patient_details.body': {
    en: 'Your name is uneditable because it is extracted from your ID and verified.',
    es: 'Su nombre no se puede cambiar porque viene de su identificación verificada.',
  },
  'visit.intake.completion.patient_details.check_name': {
    en: 'Please check that your name is as on your ID.',
    es: 'Compruebe que su nombre esté como en su identificación.',
  },
  'visit.intake.completion.patient_details.ssn_disclaimer.updated': {
    en: `We only use your SSN for identity verification and do not save it to file. If you do not have one, please [contact Support.](${HELP_CENTER}/ssn)`,
    es: `Usamos su número solo para verificar su identidad y no lo guardamos. Si no tiene uno, [contacte a soporte.](${HELP_CENTER}/ssn)`,
  },
  'visit.intake.completion.patient_details.incomplete': {
    en: 'Please check the marked fields.',
    es: 'Revise los campos marcados.',
  },
  'visit.intake.completion.patient_details.firstName': { en: 'Legal first name', es: 'Nombre legal' },
  'visit.intake.completion.patient_details.lastName': { en: 'Last name', es: 'Apellido' },
  'visit.intake.completion.patient_details.street': { en: 'Street address *', es: 'Dirección *' },
  'visit.intake.completion.patient_details.apt': {
    en: 'Apt/unit number (optional)',
    es: 'Apartamento (opcional)',
  },
  'visit.intake.completion.patient_details.city': { en: 'City *', es: 'Ciudad *' },
  'visit.intake.completion.patient_details.state': { en: 'State *', es: 'Estado *' },
  'visit.intake.completion.patient_details.zip': { en: 'ZIP code *', es: 'Código postal *' },
  'visit.intake.completion.patient_details.ssn': {
    en: 'Social Security Number *',
    es: 'Número de Seguro Social *',
  },
  'visit.intake.selfie_info.header': { en: 'Take a selfie to verify identity', es: 'Tómese una selfie' },
  'visit.intake.selfie_info.header.peds': {
    en: 'Take a selfie to verify that you are the guardian',
    es: 'Tómese una selfie para verificar que es el tutor',
  },
  'visit.intake.selfie_info.body': {
    en: 'Before every visit, you’ll submit a photo of yourself for your clinician to confirm.',
    es: 'Antes de cada consulta, envíe una foto suya para que el médico la confirme.',
  },
  'visit.intake.selfie_info.title': { en: 'Take a selfie', es: 'Tomar una selfie' },
  'captured.selfie.image': { en: 'Your selfie. Press to take it again', es: 'Su selfie. Presione para repetirla' },
  'visit.intake.completion.emergency_contact.title': {
    en: 'Add an emergency contact',
    es: 'Agregue un contacto de emergencia',
  },
  'visit.intake.completion.emergency_contact.title.peds': {
    en: 'Add an emergency contact for your child',
    es: 'Agregue un contacto de emergencia para su hijo',
  },
  'visit.intake.completion.emergency_contact.name': { en: 'Full name', es: 'Nombre completo' },
  'visit.intake.completion.emergency_contact.relationship': { en: 'Relationship', es: 'Relación' },
  'visit.intake.completion.emergency_contact.select': { en: 'Select...', es: 'Elegir...' },
  'visit.intake.completion.emergency_contact.parent_or_guardian': { en: 'Parent or guardian', es: 'Padre o tutor' },
  'visit.intake.completion.emergency_contact.sibiling': { en: 'Sibling', es: 'Hermano o hermana' },
  'visit.intake.completion.emergency_contact.spouse_or_partner': { en: 'Spouse or partner', es: 'Pareja' },
  'visit.intake.completion.emergency_contact.friend': { en: 'Friend', es: 'Amigo o amiga' },
  'visit.intake.additional_details.title': { en: 'Tell us more about yourself', es: 'Cuéntenos más sobre usted' },
  'visit.intake.additional_details.title.peds': {
    en: 'Tell us more about {{dependent_member_name}}',
    es: 'Cuéntenos más sobre {{dependent_member_name}}',
  },
  'visit.intake.additional_details.subtitle': {
    en: 'This information helps us provide more informed care',
    es: 'Esta información nos ayuda a atenderle mejor',
  },
  'visit.intake..additional_details.race.label': { en: 'Race', es: 'Raza' },
  'visit.intake..additional_details.ethnicity.label': { en: 'Ethnicity', es: 'Etnia' },
  'visit.intake..additional_details.religion.label': { en: 'Religion', es: 'Religión' },
  'visit.intake..additional_details.marital_status.label': { en: 'Marital Status', es: 'Estado civil' },
  'visit.intake.completion.patient_details.addressError': {
    en: 'Please enter a valid street address',
    es: 'Escriba una dirección válida',
  },
  'visit.intake.completion.patient_details.cityError': {
    en: 'Please enter a valid city',
    es: 'Escriba una ciudad válida',
  },
  'visit.intake.completion.patient_details.ssnError': {
    en: 'Enter a valid SSN. If you don’t have one, contact support.',
    es: 'Escriba un número de Seguro Social válido. Si no tiene uno, contacte a soporte.',
  },
  'visit.intake.completion.patient_details.stateError': { en: 'Please enter a state', es: 'Elija un estado' },
  'visit.intake.completion.patient_details.zipError': {
    en: 'Enter a 5-digit ZIP code',
    es: 'Escriba un código postal de 5 dígitos',
  },
  'visit.intake.patient_details.server_error': {
    en: 'An unexpected error has occured. Please check information and try again. If the issue continues ',
    es: 'Ocurrió un error inesperado. Revise los datos e inténtelo de nuevo. Si el problema continúa, ',
  },
  'visit.intake.completion.emergency_contact.grandparent': { en: 'Grandparent', es: 'Abuelo o abuela' },
  'visit.intake.completion.emergency_contact.aunt_or_uncle': { en: 'Aunt or uncle', es: 'Tía o tío' },
  'visit.intake.completion.emergency_contact.child': { en: 'Child', es: 'Hijo o hija' },
  'visit.intake.completion.emergency_contact.other_family_member': { en: 'Other family member', es: 'Otro familiar' },
  'visit.intake.completion.emergency_contact.mental_health_contact': {
    en: 'Mental Health Contact',
    es: 'Contacto de salud mental',
  },
  'visit.intake.completion.emergency_contact.other': { en: 'Other', es: 'Otro' },
  'email_verification.not_sent': { en: 'Error sending email', es: 'No se pudo enviar el correo' },
  'email_verification.resend': { en: 'Resend link', es: 'Reenviar enlace' },
  'email_verification.send': { en: 'Send link', es: 'Enviar enlace' },
  'email_verification.sent': { en: 'Sent email', es: 'Correo enviado' },
  'visit.intake.instructions.server_error': {
    en: 'Error updating patient profile',
    es: 'No se pudo actualizar su perfil de paciente',
  },
  'visit.intake.instructions.server_error.support': { en: 'Customer Support', es: 'Contacte a soporte' },
  'visit.intake.patient_details.server_error.link': { en: 'contact Support', es: 'contacte a soporte' },
  'visit.intake.server_error.body': {
    en: 'An unexpected error has occured. Please check information and try again. If the issue continues contact ',
    es: 'Ocurrió un error inesperado. Revise los datos e inténtelo de nuevo. Si el problema continúa, contacte a ',
  },
  'visit.intake.server_error.support': { en: 'customer Support', es: 'soporte' },
  'visit.intake.server_error.title': { en: 'Server Error', es: 'Error del servidor' },
};

export const registrationLongTexts: Texts = {
  'visit.intake.instructions.body.v2': {
    en: 'Keep an email address, ID, and insurance nearby. Our identity verification process ensures security.',
    es: 'Tenga a mano su correo, su identificación y su seguro. Verificamos su identidad por seguridad.',
  },
};
