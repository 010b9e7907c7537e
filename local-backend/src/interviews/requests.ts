import { handOverSteps } from './complaint';
import { ownWords } from './questions/inputs';
import { type Script, tells, type Wording } from './script';
import { whoHelps } from './urgent-signs';

export const CHECK_UP = 'check_up';

/** What people come for without being ill. A clinician orders it, or makes a plan with them. */
const WISHES: Record<string, Wording> = {
  lab_test: {
    adult: 'Which test would you like, {{name}}, and what for? A clinician reads it, and orders what makes sense.',
    child: 'Which test would you like for {{name}}, and what for? A clinician reads it, and orders what makes sense.',
  },
  referral: {
    adult: 'Which specialist would you like to see, {{name}}, and what for? A clinician writes the referral.',
    child: 'Which specialist should {{name}} see, and what for? A clinician writes the referral.',
  },
  weight_management: 'What would you like to change? A clinician goes through it with you.',
  birth_control:
    'What would you like to use, or to ask about? A clinician goes through it with you. The morning-after pill shouldn’t wait: pharmacies have it without a prescription.',
};

export const requests: Script[] = [
  ...Object.entries(WISHES).map(([name, prompt]) => ({
    name,
    steps: [{ id: 'wish', question: ownWords(prompt) }, whoHelps, ...handOverSteps],
  })),
  {
    name: CHECK_UP,
    steps: [{ id: 'greeting', tell: tells('Good idea. Let’s find a time for it.') }, ...handOverSteps],
  },
];
