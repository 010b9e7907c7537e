/** Notes, tasks and orders of the care plan, and the documents that belong to it. */
export const carePlan = {
  'Thank you for talking with me today. Please write here if anything changes, or if a question comes to mind.':
    'Gracias por hablar conmigo hoy. Escriba aquí si algo cambia o si le surge una pregunta.',
  Notes: 'Notas',
  Tasks: 'Tareas',
  'Pick up your prescription': 'Recoja su receta',
  'Bring a photo ID for your {{medication}}.': 'Lleve una identificación con foto para recoger: {{medication}}.',
  Medication: 'Medicamentos',
  'Have the tests done': 'Hacer los análisis',
  'Book the {{examination}}': 'Haga una cita: {{examination}}',
  'See a specialist: {{specialist}}': 'Consulte a un especialista: {{specialist}}',
  Visits: 'Consultas',
  'Care at home': 'Cuidados en casa',
  'At home': 'En casa',
  Exercise: 'Ejercicio',
  'Day {{day}}: do your exercises': 'Día {{day}}: haga sus ejercicios',
  'Ten minutes are enough.': 'Bastan diez minutos.',

  '1 inhaler': '1 inhalador',
  '1 bottle': '1 frasco',
  'for {{number}} days': 'para {{number}} días',
  '{{number}} capsules': '{{number}} cápsulas',
  '{{number}} tablets': '{{number}} tabletas',
  'Two puffs when you wheeze, at most every four hours.':
    'Dos inhalaciones cuando le silbe el pecho, como máximo cada cuatro horas.',
  'One capsule twice a day for ten days.': 'Una cápsula dos veces al día durante diez días.',
  'Two tablets today, then one a day for four days.': 'Dos tabletas hoy y después una al día durante cuatro días.',
  'One tablet at bedtime.': 'Una tableta al acostarse.',
  'One tablet twice a day, with a full glass of water.': 'Una tableta dos veces al día, con un vaso lleno de agua.',
  'Five drops in the ear once a day for a week.': 'Cinco gotas en el oído una vez al día durante una semana.',
  'One tablet when you feel sick, at most every eight hours.':
    'Una tableta cuando tenga náuseas, como máximo cada ocho horas.',
  'One capsule twice a day for five days.': 'Una cápsula dos veces al día durante cinco días.',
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

  'Patient: {{name}}': 'Paciente: {{name}}',
  'Ordered by Nina Patel, MD': 'Pedido por la Dra. Nina Patel',
  'For {{laboratory}}': 'Para {{laboratory}}',
  'Lab order': 'Orden de laboratorio',
  'Lab result': 'Resultado de laboratorio',
  '{{test}}: within the normal range': '{{test}}: dentro del rango normal',
  'Imaging order': 'Orden de estudio por imágenes',
  Referral: 'Derivación',
};
