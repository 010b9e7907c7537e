/** Notes, tasks and orders of the care plan, and the documents that belong to it. */
export const carePlan = {
  Notes: 'Notas',
  Tasks: 'Tareas',
  'Pick up your prescription': 'Recoja su receta',
  'Bring a photo ID for your {{medication}}.': 'Lleve una identificación con foto para recoger: {{medication}}.',
  Medication: 'Medicamentos',
  'Go to an emergency room now': 'Vaya ahora a una sala de emergencias',
  'I’ve renewed {{medications}}.': 'He renovado: {{medications}}.',
  'You already get {{medication}} by mail.': 'Ya recibe {{medication}} por correo.',
  'A clinician is already reviewing your request for {{medication}}.':
    'Un profesional ya está revisando su solicitud de {{medication}}.',
  '{{medication}} was prescribed today: {{quantity}}.': 'Hoy se recetó {{medication}}: {{quantity}}.',
  '{{medication}} was prescribed less than two weeks ago: {{quantity}}.':
    'Hace menos de dos semanas se recetó {{medication}}: {{quantity}}.',
  'I’ve renewed {{medications}}. You can pick it up at {{pharmacy}}.':
    'He renovado: {{medications}}. Puede recogerlo en {{pharmacy}}.',
  'Before I can renew {{medications}}, we need to talk. Please press “Chat now” when you have time.':
    'Antes de renovar {{medications}} tenemos que hablar. Toque “Chatear ahora” cuando tenga un momento.',
  'Yes, exactly': 'Sí, exactamente',
  'No, another dose': 'No, otra dosis',
  '**{{medication}}:** {{instructions}}': '**{{medication}}:** {{instructions}}',
  'Which medication is it, and how much of it do you take?': '¿Qué medicamento es y cuánto toma?',
  'I can’t renew {{medications}} from here, but {{name}} can. Please call them today, and ask how to go on until you have it.':
    'No puedo renovar {{medications}} desde aquí, pero {{name}} sí. Llámele hoy y pregunte cómo seguir hasta que lo tenga.',
  'You get the {{price}} for the review back.': 'Le devolvemos los {{price}} de la revisión.',
  'You get the {{price}} for the visit back.': 'Le devolvemos los {{price}} de la consulta.',
  'We no longer hold the {{price}} for the visit on your card.':
    'Ya no retenemos en su tarjeta los {{price}} de la consulta.',
  'Waiting for you there: {{medications}}.': 'Allí le esperan: {{medications}}.',
  'Have the tests done': 'Hacer los análisis',
  'Book the {{examination}}': 'Haga una cita: {{examination}}',
  'See a specialist: {{specialist}}': 'Consulte a un especialista: {{specialist}}',
  Visits: 'Consultas',
  'Care at home': 'Cuidados en casa',
  'At home': 'En casa',
  Exercise: 'Ejercicio',
  'Day {{day}}: do your exercises': 'Día {{day}}: haga sus ejercicios',
  'Ten minutes are enough.': 'Bastan diez minutos.',

  '1 bottle': '1 frasco',
  '{{number}} capsules': '{{number}} cápsulas',
  '{{number}} tablets': '{{number}} tabletas',
  'One capsule twice a day with food, for five days.': 'Una cápsula dos veces al día con comida, durante cinco días.',
  'One capsule twice a day for ten days.': 'Una cápsula dos veces al día durante diez días.',
  '{{number}} mL twice a day for ten days.': '{{number}} mL dos veces al día durante diez días.',
  'One tablet every morning.': 'Una tableta cada mañana.',
  'One tablet a day.': 'Una tableta al día.',
  'One tablet at night.': 'Una tableta por la noche.',
  'One capsule before breakfast.': 'Una cápsula antes del desayuno.',
  'Ten drops in the ear once a day for a week.': 'Diez gotas en el oído una vez al día durante una semana.',
  'Five drops in the ear once a day for a week.': 'Cinco gotas en el oído una vez al día durante una semana.',
  'One tablet at the first sign of an attack.': 'Una tableta a la primera señal de un ataque.',

  'Your blood pressure was 150 / 95. Less salt will help.':
    'Su presión arterial fue de 150 / 95. Ayudará comer con menos sal.',
  'Measure your blood pressure every morning and write it down.':
    'Mídase la presión arterial todas las mañanas y anótela.',
  'Sit still for five minutes first.': 'Antes, permanezca sentado y quieto durante cinco minutos.',
  'Keep your arm at the height of your heart.': 'Mantenga el brazo a la altura del corazón.',
  'Take one tablet every morning.': 'Tome una tableta cada mañana.',
  'Take one tablet every morning, with or without food.': 'Tome una tableta cada mañana, con o sin comida.',
  'Lipid panel': 'Perfil de lípidos',
  'Shows the fats in your blood. Don’t eat for eight hours before the test.':
    'Muestra las grasas en la sangre. No coma durante las ocho horas anteriores al análisis.',
  'Your medication can raise it.': 'Su medicamento puede aumentarlo.',
  'Kidney function': 'Función renal',
  'High blood pressure can harm the kidneys.': 'La presión arterial alta puede dañar los riñones.',
  'Blood count': 'Recuento sanguíneo',
  'Shows whether you have an infection or too little iron.': 'Muestra si tiene una infección o poco hierro.',
  'Walk half an hour a day': 'Camine media hora al día',
  'Five days a week. Two walks of fifteen minutes are just as good.':
    'Cinco días por semana. Dos paseos de quince minutos también valen.',
  'Bring your readings to your visit': 'Lleve sus mediciones a la consulta',
  'Have your blood drawn': 'Hágase la extracción de sangre',
  'Skip breakfast before the test': 'No desayune antes del análisis',
  'Buy a cuff for the upper arm': 'Compre un tensiómetro de brazo',

  'Date: {{date}}': 'Fecha: {{date}}',
  'Patient: {{name}}': 'Paciente: {{name}}',
  'Ordered by {{name}}, MD': 'Pedido por {{name}}, MD',
  'For {{laboratory}}': 'Para {{laboratory}}',
  'Lab order': 'Orden de laboratorio',
  'Lab result': 'Resultado de laboratorio',
  '{{test}}: within the normal range': '{{test}}: dentro del rango normal',
  '{{test}}: positive': '{{test}}: positivo',
  'It confirms what was found: go on as your care plan says.':
    'Confirma lo que se encontró: siga como dice su plan de atención.',
  'It shows no cause. If it doesn’t get better, ask your regular doctor’s office.':
    'No muestra ninguna causa. Si no mejora, pregunte en el consultorio de su médico habitual.',
  'Imaging order': 'Orden de estudio por imágenes',
  Referral: 'Derivación',
};
