import { say } from '../chats/say';
import { yesNo } from './questions/choices';
import { type Script, tells } from './script';
import { emergencyStep, urgentStep } from './urgent-signs';

const exclusion = say({
  type: 'exclusion_results',
  content: {
    header_title: 'Where to get care',
    title_text: 'This needs to be seen in person',
    main_content: [
      'A bone that may be broken needs an X-ray, which we can’t take from here. **Please go to an urgent care center today.**',
      '**Until you are seen**',
      '- Keep it still, and raised if you can.\n- Cool it for 20 minutes at a time, with a cloth between ice and skin.\n- Take off rings and watches before it swells.',
      'If it turns numb, cold or blue, [call 911](tel:911).',
    ].join('\n\n'),
    primary_button: 'Find care near me',
    secondary_button: 'Back to home',
    explore_resources_url: '/pages/help/find-care-near-you',
  },
});

/** A complaint that the app can't give care for. */
export const brokenBone: Script = {
  name: 'broken_bone',
  steps: [
    { id: 'greeting', tell: tells('I’m sorry, that must hurt. Two questions before anything else.') },
    emergencyStep({ signs: ['alarm:yes'] }),
    urgentStep,
    { id: 'alarm', question: yesNo('Is the skin over it broken, or is the limb numb, cold or out of shape?') },
    { id: 'excluded', tell: () => [exclusion] },
  ],
};
