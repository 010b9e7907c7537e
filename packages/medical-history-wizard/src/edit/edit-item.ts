import type { FamilyInstance, ProfileQuestion } from '#/wire/src/profile';

/** The inputs of the edit step. */
export const EditItem = {
  COMMENT: 'comment',
  DOSAGE: 'dosage',
  START: 'start',
  RELATIVES: 'relatives',
  FREQUENCY: 'frequency',
  FORMS: 'forms',
  DOSAGES: 'dosages',
  VARIANT: 'variant',
  MEDICATION_NAME: 'medicationName',
  FORM: 'form',
  REACTION: 'reaction',
} as const;
export type EditItem = (typeof EditItem)[keyof typeof EditItem];

export type TypedItem = Extract<EditItem, 'comment' | 'dosage' | 'frequency' | 'medicationName' | 'form'>;
export type PickedItem = Extract<EditItem, 'forms' | 'dosages' | 'variant' | 'start' | 'reaction'>;
/** Those that answer a question of the entry. */
export type AnsweredItem = Extract<EditItem, 'start' | 'reaction' | 'comment' | 'frequency' | 'relatives'>;

export function questionFor(entry: FamilyInstance | undefined, kind: AnsweredItem): ProfileQuestion | undefined {
  const questions = entry?.items ?? [];
  // The title is in the member's language.
  const find = (key: string, english: string) =>
    questions.find(({ title, answer_request: request }) => title === english || request?.cdm_params?.key === key);
  if (kind === EditItem.COMMENT) return find('comment', 'Comment:') ?? questions[3];
  if (kind === EditItem.FREQUENCY) return find('dosage', 'Dosage and regimen:') ?? questions[2];
  return questions[0];
}
