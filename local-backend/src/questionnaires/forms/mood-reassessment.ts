import { MEDICINE_CHECK, medicineCheckStep } from '../medicine-check-step';
import { anxietyItems, crisisPage, depressionItems } from '../mood-items';
import type { Questionnaire } from '../questionnaire';

export const moodReassessment: Questionnaire = {
  type: 'bh_reassessment',
  isForAdults: true,
  steps: [
    medicineCheckStep,
    {
      id: 'trouble',
      subtype: 'free-text',
      content: 'What have you noticed?',
      askIf: (answers) => answers[MEDICINE_CHECK] === true,
    },
    ...depressionItems,
    crisisPage,
    ...anxietyItems,
  ],
};
