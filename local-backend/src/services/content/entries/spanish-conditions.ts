import type { ConditionCode } from '../../../interviews/conditions';

/** The name of each condition, and what stands under it in a diagnosis. */
export const spanishConditions: Record<ConditionCode, { name: string; secCard: string }> = {
  acid_reflux: {
    name: 'Reflujo ácido',
    secCard: 'En el reflujo, el ácido del estómago sube al esófago. Arde y puede causar una tos persistente.',
  },
  acute_bronchitis: {
    name: 'Bronquitis aguda',
    secCard: 'La bronquitis aguda es una inflamación de los bronquios, con una tos que suele seguir a un resfriado.',
  },
  appendicitis: {
    name: 'Apendicitis',
    secCard: 'La apendicitis es una inflamación del apéndice. Es poco común y necesita atención en pocas horas.',
  },
  common_cold: {
    name: 'Resfriado común',
    secCard: 'El resfriado es una infección leve de la nariz y la garganta. Lo causa un virus y se cura solo.',
  },
  constipation: {
    name: 'Estreñimiento',
    secCard: 'El estreñimiento son heces duras o poco frecuentes que cuesta evacuar. Es muy común.',
  },
  contact_dermatitis: {
    name: 'Dermatitis de contacto',
    secCard: 'La dermatitis de contacto es un sarpullido que pica donde la piel tocó algo que la irrita.',
  },
  covid_19: {
    name: 'COVID-19',
    secCard:
      'El COVID-19 es una infección viral de las vías respiratorias. En la mayoría se parece a un resfriado o a la gripe.',
  },
  drug_interaction: {
    name: 'Interacción de medicamentos',
    secCard: 'En una interacción, un medicamento cambia el efecto de otro.',
  },
  flu: {
    name: 'Gripe',
    secCard: 'La gripe es una infección viral que aparece en pocas horas, con fiebre, dolores y agotamiento.',
  },
  gastritis: {
    name: 'Gastritis',
    secCard: 'La gastritis es una irritación del revestimiento del estómago, con dolor en la parte alta del vientre.',
  },
  hives: {
    name: 'Urticaria',
    secCard: 'La urticaria son ronchas que pican y que aparecen y desaparecen en pocas horas.',
  },
  lack_of_sleep: {
    name: 'Falta de sueño',
    secCard: 'Dormir poco afecta a todo el cuerpo, y suele notarse como dolor de cabeza y falta de energía.',
  },
  lyme_disease: {
    name: 'Enfermedad de Lyme',
    secCard:
      'La enfermedad de Lyme es una infección que transmiten las garrapatas, sobre todo en el noreste y el norte del Medio Oeste.',
  },
  medication_side_effect: {
    name: 'Efecto secundario de un medicamento',
    secCard:
      'Un efecto secundario es una reacción no deseada a un medicamento, casi siempre poco después de empezarlo o de cambiar la dosis.',
  },
  middle_ear_infection: {
    name: 'Infección del oído medio',
    secCard:
      'En la infección del oído medio se infecta el líquido detrás del tímpano, muchas veces después de un resfriado.',
  },
  migraine: {
    name: 'Migraña',
    secCard: 'La migraña es un dolor de cabeza pulsátil, a menudo en un solo lado, que viene en ataques.',
  },
  mononucleosis: {
    name: 'Mononucleosis',
    secCard: 'La mononucleosis es una infección viral con mucho dolor de garganta y un cansancio profundo.',
  },
  muscle_strain: {
    name: 'Distensión muscular',
    secCard: 'Una distensión es un músculo estirado en exceso, a menudo al levantar peso o por un giro brusco.',
  },
  pneumonia: {
    name: 'Neumonía',
    secCard:
      'La neumonía es una infección de los pulmones. Necesita atención médica y suele responder bien al tratamiento.',
  },
  poor_posture: {
    name: 'Tensión por la postura',
    secCard: 'Mantener una posición durante horas cansa los músculos de la espalda y del cuello hasta que duelen.',
  },
  pregnancy: {
    name: 'Embarazo',
    secCard:
      'El comienzo del embarazo puede traer náuseas, cansancio y cólicos leves, incluso antes de que falte una regla.',
  },
  ringworm: {
    name: 'Tiña',
    secCard: 'La tiña es una infección por hongos que forma un anillo escamoso en la piel.',
  },
  sciatica: {
    name: 'Ciática',
    secCard: 'La ciática es un dolor que baja de la espalda baja por una pierna, a lo largo de un nervio irritado.',
  },
  seasonal_allergy: {
    name: 'Alergia estacional',
    secCard: 'La alergia estacional es una reacción exagerada del cuerpo al polen del aire.',
  },
  stomach_flu: {
    name: 'Gastroenteritis',
    secCard: 'La gastroenteritis es una infección del intestino, con vómitos y diarrea repentinos.',
  },
  strep_throat: {
    name: 'Faringitis estreptocócica',
    secCard:
      'La faringitis estreptocócica es una infección bacteriana de la garganta y las amígdalas. Empieza de repente, casi siempre sin tos.',
  },
  stress: {
    name: 'Estrés',
    secCard: 'El estrés prolongado mantiene el cuerpo en alerta. Los dolores y el cansancio que causa son reales.',
  },
  swimmers_ear: {
    name: 'Oído de nadador',
    secCard: 'El oído de nadador es una infección del conducto auditivo. Duele al tirar de la oreja.',
  },
  tension_headache: {
    name: 'Dolor de cabeza por tensión',
    secCard:
      'El dolor de cabeza por tensión se siente como una banda apretada. Es el tipo más común y no es peligroso.',
  },
  tonsil_abscess: {
    name: 'Absceso de una amígdala',
    secCard: 'Es una bolsa de pus junto a una amígdala. Es poco común y necesita tratamiento el mismo día.',
  },
  viral_infection: {
    name: 'Infección viral',
    secCard: 'Muchos virus comunes causan unos días de malestar. El cuerpo los elimina por sí solo.',
  },
};
