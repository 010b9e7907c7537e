/** Every condition that an interview can end in. The content service has an entry for each. */
export const conditionNames = {
  acid_reflux: 'Acid reflux',
  acute_bronchitis: 'Acute bronchitis',
  common_cold: 'Common cold',
  constipation: 'Constipation',
  contact_dermatitis: 'Contact dermatitis',
  drug_interaction: 'Drug interaction',
  flu: 'Flu',
  gastritis: 'Gastritis',
  hives: 'Hives',
  lack_of_sleep: 'Lack of sleep',
  medication_side_effect: 'Side effect of a medication',
  middle_ear_infection: 'Middle ear infection',
  mononucleosis: 'Mononucleosis',
  muscle_strain: 'Muscle strain',
  pneumonia: 'Pneumonia',
  poor_posture: 'Strain from posture',
  ringworm: 'Ringworm',
  sciatica: 'Sciatica',
  seasonal_allergy: 'Seasonal allergy',
  stomach_flu: 'Stomach flu',
  strep_throat: 'Strep throat',
  stress: 'Stress',
  swimmers_ear: 'Swimmer’s ear',
  viral_infection: 'Viral infection',
} as const;

export type ConditionCode = keyof typeof conditionNames;
