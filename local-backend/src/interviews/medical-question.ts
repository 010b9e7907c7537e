import { WHO_HELPS } from '../safety/dangers';
import { handOverSteps } from './complaint';
import { ownWords } from './questions/inputs';
import { type Script, tells } from './script';

/** Takes a question to the clinicians. */
export const medicalQuestion: Script = {
  name: 'medical_question',
  steps: [
    {
      id: 'question',
      question: ownWords({
        adult: 'What would you like to ask, {{name}}? A clinician reads it.',
        child: 'What would you like to ask about {{name}}? A clinician reads it.',
      }),
      saves: 'topic',
    },
    { id: 'help', tell: tells(WHO_HELPS) },
    ...handOverSteps,
  ],
};
