import { anxietyItems, crisisPage, depressionItems } from '../mood-items';
import { page, picture, type Questionnaire } from '../questionnaire';

export const moodAssessment: Questionnaire = {
  type: 'bh_assessment',
  isForAdults: true,
  steps: [
    page('intro', {
      subtype: 'intro',
      layout: 'items',
      content: 'How have you been feeling?',
      items: [
        { icon: picture('depression', 0.5), title: '**Your mood**', subtitle: 'Nine short questions' },
        { icon: picture('anxiety', 0.5), title: '**Your worries**', subtitle: 'Seven more' },
        { icon: picture('care', 0.5), title: '**Your plan**', subtitle: 'Only your care team sees the answers' },
      ],
      cta: { text: 'Let’s begin', action: 'continue' },
    }),
    ...depressionItems,
    crisisPage,
    page('halfway', {
      subtype: 'transition',
      layout: 'stepper',
      image: picture('check_up_scene'),
      content: 'More than half is done',
      steps: ['Your mood', 'Your worries', 'Your scores and your plan'],
      activeStep: 1,
    }),
    ...anxietyItems,
  ],
};
