/*
 * Offers the wizard for the medical history and answers according to what the member chose. The
 * value "done" ties both halves together: it is put into the option on sending and looked for in
 * the answer, so it has to be the same in both places.
 */
import { offer, type Sendable, words } from '../../../clinician/sendable';

const INVITATION =
  'Could you fill in the medical history? Medications, allergies and past care help me to advise safely.';

/** The first option is answered only when the wizard has been walked to its end. */
export const historyWizard: Sendable = {
  name: 'history-wizard',
  label: 'Form: the whole medical history, step by step',
  say: (chat) =>
    offer(chat, INVITATION, {
      value: 'done',
      display: 'Fill in the history',
      valueHandler: { type: 'pass-through-dialog', data: 'medicalHistoryWizard' },
    }),
  hear(_, answer) {
    // Any other answer, even one without data, gets the reply for putting it off.
    const isDone = Object(answer.data).value === 'done';
    const text = isDone
      ? 'Thank you, I can see the history now.'
      : 'Of course. Ask me whenever you would like to fill it in.';
    return [words(text)];
  },
};
