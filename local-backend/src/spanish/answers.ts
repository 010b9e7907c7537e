/** What the clinician answers to questions. */
export const answers = {
  'From what I’ve read, “{{condition}}” fits best.': 'Por lo que leí, lo que mejor encaja es «{{condition}}».',
  'It takes an examination to tell. A walk-in clinic can do that today, or your regular doctor within days.':
    'Para saberlo hace falta un examen. Puede hacerlo hoy una clínica sin cita, o su médico habitual en unos días.',
  'If it isn’t better in three days, or gets worse, write to us again.':
    'Si no mejora en tres días, o empeora, escríbanos de nuevo.',
  'I don’t want to guess at that from here. A walk-in clinic can tell you today, or your regular doctor at your next visit.':
    'Desde aquí no quiero adivinarlo. Puede decírselo hoy una clínica sin cita, o su médico habitual en su próxima cita.',
  'That has to be looked at in person today. Please go to an emergency room, and don’t wait until this visit is over.':
    'Eso hay que revisarlo hoy en persona. Vaya a una sala de emergencias y no espere a que termine esta consulta.',

  // Money, papers and people
  'The pharmacy tells you the price before you pay. Ask for the generic: it has the same ingredient.':
    'En la farmacia le dicen el precio antes de pagar. Pida el genérico: tiene la misma sustancia.',
  'There is nothing to pay for this visit.': 'Por esta consulta no hay nada que pagar.',
  'I can’t write notes for work or school in this chat. A walk-in clinic or your regular doctor’s office can, usually on the same day.':
    'En este chat no puedo hacer justificantes para el trabajo o la escuela. Sí pueden una clínica sin cita o su médico habitual, casi siempre el mismo día.',
  'All that we write stays here in the chat. After this visit the next steps stand in the care plan, too.':
    'Todo lo que escribimos se queda aquí en el chat. Después de esta consulta, los próximos pasos están también en el plan de atención.',
  'No, I answer automatically, to show how this app works. For your own health, please see a clinician near you.':
    'No, respondo de forma automática, para mostrar cómo funciona esta aplicación. Para su propia salud, consulte a un profesional cerca de usted.',
  'I’m here, and I read all that you write.': 'Aquí estoy, y leo todo lo que escribe.',
  'After this visit, the care plan stands here in the chat and on a tab of its own, with all prescriptions.':
    'Después de esta consulta, el plan de atención está aquí en el chat y en su propia pestaña, con todas las recetas.',
  'Support can help with that today: choose “Contact support” on the profile tab.':
    'Soporte puede ayudarle hoy con eso: elija «Contactar a soporte» en la pestaña del perfil.',
  'You can write to us in this chat at any time. After the visit, leave a message here: we answer within hours.':
    'Puede escribirnos en este chat cuando quiera. Después de la consulta, deje aquí un mensaje: respondemos en unas horas.',
  'The care plan now has a referral: {{specialist}}.': 'El plan de atención ya tiene una derivación: {{specialist}}.',
  'Call for a time. Your insurer’s website lists who is near you and takes new patients.':
    'Llame para pedir cita. En la página de su aseguradora está quién atiende cerca y acepta pacientes nuevos.',
  'If it gets too much before then, call or text 988 at any hour.':
    'Si antes de eso siente que no puede más, llame o escriba al 988 a cualquier hora.',
  'It doesn’t take a specialist yet. If it isn’t better in two weeks, write to us again, and a clinician finds the right specialist with you.':
    'Todavía no hace falta un especialista. Si no mejora en dos semanas, escríbanos de nuevo y un profesional busca con usted al indicado.',

  'Only you and your care team can read this.': 'Esto solo pueden leerlo usted y su equipo de atención.',

  // Mood
  'I don’t start medicine for the mood in a chat. Your regular doctor can, usually within days, and a therapist helps without any.':
    'En un chat no empiezo medicamentos para el ánimo. Su médico habitual sí puede, casi siempre en unos días, y un terapeuta ayuda sin ellos.',
  'Many people go through this, and it can be treated. If thoughts of self-harm come up, call or text 988 at any hour.':
    'Muchas personas pasan por esto, y se puede tratar. Si aparecen ideas de hacerse daño, llame o escriba al 988 a cualquier hora.',
  'With help, most people feel better within some weeks. Without any it often takes much longer.':
    'Con ayuda, la mayoría se siente mejor en unas semanas. Sin ella suele tardar mucho más.',
  'Daylight, moving every day, a steady bedtime and somebody to talk to help most people. If it has lasted more than two weeks, see a therapist as well.':
    'A casi todos les ayuda la luz del día, moverse a diario, acostarse a la misma hora y hablar con alguien. Si dura más de dos semanas, vea también a un terapeuta.',

  // Medicines
  'Better without alcohol: it slows recovery, and doesn’t go with many medicines.':
    'Mejor sin alcohol: retrasa la recuperación y no va bien con muchos medicamentos.',
  'Most are mild, such as an upset stomach. Your pharmacist goes through them with you when you pick it up. For a swollen face or trouble breathing, call 911.':
    'La mayoría son leves, como un malestar de estómago. En la farmacia se los explican cuando lo recoja. Si se hincha la cara o cuesta respirar, llame al 911.',
  'Antibiotics help only if bacteria are behind it.': 'Los antibióticos solo ayudan si se debe a bacterias.',
  'Under the age of two it often takes an antibiotic. Please have somebody look into the ear in person today.':
    'Antes de los dos años, muchas veces hace falta un antibiótico. Haga que hoy le miren el oído en persona.',
  'Most ear infections clear up without an antibiotic. If the pain lasts more than two days, have somebody look into the ear in person.':
    'Casi todas las infecciones de oído se curan sin antibiótico. Si el dolor dura más de dos días, haga que miren el oído en persona.',
  'It most likely takes an antibiotic. Please have the rash looked at in person within a day or two.':
    'Lo más probable es que haga falta un antibiótico. Haga que revisen el sarpullido en persona en uno o dos días.',
  'Antibiotics don’t help against that.': 'Contra eso los antibióticos no ayudan.',
  'An antibiotic most likely helps against that, within two days.':
    'Lo más probable es que un antibiótico ayude, en menos de dos días.',
  'The usual medicine isn’t right for everybody. Please see somebody in person today, who can choose the right one.':
    'El medicamento habitual no es para todos. Vea hoy a alguien en persona, que pueda elegir el adecuado.',
  'After this visit the care plan has a prescription for {{medicine}}, and a test that makes sure.':
    'Después de esta consulta, el plan de atención tendrá una receta de {{medicine}} y un análisis para confirmarlo.',
  'After this visit the care plan has a prescription for {{medicine}}.':
    'Después de esta consulta, el plan de atención tendrá una receta de {{medicine}}.',
  '{{medicine}} helps, as the label says. It needs no prescription.':
    '{{medicine}} ayuda, usado como dice la etiqueta. No necesita receta.',
  'It takes nothing on prescription.': 'No hace falta nada con receta.',
  'Moist air and saline drops. No honey before the first birthday, and no syrup.':
    'Aire húmedo y gotas de suero. Nada de miel antes del primer año, ni jarabe.',
  'Honey, warm drinks and moist air help about as much as any syrup, and a saline spray opens the nose.':
    'La miel, las bebidas calientes y el aire húmedo ayudan casi tanto como un jarabe, y un espray de suero despeja la nariz.',
  'Cough syrup isn’t for children under six.': 'El jarabe para la tos no es para menores de seis años.',
  'Under the age of two the amount has to be worked out first. Please call your pediatrician’s office before you give anything: most have a nurse on call, day and night.':
    'Antes de los dos años hay que calcular primero la cantidad. Llame a su pediatra antes de darle nada: casi todos tienen una enfermera de guardia, de día y de noche.',
  'I can’t judge that alone with what you’ve told us. Your pharmacist can check it today, in a few minutes.':
    'Con lo que nos contó no puedo decidirlo yo sola. En la farmacia pueden revisarlo hoy, en unos minutos.',
  'Ibuprofen doesn’t go well with this: {{reason}}.': 'El ibuprofeno no va bien con esto: {{reason}}.',
  'Ibuprofen isn’t the right one now.': 'El ibuprofeno no es el indicado ahora.',
  'Children’s acetaminophen or ibuprofen, one of the two, in the amount that the label gives for {{name}}’s weight. No aspirin.':
    'Paracetamol o ibuprofeno infantil, uno de los dos, en la cantidad que la etiqueta indica para el peso de {{name}}. Nada de aspirina.',
  'Children’s acetaminophen, in the amount that the label gives for {{name}}’s weight. No aspirin.':
    'Paracetamol infantil, en la cantidad que la etiqueta indica para el peso de {{name}}. Nada de aspirina.',
  'You can take acetaminophen, never more than the label says.':
    'Puede tomar paracetamol, nunca más de lo que dice la etiqueta.',
  'You can take acetaminophen or ibuprofen, never more than the label says, for up to three days.':
    'Puede tomar paracetamol o ibuprofeno, nunca más de lo que dice la etiqueta, hasta tres días.',
  'If you may be pregnant, take acetaminophen only.': 'Si puede estar embarazada, tome solo paracetamol.',
  'Most medicines go together, in the amount on the label. Your pharmacist can check yours today.':
    'Casi todos los medicamentos van bien juntos, en la cantidad de la etiqueta. En la farmacia pueden revisar hoy los suyos.',
  'Please call whoever looks after the pregnancy: they can tell you today. For pain and fever, acetaminophen is the usual choice then, and ibuprofen isn’t.':
    'Llame a quien lleva el embarazo: pueden decírselo hoy. Para el dolor y la fiebre, en ese caso se usa el paracetamol, y no el ibuprofeno.',

  'Nothing in the ear or the eye before somebody has looked at it in person. A walk-in clinic can do that today.':
    'Nada en el oído ni en el ojo antes de que alguien lo mire en persona. Puede hacerlo hoy una clínica sin cita.',
  'Your pharmacist can tell you today whether that goes with what you have, and with other medicines.':
    'En la farmacia pueden decirle hoy si eso va bien con lo que tiene y con otros medicamentos.',

  'Please use nothing that is left over, or that was prescribed to somebody else: it can be the wrong medicine, or the wrong amount.':
    'No use nada que haya sobrado o que se recetó a otra persona: puede ser el medicamento equivocado, o la cantidad equivocada.',
  'Your pharmacist, or whoever prescribed it, can tell you today. Don’t stop or double a prescribed medicine before that. Only with a new rash or a swollen face stop at once, and call 911 if it gets hard to breathe.':
    'Pueden decírselo hoy en la farmacia, o quien se lo recetó. Antes de eso, no suspenda ni duplique un medicamento recetado. Solo si aparece un sarpullido o se hincha la cara, suspéndalo de inmediato, y llame al 911 si cuesta respirar.',
  'Please ask your pediatrician’s office or a pharmacist before you give that: they can tell you today.':
    'Antes de dárselo, pregunte a su pediatra o en la farmacia: pueden decírselo hoy.',
  'Your pharmacist can tell you today what goes with breastfeeding. Many medicines do, but not all.':
    'En la farmacia pueden decirle hoy qué va bien con la lactancia. Muchos medicamentos sí, pero no todos.',
  'A test from any drugstore tells, from the first day that a period is late.':
    'Lo dice una prueba de cualquier farmacia, desde el primer día de retraso.',
  'Warm drinks and moist air help about as much as any syrup, and a saline spray opens the nose.':
    'Las bebidas calientes y el aire húmedo ayudan casi tanto como un jarabe, y un espray de suero despeja la nariz.',
  // Whether others can catch it
  'It spreads through the air and on hands, most of all in the first days. Wash hands often, share no cups or towels, and stay home as long as there is a fever.':
    'Se contagia por el aire y por las manos, sobre todo los primeros días. Hay que lavarse las manos a menudo, no compartir vasos ni toallas y quedarse en casa mientras haya fiebre.',
  'Nobody can catch the ear infection itself, only a cold that came with it: wash hands often.':
    'La infección de oído no se contagia, solo el resfriado que la acompaña: hay que lavarse las manos a menudo.',
  'It spreads through saliva: no kissing, and no shared cups or cutlery, for some weeks.':
    'Se contagia por la saliva: nada de besos, ni de compartir vasos o cubiertos, durante unas semanas.',
  'It spreads by touch. Cover it, and share no towels, clothes or brushes until it has healed.':
    'Se contagia al tocarlo. Hay que cubrirlo y no compartir toallas, ropa ni cepillos hasta que sane.',
  'It spreads very easily. Wash hands with soap, and stay home until two days after the last vomiting or diarrhea.':
    'Se contagia con mucha facilidad. Hay que lavarse las manos con jabón y quedarse en casa hasta dos días después del último vómito o diarrea.',
  'It spreads until a full day after the first antibiotic. Share no cups or towels until then.':
    'Se contagia hasta un día entero después del primer antibiótico. Hasta entonces, no hay que compartir vasos ni toallas.',
  'Nobody can catch that.': 'Eso no se contagia.',
  'I can’t tell before we know what it is. To be safe, wash hands often, and share no cups or towels.':
    'No puedo decirlo antes de saber qué es. Por si acaso, hay que lavarse las manos a menudo y no compartir vasos ni toallas.',

  // Everyday life, and how it goes on
  'Doctors’ offices and pharmacies give it, often without an appointment. Wait until there is no fever.':
    'La ponen en consultorios y farmacias, muchas veces sin cita. Espere a que no haya fiebre.',
  'Driving is fine unless it hurts to move, or something makes you drowsy or dizzy.':
    'Se puede manejar, salvo que duela al moverse o que algo le dé sueño o mareo.',
  'Better without: smoke makes everything heal more slowly.': 'Mejor sin humo: con él todo tarda más en sanar.',
  'As sure as one can be from a chat.': 'Tan segura como se puede estar desde un chat.',
  'Ice on the first two days, with a cloth between, and warmth after that. Twenty minutes at a time.':
    'Hielo los dos primeros días, con un paño en medio, y después calor. Veinte minutos cada vez.',
  'That helps many people, and does no harm.': 'Eso ayuda a muchas personas, y no hace daño.',
  'Keep that away from the skin until it has healed. A cool, damp cloth calms it.':
    'Evítelo en la piel hasta que sane. Un paño fresco y húmedo la calma.',
  'Flying is fine without a fever. With a blocked ear or nose it hurts: wait until that is clear again.':
    'Se puede volar si no hay fiebre. Con el oído o la nariz tapados duele: espere a que se despejen.',
  'Whatever goes down easily, in small portions, and plenty to drink.':
    'Lo que entre con facilidad, en porciones pequeñas, y mucho líquido.',
  'Up to three cups a day are fine for most adults, and two in pregnancy.':
    'Hasta tres tazas al día están bien para casi todos los adultos, y dos en el embarazo.',
  'Coffee isn’t for children.': 'El café no es para niños.',
  'Eating can wait for a day, drinking can’t: take it in small sips, every few minutes. Without urine for eight hours it has to be looked at in person today.':
    'Comer puede esperar un día; beber no: a sorbos pequeños, cada pocos minutos. Si pasan ocho horas sin orinar, hay que verlo hoy en persona.',
  'In pregnancy, please call about any fever today: whoever looks after you can tell what to do.':
    'En el embarazo, llame hoy por cualquier fiebre: quien lleva el embarazo le dice qué hacer.',
  'Keep it covered, and leave out contact sports until it has healed.':
    'Hay que cubrirlo, y nada de deportes de contacto hasta que sane.',
  'That differs from person to person.': 'Eso cambia de una persona a otra.',
  'A home test from any drugstore shows it within half an hour. Take one today, and another in two days.':
    'Una prueba casera, de cualquier farmacia, lo muestra en media hora. Haga una hoy y otra en dos días.',
  'Thank you, I have your photo.': 'Gracias, tengo su foto.',
  'Rest, drink enough, and leave out whatever makes it worse.':
    'Descanso, suficiente líquido y evitar lo que lo empeore.',
  'Under the age of two, a fever that lasts more than a day should be seen in person, and under three months any fever, at once.':
    'Antes de los dos años, una fiebre de más de un día debe verse en persona; antes de los tres meses, cualquier fiebre, de inmediato.',
  'A fever begins at 100.4 °F (38 °C). From 104 °F (40 °C) on, or after three days, have it looked at in person that day.':
    'Hay fiebre desde 38 °C (100.4 °F). Desde 40 °C (104 °F), o después de tres días, haga que la revisen en persona ese mismo día.',
  'A fever begins at 100.4 °F (38 °C). From 103 °F (39.4 °C) on, or after three days, have it looked at in person that day.':
    'Hay fiebre desde 38 °C (100.4 °F). Desde 39.4 °C (103 °F), o después de tres días, haga que la revisen en persona ese mismo día.',
  'Work and school are fine after a full day of antibiotics, without a fever.':
    'Se puede ir al trabajo o a la escuela después de un día entero de antibiótico, sin fiebre.',
  'Work and school are fine, as much as feels right.':
    'Se puede ir al trabajo o a la escuela, en la medida en que siente bien.',
  'Work and school are fine once a full day has passed without a fever, and without medicine against it.':
    'Se puede ir al trabajo o a la escuela después de un día entero sin fiebre, y sin medicamentos para bajarla.',
  'Keep moving gently, and lift nothing heavy for now. Staying in bed makes a back stiff.':
    'Muévase con suavidad y por ahora no cargue peso. Quedarse en cama pone rígida la espalda.',
  'No contact sports and no heavy lifting for a month, to protect the spleen.':
    'Nada de deportes de contacto ni de cargar peso durante un mes, para proteger el bazo.',
  'Gently, once there has been no fever for a day. Stop if it makes things worse.':
    'Con suavidad, cuando lleve un día sin fiebre. Hay que parar si empeora.',
  'Keep the ear dry until it has healed: no swimming, and no water in it in the shower.':
    'Hay que mantener seco el oído hasta que sane: nada de nadar, y que no entre agua en la ducha.',
  'A lukewarm shower is fine. Wait with swimming until it has healed.':
    'Una ducha tibia está bien. Para nadar, mejor esperar a que sane.',
  'A test makes sense. The order is in the care plan after this visit.':
    'Conviene un análisis. La orden estará en el plan de atención después de esta consulta.',
  'No test is needed now: it wouldn’t change what helps.':
    'Por ahora no hace falta ningún análisis: no cambiaría lo que ayuda.',

  // The first words to somebody who has asked something already, and to a photo that came with a question
  'Hello {{name}}, I’m Dr. Patel. I’ve read what you wrote.': 'Hola, {{name}}. Soy la Dra. Patel. Leí lo que escribió.',
  'Thank you, the photo came through well.': 'Gracias, la foto se ve bien.',
};
