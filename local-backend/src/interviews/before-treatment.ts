import { buttons, yesNo } from './questions/choices';
import { type Script, tells } from './script';

/** The questionnaire that a clinician sends, answered in a chat of its own. */
export const beforeTreatment: Script = {
  name: 'before_treatment',
  steps: [
    {
      id: 'allergy',
      question: yesNo({
        adult: 'Have you ever had an allergic reaction to a medication?',
        child: 'Has {{name}} ever had an allergic reaction to a medication?',
      }),
    },
    { id: 'antibiotics', question: yesNo('Were any antibiotics taken in the last three months?') },
    {
      id: 'form',
      question: buttons('Which is easier to take?', {
        tablets: 'Tablets',
        liquid: 'A liquid',
        either: 'Either is fine',
      }),
    },
    { id: 'thanks', tell: tells('Thank you, that’s all. Your clinician has your answers, and you can close this.') },
  ],
};
