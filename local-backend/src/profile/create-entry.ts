/*
 * Builds one entry of a family, such as a single condition or allergy, with the questions that can
 * be asked about it. The entry's instance id runs through the whole result: it prefixes the
 * question ids and is repeated in the answer and removal requests, so a later answer or removal
 * can be matched to this entry. Nothing is stored here; the caller puts the result into a group.
 */
import type { FamilyInstance, ProfileQuestion } from '#/wire/src/profile';
import { newId } from '../core/new-id';
import { accounts } from '../people/accounts';
import type { Family } from './families';

/** An entry of a family with its questions, whose ids are like no other's in the profile. */
export function createEntry(
  memberId: string,
  family: Family,
  title: string,
  instanceId = newId(family.family),
): FamilyInstance {
  // `details` is spread last, so whatever a caller passes replaces the defaults above it. With the
  // instance id `conditions-seeded`, the name `start` gives the question id
  // `conditions-seeded-start`.
  const question = (name: string, details: Partial<ProfileQuestion>): ProfileQuestion => ({
    type: 'question',
    id: `${instanceId}-${name}`,
    title: '',
    valueType: 'text',
    editType: 'text',
    editPosition: details.editType === 'select' ? 'fold' : 'inline',
    set_value_cta: 'Choose',
    answer_request: { cdm_params: { family: family.family, key: name, instance_id: instanceId } },
    ...details,
  });
  const year = (name: string, title: string) =>
    question(name, { title, valueType: 'date', editType: 'year', min: birthYearOf(memberId) });
  // All three are built and `family.ask` picks one. The `Record` type makes the compiler demand a
  // question here for each new kind of `ask`.
  const first: Record<Family['ask'], ProfileQuestion> = {
    start: year('start', 'Since'),
    reaction: question('reaction', {
      title: 'Reaction',
      valueType: 'select',
      editType: 'select',
      value: [],
      options: choices('Rash', 'Hives', 'Swelling', 'Trouble breathing', 'Upset stomach', 'Anaphylaxis', 'Other'),
    }),
    relative: question('relative', {
      title: 'Relative',
      valueType: 'select',
      editType: 'select',
      isSingleChoice: true,
      options: choices('Mother', 'Father', 'Sister or brother', 'Grandparent', 'Child'),
    }),
  };
  const medication =
    family.family === 'medications' ? [year('end', 'Until'), question('dosage', { title: 'Dosage and regimen:' })] : [];
  return {
    type: 'family_instance',
    title,
    set_value_cta: 'No details yet',
    items: [first[family.ask], ...medication, question('comment', { title: 'Comment:' })],
    remove_from_family: {
      pathname: `members/${memberId}/me/observations`,
      method: 'DELETE',
      search_params: { question: family.questionId, instance_id: instanceId },
      cdm_params: { instance_id: instanceId },
    },
    remove_button_title: 'Remove',
    remove_dialog_title: `Remove ${title}?`,
    remove_dialog_text: 'It will no longer be part of your health profile.',
    remove_dialog_keep: 'Keep',
    remove_dialog_remove: 'Remove',
  };
}

/**
 * Reads only the leading digits: "1984-05-02" gives 1984. An unknown member or an unreadable date
 * gives NaN, which falls through to 1930, so the year question still has a lower limit.
 */
function birthYearOf(memberId: string): number {
  const member = accounts.current.flatMap(({ members }) => members).find(({ id }) => id === memberId);
  return Number.parseInt(member?.dob ?? '', 10) || 1930;
}

/**
 * The stored value is derived from the title: "Trouble breathing" is kept as `trouble_breathing`.
 * Rewording a title therefore also changes the value that new answers carry.
 */
function choices(...titles: string[]) {
  return titles.map((title) => ({ title, value: title.toLowerCase().replaceAll(' ', '_') }));
}
