import { options, type Questionnaire, thanks, yesNo } from '../questionnaire';

/** For a prescription that is taken over from another practice. */
export const beforeDelivery: Questionnaire = {
  type: 'before_delivery',
  steps: [
    { id: 'born', subtype: 'year-picker', content: 'In which year were you born?' },
    {
      id: 'medicine',
      subtype: 'search',
      content: 'Which medicine do you need?',
      placeholder: 'Which medicine?',
      options: options({
        albuterol: 'Albuterol',
        atorvastatin: 'Atorvastatin',
        levothyroxine: 'Levothyroxine',
        lisinopril: 'Lisinopril',
        metformin: 'Metformin',
        sertraline: 'Sertraline',
      }),
    },
    { id: 'filled', subtype: 'date-picker', content: 'When was it last filled?' },
    {
      id: 'label',
      subtype: 'photo',
      pre_messages: ['This helps us get the dose right.'],
      content: 'Can you show us its label?',
    },
    yesNo('delivery', 'Shall we deliver it to your home?'),
    { id: 'address', subtype: 'address', content: 'Where shall it go?', askIf: ({ delivery }) => !!delivery },
    { id: 'pharmacy', subtype: 'pharmacy', content: 'Where will you pick it up?', askIf: ({ delivery }) => !delivery },
    thanks,
  ],
};
