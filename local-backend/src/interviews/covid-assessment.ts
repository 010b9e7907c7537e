import { handOverSteps } from './complaint';
import { covidResult, covidSteps } from './covid';
import { NEWBORN_FEVER } from './interviewer';
import type { Script } from './script';
import { emergencyStep, urgentStep } from './urgent-signs';

/** The COVID-19 assessment as a chat of its own. The app starts it as the subject "protocol", or from the search. */
export const covidAssessment: Script = {
  name: 'corona',
  steps: [
    {
      id: 'covid_urgent',
      when: [NEWBORN_FEVER],
      tell: (interview) => [covidResult(interview, 'emergency')],
    },
    emergencyStep({ signs: [NEWBORN_FEVER] }),
    urgentStep,
    ...covidSteps(),
    ...handOverSteps,
  ],
};
