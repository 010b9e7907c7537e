import type { Texts } from './text';

/** Choosing a treatment, accepting its plan, and following the plan. */
export const treatmentTexts: Texts = {
  'common.total': { en: 'total', es: 'total' },

  'treatmentPlan.title': { en: 'Treatment plan', es: 'Plan de tratamiento' },
  'treatmentPlan.freePrice': { en: 'FREE', es: 'GRATIS' },
  'treatmentPlan.ships': { en: 'Ships', es: 'Se envía' },
  'treatmentPlan.info.pickup': {
    en: 'Your prescription is at your pharmacy. You pay for the medication when you pick it up.',
    es: 'Su receta está en su farmacia. El medicamento se paga al recogerlo.',
  },

  'treatmentPlan.preferencesScreen.title': { en: 'Choose your treatment', es: 'Elija su tratamiento' },
  'treatmentPlan.preferencesScreen.recommendedMedicationTitle': {
    en: 'This is what works for most people like you.',
    es: 'Esto es lo que funciona para la mayoría de las personas como usted.',
  },
  'treatmentPlan.preferencesScreen.otherMedicationTitle': {
    en: 'This is the medication that you have chosen.',
    es: 'Este es el medicamento que ha elegido.',
  },
  'treatmentPlan.preferencesScreen.somethingElse': { en: 'Prefer something else?', es: '¿Prefiere otra cosa?' },
  'treatmentPlan.preferencesScreen.orderSummaryTitle': { en: 'Your order', es: 'Su pedido' },
  'treatmentPlan.preferencesScreen.priceNotLoaded': {
    en: 'We could not load the price of this choice.',
    es: 'No pudimos cargar el precio de esta opción.',
  },
  'treatmentPlan.quantity.title': { en: 'How many doses?', es: '¿Cuántas dosis?' },
  'treatmentPlan.quantity.message': {
    en: 'This is what you get for a month.',
    es: 'Es lo que recibe para un mes.',
  },
  'treatmentPlan.quantity.mostPopular': { en: 'Most popular', es: 'Lo más elegido' },
  'treatmentPlan.quantity.perMonth': { en: 'a month', es: 'al mes' },
  'treatmentPlan.shippingFrequency.title': { en: 'How often should it ship?', es: '¿Con qué frecuencia se envía?' },
  'treatmentPlan.shippingFrequency.discount': { en: 'Save', es: 'Ahorre' },
  'treatmentPlan.shippingFrequency.onlyMonthlyMessage': {
    en: 'This medication ships every month.',
    es: 'Este medicamento se envía cada mes.',
  },
  'treatmentPlan.shippingFrequency.monthlySelected': {
    en: 'You get a new supply every month.',
    es: 'Recibe un nuevo suministro cada mes.',
  },
  'treatmentPlan.shippingFrequency.quarterlySelected': {
    en: 'You get enough for three months at once, and pay less.',
    es: 'Recibe lo suficiente para tres meses de una vez y paga menos.',
  },
  'treatmentPlan.otherMedication.title': { en: 'Other medications', es: 'Otros medicamentos' },
  'treatmentPlan.otherMedication.message': {
    en: 'All of them treat the same thing. Your clinician makes sure that your choice is safe for you.',
    es: 'Todos tratan lo mismo. Su profesional se asegura de que su elección sea segura para usted.',
  },
  'treatmentPlan.otherMedication.asNeededSelect.title': { en: 'When you need it', es: 'Cuando lo necesite' },
  'treatmentPlan.otherMedication.asNeededSelect.message': {
    en: 'Taken before sex, at most once a day',
    es: 'Se toma antes del sexo, como máximo una vez al día',
  },
  'treatmentPlan.otherMedication.daily.title': { en: 'Every day', es: 'Cada día' },
  'treatmentPlan.medication.title': { en: 'Medication', es: 'Medicamento' },
  'treatmentPlan.medication.recommended': { en: 'Recommended', es: 'Recomendado' },
  'treatmentPlan.medication.dose': { en: 'dose', es: 'dosis' },
  'treatmentPlan.medication.regular': { en: 'Regular price', es: 'Precio normal' },
  'treatmentPlan.medication.tablets': { en: 'tablets', es: 'tabletas' },
  'treatmentPlan.medication.drugInfo': { en: 'About this medication', es: 'Sobre este medicamento' },
  'treatmentPlan.medication.disclaimerText': {
    en: 'Part of your treatment. Tell your clinician about every other medication that you take.',
    es: 'Parte de su tratamiento. Informe a su profesional de cualquier otro medicamento que tome.',
  },

  'treatmentPlan.summary.total': { en: '{{period}} {{total}}', es: '{{total}} {{period}}' },
  'treatmentPlan.summary.card': { en: '{{brand}} ending {{last4}}', es: '{{brand}} terminada en {{last4}}' },
  'treatmentPlan.summary.payWith': { en: 'Pay with', es: 'Pagar con' },
  'treatmentPlan.summary.shipTo': { en: 'Ship to', es: 'Enviar a' },
  'treatmentPlan.summary.shipping': { en: 'Shipping', es: 'Envío' },
  'treatmentPlan.summary.estShipping': { en: 'Ships on', es: 'Se envía el' },
  'treatmentPlan.summary.info': { en: 'You can cancel at any time.', es: 'Puede cancelar en cualquier momento.' },
  'treatmentPlan.summary.membership.text': { en: 'Care for your plan', es: 'Atención para su plan' },
  'treatmentPlan.summary.membership.subtext': {
    en: 'Messages with your clinician',
    es: 'Mensajes con su profesional',
  },
  'treatmentPlan.summary.membership.price.subtext': { en: 'for three months', es: 'por tres meses' },
  'treatmentPlan.checkout.later': {
    en: '{{total}}, once you accept the plan',
    es: '{{total}}, cuando acepte el plan',
  },
  'treatmentPlan.checkout.review': { en: 'Medical review', es: 'Revisión médica' },
  'treatmentPlan.checkout.total': { en: 'Total today', es: 'Total hoy' },

  'treatmentPlan.acceptPlanScreen.topMessage': {
    en: 'Your clinician has approved this plan',
    es: 'Su profesional ha aprobado este plan',
  },
  'treatmentPlan.acceptPlanScreen.symptom.subtext': { en: 'What this plan treats', es: 'Lo que trata este plan' },
  'treatmentPlan.acceptPlanScreen.relatedOrders.title': { en: 'Your first order', es: 'Su primer pedido' },
  'treatmentPlan.acceptPlanScreen.acceptButton': { en: 'Accept the plan', es: 'Aceptar el plan' },
  'treatmentPlan.acceptPlanScreen.footerNote': {
    en: 'By tapping below you agree to the Auto-Refill program. Before shipping your medication, we will charge the card on file, at the start of each refill cycle. You can cancel, or change your shipping address or payment information, in your plan at any time. If you have questions, write to ',
    es: 'Al tocar el botón acepta el programa de resurtido automático. Antes de enviar su medicamento cobraremos en la tarjeta registrada, al comienzo de cada ciclo. En su plan puede cancelar, o cambiar su dirección de envío o sus datos de pago, cuando quiera. Si tiene preguntas, escriba a ',
  },

  'treatmentPlan.statusScreen.pending.topMessage': {
    en: 'A clinician is looking at your order',
    es: 'Un profesional está revisando su pedido',
  },
  'treatmentPlan.statusScreen.pending.message': {
    en: 'We write in your chat as soon as it is approved, or if we have a question first.',
    es: 'Le escribiremos en su chat en cuanto esté aprobado, o si antes tenemos una pregunta.',
  },
  'treatmentPlan.statusScreen.pending.buttonText': { en: 'What happens next', es: 'Qué sucede ahora' },
  'treatmentPlan.statusScreen.rejected.topMessage': {
    en: 'This plan is no longer active',
    es: 'Este plan ya no está activo',
  },
  'treatmentPlan.statusScreen.cancelPlanButton': { en: 'Cancel the plan', es: 'Cancelar el plan' },
  'treatmentPlan.statusScreen.actionButton.takeAssessment': { en: 'Take the assessment', es: 'Hacer la evaluación' },
  'treatmentPlan.activePlanScreen.currentOrder.title': { en: 'Current order', es: 'Pedido actual' },
  'treatmentPlan.activePlanScreen.followingOrder.title': { en: 'Next order', es: 'Próximo pedido' },
  'treatmentPlan.activePlanScreen.completedOrders.title': { en: 'Delivered', es: 'Entregados' },
  'treatmentPlan.shippingStatus.processing': { en: 'We have your order', es: 'Tenemos su pedido' },
  'treatmentPlan.shippingStatus.preparing': { en: 'Being packed', es: 'Se está preparando' },
  'treatmentPlan.shippingStatus.shipped': { en: 'On its way', es: 'En camino' },

  'treatmentPlan.noAssessmentPopup.title': { en: 'Please write to your clinician', es: 'Escriba a su profesional' },
  'treatmentPlan.noAssessmentPopup.message': {
    en: 'The app has no questions about this treatment. Your clinician will ask you in the chat what is needed.',
    es: 'La app no tiene preguntas sobre este tratamiento. Su profesional le preguntará en el chat lo necesario.',
  },
  'treatmentPlan.actionRequired.assessment.title': {
    en: 'It’s time for a new assessment',
    es: 'Es hora de una nueva evaluación',
  },
  'treatmentPlan.actionRequired.assessment.message': {
    en: 'Answer a few questions, and your clinician can prescribe again.',
    es: 'Responda unas preguntas y su profesional podrá recetar de nuevo.',
  },
  'treatmentPlan.actionRequired.assessment.buttonText': { en: 'Start now', es: 'Empezar ahora' },
  'treatmentPlan.actionRequired.reassessment.title': {
    en: 'Please update your answers',
    es: 'Actualice sus respuestas',
  },
  'treatmentPlan.actionRequired.reassessment.message': {
    en: 'Your plan goes on once your clinician knows how you are.',
    es: 'Su plan continúa cuando su profesional sepa cómo está.',
  },
  'treatmentPlan.actionRequired.reassessment.buttonText': { en: 'Update my answers', es: 'Actualizar mis respuestas' },
  'treatmentPlan.actionRequired.medicationConfirmation.title': {
    en: 'Has anything changed?',
    es: '¿Ha cambiado algo?',
  },
  'treatmentPlan.actionRequired.medicationConfirmation.message': {
    en: 'Your clinician wants to be sure that this medication is still right for you.',
    es: 'Su profesional quiere asegurarse de que este medicamento sigue siendo adecuado.',
  },
  'treatmentPlan.actionRequired.medicationConfirmation.buttonText': { en: 'Answer', es: 'Responder' },
  'treatmentPlan.actionRequired.paymentFailure.title': {
    en: 'We could not charge your card',
    es: 'No pudimos cobrar en su tarjeta',
  },
  'treatmentPlan.actionRequired.paymentFailure.message': {
    en: 'Your next order waits for another card.',
    es: 'Su próximo pedido espera otra tarjeta.',
  },
  'treatmentPlan.actionRequired.paymentFailure.buttonText': { en: 'Change the card', es: 'Cambiar la tarjeta' },
  'treatmentPlan.actionRequired.paymentFailure.onHold': { en: 'On hold', es: 'En espera' },
  'treatmentPlan.actionRequired.resumePlan.title': {
    en: 'Your plan ends on {{currentPeriodEnd}}',
    es: 'Su plan termina el {{currentPeriodEnd}}',
  },
  'treatmentPlan.actionRequired.resumePlan.message': {
    en: 'You will not be charged again.',
    es: 'No se le volverá a cobrar.',
  },
  'treatmentPlan.actionRequired.resumePlan.buttonText': { en: 'Keep my plan', es: 'Mantener mi plan' },

  'treatmentPlan.genericProcessFailedPopup.title': { en: 'That didn’t work', es: 'No funcionó' },
  'treatmentPlan.genericProcessFailedPopup.message': {
    en: 'Check your connection and try again.',
    es: 'Revise su conexión e inténtelo de nuevo.',
  },
  'treatmentPlan.genericProcessFailedPopup.confirmText': { en: 'Try again', es: 'Intentar de nuevo' },
  'treatmentPlan.paymentFailedPopup.title': {
    en: 'We could not charge your card',
    es: 'No pudimos cobrar en su tarjeta',
  },
  'treatmentPlan.paymentFailedPopup.message': {
    en: 'Choose another card, and then accept the plan again. You have not paid anything.',
    es: 'Elija otra tarjeta y acepte el plan de nuevo. No ha pagado nada.',
  },
  'treatmentPlan.paymentFailedPopup.confirmText': { en: 'Choose another card', es: 'Elegir otra tarjeta' },
  'treatmentPlan.paymentFailedPopup.cancelText': { en: 'Not now', es: 'Ahora no' },
  'treatmentPlan.stillUnpaidPopup.message': {
    en: 'Your next order is not paid yet, and waits until another card pays for it.',
    es: 'Su próximo pedido aún no está pagado y espera hasta que otra tarjeta lo pague.',
  },
  'treatmentPlan.paymentMethodUpdateSuccess.message': {
    en: 'Your plan is now paid with this card',
    es: 'Su plan se paga ahora con esta tarjeta',
  },
  'treatmentPlan.medicalConfirmationPopup.body': {
    en: 'Has your health changed since your last assessment, or do you take any new medication?',
    es: '¿Ha cambiado su salud desde la última evaluación o toma algún medicamento nuevo?',
  },
  'treatmentPlan.medicalConfirmationPopup.primaryButton': { en: 'No, nothing has changed', es: 'No, nada ha cambiado' },
  'treatmentPlan.medicalConfirmationPopup.secondaryButton': { en: 'Yes', es: 'Sí' },
  'treatmentPlan.leaveTreatmentFlowPopup.title': { en: 'Leave your order?', es: '¿Dejar su pedido?' },
  'treatmentPlan.leaveTreatmentFlowPopup.body': {
    en: 'Your choices will not be saved.',
    es: 'Sus elecciones no se guardarán.',
  },
  'treatmentPlan.leaveTreatmentFlowPopup.primaryButton': { en: 'Leave', es: 'Salir' },
  'treatmentPlan.leaveTreatmentFlowPopup.secondaryButton': { en: 'Stay', es: 'Quedarme' },
  'treatmentPlan.submitCaseFailed.title': { en: 'Your order was not sent', es: 'Su pedido no se envió' },
  'treatmentPlan.submitCaseFailed.message': {
    en: 'You can send it again as it is, or give it up and start over later.',
    es: 'Puede enviarlo de nuevo tal como está, o abandonarlo y empezar más tarde.',
  },
  'treatmentPlan.submitCaseFailed.confirmText': { en: 'Send it again', es: 'Enviar de nuevo' },
  'treatmentPlan.submitCaseFailed.cancelText': { en: 'Give it up', es: 'Abandonar' },
  'treatmentPlan.canceledPlanPopup.title': { en: 'This plan is canceled', es: 'Este plan está cancelado' },
  'treatmentPlan.canceledPlanPopup.message': {
    en: 'No more medication is sent or charged for it.',
    es: 'Ya no se envía ni se cobra ningún medicamento.',
  },
  'treatmentPlan.canceledPlanPopup.confirmText': { en: 'OK', es: 'Aceptar' },
  'treatmentPlan.cancelPlanPopup.title': { en: 'Cancel your plan?', es: '¿Cancelar su plan?' },
  'treatmentPlan.cancelPlanPopup.message': {
    en: 'What you have paid still comes. Your plan ends on {{currentPeriodEnd}}.',
    es: 'Lo que ya pagó le llegará. Su plan termina el {{currentPeriodEnd}}.',
  },
  'treatmentPlan.cancelPlanPopup.messagePharmacyPickup': {
    en: 'Your pharmacy will no longer refill this medication.',
    es: 'Su farmacia ya no surtirá este medicamento.',
  },
  'treatmentPlan.cancelPlanPopup.confirmText': { en: 'Cancel the plan', es: 'Cancelar el plan' },
  'treatmentPlan.cancelPlanPopup.cancelText': { en: 'Keep the plan', es: 'Mantener el plan' },

  'treatmentPlan.takeAssessmentScreen.title': { en: 'Please take a new assessment', es: 'Haga una nueva evaluación' },
  'treatmentPlan.takeAssessmentScreen.message': {
    en: 'As your health has changed, your clinician needs new answers before you take this medication.',
    es: 'Como su salud ha cambiado, su profesional necesita nuevas respuestas antes de que tome este medicamento.',
  },
  'treatmentPlan.takeAssessmentScreen.buttonText': { en: 'Take the assessment', es: 'Hacer la evaluación' },
  'treatment.rejectionScreen.startAssessment.title': {
    en: 'You can take the assessment again',
    es: 'Puede repetir la evaluación',
  },
  'treatment.rejectionScreen.startAssessment.body': {
    en: 'If your health has changed since the last one, this treatment may be safe for you now.',
    es: 'Si su salud ha cambiado desde la última, este tratamiento puede ser seguro para usted ahora.',
  },
  'treatment.rejectionScreen.startAssessment.buttonText': { en: 'Start the assessment', es: 'Empezar la evaluación' },
  'treatment.rejectionScreen.exploreMembership.title': {
    en: 'This treatment isn’t safe for you',
    es: 'Este tratamiento no es seguro para usted',
  },
  'treatment.rejectionScreen.exploreMembership.buttonText': { en: 'See the membership', es: 'Ver la membresía' },
  'treatment.welcomeScreen.preshare.title': { en: 'Welcome back', es: 'Le damos la bienvenida' },
  'treatment.welcomeScreen.preshare.body': {
    en: 'Your answers from our website are here. Let’s go on with your treatment.',
    es: 'Sus respuestas de nuestro sitio web están aquí. Sigamos con su tratamiento.',
  },
  'treatment.welcomeScreen.treatment.title': { en: 'Your treatment awaits', es: 'Su tratamiento le espera' },
  'treatment.welcomeScreen.treatment.body': {
    en: 'You have answered the questions on our website. Next, choose your medication.',
    es: 'Ya respondió las preguntas en nuestro sitio web. Ahora elija su medicamento.',
  },
  'treatment.welcomeScreen.treatment.buttonText': { en: 'Get started', es: 'Empezar' },

  'addressManagement.header': { en: 'Shipping address', es: 'Dirección de envío' },
  'addressManagement.picker.intro': {
    en: 'Where should your medication go? It comes in a plain package.',
    es: '¿Adónde debe llegar su medicamento? Viene en un paquete discreto.',
  },
  'addressManagement.picker.select': { en: 'Choose an address', es: 'Elija una dirección' },
  'addressManagement.picker.add': { en: 'Add an address', es: 'Agregar una dirección' },
  'addressManagement.edit.intro': {
    en: 'Where should we ship your medication?',
    es: '¿Adónde enviamos su medicamento?',
  },
  'addressManagement.edit.footnote': {
    en: 'We can’t ship to every state yet, nor to a PO box.',
    es: 'Aún no podemos enviar a todos los estados ni a apartados postales.',
  },
  'addressManagement.error.po_box': {
    en: 'We can’t ship to a PO box.',
    es: 'No podemos enviar a apartados postales.',
  },
  'addressManagement.address.line2': { en: 'Apartment, floor or unit', es: 'Apartamento, piso o unidad' },
  'addressManagement.address.postal_code': { en: 'ZIP code', es: 'Código postal' },
  'addressManagement.address.edit.submit': { en: 'Ship to this address', es: 'Enviar a esta dirección' },
  'addressManagement.remove.confirm.title': { en: 'Remove this address?', es: '¿Quitar esta dirección?' },
  'addressManagement.remove.confirm.body': {
    en: 'Plans that ship to it keep it.',
    es: 'Los planes que se envían a ella la conservan.',
  },

  'treatmentSelect.intro.recommendation_title': { en: 'We recommend', es: 'Recomendamos' },
  'treatmentSelect.intro.why_this_medication': { en: 'Why this medication?', es: '¿Por qué este medicamento?' },
  'treatmentSelect.intro.continue': { en: 'Continue', es: 'Continuar' },
  'treatmentSelect.intro.select_another': { en: 'Choose another medication', es: 'Elegir otro medicamento' },
  'treatmentSelect.medication_select.preferred_medication': {
    en: 'Which medication do you prefer?',
    es: '¿Qué medicamento prefiere?',
  },
  'treatmentSelect.medication_select.learn_more': { en: 'What is the difference?', es: '¿Cuál es la diferencia?' },
  'treatmentSelect.medication_select.info_title': { en: 'Daily or when needed', es: 'Diario o cuando se necesite' },
  'treatmentSelect.medication_select.info': {
    en: 'A daily tablet works at any time. The others are taken before sex and last for some hours.',
    es: 'Una tableta diaria funciona en cualquier momento. Las otras se toman antes del sexo y duran unas horas.',
  },
  'treatmentSelect.medication_select.daily': { en: 'Daily', es: 'Diario' },
  'treatmentSelect.medication_select.dose': { en: 'dose', es: 'dosis' },
  'treatmentSelect.quantity_select.how_often': {
    en: 'How often a month will you take it?',
    es: '¿Cuántas veces al mes lo tomará?',
  },
  'treatmentSelect.quantity_select.as_needed_directions': {
    en: 'One tablet each time, at most one a day.',
    es: 'Una tableta cada vez, como máximo una al día.',
  },
  'treatmentSelect.quantity_select.times': { en: 'times', es: 'veces' },
  'treatmentSelect.shipping_select.how_often': {
    en: 'How often should it ship?',
    es: '¿Con qué frecuencia se envía?',
  },
  'treatmentSelect.shipping_select.billing_instructions': {
    en: 'You pay before each shipment.',
    es: 'Paga antes de cada envío.',
  },
  'treatmentSelect.shipping_select.save': { en: 'SAVE', es: 'AHORRE' },
  'treatmentSelect.summary.steps_away': { en: 'You’re almost there', es: 'Ya casi está' },
  'treatmentSelect.summary.order_summary': { en: 'This is your order so far.', es: 'Este es su pedido hasta ahora.' },
  'treatmentSelect.summary.pills': { en: 'pills', es: 'pastillas' },
  'treatmentSelect.summary.month': { en: 'month', es: 'mes' },
  'treatmentSelect.summary.months': { en: 'months', es: 'meses' },
  'treatmentSelect.summary.whats_next': { en: 'What’s next', es: 'Qué sigue' },
  'treatmentSelect.summary.assessment_questions': { en: 'Your questions', es: 'Sus preguntas' },
  'treatmentSelect.summary.treatment_preferences': { en: 'Your treatment', es: 'Su tratamiento' },
  'treatmentSelect.summary.account_setup': { en: 'Your address', es: 'Su dirección' },
  'treatmentSelect.summary.payment_info': { en: 'Your card', es: 'Su tarjeta' },
  'treatmentSelect.summary.doctor_consultation': { en: 'A clinician’s review', es: 'La revisión de un profesional' },
};

export const treatmentLongTexts: Texts = {
  'treatmentPlan.checkout.intro': {
    en: 'A clinician looks at your order first. **Your card is charged only once you have accepted their plan.**',
    es: 'Un profesional revisa primero su pedido. **Solo cobramos en su tarjeta cuando haya aceptado su plan.**',
  },
  'treatment.rejectionScreen.exploreMembership.body': {
    en: 'Please ask a doctor in person what helps instead: your regular doctor’s office, or a urologist.',
    es: 'Pregunte a un médico en persona qué le ayuda en su lugar: el consultorio de su médico habitual o un urólogo.',
  },
};
