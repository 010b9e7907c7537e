import { ChatContentModalSubtypes } from '#/wire/src/messages/chat-content-modal';
import { modal } from './pages';
import { buttons, yesNo } from './questions/choices';
import { factValue, type Question, type Script, tells } from './script';

/** Known once the member has chosen a treatment outside the chat. */
export const TREATMENT_CHOSEN = 'treatment_chosen';

const ED = 'erectile_dysfunction';

/** The member chooses on pages over the chat. The app answers when the order is placed. */
const preferences: Question = {
  ask: ({ facts }) => [
    modal(ChatContentModalSubtypes.TREATMENT_PREFERENCES, {
      chief_complaint: ED,
      chat_id: factValue(facts, 'chat'),
      chief_case_id: factValue(facts, 'case'),
    }),
  ],
  read: () => [],
  samples: () => [{ type: 'answer' }],
};

/** The value is "safe" once the assessment has been taken again and nothing speaks against the treatment. */
const rejection: Question = {
  ask: () => [
    modal(ChatContentModalSubtypes.ASSESSMENT_REJECTED, { chief_complaint: ED, enable_assessment_date: null }),
  ],
  read({ data }) {
    const { nitrates, heart } = Object(Object(data).result);
    return [nitrates === 'no' && heart === 'no' ? 'safe' : 'unsafe'];
  },
  samples: () =>
    ['no', 'yes'].map((given) => ({ type: 'answer', data: { result: { nitrates: given, heart: given } } })),
};

/** Medication by mail: is it safe, and which shall it be? */
export const treatment: Script = {
  name: 'treatment',
  isForHolder: true,
  steps: [
    {
      id: 'unsuited',
      whenAny: ['female', 'child'],
      tell: tells('What can be ordered here is for adult men only. A clinician can tell what helps instead.'),
      handsOver: true,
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
    { id: 'nitrates', question: yesNo('Do you take nitrates for your heart, such as nitroglycerin?') },
    {
      id: 'unsafe',
      when: ['nitrates:yes'],
      tell: tells('Thank you for telling me. With nitrates, this treatment can lower your blood pressure dangerously.'),
    },
    { id: 'rejection', when: ['unsafe'], question: rejection },
    {
      id: 'preferences',
      whenAny: ['nitrates:no', 'rejection:safe'],
      unless: [TREATMENT_CHOSEN],
      question: preferences,
    },
    {
      id: 'hand_over',
      whenAny: ['nitrates:no', 'rejection:safe'],
      tell: tells('Thank you. A clinician now looks at your answers and your order, and writes to you here.'),
      handsOver: true,
    },
    {
      id: 'in_person',
      when: ['rejection:unsafe'],
      tell: tells('Please talk to a doctor in person about what is safe for you.'),
    },
  ],
};
