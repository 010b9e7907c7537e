import { anxietyItems, crisisPage, depressionItems } from '../mood-items';
import { type Questionnaire, yesNo } from '../questionnaire';

export const moodReassessment: Questionnaire = {
  type: 'bh_reassessment',
  isForAdults: true,
  steps: [
    yesNo('troubled', 'Has your medication given you any trouble?'),
    { id: 'trouble', subtype: 'free-text', content: 'What have you noticed?', askIf: ({ troubled }) => !!troubled },
    ...depressionItems,
    crisisPage,
    ...anxietyItems,
  ],
};
