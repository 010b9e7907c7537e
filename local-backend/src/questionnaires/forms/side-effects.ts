import { options, type Questionnaire, yesNo } from '../questionnaire';

export const sideEffects: Questionnaire = {
  type: 'side_effects',
  steps: [
    yesNo('taken', 'Have you taken your medicine every day?'),
    {
      id: 'noticed',
      subtype: 'multi-choice',
      content: 'Have you noticed any of these?',
      options: options({ nausea: 'Nausea', dizziness: 'Dizziness', headache: 'Headache' }),
      none_option: { option_id: 'none', content: 'None of these' },
    },
    {
      id: 'burden',
      subtype: 'single-choice',
      content: 'How much does it bother you?',
      options: options({ little: 'A little', much: 'A lot', stopped: 'So much that I stopped' }),
      askIf: ({ noticed }) => String(noticed) !== 'none',
    },
  ],
};
