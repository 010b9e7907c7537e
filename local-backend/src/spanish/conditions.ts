/** The pages on conditions, which care plans quote. Medications are called what their label says, in English. */
export const conditions = {
  // Around the conditions
  'About these pages': 'Sobre estas páginas',
  'These pages tell how this condition usually goes, and what has helped others.':
    'Estas páginas cuentan cómo suele evolucionar esta enfermedad y qué les ayudó a otras personas.',
  'Based on {{cases}}': 'Según {{cases}}',
  '{{count}} similar cases': '{{count}} casos parecidos',
  '1 similar case': '1 caso parecido',
  'We found **{{cases}}**: people who gave answers like yours, and turned out to have this condition.':
    'Encontramos **{{cases}}**: personas que respondieron como usted y resultaron tener esta enfermedad.',
  'Everyone is different. A clinician can tell what is right for you.':
    'Cada persona es distinta. Un profesional puede decirle qué es lo adecuado para usted.',
  'Please get this checked today': 'Haga que lo revisen hoy mismo',
  'It may well be something milder, but it shouldn’t wait. **If you feel worse, call 911.**':
    'Puede que sea algo más leve, pero no debe esperar. **Si se siente peor, llame al 911.**',
  'Worth checking': 'Conviene revisarlo',
  'Your answers alone can’t confirm this or rule it out. A clinician can.':
    'Sus respuestas por sí solas no pueden confirmarlo ni descartarlo. Un profesional sí puede.',
  'Read more': 'Leer más',
  'Read less': 'Leer menos',
  '**{{title}}**': '**{{title}}**',
  Symptoms: 'Síntomas',
  'What is usual, and when to get help': 'Qué es habitual y cuándo pedir ayuda',
  Tests: 'Análisis',
  'How a clinician can make sure': 'Cómo puede confirmarlo un profesional',
  'Usually none are needed': 'Casi nunca hacen falta',
  'Usually none are needed. Talking it through is enough.': 'Casi nunca hacen falta. Basta con hablarlo.',
  Treatment: 'Tratamiento',
  'Whom to see, and what helps': 'A quién consultar y qué ayuda',
  Recovery: 'Recuperación',
  'When to get help': 'Cuándo pedir ayuda',
  'Get care right away for any of these:': 'Busque atención de inmediato si nota algo de esto:',
  'What you told us': 'Lo que nos contó',
  'This fits the condition.': 'Coincide con esta enfermedad.',
  'What others also had': 'Qué más tuvieron otras personas',
  'Usual symptoms': 'Síntomas habituales',
  'Not everyone has all of them.': 'No todo el mundo los tiene todos.',
  'Lab tests': 'Análisis de laboratorio',
  Normal: 'Normal',
  Negative: 'Negativo',
  Positive: 'Positivo',
  'Points to this condition': 'Apunta a esta enfermedad',
  'Usually finds nothing': 'Casi nunca encuentra nada',
  'With this condition': 'Con esta enfermedad',
  Imaging: 'Estudios por imágenes',
  Examinations: 'Exámenes',
  'Whom to see': 'A quién consultar',
  'What helps': 'Qué ayuda',
  Medications: 'Medicamentos',
  '**{{percent}}%** got better without any medication.': 'El **{{percent}}%** mejoró sin ningún medicamento.',
  'This is what the others took. Ask a clinician what is right for you, and always for a child.':
    'Esto tomaron otras personas. Pregunte a un profesional qué es lo adecuado para usted, y siempre si es para un niño.',
  'This is what people took. Ask a clinician what is right for you, and always for a child.':
    'Esto tomaron las personas. Pregunte a un profesional qué es lo adecuado para usted, y siempre si es para un niño.',
  'Ask a pediatrician or a pharmacist before you give any medication.':
    'Pregunte a un pediatra o a un farmacéutico antes de dar cualquier medicamento.',
  'This is usually treated without new medication.': 'Suele tratarse sin medicamentos nuevos.',
  '**Brands:**': '**Marcas:**',
  '**Kind:**': '**Tipo:**',
  Hours: 'Horas',
  Days: 'Días',
  Weeks: 'Semanas',
  Years: 'Años',
  Lifetime: 'Toda la vida',

  // Whom to see
  'Primary care clinician': 'Profesional de atención primaria',
  'Ear, nose and throat specialist': 'Otorrinolaringólogo',
  'Lung specialist': 'Neumólogo',
  Allergist: 'Alergólogo',
  'Emergency physician': 'Médico de emergencias',
  'Physical therapist': 'Fisioterapeuta',
  'Spine specialist': 'Especialista en columna',
  Gastroenterologist: 'Gastroenterólogo',
  'General surgeon': 'Cirujano general',
  'Obstetrician or midwife': 'Obstetra o partera',
  Neurologist: 'Neurólogo',
  'Sleep specialist': 'Especialista en sueño',
  Therapist: 'Terapeuta',
  Pharmacist: 'Farmacéutico',
  Dermatologist: 'Dermatólogo',
  'Infectious disease specialist': 'Especialista en enfermedades infecciosas',
  Cardiologist: 'Cardiólogo',

  // Symptoms
  'Back pain': 'Dolor de espalda',
  'An ache or a stab, most often low in the back.': 'Un dolor sordo o punzante, casi siempre en la espalda baja.',
  Bloating: 'Hinchazón del vientre',
  'A full, tight feeling in the belly.': 'Sensación de vientre lleno y tenso.',
  'Body aches': 'Dolores en el cuerpo',
  'Sore muscles and joints all over.': 'Músculos y articulaciones doloridos en todo el cuerpo.',
  'Dry, or with phlegm.': 'Seca o con flema.',
  Diarrhea: 'Diarrea',
  'Loose stools three or more times a day.': 'Heces líquidas tres o más veces al día.',
  'Feeling light-headed or unsteady.': 'Sensación de mareo o de perder el equilibrio.',
  'A steady ache or pressure in one or both ears.': 'Un dolor o una presión constante en uno o en los dos oídos.',
  'Hard stools': 'Heces duras',
  'Fewer than three a week, with straining.': 'Menos de tres veces por semana y con esfuerzo.',
  'Pressure or throbbing anywhere in the head.': 'Presión o latidos en cualquier parte de la cabeza.',
  Heartburn: 'Acidez',
  'Burning behind the breastbone, often after meals.': 'Ardor detrás del esternón, a menudo después de comer.',
  '100.4 °F (38 °C) or more, often with chills.': '100.4 °F (38 °C) o más, a menudo con escalofríos.',
  Itching: 'Picazón',
  'Often worse in the warmth and at night.': 'A menudo peor con el calor y por la noche.',
  'Itchy eyes': 'Picazón en los ojos',
  'Red, watery, and hard not to rub.': 'Rojos, llorosos y con ganas de frotarlos.',
  'Pins and needles, sometimes as far as the toes.': 'Un hormigueo que a veces llega hasta los dedos del pie.',
  'A dark room brings relief.': 'Un cuarto oscuro alivia.',
  'As if under water.': 'Como debajo del agua.',
  'Poor sleep': 'Mal dormir',
  'Lying awake, or waking too early.': 'Cuesta dormirse, o se despierta demasiado temprano.',
  'Red, raised or scaly patches of skin.': 'Zonas de piel rojas, levantadas o con escamas.',
  'With sneezing, or blocked by turns.': 'Con estornudos, o tapada a ratos.',
  'Shortness of breath': 'Falta de aire',
  'Stairs take more effort than usual.': 'Subir escaleras cuesta más de lo normal.',
  'Scratchy, and painful on swallowing.': 'Irritada, y duele al tragar.',
  Stiffness: 'Rigidez',
  'Worst after sitting or lying still.': 'Peor después de estar sentado o acostado.',
  'Cramps, or a dull ache in the belly.': 'Cólicos, o un dolor sordo en el vientre.',
  'Swollen glands': 'Ganglios inflamados',
  'Tender lumps at the sides of the neck.': 'Bultos sensibles a los lados del cuello.',
  'Little energy, even after a night’s sleep.': 'Poca energía, incluso después de dormir.',
  'Nausea or vomiting': 'Náuseas o vómitos',
  'Feeling sick, with little appetite.': 'Ganas de vomitar y poco apetito.',

  // Tests and examinations
  'Allergy antibodies (IgE)': 'Anticuerpos de alergia (IgE)',
  'A blood test for what the body reacts to.': 'Un análisis de sangre que muestra a qué reacciona el cuerpo.',
  'White blood cells': 'Glóbulos blancos',
  'They rise while the body fights an infection.': 'Aumentan mientras el cuerpo combate una infección.',
  'COVID-19 test': 'Prueba de COVID-19',
  'A swab from the nose. The result takes about 15 minutes.':
    'Una muestra de la nariz. El resultado tarda unos 15 minutos.',
  'C-reactive protein': 'Proteína C reactiva',
  'A blood test that shows how much inflammation there is.':
    'Un análisis de sangre que muestra cuánta inflamación hay.',
  'Rapid flu test': 'Prueba rápida de gripe',
  'A swab from the nose, most reliable in the first three days.':
    'Una muestra de la nariz, más confiable en los primeros tres días.',
  'H. pylori breath test': 'Prueba de aliento de H. pylori',
  'Looks for a germ that irritates the lining of the stomach.':
    'Busca una bacteria que irrita el revestimiento del estómago.',
  'Liver enzymes (ALT)': 'Enzimas del hígado (ALT)',
  'A blood test that shows whether the liver is under strain.':
    'Un análisis de sangre que muestra si el hígado está sobrecargado.',
  'Lyme antibodies': 'Anticuerpos de Lyme',
  'A blood test. It can take some weeks after a bite to turn positive.':
    'Un análisis de sangre. Después de una picadura puede tardar unas semanas en dar positivo.',
  'Mono spot test': 'Prueba de mononucleosis',
  'A blood test. It can still be negative in the first week.':
    'Un análisis de sangre. En la primera semana todavía puede dar negativo.',
  'Rapid strep test': 'Prueba rápida de estreptococo',
  'A swab from the throat, to rule out bacteria.': 'Una muestra de la garganta, para descartar bacterias.',
  'Oxygen in the blood': 'Oxígeno en la sangre',
  'Measured with a clip on a finger.': 'Se mide con una pinza en un dedo.',
  Potassium: 'Potasio',
  'A salt that is lost with vomiting and diarrhea.': 'Una sal que se pierde con los vómitos y la diarrea.',
  'Pregnancy test': 'Prueba de embarazo',
  'A urine test, reliable from the first day of a missed period.':
    'Un análisis de orina, confiable desde el primer día de retraso de la regla.',
  'Skin scraping': 'Raspado de piel',
  'A few flakes of skin are searched for fungus under a microscope.':
    'Se buscan hongos en unas escamas de piel con el microscopio.',
  'A swab from the throat. The result takes about ten minutes.':
    'Una muestra de la garganta. El resultado tarda unos diez minutos.',
  'A look at the throat': 'Examen de la garganta',
  'Shows swollen tonsils and any white patches.': 'Muestra si las amígdalas están inflamadas o tienen placas blancas.',
  'Chest X-ray': 'Radiografía de tórax',
  'Shows whether the lungs themselves are infected. It takes a few minutes.':
    'Muestra si los pulmones están infectados. Tarda unos minutos.',
  'Listening to the lungs': 'Auscultación de los pulmones',
  'A stethoscope picks up wheezes and crackles.': 'El estetoscopio detecta silbidos y crujidos.',
  'Skin prick test': 'Prueba cutánea de alergia',
  'Drops of pollen on the forearm show within 20 minutes which one it is.':
    'Unas gotas de polen en el antebrazo muestran en 20 minutos cuál es.',
  Ultrasound: 'Ecografía',
  'Painless pictures of the belly, without radiation.': 'Imágenes del vientre, sin dolor ni radiación.',
  'Movement exam': 'Examen de movimiento',
  'A few simple movements test strength, feeling and reflexes.':
    'Unos movimientos sencillos muestran la fuerza, la sensibilidad y los reflejos.',
  'MRI of the spine': 'Resonancia magnética de la columna',
  'Shows the disks and nerves, if the pain lasts beyond six weeks.':
    'Muestra los discos y los nervios, si el dolor dura más de seis semanas.',
  'Upper endoscopy': 'Endoscopia superior',
  'A thin camera shows the stomach, if weeks of treatment haven’t helped.':
    'Una cámara fina muestra el estómago, si semanas de tratamiento no han ayudado.',
  'CT scan of the belly': 'Tomografía del abdomen',
  'Detailed X-ray pictures, where an ultrasound leaves doubt.':
    'Imágenes detalladas con rayos X, si la ecografía deja dudas.',
  'A look into the ear': 'Examen del oído',
  'A small light shows the ear canal and the eardrum.': 'Una pequeña luz muestra el conducto auditivo y el tímpano.',
  'MRI of the head': 'Resonancia magnética de la cabeza',
  'Needed only when headaches are new, unusual or getting worse.':
    'Solo hace falta si los dolores de cabeza son nuevos, distintos o cada vez peores.',
  'Medication review': 'Revisión de medicamentos',
  'Going through all that you take, supplements included.': 'Un repaso de todo lo que toma, incluidos los suplementos.',
  'Patch test': 'Prueba del parche',
  'Common irritants are worn on the back for two days.':
    'Durante dos días se llevan en la espalda parches con irritantes comunes.',

  // Medications
  'No prescription needed': 'Sin receta',
  'Prescription only': 'Solo con receta',
  'Pain reliever': 'Analgésico',
  'Eases pain and lowers fever.': 'Alivia el dolor y baja la fiebre.',
  'Many cold remedies contain it too. **Keep to the daily limit on the label**: more harms the liver.':
    'Muchos remedios para el resfriado también lo contienen. **Respete el máximo diario de la etiqueta**: más daña el hígado.',
  'Anti-inflammatory': 'Antiinflamatorio',
  'Eases pain, swelling and fever.': 'Alivia el dolor, la inflamación y la fiebre.',
  'Take it with food. Ask first with an ulcer, kidney disease or blood thinners, and in pregnancy.':
    'Tómelo con comida. Pregunte antes si tiene una úlcera o una enfermedad de los riñones, si toma anticoagulantes o durante el embarazo.',
  'Saline spray': 'Aerosol de solución salina',
  'Nasal rinse': 'Lavado nasal',
  'Loosens mucus. Safe at any age.': 'Afloja la mucosidad. Seguro a cualquier edad.',
  'Cough suppressant': 'Calmante de la tos',
  'Quiets a dry cough at night.': 'Calma la tos seca por la noche.',
  'Not for young children, and not with some antidepressants.':
    'No es para niños pequeños, ni se toma con algunos antidepresivos.',
  Inhaler: 'Inhalador',
  'Opens the airways when there is wheezing.': 'Abre los bronquios cuando hay silbidos al respirar.',
  Antiviral: 'Antiviral',
  'Shortens the flu when begun within two days.': 'Acorta la gripe si se empieza en los primeros dos días.',
  Antibiotic: 'Antibiótico',
  'Kills common bacteria. Take the whole course, even when you feel better.':
    'Elimina bacterias comunes. Complete el tratamiento, aunque se sienta mejor.',
  '**Not with an allergy to penicillin.**': '**No lo tome si tiene alergia a la penicilina.**',
  'For those who can’t take penicillin. Take the whole course, even when you feel better.':
    'Para quienes no pueden tomar penicilina. Complete el tratamiento, aunque se sienta mejor.',
  'Kills many kinds of bacteria. Take the whole course, even when you feel better.':
    'Elimina muchos tipos de bacterias. Complete el tratamiento, aunque se sienta mejor.',
  'Skin burns more easily in the sun. Ask first in pregnancy.':
    'La piel se quema más fácilmente con el sol. Pregunte antes si está embarazada.',
  Antihistamine: 'Antihistamínico',
  'Calms itching and sneezing for a whole day.': 'Calma la picazón y los estornudos durante todo el día.',
  'Nasal steroid': 'Esteroide nasal',
  'Clears the nose after a few days of use.': 'Despeja la nariz después de unos días de uso.',
  'Eases pain for up to 12 hours.': 'Alivia el dolor hasta 12 horas.',
  'Muscle relaxant': 'Relajante muscular',
  'Loosens spasms, for a few nights.': 'Relaja los espasmos, durante unas noches.',
  '**Can make you drowsy.** Don’t drive or drink alcohol with it.':
    '**Puede dar sueño.** No maneje ni beba alcohol si lo toma.',
  'Acid reducer': 'Reductor de la acidez',
  'Taken before breakfast, for two weeks.': 'Se toma antes del desayuno, durante dos semanas.',
  Antacid: 'Antiácido',
  'Neutralizes acid within minutes.': 'Neutraliza el ácido en minutos.',
  'Works within an hour, and through the night.': 'Hace efecto en una hora y dura toda la noche.',
  'Rehydration solution': 'Suero oral',
  'Salts and sugar': 'Sales y azúcar',
  'Replaces what was lost.': 'Repone lo que se perdió.',
  'Anti-nausea': 'Contra las náuseas',
  'Stops vomiting, so that drinks stay down.': 'Detiene los vómitos, para poder retener los líquidos.',
  Laxative: 'Laxante',
  'Softens the stool within one to three days.': 'Ablanda las heces en uno a tres días.',
  Fiber: 'Fibra',
  'Adds bulk. Take it with a full glass of water.':
    'Aumenta el volumen de las heces. Tómela con un vaso lleno de agua.',
  'Ofloxacin ear drops': 'Ofloxacin, gotas para los oídos',
  'Treats the ear canal directly, for a week.': 'Trata directamente el conducto auditivo, durante una semana.',
  Triptan: 'Triptán',
  'Stops an attack, best at its first sign.': 'Detiene un ataque, mejor a la primera señal.',
  '**Not with heart disease** or after a stroke.':
    '**No lo tome si tiene una enfermedad del corazón** o si ha tenido un derrame cerebral.',
  'Sleep aid': 'Ayuda para dormir',
  'Helps to reset the body’s clock.': 'Ayuda a reajustar el reloj del cuerpo.',
  'Steroid cream': 'Crema con esteroides',
  'Calms red, itchy skin.': 'Calma la piel roja que pica.',
  'Use it thinly, for a week at most, and not near the eyes.':
    'Aplique una capa fina, una semana como máximo, y no cerca de los ojos.',
  'Calms itching at night.': 'Calma la picazón por la noche.',
  'Antifungal cream': 'Crema antimicótica',
  'Used twice a day for two to four weeks.': 'Se usa dos veces al día durante dos a cuatro semanas.',
  'Used once a day for one to two weeks.': 'Se usa una vez al día durante una o dos semanas.',

  // Each condition: name, summary, more; then warnings, treatment and recovery
  'Common cold': 'Resfriado común',
  'A cold is a mild infection of the nose and throat. It is caused by a virus, and clears up by itself.':
    'El resfriado es una infección leve de la nariz y la garganta. Lo causa un virus y se cura solo.',
  'Adults catch two or three a year, and children more. It spreads through the air and on hands, most of all in the first three days. Antibiotics don’t help against it.':
    'Los adultos tienen dos o tres al año, y los niños más. Se contagia por el aire y con las manos, sobre todo en los primeros tres días. Los antibióticos no sirven.',
  'Trouble breathing': 'Dificultad para respirar',
  'A fever for more than three days, or for more than one day in a baby':
    'Fiebre durante más de tres días, o durante más de un día en un bebé',
  'Getting worse again after getting better': 'Empeorar de nuevo después de haber mejorado',
  'Rest, warm drinks and moist air do the most. Honey soothes a cough, but is not for babies under one year.':
    'Lo que más ayuda es el descanso, las bebidas calientes y el aire húmedo. La miel calma la tos, pero no se da a bebés menores de un año.',
  'Most people are well within 7 to 10 days': 'La mayoría se recupera en 7 a 10 días',
  'The second and third days are usually the worst. A light cough can stay for a week or two longer.':
    'El segundo y el tercer día suelen ser los peores. Una tos leve puede durar una o dos semanas más.',

  'Acute bronchitis': 'Bronquitis aguda',
  'Acute bronchitis is an inflammation of the large airways, with a cough that often follows a cold.':
    'La bronquitis aguda es una inflamación de los bronquios, con una tos que suele seguir a un resfriado.',
  'Nine times out of ten a virus is the cause, even when the phlegm is yellow or green. Smoke makes it last longer.':
    'Nueve de cada diez veces la causa es un virus, aunque la flema sea amarilla o verde. El humo hace que dure más.',
  'Shortness of breath at rest': 'Falta de aire en reposo',
  'Coughing up blood': 'Toser sangre',
  'A cough for more than three weeks': 'Tos durante más de tres semanas',
  'Drink plenty, sleep with your head raised, and keep away from smoke. Antibiotics are rarely needed.':
    'Beba mucho líquido, duerma con la cabeza en alto y evite el humo. Casi nunca hacen falta antibióticos.',
  'The cough fades over two to three weeks': 'La tos desaparece en dos o tres semanas',
  'You will feel better well before it is gone: the airways take a while to calm down.':
    'Se sentirá mejor mucho antes de que desaparezca: los bronquios tardan en calmarse.',

  Flu: 'Gripe',
  'The flu is a viral infection that comes on within hours, with fever, aches and exhaustion.':
    'La gripe es una infección viral que aparece en pocas horas, con fiebre, dolores y agotamiento.',
  'It is most common in winter, and harder on young children, older people and in pregnancy. A yearly vaccine makes it rarer and milder.':
    'Es más común en invierno, y más fuerte en niños pequeños, personas mayores y embarazadas. Una vacuna al año la hace menos frecuente y más leve.',
  'Trouble breathing or chest pain': 'Dificultad para respirar o dolor en el pecho',
  'Confusion, or being hard to wake': 'Confusión, o dificultad para despertarse',
  'A fever that returns after it had gone': 'Fiebre que vuelve después de haber desaparecido',
  'Stay home, rest and drink plenty. An antiviral helps most in the first two days, so ask early.':
    'Quédese en casa, descanse y beba mucho líquido. Un antiviral ayuda más en los primeros dos días, así que pregunte pronto.',
  'Most people are well within one to two weeks': 'La mayoría se recupera en una o dos semanas',
  'The fever usually ends after three to five days. Stay home until it has been gone for a full day.':
    'La fiebre suele acabar después de tres a cinco días. Quédese en casa hasta llevar un día entero sin fiebre.',

  'COVID-19 is a viral infection of the airways. For most people it feels like a cold or the flu.':
    'El COVID-19 es una infección viral de las vías respiratorias. En la mayoría se parece a un resfriado o a la gripe.',
  'It spreads easily indoors, from about two days before the first symptoms. Older people and those with chronic conditions can become seriously ill.':
    'Se contagia fácilmente en lugares cerrados, desde unos dos días antes de los primeros síntomas. Las personas mayores o con afecciones crónicas pueden enfermar gravemente.',
  'Lasting pain or pressure in the chest': 'Dolor o presión en el pecho que no desaparece',
  'Confusion, or bluish lips': 'Confusión o labios azulados',
  'Rest, and keep away from others. If you are at higher risk, ask about an antiviral within five days.':
    'Descanse y evite el contacto con otras personas. Si tiene un riesgo mayor, pregunte por un antiviral en los primeros cinco días.',
  'Most people are well within two weeks': 'La mayoría se recupera en dos semanas',
  'Tiredness and a changed sense of smell can last longer. Tell a clinician if they do.':
    'El cansancio y los cambios en el olfato pueden durar más. Si es así, dígaselo a un profesional.',

  Pneumonia: 'Neumonía',
  'Pneumonia is an infection of the lungs. It needs a clinician, and usually responds well to treatment.':
    'La neumonía es una infección de los pulmones. Necesita atención médica y suele responder bien al tratamiento.',
  'The small air sacs fill with fluid, which makes breathing harder. Most people are treated at home; babies and older people more often need a hospital.':
    'Los pequeños sacos de aire se llenan de líquido y cuesta más respirar. La mayoría se trata en casa; los bebés y las personas mayores necesitan un hospital más a menudo.',
  'Fast or labored breathing': 'Respiración rápida o con esfuerzo',
  'Bluish lips or fingertips': 'Labios o puntas de los dedos azulados',
  'Confusion or chest pain': 'Confusión o dolor en el pecho',
  '**See a clinician today.** Pneumonia from bacteria is treated with antibiotics, along with rest and plenty to drink.':
    '**Consulte a un profesional hoy mismo.** La neumonía por bacterias se trata con antibióticos, además de descanso y mucho líquido.',
  'Full strength returns over some weeks': 'Las fuerzas vuelven en unas semanas',
  'The fever should fall within three days of treatment. The cough and the tiredness can take a month or two.':
    'La fiebre debe bajar en los primeros tres días de tratamiento. La tos y el cansancio pueden durar uno o dos meses.',

  'Seasonal allergy': 'Alergia estacional',
  'A seasonal allergy, or hay fever, is the body’s overreaction to pollen in the air.':
    'La alergia estacional es una reacción exagerada del cuerpo al polen del aire.',
  'Trees flower in spring, grasses in summer and weeds in the fall, so the time of year hints at the cause. It brings no fever and isn’t catching.':
    'Los árboles florecen en primavera, el pasto en verano y las malezas en otoño, así que la época del año indica la causa. No da fiebre ni se contagia.',
  'Wheezing or a tight chest': 'Silbidos al respirar u opresión en el pecho',
  'Keep windows shut on dry, windy days, and rinse your hair before bed. Medication works best when begun before the season.':
    'Cierre las ventanas los días secos y con viento, y enjuáguese el pelo antes de acostarse. Los medicamentos funcionan mejor si se empiezan antes de la temporada.',
  'It lasts as long as the season': 'Dura lo que dura la temporada',
  'Treatment brings relief within days. The allergy tends to return each year, and often grows milder with age.':
    'El tratamiento alivia en pocos días. La alergia suele volver cada año, y a menudo es más leve con la edad.',

  'Strep throat': 'Faringitis estreptocócica',
  'Strep throat is a bacterial infection of the throat and tonsils. It starts suddenly, usually without a cough.':
    'La faringitis estreptocócica es una infección bacteriana de la garganta y las amígdalas. Empieza de repente, casi siempre sin tos.',
  'It is most common between the ages of 5 and 15. Only a swab tells it from a virus, and antibiotics prevent its rare complications.':
    'Es más común entre los 5 y los 15 años. Solo una muestra de la garganta la distingue de un virus, y los antibióticos evitan sus raras complicaciones.',
  'Trouble breathing or swallowing': 'Dificultad para respirar o tragar',
  'Drooling, or a muffled voice': 'Babeo o voz apagada',
  'Not being able to open the mouth fully': 'No poder abrir la boca del todo',
  'A positive test is followed by about ten days of antibiotics. Cold drinks and soft food ease the pain meanwhile.':
    'Si la prueba es positiva, siguen unos diez días de antibióticos. Mientras tanto, las bebidas frías y la comida blanda alivian el dolor.',
  'Most people feel better within three days': 'La mayoría se siente mejor en tres días',
  'After a day of antibiotics, and without a fever, it is fine to return to work or school.':
    'Después de un día con antibióticos y sin fiebre, puede volver al trabajo o a la escuela.',

  Mononucleosis: 'Mononucleosis',
  'Mononucleosis, or mono, is a viral infection with a very sore throat and deep tiredness.':
    'La mononucleosis es una infección viral con mucho dolor de garganta y un cansancio profundo.',
  'It passes through saliva, and is most common in teenagers and young adults. The spleen can swell for some weeks.':
    'Se contagia por la saliva y es más común en adolescentes y adultos jóvenes. El bazo puede inflamarse durante unas semanas.',
  'Sharp pain in the upper left of the belly': 'Dolor agudo en la parte alta izquierda del vientre',
  'Yellow skin or eyes': 'Piel u ojos amarillos',
  'Rest and drink plenty. **Avoid contact sports and heavy lifting** for a month, to protect the spleen.':
    'Descanse y beba mucho líquido. **Evite los deportes de contacto y levantar peso** durante un mes, para proteger el bazo.',
  'Most people are well within two to four weeks': 'La mayoría se recupera en dos a cuatro semanas',
  'The tiredness can last a few months. Return to your usual pace step by step.':
    'El cansancio puede durar unos meses. Vuelva a su ritmo habitual poco a poco.',

  'Viral infection': 'Infección viral',
  'Many everyday viruses cause a few days of feeling unwell. The body clears them by itself.':
    'Muchos virus comunes causan unos días de malestar. El cuerpo los elimina por sí solo.',
  'Which virus it is rarely matters, because the care is the same. Washing hands keeps it from going around the family.':
    'Casi nunca importa qué virus es, porque los cuidados son los mismos. Lavarse las manos evita que pase a toda la familia.',
  'A stiff neck, or a rash that doesn’t fade under pressure':
    'Rigidez en el cuello, o un sarpullido que no desaparece al presionarlo',
  'Rest and drink plenty. A pain reliever helps if fever or aches keep you from sleeping.':
    'Descanse y beba mucho líquido. Un analgésico ayuda si la fiebre o los dolores no le dejan dormir.',
  'Most people are well within a week': 'La mayoría se recupera en una semana',
  'Appetite and energy are the last to return.': 'El apetito y la energía son lo último en volver.',

  'Abscess of a tonsil': 'Absceso de una amígdala',
  'This is a pocket of pus beside a tonsil. It is uncommon, and needs treatment on the same day.':
    'Es una bolsa de pus junto a una amígdala. Es poco común y necesita tratamiento el mismo día.',
  'The pain is usually much worse on one side, the voice sounds muffled, and the mouth is hard to open. It heals quickly once it is drained.':
    'El dolor suele ser mucho peor en un lado, la voz suena apagada y cuesta abrir la boca. Se cura rápido una vez drenado.',

  'Muscle strain': 'Distensión muscular',
  'A strain is an overstretched muscle, often after lifting or a sudden twist.':
    'Una distensión es un músculo estirado en exceso, a menudo al levantar peso o por un giro brusco.',
  'It can hurt a lot without being dangerous. Scans are rarely needed, because they don’t change the treatment.':
    'Puede doler mucho sin ser peligrosa. Casi nunca hacen falta imágenes, porque no cambian el tratamiento.',
  'Weakness or numbness in the legs': 'Debilidad o adormecimiento en las piernas',
  'Losing control of bladder or bowels': 'Pérdida del control de la orina o de las heces',
  'Pain after a hard fall': 'Dolor después de una caída fuerte',
  'Keep moving gently: bed rest slows the healing. Use cold for the first two days, and warmth after that.':
    'Siga moviéndose con suavidad: guardar cama retrasa la mejoría. Aplique frío los primeros dos días y calor después.',
  'Most strains heal within two to four weeks': 'La mayoría se cura en dos a cuatro semanas',
  'Return to lifting and sports step by step.': 'Vuelva poco a poco a levantar peso y a hacer deporte.',

  'Strain from posture': 'Tensión por la postura',
  'Holding one position for hours tires the muscles of the back and neck, until they ache.':
    'Mantener una posición durante horas cansa los músculos de la espalda y del cuello hasta que duelen.',
  'The pain builds up during the day and eases with movement. Nothing is damaged.':
    'El dolor aumenta durante el día y mejora con el movimiento. No hay ningún daño.',
  'Pain that wakes you at night': 'Dolor que le despierta por la noche',
  'Weakness or numbness in an arm or leg': 'Debilidad o adormecimiento en un brazo o una pierna',
  'Stand up every half hour, raise your screen to eye level, and strengthen your back twice a week.':
    'Levántese cada media hora, ponga la pantalla a la altura de los ojos y fortalezca la espalda dos veces por semana.',
  'It improves within a few weeks': 'Mejora en unas semanas',
  'The best posture is the next one: keep changing it.': 'La mejor postura es la siguiente: cámbiela a menudo.',

  Sciatica: 'Ciática',
  'Sciatica is pain that runs from the lower back down one leg, along an irritated nerve.':
    'La ciática es un dolor que baja de la espalda baja por una pierna, a lo largo de un nervio irritado.',
  'A bulging disk is the usual cause. It mostly shrinks by itself, and few people need surgery.':
    'La causa habitual es un disco abultado. Casi siempre se reduce solo, y pocas personas necesitan cirugía.',
  'Numbness between the legs': 'Adormecimiento entre las piernas',
  'A leg that grows weaker': 'Una pierna cada vez más débil',
  'Short walks and guided exercises help more than rest. Avoid long sitting and heavy lifting.':
    'Los paseos cortos y los ejercicios guiados ayudan más que el reposo. Evite estar mucho tiempo sentado y levantar peso.',
  'Most people are better within six weeks': 'La mayoría mejora en seis semanas',
  'Tingling can outlast the pain.': 'El hormigueo puede durar más que el dolor.',

  'Acid reflux': 'Reflujo ácido',
  'With acid reflux, stomach acid rises into the food pipe. It burns, and can cause a lasting cough.':
    'En el reflujo, el ácido del estómago sube al esófago. Arde y puede causar una tos persistente.',
  'Large or late meals, coffee, alcohol and smoking all loosen the muscle that closes the stomach.':
    'Las comidas abundantes o tardías, el café, el alcohol y el tabaco relajan el músculo que cierra el estómago.',
  'Chest pain with sweating or shortness of breath': 'Dolor en el pecho con sudor o falta de aire',
  'Food that sticks on its way down': 'Comida que se atasca al tragar',
  'Black stools': 'Heces negras',
  'Eat smaller meals, and nothing in the three hours before bed. Raising the head of the bed helps at night.':
    'Coma porciones más pequeñas, y nada en las tres horas antes de acostarse. Levantar la cabecera de la cama ayuda por la noche.',
  'It settles within a few weeks': 'Se calma en unas semanas',
  'It can return with old habits. Tell a clinician if you need medication for more than two weeks.':
    'Puede volver con los viejos hábitos. Dígaselo a un profesional si necesita medicamentos durante más de dos semanas.',

  Gastritis: 'Gastritis',
  'Gastritis is an irritation of the stomach’s lining, felt as a gnawing pain high in the belly.':
    'La gastritis es una irritación del revestimiento del estómago, con dolor en la parte alta del vientre.',
  'The usual causes are painkillers such as ibuprofen, alcohol, and a germ called H. pylori.':
    'Las causas habituales son analgésicos como el ibuprofeno, el alcohol y una bacteria llamada H. pylori.',
  'Vomiting blood': 'Vómitos con sangre',
  'Sudden, severe pain': 'Dolor repentino y muy fuerte',
  'Give the stomach a rest from alcohol and anti-inflammatory painkillers. If H. pylori is found, antibiotics clear it.':
    'Deje descansar el estómago del alcohol y de los analgésicos antiinflamatorios. Si se encuentra H. pylori, los antibióticos la eliminan.',
  'It heals within days to weeks': 'Se cura en días o semanas',
  'Relief comes soon after the cause is gone.': 'El alivio llega poco después de eliminar la causa.',

  'Stomach flu': 'Gastroenteritis',
  'Stomach flu is an infection of the gut, with sudden vomiting and diarrhea.':
    'La gastroenteritis es una infección del intestino, con vómitos y diarrea repentinos.',
  'It has nothing to do with the flu. It spreads very easily, so wash hands with soap and don’t cook for others until two days after it ends.':
    'No tiene nada que ver con la gripe. Se contagia muy fácilmente: lávese las manos con jabón y no cocine para otros hasta dos días después de que termine.',
  'No urine for eight hours': 'Ocho horas sin orinar',
  'Blood in the stool or vomit': 'Sangre en las heces o en el vómito',
  'Not keeping any drink down for a day': 'No poder retener ningún líquido durante un día',
  'Take small sips, often. Eat plain food as soon as you feel like it.':
    'Beba a sorbos pequeños y frecuentes. Coma cosas sencillas en cuanto tenga ganas.',
  'It is usually over in one to three days': 'Suele terminar en uno a tres días',
  'The gut can stay sensitive for a week.': 'El intestino puede seguir sensible durante una semana.',

  Constipation: 'Estreñimiento',
  'Constipation means hard or rare stools that are difficult to pass. It is very common.':
    'El estreñimiento son heces duras o poco frecuentes que cuesta evacuar. Es muy común.',
  'Too little fiber, water or movement is the usual cause. Travel and some medications can bring it on too.':
    'La causa habitual es poca fibra, poca agua o poco movimiento. También pueden causarlo los viajes y algunos medicamentos.',
  'Severe pain with vomiting': 'Dolor muy fuerte con vómitos',
  'Blood in the stool': 'Sangre en las heces',
  'Losing weight without trying': 'Bajar de peso sin proponérselo',
  'Add fruit, vegetables and whole grains, drink more water, and take a daily walk.':
    'Coma más fruta, verdura y cereales integrales, beba más agua y camine todos los días.',
  'It usually eases within days': 'Suele mejorar en unos días',
  'Keeping up the new habits stops it from returning.': 'Mantener los nuevos hábitos evita que vuelva.',

  Appendicitis: 'Apendicitis',
  'Appendicitis is an inflammation of the appendix. It is uncommon, and needs care within hours.':
    'La apendicitis es una inflamación del apéndice. Es poco común y necesita atención en pocas horas.',
  'The pain often begins at the navel, moves to the lower right, and is worse with walking or coughing. Treated in time, it heals fully.':
    'El dolor suele empezar en el ombligo, pasa a la parte baja derecha y empeora al caminar o toser. Si se trata a tiempo, se cura del todo.',

  Pregnancy: 'Embarazo',
  'Early pregnancy can bring nausea, tiredness and mild cramps, even before a period is missed.':
    'El comienzo del embarazo puede traer náuseas, cansancio y cólicos leves, incluso antes de que falte una regla.',
  'A home test gives a quick, private answer. **Strong pain on one side, bleeding or faintness needs care at once.**':
    'Una prueba casera da una respuesta rápida y privada. **Un dolor fuerte en un lado, un sangrado o un desmayo necesitan atención inmediata.**',

  'Middle ear infection': 'Infección del oído medio',
  'In a middle ear infection, fluid behind the eardrum becomes infected, often after a cold.':
    'En la infección del oído medio se infecta el líquido detrás del tímpano, muchas veces después de un resfriado.',
  'Most children have had one by the age of three, because their ears drain less well. Many clear up without antibiotics.':
    'La mayoría de los niños ha tenido una antes de los tres años, porque sus oídos drenan peor. Muchas se curan sin antibióticos.',
  'Redness or swelling behind the ear': 'Enrojecimiento o hinchazón detrás de la oreja',
  'Fluid or blood from the ear': 'Líquido o sangre que sale del oído',
  'Any fever in a baby under three months': 'Cualquier fiebre en un bebé de menos de tres meses',
  'Pain relief comes first. A clinician may wait two or three days before giving an antibiotic.':
    'Lo primero es aliviar el dolor. Un profesional puede esperar dos o tres días antes de dar un antibiótico.',
  'The pain eases within three days': 'El dolor se alivia en tres días',
  'Hearing can stay muffled for a few weeks while the fluid drains.':
    'La audición puede seguir apagada unas semanas, mientras sale el líquido.',

  'Swimmer’s ear': 'Oído de nadador',
  'Swimmer’s ear is an infection of the ear canal. It hurts when the outer ear is pulled.':
    'El oído de nadador es una infección del conducto auditivo. Duele al tirar de la oreja.',
  'Trapped water or cotton swabs damage the canal’s thin skin, and germs settle there. It isn’t catching.':
    'El agua atrapada o los hisopos dañan la piel fina del conducto, y allí se instalan los gérmenes. No se contagia.',
  'Redness that spreads to the face or neck': 'Enrojecimiento que se extiende a la cara o al cuello',
  'A fever, above all with diabetes': 'Fiebre, sobre todo si tiene diabetes',
  'Ear drops clear it up. Keep the ear dry, and leave out earbuds and swabs until it has healed.':
    'Se cura con gotas para los oídos. Mantenga el oído seco, y no use audífonos ni hisopos hasta que se cure.',
  'It clears within about a week': 'Se cura más o menos en una semana',
  'The pain should ease after two days of drops.': 'El dolor debe aliviarse después de dos días de gotas.',

  Migraine: 'Migraña',
  'A migraine is a throbbing headache, often on one side, that comes in attacks.':
    'La migraña es un dolor de cabeza pulsátil, a menudo en un solo lado, que viene en ataques.',
  'Missed meals, poor sleep, stress and hormones are common triggers. Some people see flickering lights beforehand.':
    'Saltarse comidas, dormir mal, el estrés y las hormonas son causas comunes de un ataque. Algunas personas ven antes luces que parpadean.',
  'A sudden headache, the worst ever': 'Un dolor de cabeza repentino, el peor de su vida',
  'Weakness, numbness or slurred speech': 'Debilidad, adormecimiento o dificultad para hablar',
  'A fever with a stiff neck': 'Fiebre con rigidez en el cuello',
  'Lie down in a dark room, and take your medication at the first sign if a doctor has chosen one. A diary helps to find your triggers.':
    'Acuéstese en un cuarto oscuro y, si un médico le eligió un medicamento, tómelo a la primera señal. Un diario ayuda a encontrar qué provoca los ataques.',
  'An attack lasts from four hours to three days': 'Un ataque dura de cuatro horas a tres días',
  'If you have more than four a month, ask about prevention.':
    'Si tiene más de cuatro al mes, pregunte cómo prevenirlos.',

  'Tension headache': 'Dolor de cabeza por tensión',
  'A tension headache feels like a tight band around the head. It is the most common kind, and harmless.':
    'El dolor de cabeza por tensión se siente como una banda apretada. Es el tipo más común y no es peligroso.',
  'Stress, long hours at a screen and tight neck muscles bring it on. Unlike a migraine, it doesn’t get worse with movement.':
    'Lo causan el estrés, muchas horas frente a una pantalla y la tensión en el cuello. A diferencia de la migraña, no empeora con el movimiento.',
  'A headache after a blow to the head': 'Dolor de cabeza después de un golpe en la cabeza',
  'Changes in sight or speech': 'Cambios en la vista o al hablar',
  'Water, a walk and warmth on the neck often do. Take painkillers on no more than two days a week.':
    'A menudo bastan agua, un paseo y calor en el cuello. No tome analgésicos más de dos días por semana.',
  'It usually passes within hours': 'Suele pasar en unas horas',
  'Regular sleep and breaks make it rarer.': 'Dormir a horas fijas y hacer pausas lo hace menos frecuente.',

  'Lack of sleep': 'Falta de sueño',
  'Too little sleep affects the whole body, and often shows as headaches and low energy.':
    'Dormir poco afecta a todo el cuerpo, y suele notarse como dolor de cabeza y falta de energía.',
  'Most adults need seven to nine hours, and children more. Loud snoring with pauses is worth telling a clinician about.':
    'La mayoría de los adultos necesita de siete a nueve horas, y los niños más. Si ronca fuerte y con pausas, conviene decírselo a un profesional.',
  'Nodding off while driving': 'Quedarse dormido al manejar',
  'Pauses in breathing during sleep': 'Pausas en la respiración al dormir',
  'Get up at the same time every day. Avoid caffeine after noon, and screens in the last hour before bed.':
    'Levántese todos los días a la misma hora. Evite la cafeína después del mediodía y las pantallas en la última hora antes de acostarse.',
  'A few good nights make a difference': 'Unas buenas noches ya se notan',
  'A new rhythm takes about two weeks to settle.': 'Un ritmo nuevo tarda unas dos semanas en establecerse.',

  Stress: 'Estrés',
  'Lasting stress keeps the body on alert. The aches and the tiredness that it causes are real.':
    'El estrés prolongado mantiene el cuerpo en alerta. Los dolores y el cansancio que causa son reales.',
  'It is a normal response to heavy demands, and not a weakness. Help makes a difference, and it is never too early to ask.':
    'Es una respuesta normal a las exigencias, no una debilidad. La ayuda se nota, y nunca es demasiado pronto para pedirla.',
  'Thoughts of harming yourself: call or text 988 at any hour':
    'Pensamientos de hacerse daño: llame al 988 (oprima 2) o envíe AYUDA al 988, a cualquier hora',
  'Chest pain or a racing heart': 'Dolor en el pecho o el corazón acelerado',
  'Daily movement, regular sleep and talking to somebody help most. A few sessions of therapy teach skills that last.':
    'Lo que más ayuda es moverse cada día, dormir a horas fijas y hablar con alguien. Unas sesiones de terapia enseñan recursos que duran.',
  'Everyone has their own pace': 'Cada persona tiene su ritmo',
  'Many feel a change within weeks of easing the load or finding support.':
    'Muchas personas notan un cambio a las pocas semanas de reducir la carga o de encontrar apoyo.',

  'Side effect of a medication': 'Efecto secundario de un medicamento',
  'A side effect is an unwanted reaction to a medication, most often soon after starting it or changing the dose.':
    'Un efecto secundario es una reacción no deseada a un medicamento, casi siempre poco después de empezarlo o de cambiar la dosis.',
  'Many are mild and pass as the body adjusts. For the others there is usually another dose, or another medication.':
    'Muchos son leves y pasan cuando el cuerpo se adapta. Para los demás suele haber otra dosis u otro medicamento.',
  'Swollen lips or tongue, or trouble breathing: call 911':
    'Labios o lengua hinchados, o dificultad para respirar: llame al 911',
  'A rash with blisters or a fever': 'Sarpullido con ampollas o fiebre',
  'Mild ones often fade within two weeks': 'Los leves suelen desaparecer en dos semanas',
  'After a change of medication, most are gone within days.':
    'Después de cambiar de medicamento, la mayoría desaparece en unos días.',

  'Drug interaction': 'Interacción de medicamentos',
  'In a drug interaction, one medication changes how another works.':
    'En una interacción, un medicamento cambia el efecto de otro.',
  'Supplements, alcohol and grapefruit can do the same. A pharmacist can check all that you take in a few minutes.':
    'Los suplementos, el alcohol y la toronja pueden hacer lo mismo. En la farmacia pueden revisar en unos minutos todo lo que toma.',

  'Contact dermatitis': 'Dermatitis de contacto',
  'Contact dermatitis is an itchy rash where the skin has met something that irritates it.':
    'La dermatitis de contacto es un sarpullido que pica donde la piel tocó algo que la irrita.',
  'Soaps, perfumes, nickel and plants such as poison ivy are common causes. It can appear days later, and isn’t catching.':
    'Las causas comunes son jabones, perfumes, níquel y plantas como la hiedra venenosa. Puede aparecer días después y no se contagia.',
  'A rash near the eyes or mouth': 'Sarpullido cerca de los ojos o de la boca',
  'Pus, spreading redness or a fever': 'Pus, enrojecimiento que se extiende o fiebre',
  'Wash the skin and avoid the cause. Cool cloths and an unscented moisturizer calm the itch.':
    'Lave la piel y evite la causa. Los paños frescos y una crema hidratante sin perfume calman la picazón.',
  'It clears within two to four weeks': 'Desaparece en dos a cuatro semanas',
  'The itch fades first, and the color last.': 'Primero se va la picazón, y al final el color.',

  Hives: 'Urticaria',
  'Hives are raised, itchy welts that come and go within hours.':
    'La urticaria son ronchas que pican y que aparecen y desaparecen en pocas horas.',
  'Infections, foods, medications, heat and cold can all set them off. Often no cause is found.':
    'Pueden causarla infecciones, alimentos, medicamentos, el calor o el frío. A menudo no se encuentra la causa.',
  'Swollen lips, tongue or throat: call 911': 'Labios, lengua o garganta hinchados: llame al 911',
  'Wheezing or feeling faint': 'Silbidos al respirar o sensación de desmayo',
  'An antihistamine usually brings quick relief. Loose clothes and cool showers help too.':
    'Un antihistamínico suele aliviar rápido. También ayudan la ropa suelta y las duchas frescas.',
  'They usually fade within a day or two': 'Suele desaparecer en uno o dos días',
  'See a clinician if they keep returning for six weeks.':
    'Consulte a un profesional si siguen apareciendo durante seis semanas.',

  Ringworm: 'Tiña',
  'Ringworm is a fungal infection that forms a scaly ring on the skin. No worm is involved.':
    'La tiña es una infección por hongos que forma un anillo escamoso en la piel.',
  'It passes from people, pets and shared towels. On the scalp it needs tablets instead of a cream.':
    'La contagian personas, mascotas y toallas compartidas. En el cuero cabelludo necesita tabletas en lugar de crema.',
  'Patches on the scalp, with hair loss': 'Manchas en el cuero cabelludo, con pérdida de pelo',
  'Swelling, pus or a fever': 'Hinchazón, pus o fiebre',
  'Apply an antifungal cream a little beyond the ring. Steroid creams make it worse.':
    'Aplique una crema antimicótica un poco más allá del anillo. Las cremas con esteroides la empeoran.',
  'Go on with the cream for a week after the ring is gone.':
    'Siga con la crema una semana después de que desaparezca el anillo.',

  'Lyme disease': 'Enfermedad de Lyme',
  'Lyme disease is an infection that ticks pass on, mostly in the Northeast and the upper Midwest.':
    'La enfermedad de Lyme es una infección que transmiten las garrapatas, sobre todo en el noreste y el norte del Medio Oeste.',
  'A red patch that widens over days is its typical first sign. Many people never notice the bite.':
    'Su primera señal típica es una mancha roja que crece con los días. Muchas personas no notan la picadura.',
  'A drooping face': 'Un lado de la cara caído',
  'A racing or uneven heartbeat': 'Latidos acelerados o irregulares',
  'A severe headache with a stiff neck': 'Dolor de cabeza muy fuerte con rigidez en el cuello',
  '**See a clinician soon.** Two to three weeks of antibiotics cure nearly all early cases.':
    '**Consulte pronto a un profesional.** De dos a tres semanas de antibióticos curan casi todos los casos tempranos.',
  'Most people are well within a month': 'La mayoría se recupera en un mes',
  'Aches and tiredness can take some months to fade.':
    'Los dolores y el cansancio pueden tardar unos meses en desaparecer.',
  'Ofloxacin ear drops 0.3%': 'Ofloxacin 0.3%, gotas para los oídos',

  // Bladder
  'Bacteria have reached the bladder. Passing urine burns, and the urge comes often.':
    'Han llegado bacterias a la vejiga. Orinar arde, y las ganas vienen a menudo.',
  'Most women have it at least once. A sexually transmitted infection can feel the same, so ask for a test if that is possible.':
    'La mayoría de las mujeres la tiene al menos una vez. Una infección de transmisión sexual puede sentirse igual: pida una prueba si eso es posible.',
  'A few days of antibiotics clear it. Drink plenty, and go as soon as you feel the need.':
    'Se cura con unos días de antibiótico. Tome mucho líquido y vaya al baño en cuanto sienta ganas.',
  'Most people feel better within two days': 'La mayoría se siente mejor en dos días',
  'See a clinician again if you don’t, or if it comes back.':
    'Consulte otra vez a un profesional si no es así, o si vuelve.',
  'Yeast infection': 'Infección por hongos',
  'A yeast that lives on the skin has grown too much. It itches, and urine burns where the skin is sore.':
    'Un hongo que vive en la piel ha crecido demasiado. Pica, y la orina arde donde la piel está irritada.',
  'It often follows antibiotics. It is harmless, but other infections can feel alike: the first time, have it looked at.':
    'Aparece a menudo después de un antibiótico. No es grave, pero otras infecciones se sienten parecidas: la primera vez, haga que se lo vean.',
  'Pain in the lower belly': 'Dolor en la parte baja del vientre',
  'Sores or blisters': 'Llagas o ampollas',
  'An antifungal cream from the pharmacy helps within days. Ask first in pregnancy.':
    'Una crema antimicótica de la farmacia ayuda en pocos días. Durante el embarazo, pregunte antes.',
  'It clears up within a week': 'Se quita en una semana',
  'See a clinician if it doesn’t, or if it comes back within two months.':
    'Consulte a un profesional si no es así, o si vuelve antes de dos meses.',
  Urologist: 'Urólogo',
  Gynecologist: 'Ginecólogo',
  'Burning when urinating': 'Ardor al orinar',
  'A sting that lasts until the end.': 'Arde hasta el final.',
  'Frequent urination': 'Ganas frecuentes de orinar',
  'A sudden urge, and only a little comes.': 'Ganas repentinas, y sale poco.',
  'Urine test': 'Análisis de orina',
  'Shows whether there are bacteria, and which antibiotic works.': 'Muestra si hay bacterias y qué antibiótico sirve.',
  'Clears the bladder. Take the whole course, even when you feel better.':
    'Limpia la vejiga. Tómelo hasta el final, aunque ya se sienta mejor.',
  '**Not with kidney disease**, and not late in pregnancy.':
    '**No con una enfermedad de los riñones**, ni al final del embarazo.',
};
