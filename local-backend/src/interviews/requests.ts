import { type CareId, careByReason } from '../catalogue/cares';
import { invitation } from './complaint';
import { promise } from './promise';
import { type Script, tells } from './script';

/** What people come for without being ill. They hear at once what is done here about it, and who does the rest. */
const WISHES = ['check_up', 'lab_test', 'referral', 'weight_management', 'birth_control'];

const toScript = (name: string, care: CareId): Script => ({
  name,
  steps: [
    { id: 'not_now', question: invitation(() => promise(care)) },
    { id: 'hand_over', tell: tells('Thank you. I’m passing that on to our clinicians.'), handsOver: true },
  ],
});

/** For whoever has written of something else than an illness. */
export const OTHER_QUESTION = 'other_question';

export const requests: Script[] = [...WISHES, OTHER_QUESTION].map((name) =>
  toScript(name, careByReason[name] ?? 'question'),
);
