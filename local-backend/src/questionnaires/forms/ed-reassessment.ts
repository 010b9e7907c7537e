import { options, type Questionnaire, thanks } from '../questionnaire';
import { safetySteps } from './ed-assessment';

export const edReassessment: Questionnaire = {
  type: 'ed_reassessment',
  isForAdults: true,
  steps: [
    {
      id: 'effect',
      subtype: 'single-choice',
      content: 'How well does your treatment work?',
      options: options({
        well: 'Well',
        sometimes: 'Only sometimes',
        hardly: 'Hardly at all',
        untaken: 'I haven’t taken it yet',
      }),
    },
    ...safetySteps,
    thanks,
  ],
};
