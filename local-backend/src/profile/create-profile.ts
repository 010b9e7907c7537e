/*
 * Builds the profile a member starts with, and adapts a stored profile for showing it to a child.
 * The starting profile puts the general information first and then one group for each family; the
 * adaptation relies on that first place. It works on copies of the general questions, so the
 * stored ones, with any answers to those left out, stay as they were.
 */
import { MeasurementUnit, type ProfileDocument, type ProfileGroup, type ProfileQuestion } from '#/wire/src/profile';
import type { Member } from '#/wire/src/users';
import { accounts } from '../people/accounts';
import { createEntry } from './create-entry';
import { ETHNICITY, type Family, families } from './families';
import { inUnit } from './units';

/** The families in which a member has an entry from the start. */
const FILLED_IN: Record<string, string[] | undefined> = {
  'ana-member': ['conditions', 'allergies'],
  leo: ['allergies'],
};

export function createProfile(memberId: string): ProfileDocument {
  // The groups follow the order of `families`. `fitToAge` changes whatever group comes first, so
  // nothing may be put before the general information.
  return { items: [generalInformation(), ...families.map((family) => toGroup(memberId, family))] };
}

/** As it is shown: a mistyped birth date may have been corrected, and children grow up. */
export function fitToAge(
  { items: [general, ...others], ...profile }: ProfileDocument,
  memberId: string,
): ProfileDocument {
  const member = accounts.current.flatMap(({ members }) => members).find(({ id }) => id === memberId);
  // Adults and unknown members get their groups unchanged, and an empty profile stays empty.
  if (!general || member?.age_group !== 'child') return { ...profile, items: general ? [general, ...others] : others };
  // Only the general group is replaced by a copy. The other groups are the very objects of the
  // stored profile, so changing them in the result would change the record.
  return { ...profile, items: [{ ...general, items: questionsFor(member, general) }, ...others] };
}

/** Nobody asks a child about smoking, and what it does before it goes to school. */
function questionsFor({ age = 0 }: Member, general: ProfileGroup): ProfileQuestion[] {
  // A missing age counts as 0, which hides the occupation: it is left out at 5 and asked from 6
  // on. Height and weight get a child's starting value; any other question keeps its own
  // `defaultValue`.
  return general.items
    .filter((item) => item.type === 'question')
    .filter(({ id }) => id !== 'smoking' && (id !== 'occupation' || age >= 6))
    .map((question) => ({ ...question, defaultValue: CHILDS_SIZE[question.id] ?? question.defaultValue }));
}

/** Where the wheels start until a parent has chosen. */
const CHILDS_SIZE: Record<string, object | undefined> = {
  height: { value: 48, unit: MeasurementUnit.INCH },
  weight: { value: 55, unit: MeasurementUnit.POUND },
};

/**
 * These ids are plain names without an instance prefix, so code can look up `height` or `smoking`
 * directly. The seven ethnicities are numbered by their place, "Asian" 1 to "Other" 7, and
 * declining to say is 8. Inserting one in between would shift the values after it, away from
 * answers already stored, and run into the 8.
 */
function generalInformation(): ProfileGroup {
  return {
    title: 'General information',
    collapsible: true,
    description: 'Height, weight and more',
    expand_button_title: 'View',
    root_ref: `${ETHNICITY.replace('ethnicity', 'demographics')}demographicProperty`,
    items: [
      question('birth_sex', 'Sex assigned at birth', {
        valueType: 'select',
        editType: 'select',
        isSingleChoice: true,
        options: [
          { title: 'Female', value: 'female' },
          { title: 'Male', value: 'male' },
        ],
      }),
      question('occupation', 'Occupation', { valueType: 'text', editType: 'text' }),
      question('ethnicity', 'Ethnicity', {
        valueType: 'select',
        editType: 'select',
        value: [],
        options: ['Asian', 'Black', 'Hispanic or Latino', 'Native American', 'Pacific Islander', 'White', 'Other']
          .map((title, index) => ({ title, value: `${ETHNICITY}${index + 1}` }))
          .concat({ title: 'I prefer not to say', value: `${ETHNICITY}8` }),
      }),
      question('height', 'Height', { valueType: 'unit', editType: 'unit', ...inUnit(MeasurementUnit.INCH) }),
      question('weight', 'Weight', { valueType: 'unit', editType: 'unit', ...inUnit(MeasurementUnit.POUND) }),
      question('smoking', 'Smoking', {
        valueType: 'select',
        editType: 'select',
        isSingleChoice: true,
        options: [
          { title: 'Never', value: 'never' },
          { title: 'Formerly', value: 'formerly' },
          { title: 'Now', value: 'now' },
        ],
      }),
    ],
  };
}

/**
 * The caller has to name `valueType` and `editType`, which have no default here. `details` comes
 * last and can replace the defaults before it.
 */
function question(
  id: string,
  title: string,
  details: Pick<ProfileQuestion, 'valueType' | 'editType'> & Partial<ProfileQuestion>,
): ProfileQuestion {
  // The record files height, weight and smoking as measurements; the other general questions go
  // under demographics.
  const family = id === 'height' || id === 'weight' || id === 'smoking' ? 'measurements' : 'demographics';
  const answer_request = { cdm_params: { family, key: id } };
  return { type: 'question', id, title, answer_request, editPosition: 'popup', set_value_cta: 'Add', ...details };
}

/**
 * The title made here from `family.title` is also the key by which the health records find the
 * group again, so the two must stay equal.
 */
function toGroup(memberId: string, family: Family): ProfileGroup {
  const thing = family.title.toLowerCase();
  // A member listed in `FILLED_IN` starts with the first term of each family named there: `leo`
  // gets the first allergy and nothing else. For others `first` is undefined and the group starts
  // empty. The seeded id is fixed, such as `allergies-seeded`, so it is unique within one profile
  // but not across members.
  const [first] = FILLED_IN[memberId]?.includes(family.family) ? family.terms : [];
  return {
    title: family.title,
    items: first ? [createEntry(memberId, family, first.name, `${family.family}-seeded`)] : [],
    variant: 'minimal',
    root_ref: { graph: [{ '@id': family.root }], root: { '@id': family.root } },
    frame: 'me_family',
    add_family_item: {
      search_params: { question: family.questionId },
      cdm_params: { family: family.family, key: 'add' },
    },
    search_family: family.root,
    search_placeholder: `Search ${thing}`,
    search_results_title: 'Results',
    search_add_query_option_title: 'Add "{{query}}"',
    add_button_title: `Add to ${thing}`,
    edit_button_title: 'Edit',
    confirm_button_title: 'Done',
    confirm_button_title_empty: `No ${thing}`,
    placeholder_text: `You have not added any ${thing}`,
    always_show_add_button: true,
  };
}
