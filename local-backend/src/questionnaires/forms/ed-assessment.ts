import { MEDICINE_CHECK, medicineCheckStep } from '../medicine-check-step';
import { page, picture, type Questionnaire, type Step, thanks, yesNo } from '../questionnaire';

/** Either of these rules the treatment out. */
export const safetySteps: Step[] = [
  yesNo('chest_pain', 'Do you get chest pain during sex, or when you climb stairs?'),
  page(
    'see_doctor',
    {
      subtype: 'rejection',
      layout: 'download',
      image: picture('care_scene'),
      content: 'Please have your heart checked in person today. If your chest hurts now, call 911.',
    },
    { askIf: ({ chest_pain }) => chest_pain === true, isLast: true },
  ),
  medicineCheckStep,
  page(
    'not_safe',
    {
      subtype: 'rejection',
      layout: 'transition',
      image: picture('care_scene'),
      content: 'Then this treatment may not be safe for you. Please ask a doctor in person what helps instead.',
      cta: { text: 'Back to my chats', action: 'navigation', url: 'invalid.zelk.redurivore://?tab=chats' },
    },
    { askIf: (answers) => answers[MEDICINE_CHECK] === true, isLast: true },
  ),
];

export const edAssessment: Questionnaire = {
  type: 'ed_assessment',
  isForAdults: true,
  steps: [...safetySteps, { id: 'pressure', subtype: 'blood-pressure' }, thanks],
};
