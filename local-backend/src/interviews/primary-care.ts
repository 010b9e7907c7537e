import { pageToRead, secondWelcomePage } from './pages';
import { reasonChoice } from './questions/reason-choice';
import { OTHER_CONDITION } from './requests';
import { factValue, type Script } from './script';

/** Opens the chat of a member who lives with a condition. The interview on what is chosen takes over. */
export const primaryCare: Script = {
  name: 'primary_care',
  isForHolder: true,
  steps: [
    { id: 'welcome', question: pageToRead(() => [secondWelcomePage()]) },
    {
      id: 'reason',
      question: reasonChoice('What is it about?', () => [
        { code: 'high_blood_pressure', name: 'High blood pressure' },
        { code: 'type_2_diabetes', name: 'Type 2 diabetes' },
        { code: 'asthma', name: 'Asthma' },
        { code: OTHER_CONDITION, name: 'Another condition' },
        { code: 'check_up', name: 'A check-up' },
        { code: 'prescription_refill', name: 'A refill' },
      ]),
      saves: 'reason',
    },
  ],
  goesOnWith: (facts) => factValue(facts, 'reason'),
};
