/** What the clinician answers to questions. */
export const answers = {
  // Money, papers and people
  'This talk is free. A visit for an illness costs {{price}}, and you see the price before you pay.':
    'Esta conversación es gratis. Una consulta por una enfermedad cuesta {{price}}, y usted ve el precio antes de pagar.',
  'There is nothing to pay for this visit.': 'Por esta consulta no hay nada que pagar.',
  'I can’t write notes for work or school in this chat. A walk-in clinic or your regular doctor’s office can, usually on the same day.':
    'En este chat no puedo hacer justificantes para el trabajo o la escuela. Sí pueden una clínica sin cita o su médico habitual, casi siempre el mismo día.',
  'No, I answer automatically, to show how this app works. For your own health, please see a clinician near you.':
    'No, respondo de forma automática, para mostrar cómo funciona esta aplicación. Para su propia salud, consulte a un profesional cerca de usted.',
  'I’ve written a referral: {{specialist}}.': 'Escribí una derivación: {{specialist}}.',
  'Call for a time. Your insurer’s website lists who is near you and takes new patients.':
    'Llame para pedir cita. En la página de su aseguradora está quién atiende cerca y acepta pacientes nuevos.',

  // Medicines
  '{{medicine}}, on prescription. Pick it up once it stands in your care plan.':
    '{{medicine}}, con receta. Recójalo cuando aparezca en su plan de atención.',
  '{{medicine}} helps, as the label says. It needs no prescription.':
    '{{medicine}} ayuda, usado como dice la etiqueta. No necesita receta.',
  'Children’s acetaminophen or ibuprofen, one of the two, in the amount that the label gives for {{name}}’s weight. No aspirin.':
    'Paracetamol o ibuprofeno infantil, uno de los dos, en la cantidad que la etiqueta indica para el peso de {{name}}. Nada de aspirina.',
  'Your pharmacist, or whoever prescribed it, can tell you today. Don’t stop or double a prescribed medicine before that. Only with a new rash or a swollen face stop at once, and call 911 if it gets hard to breathe.':
    'Pueden decírselo hoy en la farmacia, o quien se lo recetó. Antes de eso, no suspenda ni duplique un medicamento recetado. Solo si aparece un sarpullido o se hincha la cara, suspéndalo de inmediato, y llame al 911 si cuesta respirar.',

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

  // Everyday life, and how it goes on
  'Work and school are fine after a full day of antibiotics, without a fever.':
    'Se puede ir al trabajo o a la escuela después de un día entero de antibiótico, sin fiebre.',
  'Work and school are fine, as much as feels right.':
    'Se puede ir al trabajo o a la escuela, en la medida en que se sienta bien.',
  'Work and school are fine once a full day has passed without a fever, and without medicine against it.':
    'Se puede ir al trabajo o a la escuela después de un día entero sin fiebre, y sin medicamentos para bajarla.',
  'No contact sports and no heavy lifting for a month, to protect the spleen.':
    'Nada de deportes de contacto ni de cargar peso durante un mes, para proteger el bazo.',

  // Her questions, on buttons and above her answers
  'What helps?': '¿Qué ayuda?',
  'What helps {{name}}?': '¿Qué le ayuda a {{name}}?',
  'What can I take?': '¿Qué puedo tomar?',
  'What can {{name}} take?': '¿Qué puede tomar {{name}}?',
  'Can others catch it?': '¿Es contagioso?',
  'When can I return to work or school?': '¿Cuándo puedo volver al trabajo o a clases?',
  'When can {{name}} go back to everyday life?': '¿Cuándo puede {{name}} volver a su vida normal?',
  'When should I get help at once?': '¿Cuándo debo buscar ayuda de inmediato?',
  'How long does it last?': '¿Cuánto tarda en pasar?',
  'When and where can I pick it up?': '¿Cuándo y dónde puedo recogerlo?',
  'How do I take it?': '¿Cómo lo tomo?',
  'How does {{name}} take it?': '¿Cómo lo toma {{name}}?',
  'What if it doesn’t agree with me?': '¿Y si no me sienta bien?',
  'What if it doesn’t agree with {{name}}?': '¿Y si no le sienta bien a {{name}}?',
  'Who can help me?': '¿Quién puede ayudarme?',
  'How soon can I get help?': '¿Cuándo puedo recibir ayuda?',
  'What helps until then?': '¿Qué ayuda hasta entonces?',
  'Can I see a dermatologist?': '¿Puedo ver a un dermatólogo?',
  'Can I see a physical therapist?': '¿Puedo ver a un fisioterapeuta?',
  'Can I see an orthopedist?': '¿Puedo ver a un ortopedista?',
  Orthopedist: 'Ortopedista',
  'How do I find a regular doctor?': '¿Cómo encuentro un médico habitual?',
  'Your insurer’s website lists who is near you and takes new patients. Without insurance, a community health center charges by what you earn.':
    'En la página de su aseguradora está quién atiende cerca y acepta pacientes nuevos. Sin seguro, un centro de salud comunitario cobra según sus ingresos.',
  'Can you look at my blood pressure?': '¿Puede ver mi presión arterial?',
  'Can I see an allergist?': '¿Puedo ver a un alergólogo?',
  'Can I see an ENT specialist?': '¿Puedo ver a un otorrinolaringólogo?',
  'Can I see a therapist?': '¿Puedo ver a un terapeuta?',
  'Can I see a specialist?': '¿Puedo ver a un especialista?',
  'What does this visit cost?': '¿Cuánto cuesta esta consulta?',
  'What did I pay?': '¿Cuánto pagué?',
  'What does my insurance cover?': '¿Qué cubre mi seguro?',
  'Can I have a note for work or school?': '¿Me puede dar un justificante para el trabajo o la escuela?',
  'Where are my test results?': '¿Dónde están mis resultados?',
  'How do I renew a prescription?': '¿Cómo renuevo una receta?',
  'Are you a real person?': '¿Es usted una persona de verdad?',
  'Can I choose another pharmacy?': '¿Puedo elegir otra farmacia?',
  'Can we have a video call?': '¿Podemos hacer una videollamada?',
  'That’s all, thank you': 'Eso es todo, gracias',

  // What it is
  'Most likely': 'Lo más probable',
  '**Most likely: {{condition}}**': '**Lo más probable: {{condition}}**',
  'I can answer these:': 'Puedo responder a esto:',
  'I’m glad to help.': 'Con mucho gusto.',
  'In an emergency, call 911. For poison or too much medicine, call 1-800-222-1222. With thoughts of self-harm, call or text 988.':
    'En una emergencia, llame al 911. Si se trata de veneno o de demasiado medicamento, llame al 1-800-222-1222. Si piensa en hacerse daño, llame o escriba al 988.',

  'An urgent care center or an emergency room is right then. In danger, call 911.':
    'Entonces lo indicado es un centro de urgencias o una sala de emergencias. En peligro, llame al 911.',

  // Before a medicine
  'Before you get a medicine: does any of this apply to you?':
    'Antes de recibir un medicamento: ¿hay algo de esto en su caso?',
  'Before {{name}} gets a medicine: does any of this apply?':
    'Antes de que {{name}} reciba un medicamento: ¿hay algo de esto en su caso?',
  'Before you get a medicine: I know already of these.': 'Antes de recibir un medicamento: ya sé de esto.',
  'Before {{name}} gets a medicine: I know already of these.':
    'Antes de que {{name}} reciba un medicamento: ya sé de esto.',
  'Does anything **else** apply?': '¿Hay **algo más** en su caso?',
  '{{medicine}}, and what it is for': '{{medicine}}, y para qué lo toma',
  'An allergy to a medicine, a bad reaction to one, or a doctor’s advice against it':
    'Alergia o mala reacción a un medicamento, o un médico que lo desaconsejó',
  'A pregnancy, also a possible one, or breastfeeding': 'Embarazo, aunque solo sea posible, o lactancia',
  'A disease of the heart, kidneys, liver or stomach':
    'Una enfermedad del corazón, los riñones, el hígado o el estómago',
  'The medicine is for somebody else': 'El medicamento es para otra persona',
  'Other medicines than vitamins, also without a prescription, and what was taken already':
    'Otros medicamentos que no sean vitaminas, también sin receta, y lo que ya se haya tomado',
  'If you aren’t sure, choose Yes.': 'Si no está seguro, elija «Sí».',
  'Which medicine is right, and how much of it, has to be chosen in person. A walk-in clinic can do that today, or your regular doctor’s office. A pharmacist can tell what goes with other medicines, and the poison line what to do after too much: 1-800-222-1222.':
    'El medicamento adecuado y su cantidad hay que elegirlos en persona. Puede hacerlo hoy una clínica sin cita o el consultorio de su médico habitual. En la farmacia le dicen qué va bien con otros medicamentos, y en el 1-800-222-1222 qué hacer si se tomó demasiado.',
  'Most people need no medicine against that.': 'La mayoría no necesita ningún medicamento contra eso.',
  'Call the pediatrician’s office today: they know what helps at this age. Until then, give milk in small amounts, more often.':
    'Llame hoy al consultorio del pediatra: saben qué ayuda a esta edad. Hasta entonces, dé leche en cantidades pequeñas, más a menudo.',
  'Acetaminophen or ibuprofen, never more than the label says, for up to three days.':
    'Acetaminofén o ibuprofeno, nunca más de lo que dice la etiqueta, durante tres días como máximo.',
  'Acetaminophen, never more than the label says. No ibuprofen.':
    'Acetaminofén, nunca más de lo que dice la etiqueta. Nada de ibuprofeno.',
  'Children’s acetaminophen, in the amount that the label gives for {{name}}’s weight. No aspirin and no ibuprofen.':
    'Acetaminofén para niños, en la cantidad que la etiqueta indica para el peso de {{name}}. Ni aspirina ni ibuprofeno.',
  'Nothing is prescribed so far. Pick up what I prescribe once it stands in your care plan.':
    'Hasta ahora no hay nada recetado. Recoja lo que yo recete cuando aparezca en su plan de atención.',
  'At {{pharmacy}}, most often within a few hours. Call them before you go.':
    'En {{pharmacy}}, casi siempre en unas horas. Llame antes de ir.',
  'Your pharmacist goes through it with you.': 'En la farmacia se lo explican.',

  // Mood
  'A therapist helps most people, and your regular doctor can prescribe medicine where it is needed.':
    'A casi todos les ayuda un terapeuta, y su médico habitual puede recetar medicamentos si hacen falta.',
  'A regular doctor has time within days, most therapists within some weeks. Ask both for their waiting list.':
    'Un médico habitual tiene cita en unos días, y casi todos los terapeutas en unas semanas. Pida a ambos que lo apunten en su lista de espera.',
  'If it gets too much before then, call or text 988 at any hour. In danger, call 911.':
    'Si antes de eso siente que no puede más, llame o escriba al 988 a cualquier hora. En peligro, llame al 911.',
  'Daylight, moving every day, a steady bedtime and somebody to talk to help most people.':
    'A casi todos les ayuda la luz del día, moverse a diario, acostarse a la misma hora y hablar con alguien.',
  'Your regular doctor can tell which specialist is right, and write the referral. Many insurers ask for one.':
    'Su médico habitual puede decirle qué especialista es el indicado y escribir la derivación. Muchas aseguradoras la piden.',

  // Everyday life
  'Work and school are fine without a fever, as much as feels right.':
    'Sin fiebre puede ir al trabajo o a clases, según cómo se sienta.',
  'Keep moving gently, and lift nothing heavy for now.':
    'Siga moviéndose con suavidad y por ahora no cargue nada pesado.',
};
