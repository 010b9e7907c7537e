/** Questionnaires, and the scores that they lead to. */
export const questionnaires = {
  'Choose all that apply.': 'Elija todo lo que corresponda.',
  'Thank you. That is all we need for now.': 'Gracias. Es todo lo que necesitamos por ahora.',
  'Send my answers': 'Enviar mis respuestas',
  'It takes about **two minutes**.': 'Tarda unos **dos minutos**.',
  'You can leave, and go on later.': 'Puede salir y seguir más tarde.',
  'There are no wrong answers.': 'No hay respuestas equivocadas.',

  // Mood and worries
  '**Your mood**': '**Su ánimo**',
  'Nine short questions': 'Nueve preguntas cortas',
  '**Your worries**': '**Sus preocupaciones**',
  'Seven more': 'Siete más',
  '**Your plan**': '**Su plan**',
  'Only your care team sees the answers': 'Solo su equipo de atención ve las respuestas',
  'How have you been feeling?': '¿Cómo se ha sentido?',
  'In the past two weeks, how often have you…': 'En las últimas dos semanas, ¿con qué frecuencia…',
  Never: 'Nunca',
  'On a few days': 'Unos pocos días',
  'On most days': 'La mayoría de los días',
  'Almost daily': 'Casi todos los días',
  'found no joy in things that you usually like?': 'no ha disfrutado de cosas que normalmente le gustan?',
  'felt low, or seen no way ahead?': 'ha sentido desánimo, o no ha visto una salida?',
  'slept badly, or far more than usual?': 'ha dormido mal, o mucho más de lo normal?',
  'felt worn out?': 'ha sentido agotamiento?',
  'eaten much less or much more than usual?': 'ha comido mucho menos o mucho más de lo normal?',
  'been hard on yourself, or felt that you let others down?':
    'ha tenido una mala opinión de sí, o ha sentido que les falla a los demás?',
  'found it hard to keep your mind on something?': 'le ha costado concentrarse en algo?',
  'been noticeably slower than usual, or unable to keep still?':
    'se ha movido mucho más despacio de lo normal, o no ha podido quedarse en un solo lugar?',
  'thought of harming yourself, or of not wanting to live?': 'ha pensado en hacerse daño o en que no quiere vivir?',
  'felt tense or jittery?': 'ha sentido tensión o nervios?',
  'been unable to put a worry aside?': 'no ha podido dejar de lado una preocupación?',
  'worried about many things at once?': 'se ha preocupado por muchas cosas a la vez?',
  'found it hard to unwind?': 'le ha costado relajarse?',
  'felt too uneasy to stay seated?': 'ha sentido tanta inquietud que no podía quedarse en su asiento?',
  'lost your patience quickly?': 'ha perdido la paciencia rápido?',
  'feared that something bad was about to happen?': 'ha tenido miedo de que fuera a pasar algo malo?',
  'Thank you for telling us. You don’t have to wait for help.':
    'Gracias por decírnoslo. No tiene que esperar para recibir ayuda.',
  'Call or text **988** at any hour to talk to a counselor.':
    'Llame al **988** y oprima 2, o envíe AYUDA por mensaje de texto al **988**, a cualquier hora, para hablar en español con un consejero.',
  'If you are in danger now, call **911**.': 'Si está en peligro ahora, llame al **911**.',
  'Ask somebody you trust to stay with you.': 'Pídale a alguien de confianza que se quede con usted.',
  'More than half is done': 'Ya pasó de la mitad',
  'Your mood': 'Su ánimo',
  'Your worries': 'Sus preocupaciones',
  'Your scores and your plan': 'Sus puntuaciones y su plan',
  'What have you noticed?': '¿Qué ha notado?',
  'Your scores': 'Sus puntuaciones',
  'Scores are not a diagnosis. In a crisis, call or text 988.':
    'Las puntuaciones no son un diagnóstico. En una crisis, llame al 988 (oprima 2) o envíe AYUDA al 988.',
  'Your plan': 'Su plan',
  'Call or text 988 whenever the thoughts of harm come':
    'Llame al 988 (oprima 2) o envíe AYUDA al 988 cuando vuelva a pensar en hacerse daño',
  'Talk with your clinician about therapy, medication or both':
    'Hable con el profesional sobre terapia, medicamentos o ambos',
  'Keep up what does you good': 'Siga con lo que le hace bien',
  'Go to bed and get up at regular times, and move a little every day':
    'Acuéstese y levántese a horas fijas, y muévase un poco cada día',
  'Answer these questions again in four weeks': 'Responda estas preguntas de nuevo en cuatro semanas',
  'You and your clinician decide on each step together.': 'Usted y el profesional deciden juntos cada paso.',
  'weeks is how long treatment often takes to show.': 'semanas suele tardar en notarse el tratamiento.',
  Anxiety: 'Ansiedad',
  Depression: 'Depresión',
  Minimal: 'Mínimo',
  Marked: 'Marcado',
  'The anxiety score': 'La puntuación de ansiedad',
  'The depression score': 'La puntuación de depresión',
  'Seven questions on the last two weeks. From **10**, care often helps.':
    'Siete preguntas sobre las últimas dos semanas. A partir de **10**, la atención suele ayudar.',
  'Nine questions on the last two weeks. From **10**, care often helps.':
    'Nueve preguntas sobre las últimas dos semanas. A partir de **10**, la atención suele ayudar.',

  // Safety of a treatment
  'Do you get chest pain during sex, or when you climb stairs?':
    '¿Le duele el pecho al tener relaciones sexuales o al subir escaleras?',
  'Please have your heart checked in person today. If your chest hurts now, call 911.':
    'Haga que le revisen el corazón en persona hoy mismo. Si le duele el pecho ahora, llame al 911.',
  'Do you take nitrates, such as nitroglycerin?': '¿Toma nitratos, como la nitroglicerina?',
  'Then this treatment may not be safe for you. Please ask a doctor in person what helps instead.':
    'Entonces este tratamiento quizás no sea seguro para usted. Pregunte a un médico en persona qué le ayuda en su lugar.',
  'Back to my chats': 'Volver a mis chats',
  'How well does your treatment work?': '¿Qué tan bien funciona su tratamiento?',
  'Only sometimes': 'Solo a veces',
  'Hardly at all': 'Casi nada',
  'I haven’t taken it yet': 'Todavía no lo he tomado',

  // Sleep and habits
  'Sleep and habits': 'Sueño y hábitos',
  'How long do you sleep on most nights?': '¿Cuánto duerme la mayoría de las noches?',
  'Under 6 hours': 'Menos de 6 horas',
  '6–8 hours': '6 a 8 horas',
  'Over 8 hours': 'Más de 8 horas',
  'Does your breathing pause while you sleep?': '¿Se le detiene la respiración al dormir?',
  'Pauses can be a sign of **sleep apnea**, which can be treated. Your clinician will ask you more.':
    'Las pausas pueden ser señal de **apnea del sueño**, que tiene tratamiento. El profesional le preguntará más.',
  'Smoking changes how fast some medicines are broken down.':
    'Fumar cambia la rapidez con que el cuerpo elimina algunos medicamentos.',
  'How many cigarettes a day?': '¿Cuántos cigarrillos al día?',
  'What do you drink in the evening?': '¿Qué bebe por la noche?',
  'Coffee or black tea': 'Café o té negro',
  'Energy drinks': 'Bebidas energéticas',
  'Alcohol doesn’t go well with many medicines. Your clinician will tell you what is safe.':
    'El alcohol no va bien con muchos medicamentos. El profesional le dirá qué es seguro.',
  'What would you most like to change?': '¿Qué es lo que más le gustaría cambiar?',

  // Medicines
  'In which year were you born?': '¿En qué año nació?',
  'Which medicine do you need?': '¿Qué medicamento necesita?',
  'Which medicine?': '¿Qué medicamento?',
  'When was it last filled?': '¿Cuándo se surtió por última vez?',
  'This helps us get the dose right.': 'Esto nos ayuda a acertar con la dosis.',
  'Can you show us its label?': '¿Puede mostrarnos la etiqueta?',
  'Shall we deliver it to your home?': '¿Se lo enviamos a su casa?',
  'Where shall it go?': '¿Adónde lo enviamos?',
  'Where will you pick it up?': '¿Dónde lo recogerá?',
  'Have you taken your medicine every day?': '¿Ha tomado su medicamento todos los días?',
  Nausea: 'Náuseas',
  'So much that I stopped': 'Tanto que lo dejé',
};
