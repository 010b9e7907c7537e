import type { Line } from '../../../chats/wording';

/** What differs for the parent of a patient, side by side. */
export const script = {
  fewDetails: {
    adult: 'Before I can treat you, I need a few details for the medical record.',
    child: 'Before I can treat {{name}}, I need a few details for the medical record.',
  },
  lookOver: {
    adult: 'Please look over your medical history, and add what is missing.',
    child: 'Please look over {{name}}’s medical history, and add what is missing.',
  },
  background: {
    adult: 'A few questions about your past and your family help me to advise you.',
    child: 'A few questions about {{name}}’s past and family help me to advise you.',
  },
  allergies: {
    adult: 'Before I prescribe anything: are your allergies up to date?',
    child: 'Before I prescribe anything: are {{name}}’s allergies up to date?',
  },
  register: {
    adult: 'Before we meet I need to know who you are, and where your prescriptions should go.',
    child: 'Before we meet I need to know who {{name}} is, and where the prescriptions should go.',
  },
  hospital: {
    adult: 'Your hospital gives me your records once it is sure that it is you who asks.',
    child: '{{name}}’s hospital gives me the records once it is sure that it is you who asks.',
  },
  fetchRecords: {
    adult: 'I’ll get your records from your hospital. It takes a few seconds.',
    child: 'I’ll get {{name}}’s records from the hospital. It takes a few seconds.',
  },
  measure: {
    adult: 'Please measure your blood pressure, after sitting still for five minutes.',
    child: 'Please measure {{name}}’s blood pressure, after five minutes of sitting still.',
  },
  regularClinician: {
    adult: 'This is best looked after by a clinician who sees you regularly.',
    child: 'This is best looked after by a clinician who sees {{name}} regularly.',
  },
  wellnessVisit: {
    adult: 'You are due for your yearly wellness visit.',
    child: '{{name}} is due for a yearly wellness visit.',
  },
  seeAgain: {
    adult: 'I’d like to see you again in two weeks.',
    child: 'I’d like to see {{name}} again in two weeks.',
  },
  notEased: {
    adult: 'Your symptoms have not eased yet. Keep an eye on them for two more days.',
    child: '{{name}}’s symptoms have not eased yet. Keep an eye on them for two more days.',
  },
} as const satisfies Record<string, Line>;

/** Each has its Spanish. */
export type CardSentence = (typeof script)[keyof typeof script]['adult' | 'child'];
