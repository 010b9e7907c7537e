import { handOverSteps } from './complaint';
import { promise } from './promise';
import { ownWords } from './questions/inputs';
import { type Script, tells } from './script';
import { whoHelps } from './urgent-signs';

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
    whoHelps,
    { id: 'promise', tell: tells(promise('question')) },
    ...handOverSteps,
  ],
};
