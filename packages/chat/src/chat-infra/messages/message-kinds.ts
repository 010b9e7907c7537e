interface Typed {
  type?: string;
}

export const isAttributeMessage = ({ type }: Typed): boolean => type === 'attribute';

export const isTextMessage = ({ type }: Typed): boolean => type === 'text';

/** A diagnosis that a clinician has confirmed. */
export const isDocResultMessage = ({ type }: Typed): boolean => type === 'doctor_diagnosis';

export const isSymptomMessage = ({ type }: Typed): boolean => type === 'symptom';

/** The results of an interview. */
export const isResultsMessage = ({ type }: Typed): boolean => type === 'results';
