/** Questions, answers and notices of the interviews, their results, and the offers after them. */
export const interviews = {
  // What several interviews share
  'Who is this about?': '¿Para quién es?',
  Me: 'Para mí',
  'My child': 'Mi hijo o hija',
  'Another child': 'Otro hijo o hija',
  'Another adult': 'Otra persona adulta',
  'Somebody else': 'Otra persona',
  '{{name}}, a baby': '{{name}}, bebé',
  'Choose somebody else': 'Elegir a otra persona',
  'A rash after a new medicine can be an allergy to it. **Before the next dose, ask a pharmacist or a doctor in person, today.** If the lips or the face swell, or breathing gets hard, call 911.':
    'Un sarpullido después de un medicamento nuevo puede ser una alergia. **Antes de la próxima dosis, pregunte hoy en persona en una farmacia o a un médico.** Si se hinchan los labios o la cara, o cuesta respirar, llame al 911.',
  'Another adult needs an account of their own, because age, illnesses and medicines decide what is safe. You can help them to create it.':
    'Otra persona adulta necesita su propia cuenta, porque la edad, las enfermedades y las medicinas deciden qué es seguro. Puede ayudarle a crearla.',
  'Only your own prescriptions can be renewed here. For anybody else, please call the pharmacy, or whoever prescribed it. **If they can’t do without it and it has run out, call today.**':
    'Aquí solo puede renovar sus propias recetas. Para otra persona, llame a la farmacia o a quien la recetó. **Si no puede estar sin la medicina y ya se terminó, llame hoy.**',
  'This visit is booked for you. For a child, please book one from the child’s profile. Another adult needs an account of their own.':
    'Esta consulta está reservada para usted. Para un menor, reserve una desde su perfil. Otra persona adulta necesita su propia cuenta.',
  'Does it burn or hurt to pass urine?': '¿Le arde o le duele al orinar?',
  'Another medication': 'Otro medicamento',
  'It’s not about an illness': 'Otra cosa, no una enfermedad',
  'An illness or injury': 'Una enfermedad o lesión',
  'Which of these fits best?': '¿Cuál de estas opciones describe mejor lo que pasa?',
  Done: 'Listo',
  'None of these': 'Nada de esto',
  'Not sure': 'No sé con seguridad',
  'I don’t know': 'No lo sé',
  'Something else': 'Otra cosa',
  'Show the pictures': 'Ver las imágenes',
  'Go on': 'Continuar',
  'Got it': 'Entendido',
  'I understand': 'Entiendo',
  'I agree': 'Acepto',
  'Back to home': 'Volver al inicio',
  'Let’s begin': 'Empecemos',
  'Let’s go': 'Vamos',
  'Not right now': 'Ahora no',
  'Your name': 'Su nombre',
  'First name': 'Nombre',
  'Please enter your name.': 'Escriba su nombre.',
  'Please enter a number.': 'Escriba un número.',
  'Which state are you in right now? Clinicians are licensed by state.':
    '¿En qué estado se encuentra ahora? Los profesionales tienen licencia por estado.',
  'No clinicians in this state yet': 'Aún no hay profesionales en este estado',
  'Would you like to write with a clinician now, or to see one by video later?':
    '¿Quiere escribir ahora con un profesional, o verlo más tarde por video?',
  'Choose a time for a video visit': 'Elegir hora para una consulta por video',
  'Write with a clinician now': 'Escribir ahora con un profesional',
  'Thank you. I’m passing your answers on to our clinicians.':
    'Gracias. Les paso sus respuestas a nuestros profesionales.',

  // Requests
  'Thank you. I’m passing that on to our clinicians.': 'Gracias. Lo transmito a nuestros profesionales.',

  // What can't wait
  'In an emergency': 'En una emergencia',
  'Is anybody in danger right now?': '¿Hay alguien en peligro ahora mismo?',
  '**Please call 911 now**, or have somebody take you to the nearest emergency room.':
    '**Llame al 911 ahora** o pida que le lleven a la sala de emergencias más cercana.',
  '**Poison, or too much medicine:** call 1-800-222-1222, the poison line. If the person is drowsy, has a seizure or can’t breathe, call 911.':
    '**Veneno o demasiada medicina:** llame al 1-800-222-1222, la línea de intoxicaciones. Si la persona está adormecida, convulsiona o no puede respirar, llame al 911.',
  '**Thoughts of suicide or self-harm:** call or text 988. A counselor answers at any hour.':
    '**Pensamientos de suicidio o de hacerse daño:** llame al 988 o envíe un mensaje. Le atiende un consejero a cualquier hora, también en español.',
  'Nobody is in danger now': 'Nadie está en peligro ahora',
  'To be sure: is any of this happening now?': 'Para estar seguros: ¿le está pasando ahora algo de esto?',
  'To be sure: is any of this happening to {{name}} now?':
    'Para estar seguros: ¿le está pasando ahora a {{name}} algo de esto?',
  'First: is any of this happening now?': 'Primero: ¿le está pasando ahora algo de esto?',
  'First: is any of this happening to {{name}} now?': 'Primero: ¿le está pasando ahora a {{name}} algo de esto?',
  'Lasting pain or pressure in the chest, or trouble breathing':
    'Dolor o presión en el pecho que no se quita, o dificultad para respirar',
  'Fainting, or sudden confusion': 'Desmayo o confusión repentina',
  'Heavy bleeding, or the worst pain ever': 'Sangrado abundante, o el peor dolor de su vida',
  'Too much medicine, or poison': 'Demasiada medicina, o veneno',
  'Thoughts of suicide or self-harm': 'Pensamientos de suicidio o de hacerse daño',
  'Something harmful swallowed, or too much medicine': 'Tragó algo dañino, o demasiada medicina',
  'A seizure, or heavy bleeding': 'Una convulsión, o sangrado abundante',
  'And if you are pregnant:': 'Y si está embarazada:',
  'And if {{name}} is pregnant:': 'Y si {{name}} está embarazada:',
  'Bleeding, strong belly pain, or water breaking': 'Sangrado, dolor fuerte de vientre, o se le rompió la fuente',
  'A strong headache, flashes before the eyes, or a swollen face or hands':
    'Dolor de cabeza fuerte, destellos ante los ojos, o la cara o las manos hinchadas',
  'The baby moving less': 'El bebé se mueve menos',
  'A drooping face, a weak arm, or trouble speaking': 'La cara caída, un brazo débil o dificultad para hablar',
  'Trouble breathing, or blue lips': 'Dificultad para respirar o labios azules',
  'Hard to wake, or confused': 'Cuesta despertarle o está confuso',
  'Small spots that stay when you press a glass on them': 'Manchitas que no desaparecen al apretarlas con un vaso',
  'A seizure': 'Una convulsión',
  'Hard to wake, limp, or crying without end': 'Cuesta despertarle, está flácido o llora sin parar',
  'Not drinking, or no wet diaper in eight hours': 'No toma nada o no moja el pañal desde hace ocho horas',
  'Any fever': 'Cualquier fiebre',
  'You can still ask a clinician here, and it costs nothing.':
    'Aun así puede preguntar aquí a un profesional, y no cuesta nada.',
  'A clinician answers your questions here at no cost.': 'Un profesional responde aquí a sus preguntas, sin costo.',

  // Warnings
  'What you describe can be serious, and should be seen at once.':
    'Lo que describe puede ser grave y debe atenderse de inmediato.',
  'What you describe can be serious. {{name}} should be seen at once.':
    'Lo que describe puede ser grave. {{name}} debe recibir atención de inmediato.',
  '**Please call 911 or go to the nearest emergency room now.** Don’t drive yourself.':
    '**Llame al 911 o vaya ahora a la sala de emergencias más cercana.** No maneje usted: pida que le lleven.',
  'In an emergency, call 911.': 'En una emergencia, llame al 911.',

  // Complaints
  'I’m sorry to hear that, {{name}}. I’ll ask a few questions to see what it may be.':
    'Lamento que no se sienta bien, {{name}}. Le haré unas preguntas para ver qué puede ser.',
  'I’m sorry to hear that, {{name}}. I’ll ask a few questions for your clinician.':
    'Lamento que no se sienta bien, {{name}}. Le haré unas preguntas para el profesional que le atienda.',
  'I’m sorry that {{name}} isn’t well. I’ll ask a few questions for your clinician.':
    'Lamento que {{name}} no se sienta bien. Le haré unas preguntas para el profesional que le atienda.',
  'I’m sorry that {{name}} isn’t well. I’ll ask a few questions to see what it may be.':
    'Lamento que {{name}} no se sienta bien. Le haré unas preguntas para ver qué puede ser.',
  '**What helps meanwhile**': '**Qué ayuda mientras tanto**',
  'The next answer is **private**: only your clinicians see it.':
    'La próxima respuesta es **privada**: solo la ven los profesionales que le atienden.',
  'Keep moving gently: bed rest slows healing': 'Siga moviéndose con suavidad: guardar cama retrasa la mejoría',
  'A warm pack for twenty minutes at a time': 'Una compresa caliente, veinte minutos cada vez',
  'No heavy lifting for a few days': 'No levantar peso durante unos días',
  '**See a clinician** if a leg gets weak or numb, or the pain lasts more than two weeks.':
    '**Consulte a un profesional** si una pierna se debilita o se adormece, o si el dolor dura más de dos semanas.',
  'Have you been **coughing up blood**?': '¿Ha **tosido sangre**?',
  'Has {{name}} been **coughing up blood**?': '¿{{name}} ha **tosido sangre**?',
  'When did the cough begin?': '¿Cuándo empezó la tos?',
  Today: 'Hoy',
  Yesterday: 'Ayer',
  'A few days ago': 'Hace unos días',
  'A week ago': 'Hace una semana',
  'Two weeks ago': 'Hace dos semanas',
  'A month ago': 'Hace un mes',
  'Several months ago': 'Hace varios meses',
  'Which of these came with it?': '¿Qué más apareció al mismo tiempo?',
  'Do you cough up yellow or green phlegm?': '¿Tose con flema amarilla o verde?',
  'Does {{name}}’s cough sound like a bark?': '¿La tos de {{name}} suena como un ladrido?',
  'When is it worse?': '¿Cuándo empeora?',
  'At night': 'De noche',
  'In the morning': 'Por la mañana',
  'After meals': 'Después de comer',
  Outdoors: 'Al aire libre',
  'With exercise': 'Con el ejercicio',
  'In cold air': 'Con el aire frío',
  'Is there a lung condition, such as asthma?': '¿Hay alguna enfermedad de los pulmones, como asma?',
  'Has anything helped so far?': '¿Algo ha ayudado hasta ahora?',
  'Search for it': 'Buscarlo',
  'Tea with honey': 'Té con miel',
  'Cough syrup': 'Jarabe para la tos',
  Steam: 'Vapor',
  'Allergy tablets': 'Pastillas para la alergia',
  'No, nothing': 'No, nada',
  'What counts?': '¿Qué cuenta?',
  'Home remedies and anything from the pharmacy, with or without a prescription.':
    'Los remedios caseros y cualquier producto de la farmacia, con o sin receta.',
  '**See a clinician today**: at this age an ear should be looked at.':
    '**Consulte hoy a un profesional**: a esta edad hay que revisar el oído.',
  'Milk in small amounts, more often': 'Leche en cantidades pequeñas, más a menudo',
  '**See a clinician today** if there is a fever, or {{name}} drinks less than usual.':
    '**Consulte hoy a un profesional** si hay fiebre o si {{name}} toma menos de lo normal.',
  'Warm drinks, and plenty of rest': 'Bebidas calientes y mucho descanso',
  'Moist air': 'Aire húmedo',
  'Keeping away from smoke': 'Evitar el humo',
  '**See a clinician** if breathing gets harder, or the cough lasts more than three weeks.':
    '**Consulte a un profesional** si cuesta más respirar o si la tos dura más de tres semanas.',
  'Before we begin': 'Antes de empezar',
  'I can tell you what people like you had, but I **can’t diagnose**.':
    'Puedo decirle qué tuvieron personas como usted, pero **no puedo dar un diagnóstico**.',
  'Answering for a child': 'Responder por un menor',
  'I am the parent or legal guardian of this child.': 'Soy el padre, la madre o el tutor legal de este menor.',
  'Did it come on all at once, within a minute?': '¿Empezó de golpe, en menos de un minuto?',
  'Did it begin after a fall, or a blow to the head?': '¿Empezó después de una caída o de un golpe en la cabeza?',
  'Do you take a blood thinner, such as warfarin, Eliquis or Plavix?':
    '¿Toma un anticoagulante, como warfarina, Eliquis o Plavix?',
  'Does {{name}} take a blood thinner, or bleed easily?': '¿{{name}} toma un anticoagulante o sangra con facilidad?',
  'After a blow to the head somebody has to look at it. **Please see a doctor or an urgent care center today.** Go to an emergency room at once if the headache gets worse, or with vomiting, confusion, a seizure, weakness, or if it’s hard to stay awake.':
    'Después de un golpe en la cabeza, alguien tiene que examinarla. **Acuda hoy a un médico o a un centro de urgencias.** Vaya enseguida a una sala de emergencias si el dolor empeora, o si hay vómitos, confusión, convulsiones, debilidad o cuesta mantenerse despierto.',
  'How have you been sleeping?': '¿Cómo ha dormido?',
  Well: 'Bien',
  'Too little': 'Demasiado poco',
  'I lie awake': 'Me cuesta dormirme',
  'With notifications on, you’ll hear at once when a clinician writes.':
    'Con las notificaciones activadas sabrá enseguida cuando un profesional le escriba.',
  'Water, and regular meals': 'Agua y comidas a sus horas',
  'Rest in a quiet, dark room': 'Descanso en un cuarto oscuro y tranquilo',
  'A break from screens': 'Una pausa de las pantallas',
  '**See a clinician** if it keeps coming back, wakes from sleep, or follows a fall.':
    '**Consulte a un profesional** si vuelve una y otra vez, si despierta por la noche o si empezó después de una caída.',
  'About ear pain in children': 'El dolor de oído en los niños',
  'Mild ear pain often **passes by itself** within two or three days.':
    'Un dolor de oído leve a menudo **se pasa solo** en dos o tres días.',
  'A clinician can’t look into the ear from afar, and may ask you to come in.':
    'Un profesional no puede mirar dentro del oído a distancia, y quizás le pida que acuda en persona.',
  'No aspirin for children': 'Nada de aspirina para niños',
  'With a fever it can harm a child’s liver and brain.': 'Con fiebre puede dañar el hígado y el cerebro de un niño.',
  'A warm cloth on the ear': 'Un paño tibio sobre la oreja',
  'Keeping the ear dry': 'Mantener el oído seco',
  'Nothing in the ear, not even a cotton swab': 'No meter nada en el oído, ni siquiera un hisopo',
  '**See a clinician** if fluid comes out, or the pain lasts more than two days.':
    '**Consulte a un profesional** si sale líquido o si el dolor dura más de dos días.',
  'Many flat or slightly raised red spots.': 'Muchas manchas rojas, planas o algo levantadas.',
  'They itch, and come and go within hours.': 'Pican, y aparecen y desaparecen en pocas horas.',
  'A scaly edge around clearer skin.': 'Un borde con escamas alrededor de piel más clara.',
  'Small bumps filled with clear fluid.': 'Bultitos llenos de un líquido transparente.',
  'Would you like to add a photo of the rash? It helps a clinician.':
    '¿Quiere agregar una foto del sarpullido? Le ayuda al profesional.',
  'Choose a photo': 'Elegir una foto',
  'Take a photo': 'Tomar una foto',
  'Go on without a photo': 'Continuar sin foto',
  'Rash noted at {{localTime}}': 'Sarpullido anotado · {{localTime}}',
  'A cool, damp cloth': 'Un paño fresco y húmedo',
  'Mild soap without perfume': 'Un jabón suave sin perfume',
  'Short nails, and no scratching': 'Uñas cortas, y no rascarse',
  '**See a clinician** if it spreads quickly, blisters, or comes with a fever.':
    '**Consulte a un profesional** si se extiende rápido, si salen ampollas o si hay fiebre.',
  'Your health history': 'Sus antecedentes médicos',
  'Small sips, often': 'Sorbos pequeños y frecuentes',
  'Light meals such as rice or toast': 'Comidas ligeras, como arroz o pan tostado',
  'Staying upright for a while after eating': 'No acostarse justo después de comer',
  '**See a clinician** if there is blood, nothing stays down, or the pain lasts more than two days.':
    '**Consulte a un profesional** si hay sangre, si vomita todo lo que toma o si el dolor dura más de dos días.',
  'How long has this been going on?': '¿Desde cuándo ocurre esto?',
  'Since today': 'Desde hoy',
  'For a few days': 'Desde hace unos días',
  'For weeks or longer': 'Desde hace semanas o más',
  'For more than a week': 'Desde hace más de una semana',
  'Tell me more about it, in your own words.': 'Cuénteme más, con sus propias palabras.',
  'Which medication is it about?': '¿De qué medicamento se trata?',
  'Since taking the medication, have your lips or tongue swollen?':
    'Desde que toma el medicamento, ¿se le han hinchado los labios o la lengua?',
  'Since taking the medication, have {{name}}’s lips or tongue swollen?':
    'Desde que toma el medicamento, ¿a {{name}} se le han hinchado los labios o la lengua?',
  'Are you doing well with it otherwise?': 'Por lo demás, ¿le sienta bien?',
  'Is {{name}} doing well with it otherwise?': 'Por lo demás, ¿a {{name}} le sienta bien?',
  'Which condition is it for?': '¿Para qué enfermedad es?',
  'What have you noticed since you began to take it?': '¿Qué ha notado desde que empezó a tomarlo?',
  'What have you noticed since {{name}} began to take it?': '¿Qué ha notado desde que {{name}} empezó a tomarlo?',
  'Is there another symptom too?': '¿Hay algún otro síntoma?',
  'Let’s find it.': 'Vamos a buscarlo.',
  'Do you take another prescribed medication?': '¿Toma otro medicamento con receta?',
  'Does {{name}} take another prescribed medication?': '¿{{name}} toma otro medicamento con receta?',
  'Which one?': '¿Cuál?',
  'Do you drink alcohol on most days?': '¿Bebe alcohol casi todos los días?',
  'How long has your throat been sore?': '¿Desde cuándo le duele la garganta?',
  'Nobody can have that temperature.': 'Nadie puede tener esa temperatura.',
  'Enter it again': 'Escribirla de nuevo',
  'How long has {{name}}’s throat been sore?': '¿Desde cuándo le duele la garganta a {{name}}?',
  'What was the highest temperature, in °F or °C?': '¿Cuál fue la temperatura más alta, en °F o °C?',
  'A cough': 'Tos',
  'A runny nose': 'Secreción nasal',
  'White spots on the tonsils': 'Manchas blancas en las amígdalas',
  'Swollen glands in the neck': 'Ganglios inflamados en el cuello',
  'Do you smoke or vape?': '¿Fuma o usa cigarrillos electrónicos?',
  'In which year did you start?': '¿En qué año empezó?',
  'Is there anything else that I should know?': '¿Hay algo más que deba saber?',
  'Warm drinks, or something ice cold': 'Bebidas calientes, o algo muy frío',
  'Soft food': 'Comida blanda',
  'Rest, also for the voice': 'Descanso, también para la voz',
  '**See a clinician** if a fever lasts more than two days, or the pain more than a week.':
    '**Consulte a un profesional** si la fiebre dura más de dos días o el dolor más de una semana.',

  // A broken bone, and high blood pressure
  'I’m sorry, that must hurt. Two questions before anything else.':
    'Lo siento, debe de doler. Antes que nada, dos preguntas.',
  'Is the skin over it broken, or is the limb numb, cold or out of shape?':
    '¿La piel está abierta en ese lugar, o el brazo o la pierna están adormecidos, fríos o deformados?',
  'Where to get care': 'Dónde recibir atención',
  'This needs to be seen in person': 'Esto debe verse en persona',
  'A bone that may be broken needs an X-ray, which we can’t take from here. **Please go to an urgent care center today.**':
    'Un hueso que puede estar roto necesita una radiografía, y no podemos hacerla a distancia. **Vaya hoy a un centro de atención urgente.**',
  '**Until you are seen**': '**Hasta que le atiendan**',
  'Keep it still, and raised if you can.': 'No lo mueva, y manténgalo en alto si puede.',
  'Cool it for 20 minutes at a time, with a cloth between ice and skin.':
    'Aplique frío durante 20 minutos cada vez, con un paño entre el hielo y la piel.',
  'Take off rings and watches before it swells.': 'Quítese anillos y reloj antes de que se hinche.',
  'If it turns numb, cold or blue, [call 911](tel:911).':
    'Si se adormece, se enfría o se pone azul, [llame al 911](tel:911).',
  'Find care near me': 'Buscar atención cerca',
  'Let’s see how your blood pressure is doing, {{name}}. I’ll ask a few questions for your clinician.':
    'Veamos cómo está su presión arterial, {{name}}. Le haré unas preguntas para el profesional que le atiende.',
  'Let’s see how {{name}}’s blood pressure is doing. I’ll ask a few questions for the clinician.':
    'Veamos cómo está la presión arterial de {{name}}. Le haré unas preguntas para el profesional.',
  'Can you measure it now? Please sit quietly for five minutes first.':
    '¿Puede medirla ahora? Antes, permanezca en reposo, sin levantarse, durante cinco minutos.',
  'Can you measure it now? {{name}} should sit quietly for five minutes first.':
    '¿Puede medirla ahora? Antes, {{name}} debe permanecer en reposo durante cinco minutos.',
  'Enter a reading': 'Escribir una medición',
  'That is very high for a child. Measure again in five minutes. **If it is still 140/90 or more, have {{name}} seen today. With a severe headache, vomiting or a seizure, call 911.**':
    'Es muy alta para un niño. Mídala de nuevo en cinco minutos. **Si sigue en 140/90 o más, {{name}} debe recibir atención hoy. Con dolor de cabeza fuerte, vómitos o una convulsión, llame al 911.**',
  'It’s lower now': 'Ahora está más baja',
  'That is dangerously high. Measure again in five minutes. **If it is still 180/120 or more, or you feel unwell, call 911.**':
    'Es peligrosamente alta. Mídala otra vez en cinco minutos. **Si sigue en 180/120 o más, o se siente mal, llame al 911.**',
  'Do you take medication for it?': '¿Toma medicamentos para eso?',
  'Does {{name}} take medication for it?': '¿{{name}} toma medicamentos para eso?',
  'Yes, every day': 'Sí, todos los días',
  'Yes, but not every day': 'Sí, pero no todos los días',

  // COVID-19
  'Let’s see how likely COVID-19 is, and what to do. It takes about a minute.':
    'Veamos qué tan probable es el COVID-19 y qué hacer. Tarda más o menos un minuto.',
  'Which of these have you had this week?': '¿Qué ha tenido esta semana?',
  'Which of these has {{name}} had this week?': '¿Qué ha tenido {{name}} esta semana?',
  'A fever or chills': 'Fiebre o escalofríos',
  'A new cough': 'Una tos nueva',
  'Loss of taste or smell': 'Pérdida del gusto o del olfato',
  'Have you been near somebody with COVID-19 in the last ten days?':
    '¿Ha estado cerca de alguien con COVID-19 en los últimos diez días?',
  'Has {{name}} been near somebody with COVID-19 in the last ten days?':
    '¿{{name}} ha estado cerca de alguien con COVID-19 en los últimos diez días?',
  'Not that I know of': 'No, que yo sepa',
  'Are you over 65 or pregnant, or do you have diabetes, a heart or lung disease, or a weak immune system?':
    '¿Tiene más de 65 años, un embarazo, diabetes, una enfermedad del corazón o de los pulmones, o defensas bajas?',
  'Does {{name}} have diabetes, a heart or lung disease, or a weak immune system?':
    '¿{{name}} tiene diabetes, una enfermedad del corazón o de los pulmones, o defensas bajas?',
  'Your COVID-19 result': 'Su resultado de COVID-19',
  'Very high risk': 'Riesgo muy alto',
  'High risk': 'Riesgo alto',
  'Medium risk': 'Riesgo medio',
  'Low risk': 'Riesgo bajo',
  'Get emergency care now': 'Busque atención de emergencia ahora',
  '**Call 911** or go to the nearest emergency room.': '**Llame al 911** o vaya a la sala de emergencias más cercana.',
  '**Call 911 or go to the nearest emergency room now.** Don’t drive yourself.':
    '**Llame al 911 o vaya ahora a la sala de emergencias más cercana.** No maneje usted: pida que le lleven.',
  'These signs can be serious, whether or not COVID-19 is the cause. Tell the people who help that it may be.':
    'Estas señales pueden ser graves, sea o no el COVID-19 la causa. Avise a quienes le atiendan de que puede serlo.',
  'Ask for treatment today': 'Pida tratamiento hoy',
  'It may be COVID-19, and **early treatment** can keep it mild.':
    'Puede ser COVID-19, y un **tratamiento temprano** puede evitar que se agrave.',
  'The symptoms fit COVID-19, and there is a higher risk of it becoming severe.':
    'Los síntomas coinciden con el COVID-19, y hay un riesgo mayor de que se agrave.',
  '**What to do today**': '**Qué hacer hoy**',
  'Otherwise stay home, and away from others.': 'Por lo demás, quédese en casa y evite el contacto con otras personas.',
  'Take a test, and stay home': 'Hágase una prueba y quédese en casa',
  'It may be COVID-19. Most people get well **at home**.':
    'Puede ser COVID-19. La mayoría de las personas se recuperan **en casa**.',
  'The answers fit COVID-19, or a contact that can lead to it. Most people get well at home.':
    'Las respuestas coinciden con el COVID-19, o con un contacto que puede causarlo. La mayoría de las personas se recuperan en casa.',
  '**What to do now**': '**Qué hacer ahora**',
  'Take a test today. If it is negative, take another in two days.':
    'Hágase una prueba hoy. Si es negativa, repítala en dos días.',
  'Stay away from others until you know.': 'Evite el contacto con otras personas hasta saberlo.',
  'Rest, and drink plenty.': 'Descanse y beba mucho líquido.',
  'COVID-19 is unlikely': 'Es poco probable que sea COVID-19',
  'There are no typical symptoms, and no known contact.': 'No hay síntomas típicos ni un contacto conocido.',
  'Nothing in the answers points to COVID-19, so a test is not needed now.':
    'Nada en las respuestas apunta al COVID-19, así que ahora no hace falta una prueba.',
  'Take this assessment again if a fever or a cough begins, or if taste or smell fades.':
    'Repita esta evaluación si empieza con fiebre o tos, o si pierde el gusto o el olfato.',
  '**Call 911** if breathing gets hard, the chest hurts, or the lips turn blue.':
    '**Llame al 911** si cuesta respirar, duele el pecho o los labios se ponen azules.',
  '**About your referral:** your regular doctor’s office writes it. Many pharmacies test without one.':
    '**Sobre su derivación:** la escribe el consultorio de su médico habitual. Muchas farmacias hacen la prueba sin ella.',
  '**Need a test, or treatment?**': '**¿Necesita una prueba o un tratamiento?**',

  // Treatment, renewals, and questions before a treatment
  'Hello {{name}}. This is common, and it can be treated. Only your clinician sees your answers.':
    'Hola, {{name}}. Esto es común y tiene tratamiento. Solo el profesional que le atiende ve sus respuestas.',
  'Thank you, we have your order.': 'Gracias, tenemos su pedido.',
  'How long has it bothered you?': '¿Desde cuándo le molesta?',
  'Some months': 'Unos meses',
  'More than a year': 'Más de un año',
  'Thank you for telling me. Then this treatment may not be safe for you. **Please ask a doctor in person**: your regular doctor’s office, or a urologist.':
    'Gracias por decírmelo. Entonces este tratamiento quizás no sea seguro para usted. **Pregunte a un médico en persona**: el consultorio de su médico habitual o un urólogo.',
  'Let’s renew your prescription, {{name}}.': 'Vamos a renovar su receta, {{name}}.',
  'You take {{medication}}.': 'Toma {{medication}}.',
  '{{name}} takes {{medication}}.': '{{name}} toma {{medication}}.',
  'Let’s renew {{name}}’s prescription.': 'Vamos a renovar la receta de {{name}}.',
  'A clinician reviews your request for {{price}}. You pay for the medication at the pharmacy.':
    'Un profesional revisa su solicitud por {{price}}. El medicamento se paga en la farmacia.',
  'Nobody here renews it. A doctor’s office can, and a walk-in clinic today. If breathing gets hard, **call 911**, also at night.':
    'Aquí nadie lo renueva. Puede hacerlo un consultorio médico y, hoy mismo, una clínica sin cita. Si le cuesta respirar, **llame al 911**, también de noche.',
  'Before {{medication}} can be renewed, a clinician has to talk with you. That costs you nothing.':
    'Antes de renovar {{medication}}, un profesional tiene que hablar con usted. No le cuesta nada.',
  'That’s all we need to know. Choose below how you’d like to talk with a clinician.':
    'Es todo lo que necesitamos saber. Elija abajo cómo quiere hablar con un profesional.',
  'Where would you like to pick up your prescriptions?': '¿Dónde quiere recoger sus recetas?',
  'All right. Nothing has changed.': 'De acuerdo. No ha cambiado nada.',
  'Done. Your prescriptions go to {{pharmacy}} now.': 'Listo. Sus recetas van ahora a {{pharmacy}}.',
  'You’ll find them in your care plan.': 'Las encontrará en su plan de atención.',
  'Which of these would you like to renew?': '¿Qué receta quiere renovar?',
  '{{medication}} 10 mg, one tablet a day': '{{medication}} 10 mg, una tableta al día',
  '{{medication}} 10 mg, one tablet at night': '{{medication}} 10 mg, una tableta por la noche',
  '{{medication}} 20 mg, one capsule before breakfast': '{{medication}} 20 mg, una cápsula antes del desayuno',
  '10 mg, one tablet a day': '10 mg, una tableta al día',
  '10 mg, one tablet at night': '10 mg, una tableta por la noche',
  '20 mg, one capsule before breakfast': '20 mg, una cápsula antes del desayuno',
  'as prescribed so far': 'como hasta ahora',
  'What is the medication called?': '¿Cómo se llama el medicamento?',
  'How much {{medication}} do you take now, and how often?':
    '¿Cuánto toma ahora de {{medication}} y con qué frecuencia?',
  'How much of it do you take now, and how often?': '¿Cuánto toma ahora y con qué frecuencia?',
  'Are you pregnant, or could you be?': '¿Está embarazada o podría estarlo?',
  'Is {{name}} pregnant, or could she be?': '¿{{name}} está embarazada o podría estarlo?',
  'Thank you. A clinician now reviews your request, and writes to you here.':
    'Gracias. Ahora un profesional revisa su solicitud y le escribirá aquí.',
  'What can be ordered here is for adult men only. For you, a gynecologist or your regular doctor’s office can tell what helps.':
    'Lo que se puede pedir aquí es solo para hombres adultos. A usted pueden decirle qué le ayuda un ginecólogo o el consultorio de su médico habitual.',
  'What can be ordered here is for adult men only. For {{name}}, the pediatrician’s office can tell what helps.':
    'Lo que se puede pedir aquí es solo para hombres adultos. En el caso de {{name}}, el consultorio del pediatra puede decir qué ayuda.',
  'Has the dose changed since you last got it?': '¿Ha cambiado la dosis desde la última vez?',
  'Who prescribed it, and who filled it last?': '¿Quién lo recetó y qué farmacia lo surtió la última vez?',
  'Enter the details': 'Escribir los datos',
  'Almost done. Check your request, and choose a pharmacy.': 'Casi listo. Revise su solicitud y elija una farmacia.',
  'Review and confirm': 'Revisar y confirmar',
  'Review of a renewal': 'Revisión de una renovación',
  'Have you ever had an allergic reaction to a medication?':
    '¿Ha tenido alguna vez una reacción alérgica a un medicamento?',
  'Has {{name}} ever had an allergic reaction to a medication?':
    '¿{{name}} ha tenido alguna vez una reacción alérgica a un medicamento?',
  'Were any antibiotics taken in the last three months?': '¿Se tomaron antibióticos en los últimos tres meses?',
  'Which is easier to take?': '¿Qué es más fácil de tomar?',
  Tablets: 'Tabletas',
  'A liquid': 'Un líquido',
  'Either is fine': 'Cualquiera de los dos',
  'Thank you, that’s all. Your clinician has your answers, and you can close this.':
    'Gracias, eso es todo. El profesional que le atiende ya tiene sus respuestas. Puede cerrar esta página.',
  'See my answers': 'Ver mis respuestas',

  // Care without a complaint
  'It’s good that you’re here, {{name}}. A few questions help your clinician to help you.':
    'Qué bueno que esté aquí, {{name}}. Unas preguntas le ayudan al profesional a ayudarle.',
  'It’s good that you ask for {{name}}. A few questions help your clinician to help.':
    'Qué bueno que pregunte por {{name}}. Unas preguntas le ayudan al profesional a ayudar.',
  'How have you been feeling lately?': '¿Cómo se ha sentido últimamente?',
  'How has {{name}} been feeling lately?': '¿Cómo se ha sentido {{name}} últimamente?',
  'Low or sad': 'Con desánimo o tristeza',
  'Worried or on edge': 'Con preocupación o nervios',
  Overwhelmed: 'Con agobio',
  'Easily annoyed': 'Con irritación por todo',
  Lonely: 'Con soledad',
  'How long has it been like this?': '¿Desde cuándo es así?',
  'For some days': 'Desde hace unos días',
  'For some weeks': 'Desde hace unas semanas',
  'For months or longer': 'Desde hace meses o más',
  'How much does it get in the way of everyday life?': '¿Cuánto le afecta en la vida diaria?',
  'Very much': 'Muchísimo',
  'Have you thought of hurting yourself, or of not wanting to live?':
    '¿Ha pensado en hacerse daño o en que no quiere vivir?',
  'Has {{name}} spoken of hurting themselves, or of not wanting to live?':
    '¿{{name}} ha hablado de hacerse daño o de no querer vivir?',
  'Thank you for telling me. You don’t have to wait for help: **call or text 988** at any hour to talk to a counselor.':
    'Gracias por decírmelo. No tiene que esperar para recibir ayuda: **llame al 988 y oprima 2, o envíe AYUDA por mensaje de texto al 988**, a cualquier hora, para hablar en español con un consejero.',
  'If anybody is in danger now, **call 911**. Please don’t stay alone with this.':
    'Si alguien está en peligro ahora, **llame al 911**. Por favor, no pase por esto a solas.',
  'What would you like your clinician to know?': '¿Qué quiere que sepa el profesional que le atienda?',
  'Hello {{name}}. What’s wrong? Tell me in your own words.':
    'Hola, {{name}}. ¿Qué le pasa? Dígamelo con sus propias palabras.',
  'What’s wrong with {{name}}? Tell me in your own words.':
    '¿Qué le pasa a {{name}}? Dígamelo con sus propias palabras.',
  'What would you like to ask, {{name}}?': '¿Qué quiere preguntar, {{name}}?',
  'What would you like to ask about {{name}}?': '¿Qué quiere preguntar sobre {{name}}?',

  // About the member and the family
  'Hi, and welcome!': '¡Hola! Le damos la bienvenida.',
  'I compare your answers with those of people like you, so first: a little about you.':
    'Comparo sus respuestas con las de personas como usted. Por eso, primero, algo sobre usted.',
  'Welcome back, {{name}}!': '¡Hola de nuevo, {{name}}!',
  'What’s your name?': '¿Cómo se llama?',
  'What sex were you assigned at birth, {{name}}?': '¿Qué sexo le asignaron al nacer, {{name}}?',
  'When were you born?': '¿Cuándo nació?',
  'With an email address you can log in again on any phone. Would you like to add one?':
    'Con un correo electrónico puede volver a entrar desde cualquier teléfono. ¿Quiere agregar uno?',
  'That’s all I need, {{name}}. Whenever something is wrong, tell me about it.':
    'Es todo lo que necesito, {{name}}. Cuando algo le pase, cuéntemelo.',
  'Let’s add your child. What’s their first name?': 'Vamos a agregar a su hijo o hija. ¿Cuál es su nombre?',
  'What sex were they assigned at birth?': '¿Qué sexo le asignaron al nacer?',
  'And when were they born?': '¿Y cuándo nació?',
  'Thank you. From now on I’ll ask whom a chat is about.': 'Gracias. Desde ahora preguntaré para quién es cada chat.',

  // Results
  '{{count}} children': '{{count}} niños',
  'These results compare the answers with those of other people. They are not a diagnosis, and no clinician has seen them yet. In an emergency, call 911.':
    'Estos resultados comparan las respuestas con las de otras personas. No son un diagnóstico, y ningún profesional los ha visto todavía. En una emergencia, llame al 911.',
  'Get care at once if the pain moves to the lower right and keeps getting worse.':
    'Busque atención de inmediato si el dolor pasa a la parte baja derecha y sigue empeorando.',
  'Get care today if breathing gets harder, or with a high fever.':
    'Busque atención hoy mismo si cuesta más respirar o si hay fiebre alta.',
  'It is rare. Get care at once if one side swells, or the mouth won’t open fully.':
    'Es poco común. Busque atención de inmediato si se hincha un lado o si la boca no se abre del todo.',
  'Worth a test if a period is late': 'Conviene una prueba si la regla se retrasa',
  'Check for COVID-19': 'Evaluar si es COVID-19',
  'Before you meet others': 'Antes de ver a otras personas',
  'Could it be COVID-19?': '¿Puede ser COVID-19?',
  'A few more questions show whether a test makes sense.': 'Unas preguntas más muestran si conviene una prueba.',
  'Start the check': 'Empezar la evaluación',

  // Offers
  'A clinician is here whenever you want one.': 'Hay un profesional disponible cuando lo necesite.',
  '**Want to talk it over?**': '**¿Quiere hablarlo con alguien?**',
  'A clinician is here day and night.': 'Hay un profesional disponible de día y de noche.',
  'A clinician tells you whom to call, at no cost.': 'Un profesional le dice a quién llamar, sin costo.',
  'One visit, now': 'Una consulta, ahora',
  'Keep these results': 'Guardar estos resultados',
  'With a free account': 'Con una cuenta gratis',
  'Create an account to keep this chat': 'Cree una cuenta para conservar este chat',
  'How a visit works': 'Cómo es una consulta',
  'What to expect': 'Qué puede esperar',
  'A clinician reads your answers and writes to you here. They can prescribe and order tests.':
    'Un profesional lee sus respuestas y le escribe aquí. Puede recetar y pedir análisis.',
  'Call the nurse line': 'Llamar a enfermería',
  'Free, day and night': 'Gratis, de día y de noche',
  'Tell me about the membership': 'Quiero saber de la membresía',

  // The knowledge chat
  'Hi! Ask me anything about health. I give general information, not a diagnosis.':
    '¡Hola! Pregúnteme lo que quiera sobre salud. Doy información general, no un diagnóstico.',
  'Ask a health question': 'Haga una pregunta de salud',
  'I can tell you about these:': 'Puedo informarle sobre esto:',
  Sleep: 'El sueño',
  'Colds and the flu': 'Resfriados y gripe',
  'Drinking enough': 'Beber lo suficiente',
  'Most adults need **seven to nine hours** of sleep. It helps to:':
    'La mayoría de los adultos necesitan dormir **de siete a nueve horas**. Ayuda:',
  'get up at the same time every day': 'levantarse todos los días a la misma hora',
  'keep the bedroom dark and cool': 'mantener el dormitorio oscuro y fresco',
  'leave out coffee after noon': 'no tomar café después del mediodía',
  'If you sleep badly for more than a month, talk to a clinician.':
    'Si duerme mal durante más de un mes, hable con un profesional.',
  'A fever is a temperature of **100.4 °F (38 °C)** or more. Rest and plenty to drink are usually enough. Get care if it lasts over three days, or at once for a baby under three months.':
    'La fiebre es una temperatura de **100.4 °F (38 °C)** o más. Casi siempre bastan el descanso y mucho líquido. Busque atención si dura más de tres días, o de inmediato si es un bebé de menos de tres meses.',
  'A cold comes on slowly and stays mostly in the nose and throat. The flu starts within hours, with fever and aching limbs. Both usually pass within **one to two weeks**, and antibiotics help against neither.':
    'El resfriado empieza poco a poco y afecta sobre todo la nariz y la garganta. La gripe empieza en pocas horas, con fiebre y dolores en el cuerpo. Ambos suelen pasar en **una o dos semanas**, y los antibióticos no sirven para ninguno.',
  'Blood pressure below **120/80** is considered normal. One high reading says little: measure it at rest, on several days, and show a clinician the numbers.':
    'Una presión arterial por debajo de **120/80** se considera normal. Una sola medición alta dice poco: mídala en reposo, varios días, y muéstrele los números a un profesional.',
  'For most adults **six to eight glasses** a day are enough, and more in the heat or with a fever.':
    'A la mayoría de los adultos les bastan **de seis a ocho vasos** al día, y más con calor o fiebre.',

  // Further questions
  'What bothers the most besides the pain?': 'Además del dolor, ¿qué es lo que más molesta?',
  'Do you drool, because you can’t swallow your own saliva?': '¿Babea porque no puede tragar ni su propia saliva?',
  'Is {{name}} drooling, and unable to swallow?': '¿{{name}} babea y no puede tragar?',
  'Do you have a severe headache, or trouble seeing?': '¿Tiene un dolor de cabeza muy fuerte o dificultad para ver?',
  'Does {{name}} have a severe headache, or trouble seeing?':
    '¿{{name}} tiene un dolor de cabeza muy fuerte o dificultad para ver?',

  '{{medications}} can harm an unborn child. **Please call whoever looks after the pregnancy today**, and ask what to take instead.':
    '{{medications}} puede dañar al bebé. **Llame hoy a quien le atiende el embarazo** y pregunte qué tomar en su lugar.',
  'If the lips, tongue or face swell, or breathing gets hard, **call 911 now**.':
    'Si se hinchan los labios, la lengua o la cara, o cuesta respirar, **llame al 911 ahora**.',

  // Burning when passing urine
  'Is any of this happening too?': '¿Le pasa también algo de esto?',
  'Pain in the side or the back': 'Dolor en el costado o en la espalda',
  'These can be signs of a kidney infection, which can’t wait. **Please be seen in person now**, at an urgent care center or an emergency room.':
    'Pueden ser señales de una infección del riñón, que no puede esperar. **Vaya ahora a que le vean en persona**, en un centro de urgencias o una sala de emergencias.',
  'This has to be looked at in person, with a urine test. **Please see a doctor or an urgent care center today.** If a fever, chills or pain in the side begins, go to an emergency room.':
    'Esto hay que verlo en persona, con un análisis de orina. **Vaya hoy al médico o a un centro de urgencias.** Si empieza con fiebre, escalofríos o dolor en el costado, vaya a una sala de emergencias.',
  'Having to go often, and at once': 'Ganas de orinar a menudo y de repente',
  'Itching, or an unusual discharge': 'Picazón o un flujo fuera de lo normal',
  'Plenty of water': 'Mucha agua',
  'Going as soon as you feel the need': 'Ir al baño en cuanto sienta ganas',
  'A warm pack on the lower belly': 'Una compresa tibia en el vientre',
  '**See a clinician today**: an infection of the bladder usually needs an antibiotic.':
    '**Consulte hoy a un profesional**: una infección de la vejiga suele necesitar un antibiótico.',
  '**Go to an emergency room** if a fever, chills, vomiting or pain in the side begins.':
    '**Vaya a una sala de emergencias** si empieza con fiebre, escalofríos, vómitos o dolor en el costado.',
};
