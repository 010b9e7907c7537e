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
  'Support can help with that today: choose “Contact support” on the profile tab.':
    'Soporte puede ayudarle hoy con eso: elija «Contactar a soporte» en la pestaña del perfil.',
  'Yes, in this chat, at any time. After the visit, leave a message here: we answer within hours.':
    'Sí, en este chat, cuando quiera. Después de la consulta, deje aquí un mensaje: respondemos en unas horas.',
  'Yes. The care plan now has a referral: {{specialist}}.':
    'Sí. El plan de atención ya tiene una derivación: {{specialist}}.',
  'Call for a time. Your insurer’s website lists who is near you and takes new patients.':
    'Llame para pedir cita. En la página de su aseguradora está quién atiende cerca y acepta pacientes nuevos.',
  'If it gets too much before then, call or text 988 at any hour.':
    'Si antes de eso siente que no puede más, llame o escriba al 988 a cualquier hora.',
  'Not yet. If it isn’t better in two weeks, write to us again, and a clinician finds the right specialist with you.':
    'Todavía no. Si no mejora en dos semanas, escríbanos de nuevo y un profesional busca con usted al especialista indicado.',

  'Yes. Only you and your care team can read this.': 'Sí. Esto solo pueden leerlo usted y su equipo de atención.',

  // Mood
  'I don’t start medicine for the mood in a chat. Your regular doctor can, usually within days, and a therapist helps without any: tell me if you’d like a referral.':
    'En un chat no empiezo medicamentos para el ánimo. Su médico habitual sí puede, casi siempre en unos días, y un terapeuta ayuda sin ellos: dígame si quiere una derivación.',
  'Many people go through this, and it can be treated. If thoughts of self-harm come up, call or text 988 at any hour.':
    'Muchas personas pasan por esto, y se puede tratar. Si aparecen ideas de hacerse daño, llame o escriba al 988 a cualquier hora.',
  'With help, most people feel better within some weeks. Without any it often takes much longer.':
    'Con ayuda, la mayoría se siente mejor en unas semanas. Sin ella suele tardar mucho más.',
  'Daylight, moving every day, a steady bedtime and somebody to talk to help most people. If it has lasted more than two weeks, see a therapist as well: tell me if you’d like a referral.':
    'A casi todos les ayuda la luz del día, moverse a diario, acostarse a la misma hora y hablar con alguien. Si dura más de dos semanas, vea también a un terapeuta: dígame si quiere una derivación.',

  // Medicines
  'Better not. Alcohol slows recovery, and doesn’t go with many medicines.':
    'Mejor no. El alcohol retrasa la recuperación y no va bien con muchos medicamentos.',
  'Most are mild, such as an upset stomach. Your pharmacist goes through them with you when you pick it up. For a swollen face or trouble breathing, call 911.':
    'La mayoría son leves, como un malestar de estómago. En la farmacia se los explican cuando lo recoja. Si se hincha la cara o cuesta respirar, llame al 911.',
  'Only if bacteria are behind it.': 'Solo si se debe a bacterias.',
  'Under the age of two often yes. Please have somebody look into the ear in person today.':
    'Antes de los dos años, muchas veces sí. Haga que hoy le miren el oído en persona.',
  'Often not: most ear infections clear up without one. If the pain lasts more than two days, have somebody look into the ear in person.':
    'Muchas veces no: casi todas las infecciones de oído se curan sin ellos. Si el dolor dura más de dos días, haga que miren el oído en persona.',
  'Most likely yes. Please have the rash looked at in person within a day or two.':
    'Lo más probable es que sí. Haga que revisen el sarpullido en persona en uno o dos días.',
  'No, antibiotics don’t help against that.': 'No, contra eso los antibióticos no ayudan.',
  'Most likely yes.': 'Lo más probable es que sí.',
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
  'You can take acetaminophen, as the label says.': 'Puede tomar paracetamol, como dice la etiqueta.',
  'You can take acetaminophen or ibuprofen, as the label says, for up to three days.':
    'Puede tomar paracetamol o ibuprofeno, como dice la etiqueta, hasta tres días.',
  'If you may be pregnant, take acetaminophen only.': 'Si puede estar embarazada, tome solo paracetamol.',
  'Mostly yes, in the amount on the label. Your pharmacist can check it against other medicines today.':
    'Casi siempre sí, en la cantidad de la etiqueta. En la farmacia pueden revisar hoy si va bien con otros medicamentos.',
  'For pain and fever, acetaminophen is the usual choice then, and ibuprofen isn’t. Before you take anything else, ask your pharmacist or whoever looks after the pregnancy: they can tell you today.':
    'Para el dolor y la fiebre, en ese caso se usa el paracetamol, y no el ibuprofeno. Antes de tomar otra cosa, pregunte en la farmacia o a quien lleva el embarazo: pueden decírselo hoy.',

  'Nothing in the ear or the eye before somebody has looked at it in person. A walk-in clinic can do that today.':
    'Nada en el oído ni en el ojo antes de que alguien lo mire en persona. Puede hacerlo hoy una clínica sin cita.',
  'Your pharmacist can tell you today whether that goes with what you have, and with other medicines.':
    'En la farmacia pueden decirle hoy si eso va bien con lo que tiene y con otros medicamentos.',

  // Whether others can catch it
  'Yes, it spreads through the air and on hands, most of all in the first days. Wash hands often, share no cups or towels, and stay home as long as there is a fever.':
    'Sí, pasa por el aire y por las manos, sobre todo los primeros días. Hay que lavarse las manos a menudo, no compartir vasos ni toallas y quedarse en casa mientras haya fiebre.',
  'The ear infection itself isn’t. A cold that came with it is: wash hands often.':
    'La infección de oído no. El resfriado que la acompaña sí: hay que lavarse las manos a menudo.',
  'Yes, through saliva. No kissing, and no shared cups or cutlery, for some weeks.':
    'Sí, por la saliva. Nada de besos, ni de compartir vasos o cubiertos, durante unas semanas.',
  'Yes, by touch. Cover it, and share no towels, clothes or brushes until it has healed.':
    'Sí, al tocarlo. Hay que cubrirlo y no compartir toallas, ropa ni cepillos hasta que sane.',
  'Yes, very. Wash hands with soap, and stay home until two days after the last vomiting or diarrhea.':
    'Sí, mucho. Hay que lavarse las manos con jabón y quedarse en casa hasta dos días después del último vómito o diarrea.',
  'Yes, until a full day after the first antibiotic. Share no cups or towels until then.':
    'Sí, hasta un día entero después del primer antibiótico. Hasta entonces, no hay que compartir vasos ni toallas.',
  'No, nobody can catch that.': 'No, eso no se contagia.',
  'I can’t tell before we know what it is. To be safe, wash hands often, and share no cups or towels.':
    'No puedo decirlo antes de saber qué es. Por si acaso, hay que lavarse las manos a menudo y no compartir vasos ni toallas.',

  // Everyday life, and how it goes on
  'Pharmacies give it, often without an appointment. Wait until there is no fever.':
    'La ponen en las farmacias, muchas veces sin cita. Espere a que no haya fiebre.',
  'Yes, unless it hurts to move, or a medicine makes drowsy.':
    'Sí, salvo que duela al moverse o que un medicamento dé sueño.',
  'Better not. Smoke makes everything heal more slowly.': 'Mejor no. Con el humo todo tarda más en sanar.',
  'As sure as one can be from a chat.': 'Tan segura como se puede estar desde un chat.',
  'Ice on the first two days, with a cloth between, and warmth after that. Twenty minutes at a time.':
    'Hielo los dos primeros días, con un paño en medio, y después calor. Veinte minutos cada vez.',
  'Yes, that helps many people, and does no harm.': 'Sí, a muchas personas les ayuda, y no hace daño.',
  'Better not until it has healed. A cool, damp cloth calms the skin.':
    'Mejor no hasta que sane. Un paño fresco y húmedo calma la piel.',
  'Yes, without a fever. With a blocked ear or nose flying hurts: wait until it is clear again.':
    'Sí, sin fiebre. Con el oído o la nariz tapados, volar duele: espere a que se despejen.',
  'Whatever goes down easily, in small portions, and plenty to drink.':
    'Lo que entre con facilidad, en porciones pequeñas, y mucho líquido.',
  'Up to three cups a day are fine for most adults, and two in pregnancy.':
    'Hasta tres tazas al día están bien para casi todos los adultos, y dos en el embarazo.',
  'That differs from person to person.': 'Eso cambia de una persona a otra.',
  'A home test from any drugstore shows it within half an hour. Take one today, and another in two days.':
    'Una prueba casera, de cualquier farmacia, lo muestra en media hora. Haga una hoy y otra en dos días.',
  'Thank you, I have your photo.': 'Gracias, tengo su foto.',
  'Rest, drink enough, and leave out whatever makes it worse.':
    'Descanso, suficiente líquido y evitar lo que lo empeore.',
  'Under the age of two, a fever that lasts more than a day should be seen in person, and under three months any fever, at once.':
    'Antes de los dos años, una fiebre de más de un día debe verse en persona; antes de los tres meses, cualquier fiebre, de inmediato.',
  'A fever begins at 100.4 °F (38 °C). Have it looked at in person above 104 °F (40 °C), or after three days.':
    'Hay fiebre desde 38 °C (100.4 °F). Haga que la revisen en persona por encima de 40 °C (104 °F), o después de tres días.',
  'A fever begins at 100.4 °F (38 °C). Have it looked at in person above 103 °F (39.4 °C), or after three days.':
    'Hay fiebre desde 38 °C (100.4 °F). Haga que la revisen en persona por encima de 39.4 °C (103 °F), o después de tres días.',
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
  'Yes, a test makes sense. The order is in the care plan after this visit.':
    'Sí, conviene un análisis. La orden estará en el plan de atención después de esta consulta.',
  'Not now: it wouldn’t change what helps.': 'Por ahora no: no cambiaría lo que ayuda.',

  // The first words to somebody who has asked something already, and to a photo that came with a question
  'Hello {{name}}, I’m Dr. Patel. I’ve read what you wrote.': 'Hola, {{name}}. Soy la Dra. Patel. Leí lo que escribió.',
  'Thank you, the photo came through well.': 'Gracias, la foto se ve bien.',
};
