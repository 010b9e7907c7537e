import { options, page, picture, type Questionnaire, thanks, yesNo } from '../questionnaire';

export const habits: Questionnaire = {
  type: 'habits',
  isForAdults: true,
  steps: [
    page('intro', {
      subtype: 'intro',
      layout: 'bullets',
      image: picture('check_up_scene'),
      content: 'Sleep and habits',
      bullets: ['It takes about **two minutes**.', 'You can leave, and go on later.', 'There are no wrong answers.'],
      cta: { text: 'Let’s begin', action: 'continue' },
    }),
    {
      id: 'sleep',
      subtype: 'single-choice',
      display_type: 'dropdown',
      content: 'How long do you sleep on most nights?',
      placeholder: 'Choose',
      options: options({ short: 'Under 6 hours', middle: '6–8 hours', long: 'Over 8 hours' }),
    },
    {
      id: 'pauses',
      subtype: 'yes-no-notsure',
      content: 'Does your breathing pause while you sleep?',
      options: options({ yes: 'Yes', no: 'No', unsure: 'I’m not sure' }),
      info: {
        type: 'popup',
        content: 'Pauses can be a sign of **sleep apnea**, which can be treated. Your clinician will ask you more.',
        button: 'Got it',
        show_if_answer_in: ['yes'],
      },
    },
    yesNo('smoker', 'Do you smoke?', {
      info: { type: 'popup', content: 'Smoking changes how fast some medicines are broken down.', button: 'Got it' },
    }),
    { id: 'cigarettes', subtype: 'integer', content: 'How many cigarettes a day?', askIf: ({ smoker }) => !!smoker },
    {
      id: 'drinks',
      subtype: 'multi-choice',
      pre_messages: ['Choose all that apply.'],
      content: 'What do you drink in the evening?',
      options: options({ coffee: 'Coffee or black tea', energy: 'Energy drinks', alcohol: 'Alcohol' }),
      none_option: { option_id: 'none', content: 'None of these' },
      info: {
        type: 'disclaimer',
        content: 'Alcohol doesn’t go well with many medicines. Your clinician will tell you what is safe.',
        show_if_answer_in: ['alcohol'],
      },
    },
    { id: 'comment', subtype: 'free-text', content: 'What would you most like to change?' },
    thanks,
  ],
};
