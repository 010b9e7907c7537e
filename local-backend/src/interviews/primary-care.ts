import { introPage, pageToRead, secondWelcomePage } from './pages';
import { buttons } from './questions/choices';
import { state } from './questions/inputs';
import { type Script, tells } from './script';

/** Opens a member's primary-care chat, which then stays with their care team. */
export const primaryCare: Script = {
  name: 'primary_care',
  isForHolder: true,
  steps: [
    { id: 'welcome', question: pageToRead(() => [secondWelcomePage()]) },
    { id: 'greeting', tell: tells('Welcome to primary care, {{name}}.') },
    {
      id: 'reason',
      question: buttons('What would you like to begin with?', {
        check_up: 'A check-up',
        condition: 'A long-term condition',
        refill: 'A refill',
      }),
    },
    { id: 'intro', question: pageToRead(() => [introPage()]) },
    {
      id: 'last_visit',
      question: buttons('When did you last see a doctor?', {
        this_year: 'Within a year',
        earlier: 'Longer ago',
        not_sure: 'I’m not sure',
      }),
    },
    { id: 'state', question: state('Which state do you live in? Clinicians are licensed by state.') },
    { id: 'hand_over', tell: tells('Thank you. I’m passing your answers on to your care team.'), handsOver: true },
  ],
};
