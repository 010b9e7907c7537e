import { say } from '../chats/say';
import { wayOut, yesNo } from './questions/choices';
import { type Script, tells } from './script';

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
    { id: 'greeting', tell: tells('I’m sorry, that must hurt. One question first.') },
    { id: 'alarm', question: yesNo('Is the skin over it broken, or is the limb numb, cold or out of shape?') },
    {
      id: 'emergency',
      when: ['alarm:yes'],
      question: wayOut('**Please call 911 or go to the nearest emergency room now.**', 'Back to home', 'go_to_home'),
    },
    { id: 'excluded', tell: () => [exclusion] },
  ],
};
