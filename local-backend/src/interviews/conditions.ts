/** Every condition that an interview can end in. The content service has an entry for each. */
export const conditionNames = {
  acute_bronchitis: 'Acute bronchitis',
  common_cold: 'Common cold',
  drug_interaction: 'Drug interaction',
  flu: 'Flu',
  lack_of_sleep: 'Lack of sleep',
  medication_side_effect: 'Side effect of a medication',
  mononucleosis: 'Mononucleosis',
  pneumonia: 'Pneumonia',
  seasonal_allergy: 'Seasonal allergy',
  strep_throat: 'Strep throat',
  stress: 'Stress',
  viral_infection: 'Viral infection',
} as const;

export type ConditionCode = keyof typeof conditionNames;
