import { tellOfWaiting } from '../prescribing/send-to-pharmacy';
import { wayOut } from './questions/choices';
import { pharmacyChoice } from './questions/prescriptions';
import { factValue, type Script, tells } from './script';

/** Sends the family's prescriptions elsewhere: those to come, and those that nobody has picked up yet. */
export const changePharmacy: Script = {
  name: 'change_pharmacy',
  isForHolder: true,
  steps: [
    { id: 'pharmacy', question: pharmacyChoice('Where would you like to pick up your prescriptions?') },
    { id: 'unchanged', when: ['pharmacy:later'], tell: tells('All right. Nothing has changed.') },
    {
      id: 'changed',
      unless: ['pharmacy:later'],
      tell: (interview) => {
        const said = [`Done. Your prescriptions go to ${factValue(interview.facts, 'pharmacy')} now.`];
        return tells(...said, ...tellOfWaiting(interview.family.map(({ id }) => id)))(interview);
      },
    },
    { id: 'end', question: wayOut('You’ll find them in your care plan.', 'Back to home', 'go_to_home') },
  ],
};
