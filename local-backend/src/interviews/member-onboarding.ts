import { buttons, wayOut } from './questions/choices';
import { date, otherName } from './questions/inputs';
import type { Asking, Script } from './script';

export const childSteps: Asking[] = [
  { id: 'child_name', question: otherName('Let’s add your child. What’s their first name?') },
  { id: 'child_sex', question: buttons('What sex were they assigned at birth?', { female: 'Female', male: 'Male' }) },
  { id: 'child_dob', question: date('And when were they born?', { isChildBirthDate: true }), saves: 'child' },
];

/** Adds a child to the account. */
export const memberOnboarding: Script = {
  name: 'member_onboarding',
  isForHolder: true,
  steps: [
    ...childSteps,
    // Whoever wanted care for the child is asked next what is wrong.
    {
      id: 'child_added',
      question: wayOut('Thank you. From now on I’ll ask whom a chat is about.', 'Done', 'go_to_home'),
    },
  ],
};
