/** What clinicians write and send, and what stands below the conversation with them. */
export const clinician = {
  'Dr. Nina Patel': 'Dra. Nina Patel',
  'Dr. Amy Chen': 'Dra. Amy Chen',
  'Dr. Patel': 'la Dra. Patel',
  'Dr. Chen': 'la Dra. Chen',
  'Dr. Morales': 'el Dr. Morales',
  'Your clinician': 'Su profesional de salud',
  'Family medicine': 'Medicina familiar',
  'Board certified · {{years}} years in practice': 'Con certificación · {{years}} años de experiencia',
  'About me': 'Sobre mí',
  'I look after adults and children alike. I like to explain what is going on, so that we can decide together what to do. Please ask me anything.':
    'Atiendo a adultos y a niños. Me gusta explicar qué ocurre, para decidir juntos qué hacer. Pregúnteme lo que quiera.',
  Education: 'Formación',
  'Doctor of Medicine, {{school}}': 'Título de Medicina, {{school}}',
  Residency: 'Residencia',
  'Family medicine, {{hospital}}': 'Medicina familiar, {{hospital}}',
  Languages: 'Idiomas',
  English: 'Inglés',
  Gujarati: 'Guyaratí',

  // The visit
  'Chatting with {{clinician}}': 'Chat con {{clinician}}',
  'The people who write here are made up, for trying the app. Nothing here is medical advice, no medicine is sent and no money is taken.':
    'Las personas que escriben aquí son inventadas, para probar la aplicación. Nada de esto es un consejo médico, no se envía ningún medicamento y no se cobra nada.',
  '{{clinician}} joined at {{localTime}}': '{{clinician}} se unió · {{localTime}}',
  'Hello {{parent}}, I’m {{clinician}}. I’ve read your request.':
    'Hola, {{parent}}. Le atiende {{clinician}}. He leído su solicitud.',
  'I’ll write to you here, without video.': 'Le escribo aquí, sin video.',
  'Hello again, {{parent}}. What else would you like to know?': 'Hola de nuevo, {{parent}}. ¿Qué más quiere saber?',
  'Take care of yourself. You can write to us again at any time.':
    'Cuídese mucho. Puede escribirnos de nuevo cuando quiera.',
  '{{medications}} may be the wrong medicine then, so I won’t renew it. Please ask a doctor in person today whether to stop it, and what to take instead.':
    'Entonces {{medications}} quizás no sea la medicina adecuada, así que no la renuevo. Pregunte hoy a un médico en persona si debe dejarla y qué tomar en su lugar.',
  '{{medication}} can harm the baby, so I can’t renew it. Please call whoever looks after the pregnancy today: they choose another one. Ask them before you stop it.':
    '{{medication}} puede dañar al bebé, así que no puedo renovarlo. Llame hoy a quien lleva el embarazo: le elige otro. Pregúntele antes de dejarlo.',
  'Open the result': 'Abrir el resultado',
  'Ask who can prescribe it': 'Pregunte quién puede recetarlo',
  'I’ve ended your plan for {{medicine}}: it may not go with {{reason}}. Nothing more is charged or sent. Ask a pharmacist or a doctor today, before you take any of it.':
    'Terminé su plan de {{medicine}}: quizás no vaya bien con {{reason}}. No se cobra ni se envía nada más. Pregunte hoy en la farmacia o a un médico antes de tomarlo.',
  'Thank you. Then nothing is in the way of your treatment.': 'Gracias. Entonces nada impide su tratamiento.',
  'what I know now': 'lo que sé ahora',
  '“{{entry}}” in the health records': '«{{entry}}» en los datos de salud',
  'a blood pressure of {{reading}}': 'una presión arterial de {{reading}}',
  'the weight in the health records': 'el peso que figura en los datos de salud',
  'You get the {{price}} for the order back.': 'Le devolvemos los {{price}} del pedido.',
  'You get the {{price}} for the membership back, and it has ended.':
    'Le devolvemos los {{price}} de la membresía, que ya terminó.',
  'Answer the question in your visit’s chat': 'Responda la pregunta en el chat de su consulta',
  'Then we know which medicine is right, or who can tell.':
    'Así sabremos qué medicamento es el adecuado, o quién puede decírselo.',
  'Answer the question in your visit’s chat, and you read it there.':
    'Responda la pregunta en el chat de su consulta, y allí lo lee.',
  'No test has been ordered for you here so far.': 'Aquí no se le ha pedido ninguna prueba hasta ahora.',
  'Ask which medicine is right': 'Pregunte qué medicamento es el adecuado',
  'Thank you, the photo came through well. I can’t judge it automatically: show it to whoever looks at it in person.':
    'Gracias, la foto se ve bien. No puedo valorarla de forma automática: enséñesela a quien lo revise en persona.',
  'I haven’t heard from you for a while, so I’ll end the visit here. You can write to us again at any time.':
    'Hace un rato que no sé de usted, así que termino aquí la consulta. Puede escribirnos de nuevo cuando quiera.',
  'A clinician has your message. To talk it over, press “Chat now”: you read the price before you pay.':
    'Un profesional tiene su mensaje. Para hablarlo, toque «Chatear ahora»: verá el precio antes de pagar.',
  'Thank you. I’ve passed your message on, and a clinician will answer you here.':
    'Gracias. Pasé su mensaje, y un profesional le responderá aquí.',
  'A clinician renews prescriptions. Search for “refill” in the app and choose the medication: they look at it within a day.':
    'Las recetas las renueva un profesional. Busque «resurtir» en la aplicación y elija el medicamento: lo revisa en un día.',
  'Your clinician writes to you in the visit’s chat as soon as the laboratory has sent the result.':
    'Su médico le escribe en el chat de la consulta en cuanto el laboratorio envía el resultado.',
  'Your last payment was {{amount}}, with {{card}}.': 'Su último pago fue de {{amount}}, con {{card}}.',
  'About a medicine that was prescribed here, write in that visit’s chat, or ask a pharmacist.':
    'Sobre un medicamento recetado aquí, escriba en el chat de esa consulta o pregunte en la farmacia.',
  'You haven’t paid anything with us so far.': 'Hasta ahora no nos ha pagado nada.',
  'Your insurance is on file, and a visit here comes to {{price}}. What else it covers, your insurer can tell: the number is on your insurance card.':
    'Tenemos su seguro registrado, y una consulta aquí le sale en {{price}}. Su aseguradora le dice qué más cubre: el número está en su tarjeta del seguro.',
  'You’ve paid for this visit already, so your insurance counts from the next one on.':
    'Ya pagó esta consulta, así que su seguro cuenta a partir de la próxima.',
  'You pay nothing for visits here. What else your insurance covers, your insurer can tell: the number is on your insurance card.':
    'Aquí no paga nada por las consultas. Su aseguradora le dice qué más cubre su seguro: el número está en su tarjeta del seguro.',
  'No insurance on file here pays for visits, so a visit costs {{price}}. You can add one now.':
    'Aquí no hay registrado un seguro que pague consultas, así que una consulta cuesta {{price}}. Puede agregar uno ahora.',
  'We couldn’t confirm that your insurance pays, so a visit costs {{price}}.':
    'No pudimos confirmar que su seguro pague, así que una consulta cuesta {{price}}.',
  'Continue without insurance': 'Continuar sin seguro',
  'The visit ended at {{localTime}}': 'La consulta terminó · {{localTime}}',
  'How was your visit?': '¿Cómo fue su consulta?',
  Great: 'Muy bien',
  Okay: 'Bien',
  'Not good': 'Mal',
  'Thank you for telling us.': 'Gracias por decírnoslo.',
  'Do you know what to do next?': '¿Sabe qué hacer ahora?',
  'Not really': 'No del todo',
  'Your clinician has written to you.': 'Tiene un mensaje de su profesional de salud.',
  'You’re already checked in': 'Ya se registró',
  'It’s too early to check in': 'Es muy pronto para registrarse',
  'You can check in from 15 minutes before your visit.': 'Puede registrarse desde 15 minutos antes de su consulta.',
  'It’s time for your visit': 'Es hora de su consulta',
  'Your visit’s time has passed': 'La hora de su consulta ya pasó',
  'Please choose a new time for it.': 'Elija otra hora.',
  'Your clinician knows that you are here, and will be with you soon.':
    'El profesional sabe que está aquí y le atenderá pronto.',
  'Thank you, you’re checked in.': 'Gracias, ya se registró.',
  'Good. Our team will write to you with some times for your wellness visit.':
    'Bien. Nuestro equipo le escribirá con algunas horas para su consulta preventiva.',
  'Thank you. I’ll call you here in a moment.': 'Gracias. Le llamo aquí en un momento.',

  'Care team': 'Equipo de atención',
  'I’ve read your answers. This treatment may not be safe for you, so I can’t prescribe it from here. Your regular doctor’s office can tell what helps instead.':
    'Leí sus respuestas. Este tratamiento quizás no sea seguro para usted, así que no puedo recetárselo desde aquí. El consultorio de su médico habitual puede decirle qué le ayuda en su lugar.',
  'You already get {{medication}} by mail, so I haven’t approved a second order. If you would like to change, cancel the plan that you have first.':
    'Ya recibe {{medication}} por correo, así que no aprobé un segundo pedido. Si quiere cambiar, cancele primero el plan que tiene.',
  'There is no treatment that I can prescribe from here. A doctor in person can tell what helps.':
    'No hay ningún tratamiento que pueda recetar desde aquí. Un médico en persona puede decir qué ayuda.',
  'Thank you for telling us on our website how you feel. Your answers are saved here.':
    'Gracias por contarnos en nuestro sitio web cómo se siente. Sus respuestas están guardadas aquí.',
  'This visit can’t be joined': 'No es posible unirse a esta consulta',
  'It has ended, or it was cancelled or moved. Please choose a new time.':
    'Terminó, se canceló o cambió de hora. Elija una hora nueva.',
  Spanish: 'Español',
  Portuguese: 'Portugués',
  Chinese: 'Chino',
  Vietnamese: 'Vietnamita',

  // Below the conversation
  'How would you like to go on?': '¿Cómo quiere continuar?',
  'Chat with a clinician now': 'Chatear ahora con un profesional',
  'Leave a message': 'Dejar un mensaje',
  'Start my visit now': 'Empezar ahora la consulta',
  'Please pay for your visit first.': 'Primero, pague su consulta.',
  'Please tell us first how you are insured.': 'Primero, díganos qué seguro tiene.',
  'Add the insurance': 'Agregar el seguro',
  'Pay and see a clinician': 'Pagar y ver a un profesional',
  'A clinician will be with you soon.': 'Un profesional le atenderá pronto.',
  'We answer within hours.': 'Respondemos en pocas horas.',
  'Questions? Write to us here.': '¿Tiene preguntas? Escríbanos aquí.',
  'We’re sorry to hear that. How would you like to go on?': 'Lo sentimos. ¿Cómo quiere continuar?',
  'Your message was passed on. We answer within hours.': 'Su mensaje se ha transmitido. Respondemos en pocas horas.',
  'Chat now': 'Chatear ahora',
  'You’re with {{clinician}}, for {{child}}': 'Le atiende: {{clinician}}, para {{child}}',
  'You’re with {{clinician}}': 'Le atiende: {{clinician}}',
  'You’re with a clinician': 'Le atiende un profesional',
  'End visit': 'Terminar',
  'End this visit?': '¿Terminar esta consulta?',
  'You can talk to a clinician again at any time.': 'Puede volver a hablar con un profesional cuando quiera.',
  'Keep chatting': 'Seguir en el chat',
  'This visit has ended.': 'Esta consulta terminó.',
  'Talk to a clinician again': 'Volver a hablar con un profesional',
  'Book another visit': 'Reservar otra consulta',
  'Rate your visit': 'Valorar la consulta',
  'Your visit': 'Su consulta',
  'Ask a question': 'Hacer una pregunta',
  'What is it about?': '¿De qué se trata?',
  'A bill or my insurance': 'Una factura o mi seguro',
  'A prescription or a test': 'Una receta o un análisis',
  'A new health problem': 'Un problema de salud nuevo',
  'Your care team answers within hours.': 'Su equipo de atención responde en pocas horas.',

  // Forms and requests
  'Not now': 'Ahora no',
  'Here is my diagnosis. Open it to read what helps, and how long it usually takes.':
    'Este es mi diagnóstico. Ábralo para leer qué ayuda y cuánto suele durar.',
  'Could you fill in the medical history? Medications, allergies and past care help me to advise safely.':
    '¿Puede completar los antecedentes médicos? Los medicamentos, las alergias y la atención anterior me ayudan a aconsejar con seguridad.',
  'Fill in the history': 'Completar los antecedentes',
  'Thank you, I can see the history now.': 'Gracias, ya puedo ver los antecedentes.',
  'Of course. Ask me whenever you would like to fill it in.': 'Por supuesto. Pídamelo cuando quiera completarlos.',
  'Thank you, I can see what you added.': 'Gracias, ya veo lo que agregó.',
  'Thank you for looking it over.': 'Gracias por revisarlo.',
  Tobacco: 'Tabaco',
  'Do you smoke or use tobacco?': '¿Fuma o usa tabaco?',
  'I used to': 'Antes sí',
  'Some days': 'Algunos días',
  'Every day': 'Todos los días',
  Alcohol: 'Alcohol',
  'How often do you drink alcohol?': '¿Con qué frecuencia bebe alcohol?',
  Monthly: 'Cada mes',
  Weekly: 'Cada semana',
  'Most days': 'Casi todos los días',
  'Not answered yet': 'Aún sin respuesta',
  'Please check that this is up to date.': 'Compruebe que esto esté al día.',
  'That is right': 'Es correcto',
  'Thank you, that is all I need.': 'Gracias, es todo lo que necesito.',
  'A photo would help me. Please take one in good light with the camera button below, or choose one that you already have.':
    'Una foto me ayudaría. Tómela con buena luz con el botón de la cámara, aquí abajo, o elija una que ya tenga.',
  'Please answer a few questions before I have the medication sent.':
    'Responda unas preguntas antes de que haga enviar el medicamento.',
  'I have a few questions about side effects.': 'Tengo unas preguntas sobre los efectos secundarios.',
  'Choose a pharmacy': 'Elegir una farmacia',
  'Thank you. Whatever I prescribe goes to {{pharmacy}}.': 'Gracias. Lo que le recete irá a {{pharmacy}}.',
  'Of course. Tell me when you know.': 'Por supuesto. Dígamelo cuando lo sepa.',
  'Register for the visit': 'Registrarse para la consulta',
  'Thank you, you are registered. I’ll look through what you gave me.':
    'Gracias, ya se registró. Voy a revisar lo que me dio.',
  'Of course. Ask me whenever you would like to register.': 'Por supuesto. Pídamelo cuando quiera registrarse.',
  'Confirm my identity': 'Confirmar mi identidad',
  'Thank you, your identity is confirmed. I can ask for your records now.':
    'Gracias, su identidad está confirmada. Ya puedo pedir su historial.',
  'Your identity could not be confirmed, so we go on without your records.':
    'No se pudo confirmar su identidad, así que seguimos sin su historial.',
  'Of course. We can go on without your records.': 'Por supuesto. Podemos seguir sin su historial.',
  'Thank you. The record is now in the name of {{name}}.': 'Gracias. El historial está ahora a nombre de {{name}}.',
  'Of course. Tell me when you have a minute.': 'Por supuesto. Avíseme cuando tenga un minuto.',
  'Let’s talk by video. Join me when you are ready.': 'Hablemos por video. Únase cuando quiera.',
  'No problem. Tell me when you have a cuff at hand.': 'No hay problema. Avíseme cuando tenga un tensiómetro a mano.',
  'Thank you. To judge it I need both numbers, the upper and the lower one.':
    'Gracias. Para valorarla necesito los dos números, el de arriba y el de abajo.',
  'Thank you, I have {{readings}}. That is very high. With chest pain, shortness of breath, weakness or trouble speaking, call 911 now. Otherwise measure again in five minutes.':
    'Gracias, tengo {{readings}}. Es muy alta. Si tiene dolor en el pecho, falta de aire, debilidad o dificultad para hablar, llame al 911 ahora. Si no, vuelva a medirla en cinco minutos.',
  'Thank you. Such a pulse at rest should be looked at today. With chest pain, faintness or trouble breathing, call 911 now.':
    'Gracias. Un pulso así en reposo debe revisarse hoy. Si hay dolor en el pecho, desmayo o dificultad para respirar, llame al 911 ahora.',
  'Thank you, I have {{readings}}. In a child that depends on age and height. Please ask the pediatrician about it today.':
    'Gracias, tengo {{readings}}. En un niño depende de la edad y la estatura. Consúltelo hoy con el pediatra.',
  'Thank you, I have {{readings}}. That is above the goal. Please measure every morning for a week.':
    'Gracias, tengo {{readings}}. Está por encima de la meta. Mídala todas las mañanas durante una semana.',
  'Thank you, I have {{readings}}. That gives me no cause for concern.': 'Gracias, tengo {{readings}}. No me preocupa.',
  '{{upper}}/{{lower}} and {{reading}}': '{{upper}}/{{lower}} y {{reading}}',
  'Thank you, I can see your records now.': 'Gracias, ya puedo ver su historial.',
  'No matter. We can go on without them.': 'No importa. Podemos seguir sin él.',
  'Thank you, I have your answers. I’ll read them now.': 'Gracias, tengo sus respuestas. Las leo ahora.',
  'I have no scores of yours yet. Tell me if you’d like to answer the questions on your mood.':
    'Todavía no tengo sus puntuaciones. Dígame si quiere responder las preguntas sobre su estado de ánimo.',
  'Let’s go through them together.': 'Vamos a verlas juntos.',

  // Cards and reports
  'COVID-19 at home': 'COVID-19 en casa',
  'It may be COVID-19': 'Puede ser COVID-19',
  'Your symptoms are mild. Most people like you get well at home within a week.':
    'Sus síntomas son leves. La mayoría de las personas como usted se recuperan en casa en una semana.',
  '**At home**': '**En casa**',
  'Stay away from others until you have felt better for a day, without a fever.':
    'Evite el contacto con otras personas hasta llevar un día sintiéndose mejor y sin fiebre.',
  'Wear a mask around other people for five more days.':
    'Use mascarilla cerca de otras personas durante cinco días más.',
  '**Call 911** if breathing gets hard, your chest hurts, or you feel confused.':
    '**Llame al 911** si le cuesta respirar, le duele el pecho o siente confusión.',
  'See what to do': 'Ver qué hacer',
  'Your follow-up': 'Su seguimiento',
  'How you are doing today': 'Cómo está hoy',
  'Your symptoms have not eased as quickly as we would like. Most people still recover at home.':
    'Sus síntomas no han mejorado tan rápido como quisiéramos. Aun así, la mayoría de las personas se recuperan en casa.',
  '**For the next two days**': '**Durante los próximos dos días**',
  'Take your temperature in the morning and in the evening.': 'Tómese la temperatura por la mañana y por la noche.',
  'Write to us if it rises above 102 °F, or if the cough keeps you awake.':
    'Escríbanos si sube de 102 °F o si la tos no le deja dormir.',
  '**Call 911** if breathing gets hard or your chest hurts.':
    '**Llame al 911** si le cuesta respirar o le duele el pecho.',
  'See what to watch for': 'Ver qué vigilar',
  'A cough that stays after a cold. It is tiring, but it nearly always passes by itself.':
    'Una tos que queda después de un resfriado. Cansa, pero casi siempre se pasa sola.',
  'After a cold, the airways can stay irritated for up to three weeks. Antibiotics don’t help with that.':
    'Después de un resfriado, los bronquios pueden seguir irritados hasta tres semanas. Los antibióticos no sirven para eso.',
  '**What does help**': '**Lo que sí ayuda**',
  'Warm drinks, and honey for anybody over one year of age': 'Bebidas calientes, y miel para mayores de un año',
  'Moist air at night': 'Aire húmedo por la noche',
  'Write to us if you cough up blood, get a fever, or still cough after three weeks.':
    'Escríbanos si tose sangre, si tiene fiebre o si sigue con tos después de tres semanas.',
  'Read what helps': 'Leer qué ayuda',
  'Your report': 'Su informe',
  'Your clinician thinks it is': 'El profesional cree que es',
  'A **viral infection**': 'Una **infección viral**',
  'It may come with': 'Puede venir con',
  'Common at this time of year': 'Común en esta época del año',
  'About COVID-19': 'Sobre el COVID-19',
  'Take a test': 'Hágase una prueba',
  'Your symptoms fit COVID-19, and a home test can tell.':
    'Sus síntomas coinciden con el COVID-19, y una prueba casera puede mostrarlo.',
  'Take a test, and stay at home': 'Hágase una prueba y quédese en casa',
  'Stay at home until the fever has been gone for a day.': 'Quédese en casa hasta llevar un día sin fiebre.',
  'Test today, and again in two days': 'Hágase una prueba hoy y otra en dos días',
  'Rest, and drink enough': 'Descanse y beba suficiente líquido',
  'Call 911 if breathing gets hard': 'Llame al 911 si le cuesta respirar',
  'Protect those around you': 'Proteja a quienes le rodean',
  'Small habits keep a virus from going round at home.': 'Pequeños hábitos evitan que un virus se extienda en casa.',
  'Open the windows often, wash your hands, and keep your own towel and cup.':
    'Abra las ventanas a menudo, lávese las manos y use su propia toalla y su propio vaso.',

  // Referrals
  'For refills, readings and long-term conditions.': 'Para resurtidos, mediciones y afecciones crónicas.',
  'Go to primary care': 'Ir a atención primaria',
  'A new problem gets a visit of its own, so that nothing is missed.':
    'Un problema nuevo tiene su propia consulta, para no pasar nada por alto.',
  'Urgent care': 'Atención urgente',
  'For what can’t wait. In an emergency, call 911.': 'Para lo que no puede esperar. En una emergencia, llame al 911.',
  'Start urgent care': 'Empezar atención urgente',
  'A few short questions will help me to choose the right treatment.':
    'Unas preguntas cortas me ayudarán a elegir el tratamiento adecuado.',
  'Before we treat it': 'Antes de tratarlo',
  'Three questions, about a minute.': 'Tres preguntas, más o menos un minuto.',
  'Answer the questions': 'Responder las preguntas',
  'Add a reading whenever you take one.': 'Agregue cada medición que haga.',
  'Add a reading': 'Agregar una medición',
  'Let’s talk face to face. I have time within the next half hour.':
    'Hablemos cara a cara. Tengo tiempo en la próxima media hora.',
  'Video visit': 'Consulta por video',
  'Find a quiet place with good light.': 'Busque un lugar tranquilo y con buena luz.',
  'Start a video visit': 'Empezar la consulta por video',
  'Wellness visit': 'Consulta preventiva',
  'Screenings, vaccines and time for your questions.': 'Pruebas de detección, vacunas y tiempo para sus preguntas.',
  'Ask for a visit': 'Pedir una consulta',
  'You can check in for your visit now.': 'Ya puede registrarse para su consulta.',
  'Your visit is about to begin': 'Su consulta está por empezar',
  'Check in': 'Registrarse',
  'Follow-up visit': 'Consulta de seguimiento',
  'Choose a time that suits you.': 'Elija la hora que le convenga.',
  'Choose a time': 'Elegir una hora',
  'I’ve written down the next steps for you.': 'Le anoté los próximos pasos.',
  'Your next steps': 'Sus próximos pasos',
  'Open my care plan': 'Abrir mi plan de atención',
  'We have talked about this before. Let’s go on there.': 'Ya hablamos de esto. Sigamos allí.',
  'Your earlier chat': 'Su chat anterior',
  'Open the chat': 'Abrir el chat',
  'I’d like to understand how you have been feeling lately.': 'Quisiera entender cómo se ha sentido últimamente.',
  'Mood and worries': 'Ánimo y preocupaciones',
  'About five minutes. Only your care team sees the answers.':
    'Unos cinco minutos. Solo su equipo de atención ve las respuestas.',
  'Before I renew your prescription, please tell me how it has been going.':
    'Antes de renovar su receta, cuénteme cómo le ha ido.',
  'Your refill': 'Su resurtido',
  'Start the check-in': 'Empezar la revisión',
  'Your habits matter for this treatment.': 'Sus hábitos importan para este tratamiento.',
  'Open the questionnaire': 'Abrir el cuestionario',
  'Renewing a prescription has a way of its own.': 'Para renovar una receta hay un camino propio.',
  'Renew a prescription': 'Renovar una receta',
  'See how': 'Ver cómo',

  // Plans and pages
  'I’ve added what we agreed on to your care plan.': 'Agregué a su plan de atención lo que acordamos.',
  'Here is the treatment that I suggest.': 'Este es el tratamiento que le propongo.',
  'It has been a year. Please update your answers before we renew it.':
    'Ya pasó un año. Actualice sus respuestas antes de renovarlo.',
  'Your first visit': 'Su primera consulta',
  'Let’s get to know you': 'Queremos conocerle',
  'A few questions help your clinician to prepare. It takes **about two minutes**.':
    'Unas preguntas le ayudan al profesional a prepararse. Tarda **unos dos minutos**.',
  'Thank you. How have you been since we last spoke?': 'Gracias. ¿Cómo ha estado desde la última vez que hablamos?',
  'Primary care': 'Atención primaria',
  'Welcome to primary care': 'Le damos la bienvenida a la atención primaria',
  'For **refills, readings and long-term conditions**. Write to us at any time.':
    'Para **resurtidos, mediciones y afecciones crónicas**. Escríbanos cuando quiera.',
  Continue: 'Continuar',
  'Need help today?': '¿Necesita ayuda hoy?',
  'I’m glad to have you with us. What would you like to talk about?':
    'Me alegra que esté con nosotros. ¿De qué quiere hablar?',
  '{{name}}, meet your care team': '{{name}}, conozca a su equipo',
  'Care that stays with you': 'Atención que le acompaña',
  'Tell us what it is about': 'Díganos de qué se trata',
  'A condition, a check-up or a refill.': 'Una afección, un chequeo o un resurtido.',
  'In the chat, day and night.': 'En el chat, de día y de noche.',
  'Get a plan of your own': 'Reciba un plan propio',
  'It builds on what you have already told us.': 'Parte de lo que ya nos contó.',
  'Know who does what': 'Sepa quién hace qué',
  'Refills and readings here, the rest at your regular doctor’s office.':
    'Resurtidos y mediciones aquí; lo demás, en el consultorio de su médico habitual.',
  'Get started': 'Comenzar',
  'Get care': 'Recibir atención',
  'I need urgent care': 'Necesito atención urgente',
  'Another condition': 'Otra afección',
  'A check-up': 'Un chequeo',
  'A refill': 'Un resurtido',
  'Next, choose a time': 'Ahora, elija una hora',
  'Your clinician would like to **see you live**. It takes about 20 minutes.':
    'El profesional quiere **verle en vivo**. Tarda unos 20 minutos.',
  'Thank you, see you then.': 'Gracias, nos vemos entonces.',
  'Thank you, your payment has arrived.': 'Gracias, recibimos su pago.',
  'There is nothing to pay today.': 'Hoy no hay nada que pagar.',
  'I have your answers here.': 'Tengo aquí sus respuestas.',
  'Choose a time for a visit': 'Elegir hora para una consulta',
  'See or change your visit': 'Ver o cambiar su consulta',
  'Your visit: {{time}}': 'Su consulta: {{time}}',

  // Earlier conversations
  'Sinus pain': 'Dolor en los senos nasales',
  'Rash on the arm': 'Sarpullido en el brazo',
  'Asthma check': 'Control del asma',
  'What brings you here today?': '¿Qué le trae por aquí hoy?',
  'Hello {{name}}, I have read your answers. How long has it hurt?':
    'Hola, {{name}}. Leí sus respuestas. ¿Desde cuándo le duele?',
  'Thank you. Is one side worse than the other?': 'Gracias. ¿Le duele más de un lado que del otro?',
  'A photo of the swelling would help me, too.': 'También me ayudaría una foto de la hinchazón.',
  'Thank you. Your answers are with our clinicians.': 'Gracias. Nuestros profesionales ya tienen sus respuestas.',
  'Before your visit, please write down when your head hurts.':
    'Antes de la consulta, anote cuándo le duele la cabeza.',
  'Your visit is next week. Please have a list of your medications ready.':
    'Su consulta es la próxima semana. Tenga lista una relación de sus medicamentos.',
  'We missed you at your visit. You can book a new time whenever it suits you.':
    'No pudimos verle en su consulta. Puede reservar otra hora cuando le convenga.',
  'Of course. You find them in your care plan.': 'Por supuesto. Los encontrará en su plan de atención.',
  'Please have {{name}}’s inhaler at hand when you see the clinician.':
    'Tenga a mano el inhalador de {{name}} cuando hable con el profesional.',
  'Your visit is cancelled. We’re glad that your eye is better.':
    'Su consulta está cancelada. Nos alegra que su ojo esté mejor.',
  'Your medication will soon run out. Before a refill, I’d like to know how you are.':
    'Su medicamento se terminará pronto. Antes de resurtirlo, me gustaría saber cómo está.',
  'I have sent the prescription to your pharmacy. Get well soon!':
    'Envié la receta a su farmacia. ¡Que se mejore pronto!',
};
