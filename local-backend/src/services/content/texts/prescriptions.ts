import type { Texts } from './text';

/** Getting a prescription, and renewing one. */
export const prescriptionTexts: Texts = {
  'get.prescription.title': { en: 'Get a prescription', es: 'Obtener una receta' },
  'tab.chat.option.title5': { en: 'New prescription', es: 'Nueva receta' },
  'tab.chat.option.subtitle5': {
    en: 'Tell us what’s wrong, and a clinician decides with you',
    es: 'Díganos qué le pasa y un profesional decidirá con usted',
  },
  'tab.chat.option.title4': { en: 'Renew a prescription', es: 'Renovar una receta' },
  'tab.chat.option.subtitle4': { en: 'For medication you already take', es: 'Para un medicamento que ya toma' },

  'renew.landing.page.main.text': {
    en: 'Keep taking what works for you',
    es: 'Siga tomando lo que le funciona',
  },
  'renew.landing.page.instructions_1': {
    en: 'Answer a few questions about your medication. It takes about three minutes.',
    es: 'Responda algunas preguntas sobre su medicamento. Toma unos tres minutos.',
  },
  'renew.landing.page.instructions_2': {
    en: 'A clinician reviews your request and sends the prescription to your pharmacy, usually on the same day.',
    es: 'Un profesional revisa su solicitud y envía la receta a su farmacia, normalmente el mismo día.',
  },
  'renew.landing.page.instructions_3': {
    en: 'Controlled substances can’t be renewed here.',
    es: 'Aquí no se pueden renovar sustancias controladas.',
  },
  'renew.landing.page.start.button.text': { en: 'Let’s start', es: 'Empezar' },
  'renew.landing.page.footer_members': { en: 'Included in your membership', es: 'Incluido en su membresía' },
  'renew.landing.page.footer_paidonweb': { en: 'Already paid', es: 'Ya pagado' },
  'renew.landing.page.footer_nonmember_dynamic_price': {
    en: '{{symbolText}}{{pricePerIntervalText}} for the review. Medication is paid at the pharmacy.',
    es: '{{symbolText}}{{pricePerIntervalText}} por la revisión. El medicamento se paga en la farmacia.',
  },
  'renew.landing.page.footer_agelimt': { en: 'For adults aged 18 and over', es: 'Para mayores de 18 años' },

  'renew.prescriber.screen.title': { en: 'Your last prescription', es: 'Su última receta' },
  'renew.prescriber.screen.label': {
    en: 'We ask the pharmacy about it, so that the clinician can renew exactly the same.',
    es: 'Preguntamos a la farmacia para que el profesional pueda renovar exactamente lo mismo.',
  },
  'renew.prescriber.info.innertext': { en: 'Prescriber’s name', es: 'Nombre de quien la recetó' },
  'renew.prescription.pharmacy_name': { en: 'Pharmacy name', es: 'Nombre de la farmacia' },
  'renew.prescription.pharmacy_address': { en: 'Pharmacy address', es: 'Dirección de la farmacia' },
  'renew.prescription.pharmacy_phone': { en: 'Pharmacy phone', es: 'Teléfono de la farmacia' },
  'renew.prescription.pharmacy_zip': { en: 'ZIP code', es: 'Código postal' },
  'renew.prescription.pharmacy_city': { en: 'City', es: 'Ciudad' },
  'renew.prescription.pharmacy_state': { en: 'State', es: 'Estado' },
  'renew.prescription.year.innertext': { en: 'Month of the prescription', es: 'Mes de la receta' },

  'renew.checkout.not_loaded': {
    en: 'We couldn’t load your card and pharmacy',
    es: 'No pudimos cargar su tarjeta ni su farmacia',
  },
  'renew.checkout.refills_title': { en: 'Your renewal', es: 'Su renovación' },
  'renew.checkout.medication_label': {
    en: 'You pay for the medication when you pick it up.',
    es: 'El medicamento se paga al recogerlo.',
  },
  'renew.checkout.remove_prescription': { en: 'Remove', es: 'Quitar' },
  'renew.checkout.days_supply': { en: '{{quantity}}-day Rx', es: 'Para {{quantity}} días' },
  'renew.checkout.pay_pharmacy': { en: 'Pay at pharmacy', es: 'Pagar en la farmacia' },
  'renew.checkout.other_services_title': { en: 'Clinician’s review', es: 'Revisión del profesional' },
  'renew.checkout.review_title': { en: 'Review of your request', es: 'Revisión de su solicitud' },
  'renew.checkout.review_label': { en: 'By a licensed clinician', es: 'Por un profesional con licencia' },
  'renew.checkout.view_details': { en: 'What’s included', es: 'Qué incluye' },
  'renew.checkout.review_consultation_title': { en: 'What the review includes', es: 'Qué incluye la revisión' },
  'renew.checkout.review_consultation_text1': {
    en: 'A clinician checks your answers, your medical history and the dose. ',
    es: 'Un profesional comprueba sus respuestas, su historial médico y la dosis. ',
  },
  'renew.checkout.review_consultation_text2': {
    en: 'You can ask questions in the chat until you have the medication.',
    es: 'Puede hacer preguntas en el chat hasta que tenga el medicamento.',
  },
  'renew.checkout.got_it': { en: 'Got it', es: 'Entendido' },
  'renew.checkout.paid_membership': { en: 'Included in your membership', es: 'Incluido en su membresía' },
  'renew.checkout.paid': { en: 'Paid', es: 'Pagado' },
  'renew.checkout.refund_title': { en: 'Money back', es: 'Reembolso' },
  'renew.checkout.refund_label': {
    en: 'If the clinician can’t renew your prescription, you get the price of the review back.',
    es: 'Si el profesional no puede renovar su receta, le devolvemos el precio de la revisión.',
  },
  'renew.checkout.total_title': { en: 'Total due today', es: 'Total a pagar hoy' },
  'renew.checkout.add_pharmacy': { en: 'Add a pharmacy', es: 'Agregar una farmacia' },
  'renew.checkout.pharmacy_pickup': { en: 'Pharmacy for pick-up', es: 'Farmacia de recogida' },
  'renew.checkout.add_payment_method': { en: 'Add a card', es: 'Agregar una tarjeta' },
  'renew.checkout.payment_add_card': { en: 'Add a card', es: 'Agregar una tarjeta' },
  'renew.checkout.payment_method': { en: 'Payment', es: 'Pago' },
  'renew.checkout.payment_card': { en: 'Card', es: 'Tarjeta' },
  'renew.checkout.payment_to_card': { en: 'Pay by card', es: 'Pago con tarjeta' },
  'renew.checkout.edit_button': { en: 'Edit', es: 'Cambiar' },
  'renew.checkout.confirm': { en: 'Confirm', es: 'Confirmar' },
  'renew.prescriber.invalid': { en: 'Invalid name', es: 'Nombre no válido' },
};
