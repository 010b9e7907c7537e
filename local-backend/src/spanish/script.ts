import type { CareSentence } from '../catalogue/cares';
import type { ScriptSentence } from '../clinician/lines';
import type { CardSentence } from '../services/phone-frame/cards/lines';

/** What is done here about each reason for care, and what differs for the parent of a patient. None can be forgotten. */
export const script: Record<CareSentence | ScriptSentence | CardSentence, string> = {
  // What she does about what somebody comes for
  'From your answers, this is the most likely cause.': 'Según sus respuestas, esta es la causa más probable.',
  'That has to be looked at in person today. Please go to an emergency room, and don’t wait until this visit is over.':
    'Eso hay que revisarlo hoy en persona. Vaya a una sala de emergencias y no espere a que termine esta consulta.',
  'I can’t tell from here what it is.': 'Desde aquí no puedo saber qué es.',
  'A walk-in clinic can look at it today, or your regular doctor’s office.':
    'Pueden revisarlo hoy una clínica sin cita o el consultorio de su médico habitual.',
  'That is what your answers showed then. A few new questions show how it is today.':
    'Eso mostraban entonces sus respuestas. Unas preguntas nuevas muestran cómo está hoy.',
  'It’s good that you ask for help. If it gets too much, **call or text 988** at any hour.':
    'Qué bueno que pida ayuda. Si siente que no puede más, **llame o escriba al 988** a cualquier hora.',
  'Your regular doctor’s office does check-ups. Call them for a time, and ask which tests and vaccines are due.':
    'Los chequeos los hace el consultorio de su médico habitual. Llame para pedir cita y pregunte qué pruebas y vacunas le tocan.',
  '{{name}}’s pediatrician does check-ups. Call them for a time, and ask which vaccines are due.':
    'Los chequeos los hace el pediatra de {{name}}. Llame para pedir cita y pregunte qué vacunas tocan.',
  'Your regular doctor decides what your blood pressure needs. Here you hear what a reading means.':
    'Su médico habitual decide qué necesita su presión arterial. Aquí le decimos qué significa una medición.',
  '{{name}}’s pediatrician decides what this blood pressure needs. Here you hear what a reading means.':
    'El pediatra de {{name}} decide qué necesita esta presión arterial. Aquí le decimos qué significa una medición.',
  'An eye doctor or a walk-in clinic looks at a red eye, and says whether it is contagious. With strong pain, worse sight or a contact lens in that eye, go today.':
    'Un oftalmólogo o una clínica sin cita examina un ojo rojo y dice si es contagioso. Con dolor fuerte, si ve peor o si lleva un lente de contacto en ese ojo, vaya hoy.',
  'A pharmacist says today which allergy medicine fits, most of it without a prescription. An allergist finds out what it comes from.':
    'En la farmacia le dicen hoy qué medicamento para la alergia conviene, casi siempre sin receta. Un alergólogo averigua de qué viene.',
  'A dentist looks after a toothache, many on the same day. With a fever or a swollen face, go to an emergency room.':
    'Un dolor de muelas lo atiende un dentista, muchas veces el mismo día. Con fiebre o la cara hinchada, vaya a una sala de emergencias.',
  'A condition that stays is best looked after by one doctor who knows you. Here you can renew a prescription for it.':
    'Una afección crónica la atiende mejor un solo médico que le conozca. Aquí puede renovar su receta.',
  'A condition that stays is best looked after by one doctor who knows {{name}}. Here you can ask how to renew a prescription.':
    'Una afección crónica la atiende mejor un solo médico que conozca a {{name}}. Aquí puede preguntar cómo renovar una receta.',
  'For a test, or for medicine against COVID-19, call your regular doctor’s office or a pharmacy today: the medicine works best in the first five days. Call before you go, and wear a mask.':
    'Para una prueba, o para un medicamento contra el COVID-19, llame hoy al consultorio de su médico habitual o a una farmacia: el medicamento funciona mejor en los primeros cinco días. Llame antes de ir y use mascarilla.',
  'A family planning clinic or your regular doctor’s office goes through it with you, and prescribes what fits. The morning-after pill needs no prescription, and works best at once: ask any pharmacy.':
    'Una clínica de planificación familiar o el consultorio de su médico habitual lo revisa con usted y receta lo adecuado. La píldora del día después no necesita receta y funciona mejor cuanto antes: pídala en cualquier farmacia.',
  'Your regular doctor’s office makes a plan for your weight with you, and knows which medicine may help, if any.':
    'El consultorio de su médico habitual hace con usted un plan para su peso, y sabe si algún medicamento puede ayudar.',
  'Your regular doctor’s office orders tests, and says what the results mean. A walk-in clinic does the quick ones today, such as for strep, the flu or a pregnancy.':
    'El consultorio de su médico habitual pide los análisis y explica los resultados. Una clínica sin cita hace hoy los rápidos, como los de estreptococo, gripe o embarazo.',
  'A clinician here writes a referral into your care plan. Some insurers want one from your regular doctor: ask yours first.':
    'Un profesional escribe aquí una derivación en su plan de atención. Algunas aseguradoras la piden de su médico habitual: pregunte antes a la suya.',
  'A pharmacist can tell today how a medicine is taken, and whether it goes with others.':
    'En la farmacia pueden decirle hoy cómo se toma un medicamento y si va bien con otros.',
  'Results of tests that were ordered here stand in your care plan. Whoever ordered another test has its result.':
    'Los resultados de las pruebas que se pidieron aquí están en su plan de atención. Los de otra prueba los tiene quien la pidió.',
  'A clinician looks at every order without a visit, and writes to you here. With anything else, your regular doctor’s office or a urologist can help.':
    'Un profesional revisa cada pedido sin consulta, y le escribe aquí. Con todo lo demás pueden ayudarle el consultorio de su médico habitual o un urólogo.',
  'About your own health, your regular doctor’s office, a walk-in clinic or a pharmacist can answer. About a bill, your record or your account, support can: choose “Contact support” on the profile tab.':
    'Sobre su salud pueden responder el consultorio de su médico habitual, una clínica sin cita o la farmacia. Sobre una factura, su historial o su cuenta, soporte: elija «Contactar a soporte» en la pestaña del perfil.',
  'About {{name}}’s health, the pediatrician’s office, a walk-in clinic or a pharmacist can answer. About a bill, the record or your account, support can: choose “Contact support” on the profile tab.':
    'Sobre la salud de {{name}} pueden responder el consultorio del pediatra, una clínica sin cita o la farmacia. Sobre una factura, el historial o su cuenta, soporte: elija «Contactar a soporte» en la pestaña del perfil.',

  // To a patient, and to the parent of one
  'Hello {{parent}}, I’m {{clinician}}. I’ve read your answers.':
    'Hola, {{parent}}. Le atiende {{clinician}}. He leído sus respuestas.',
  'Hello {{parent}}, I’m {{clinician}}. I’ve read your answers about {{name}}.':
    'Hola, {{parent}}. Le atiende {{clinician}}. He leído sus respuestas sobre {{name}}.',
  'Then I’ll write into your care plan how to go on. Take care of yourself.':
    'Entonces anoto en su plan de atención cómo seguir. Cuídese mucho.',
  'Then I’ll write into {{name}}’s care plan how to go on. Take care, both of you.':
    'Entonces anoto en el plan de atención de {{name}} cómo seguir. Cuídense mucho.',
  'Do you take exactly this now?': '¿Toma exactamente esto ahora?',
  'Does {{name}} take exactly this now?': '¿{{name}} toma exactamente esto ahora?',
  'I can’t renew {{medications}} from here, but your regular doctor can. Please call them today, and ask how to go on until you have it.':
    'No puedo renovar {{medications}} desde aquí, pero su médico habitual sí. Llámele hoy y pregunte cómo seguir hasta que lo tenga.',
  'I can’t renew {{medications}} from here, but {{name}}’s pediatrician can. Please call them today, and ask how to go on until you have it.':
    'No puedo renovar {{medications}} desde aquí, pero el pediatra de {{name}} sí. Llámele hoy y pregunte cómo seguir hasta que lo tenga.',
  'Your test results have come.': 'Ya llegaron sus resultados.',
  '{{name}}’s test results have come.': 'Ya llegaron los resultados de {{name}}.',
  'Please tell me in your own words how you have been.': 'Cuénteme con sus propias palabras cómo ha estado.',
  'Please tell me in your own words how {{name}} has been.':
    'Cuénteme con sus propias palabras cómo ha estado {{name}}.',
  'Where would you like to pick up your medication?': '¿Dónde quiere recoger su medicamento?',
  'Where would you like to pick up {{name}}’s medication?': '¿Dónde quiere recoger el medicamento de {{name}}?',
  'Please sit quietly for five minutes, then measure your blood pressure.':
    'Permanezca en reposo durante cinco minutos y después mídase la presión arterial.',
  'Please let {{name}} sit quietly for five minutes, then measure the blood pressure.':
    'Que {{name}} permanezca en reposo durante cinco minutos; después, mida la presión arterial.',
  'Thank you, I have {{readings}}. That is on the low side. Do you feel dizzy or faint?':
    'Gracias, tengo {{readings}}. Está un poco baja. ¿Siente mareos o que se va a desmayar?',
  'Thank you, I have {{readings}}. That is on the low side. Does {{name}} feel dizzy or faint?':
    'Gracias, tengo {{readings}}. Está un poco baja. ¿{{name}} siente mareos o que se va a desmayar?',
  'I’ve taken back your prescription for {{medicines}}: it may not go with {{reason}}. Ask a pharmacist or a doctor today, before you take any more of it.':
    'Anulé su receta de {{medicines}}: quizás no vaya bien con {{reason}}. Pregunte hoy en la farmacia o a un médico antes de tomar más.',
  'I’ve taken back {{name}}’s prescription for {{medicines}}: it may not go with {{reason}}. Ask a pharmacist or a doctor today, before the next dose.':
    'Anulé la receta de {{medicines}} para {{name}}: quizás no vaya bien con {{reason}}. Pregunte hoy en la farmacia o a un médico antes de la próxima dosis.',
  'Then your prescription for {{medicines}} stays as it is.': 'Entonces su receta de {{medicines}} queda como está.',
  'Then {{name}}’s prescription for {{medicines}} stays as it is.':
    'Entonces la receta de {{medicines}} para {{name}} queda como está.',

  // What only the panel sends
  'Before I can treat you, I need a few details for the medical record.':
    'Antes de poder tratarle, necesito unos datos para el historial médico.',
  'Before I can treat {{name}}, I need a few details for the medical record.':
    'Antes de poder tratar a {{name}}, necesito unos datos para el historial médico.',
  'Please look over your medical history, and add what is missing.':
    'Revise sus antecedentes médicos y agregue lo que falte.',
  'Please look over {{name}}’s medical history, and add what is missing.':
    'Revise los antecedentes médicos de {{name}} y agregue lo que falte.',
  'A few questions about your past and your family help me to advise you.':
    'Unas preguntas sobre su pasado y su familia me ayudan a aconsejarle.',
  'A few questions about {{name}}’s past and family help me to advise you.':
    'Unas preguntas sobre el pasado y la familia de {{name}} me ayudan a aconsejarle.',
  'Before I prescribe anything: are your allergies up to date?': 'Antes de recetarle algo: ¿están al día sus alergias?',
  'Before I prescribe anything: are {{name}}’s allergies up to date?':
    'Antes de recetar algo: ¿están al día las alergias de {{name}}?',
  'Before we meet I need to know who you are, and where your prescriptions should go.':
    'Antes de la consulta necesito saber quién es usted y adónde enviar sus recetas.',
  'Before we meet I need to know who {{name}} is, and where the prescriptions should go.':
    'Antes de la consulta necesito saber quién es {{name}} y adónde enviar las recetas.',
  'Your hospital gives me your records once it is sure that it is you who asks.':
    'Su hospital me da su historial cuando esté seguro de que es usted quien lo pide.',
  '{{name}}’s hospital gives me the records once it is sure that it is you who asks.':
    'El hospital de {{name}} me da el historial cuando esté seguro de que es usted quien lo pide.',
  'I’ll get your records from your hospital. It takes a few seconds.':
    'Voy a pedir su historial a su hospital. Tarda unos segundos.',
  'I’ll get {{name}}’s records from the hospital. It takes a few seconds.':
    'Voy a pedir el historial de {{name}} al hospital. Tarda unos segundos.',
  'Please measure your blood pressure, after sitting still for five minutes.':
    'Mídase la presión arterial después de cinco minutos en reposo.',
  'Please measure {{name}}’s blood pressure, after five minutes of sitting still.':
    'Mida la presión arterial de {{name}} después de cinco minutos en reposo.',
  'This is best looked after by a clinician who sees you regularly.':
    'Esto lo atiende mejor un profesional que le vea con regularidad.',
  'This is best looked after by a clinician who sees {{name}} regularly.':
    'Esto lo atiende mejor un profesional que vea a {{name}} con regularidad.',
  'You are due for your yearly wellness visit.': 'Le toca su consulta preventiva anual.',
  '{{name}} is due for a yearly wellness visit.': 'A {{name}} le toca su consulta preventiva anual.',
  'I’d like to see you again in two weeks.': 'Quisiera verle de nuevo en dos semanas.',
  'I’d like to see {{name}} again in two weeks.': 'Quisiera ver a {{name}} de nuevo en dos semanas.',
  'Your symptoms have not eased yet. Keep an eye on them for two more days.':
    'Sus síntomas aún no han mejorado. Vigílelos dos días más.',
  '{{name}}’s symptoms have not eased yet. Keep an eye on them for two more days.':
    'Los síntomas de {{name}} aún no han mejorado. Vigílelos dos días más.',
};
