import { handOverSteps } from './complaint';
import { ownWords } from './questions/inputs';
import type { Script } from './script';

/** Takes a question to the clinicians. */
export const medicalQuestion: Script = {
  name: 'medical_question',
  steps: [
    {
      id: 'question',
      question: ownWords({
        adult: 'What would you like to ask, {{name}}? A clinician reads it. In an emergency, call 911.',
        child: 'What would you like to ask about {{name}}? A clinician reads it. In an emergency, call 911.',
      }),
      saves: 'topic',
    },
    ...handOverSteps,
  ],
};
