/*
 * Defines two offers that the patient answers with a button. `say` puts the offer into the chat
 * with the value that accepting it stands for, and `hear` turns the answer into the clinician's
 * reply.
 */
import { told } from '../../../chats/wording';
import { offer, type Sendable, words } from '../../../clinician/sendable';
import { script } from './lines';

export const visitRegistration: Sendable = {
  name: 'visit-registration',
  label: 'Registration for a visit',
  say: (chat) =>
    offer(chat, told(chat, script.register), {
      value: 'registered',
      display: 'Register for the visit',
      valueHandler: { type: 'pass-through-dialog', data: 'pre_visit_prep', metadata: { isBhChat: false } },
    }),
  // Any answer but `registered`, even one without data, counts as “not now”.
  hear: (_, answer) => [
    words(
      Object(answer.data).value === 'registered'
        ? 'Thank you, you are registered. I’ll look through what you gave me.'
        : 'Of course. Ask me whenever you would like to register.',
    ),
  ],
};

export const historySyncPreparation: Sendable = {
  name: 'history-sync-preparation',
  label: 'Identity check before records are fetched',
  say: (chat) =>
    offer(chat, told(chat, script.hospital), {
      value: true,
      display: 'Confirm my identity',
      valueHandler: { type: 'value-override-wizard', data: { subtype: 'launch-medical-history-sync' } },
    }),
  hear(_, answer) {
    // `Object` turns null or undefined into an empty object, so taking it apart cannot throw; such
    // an answer ends as not confirmed.
    const { value, persona_result: isConfirmed } = Object(answer.data);
    // Has to come before the check of the result, or putting it off would be reported as a failed
    // confirmation.
    if (value === 'later') return [words('Of course. We can go on without your records.')];
    return [
      words(
        isConfirmed
          ? 'Thank you, your identity is confirmed. I can ask for your records now.'
          : 'Your identity could not be confirmed, so we go on without your records.',
      ),
    ];
  },
};
