/*
 * Makes three messages that ask for a look at parts of the medical history, and thanks for the
 * answer. One function builds them from a name, a line of wording and the sections to show. The
 * social questions are put together once, on loading, while wording and sections are settled for
 * the chat when the message is sent.
 */
import type { SocialQuestion } from '#/wire/src/medical-history';
import type { MedicalHistoryMessage, MedicalHistorySummary } from '#/wire/src/messages/medical-history';
import { say } from '../../../chats/say';
import { isAboutChild, type Line, told } from '../../../chats/wording';
import { type Sendable, words } from '../../../clinician/sendable';
import { script } from './lines';

/**
 * The property name is repeated as the first argument, from which the question gets its key and
 * its button ids.
 */
const observations = {
  tobacco: habit('tobacco', 'Tobacco', 'Do you smoke or use tobacco?', [
    'Never',
    'I used to',
    'Some days',
    'Every day',
  ]),
  alcohol: habit('alcohol', 'Alcohol', 'How often do you drink alcohol?', ['Never', 'Monthly', 'Weekly', 'Most days']),
};

export const medicalHistory = review(
  { name: 'medical-history', label: 'Review of the medical history' },
  script.lookOver,
  { sections: ['conditions', 'medications', 'allergies'], sectionsData: { is_unified: true } },
);

/**
 * In a child's chat this leaves procedures and family_histories. The questions still travel in
 * sectionsData, but the section that names them is gone.
 */
export const backgroundHistory = review(
  { name: 'background-history', label: 'Surgeries, family and substance use' },
  script.background,
  { sections: ['procedures', 'family_histories', 'observations'], sectionsData: { observations } },
);

export const allergyCheck = review({ name: 'allergy-check', label: 'Review of the allergies' }, script.allergies, {
  sections: ['allergies'],
});

function review(
  names: Pick<Sendable, 'name' | 'label'>,
  line: Line,
  data: NonNullable<MedicalHistoryMessage['data']>,
): Sendable {
  return {
    ...names,
    // The filter makes a new list, so the sections given to review stay whole for the next chat.
    say(chat) {
      // A child isn't asked about tobacco and alcohol.
      const sections = data.sections?.filter((section) => section !== 'observations' || !isAboutChild(chat));
      return [
        words(told(chat, line)),
        say({ type: 'medical_history', case_id: chat.caseId, data: { ...data, sections } }),
      ];
    },
    hear(_, answer) {
      // An answer without data or changes counts as nothing added. One section with an added count
      // above zero is enough for the other reply; further kinds of change aren't looked at.
      const { changes = {} }: Partial<MedicalHistorySummary> = Object(answer.data);
      const hasAdded = Object.values(changes).some(({ added }) => added > 0);
      const thanks = hasAdded ? 'Thank you, I can see what you added.' : 'Thank you for looking it over.';
      return [words(thanks)];
    },
  };
}

/**
 * The place of a label makes its id: "Some days" is the third for tobacco and becomes tobacco-2.
 * Moving labels around therefore changes what an id stands for, in new answers as against stored
 * ones.
 */
function habit(key: string, title: string, subtitle: string, labels: string[]): SocialQuestion {
  const buttons = labels.map((label, index) => {
    const id = `${key}-${index}`;
    return { id, label, value: { code: id, display: label } };
  });
  const question = { subtitle, buttons, meta: { key, category: 'social-history' } };
  return { title, actionTitle: 'Choose', missingLabel: 'Not answered yet', question };
}
