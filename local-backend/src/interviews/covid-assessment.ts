import { handOverSteps, patientStep } from './complaint';
import { covidSteps } from './covid';
import type { Script } from './script';

/** The COVID-19 assessment as a chat of its own. The app starts it as the subject "protocol", or from the search. */
export const covidAssessment: Script = { name: 'corona', steps: [patientStep, ...covidSteps(), ...handOverSteps] };
