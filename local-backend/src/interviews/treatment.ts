import { ChatContentModalSubtypes } from '#/wire/src/messages/chat-content-modal';
import { modal, pageToRead } from './pages';
import { promise } from './promise';
import { buttons, wayOut } from './questions/choices';
import { medicineCheckQuestion } from './questions/medicine-check-question';
import { factValue, type Script, tells } from './script';

/** Known once the member has chosen a treatment outside the chat. */
export const TREATMENT_CHOSEN = 'treatment_chosen';

const ED = 'erectile_dysfunction';

/** Medication by mail: is it safe, and which shall it be? */
export const treatment: Script = {
  name: 'treatment',
  isForHolder: true,
  steps: [
    {
      id: 'unsuited',
      whenAny: ['female', 'child'],
      question: wayOut(
        {
          adult:
            'What can be ordered here is for adult men only. For you, a gynecologist or your regular doctor’s office can tell what helps.',
          child:
            'What can be ordered here is for adult men only. For {{name}}, the pediatrician’s office can tell what helps.',
        },
        'Back to home',
        'go_to_home',
      ),
    },
    {
      id: 'greeting',
      tell: tells('Hello {{name}}. This is common, and it can be treated. Only your clinician sees your answers.'),
    },
    {
      id: 'since',
      question: buttons('How long has it bothered you?', {
        weeks: 'A few weeks',
        months: 'Some months',
        years: 'More than a year',
      }),
    },
    { id: 'check', question: medicineCheckQuestion(), saves: 'medicineAnswer' },
    {
      id: 'in_person',
      when: ['check:yes'],
      tell: tells(
        'Thank you for telling me. Then this treatment may not be safe for you. **Please ask a doctor in person**: your regular doctor’s office, or a urologist.',
      ),
    },
    // It says so once more. Nothing leads from there to an order.
    {
      id: 'rejection',
      when: ['in_person'],
      question: pageToRead(() => [
        modal(ChatContentModalSubtypes.ASSESSMENT_REJECTED, { chief_complaint: ED, enable_assessment_date: null }),
      ]),
    },
    // The member chooses on pages over the chat. The app answers when the order is placed.
    {
      id: 'preferences',
      when: ['check:no'],
      unless: [TREATMENT_CHOSEN],
      question: pageToRead(({ facts }) => [
        modal(ChatContentModalSubtypes.TREATMENT_PREFERENCES, {
          chief_complaint: ED,
          chat_id: factValue(facts, 'chat'),
          chief_case_id: factValue(facts, 'case'),
        }),
      ]),
    },
    {
      id: 'hand_over',
      when: ['check:no'],
      tell: tells('Thank you, we have your order.', promise('by_mail')),
      handsOver: true,
    },
  ],
};
