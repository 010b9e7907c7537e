import { isRepeatable } from '#/me/src/profile-utils/read-group';
import { configuration } from '#/utils/src/configuration/configuration';
import { type FamilyInstance, OntologyClass, type ProfileGroup } from '#/wire/src/profile';

/** The sections that are lists. Each value is also the English title of its group in the member's history. */
export const SECTIONS = {
  MEDICATIONS: 'Medications',
  CHRONIC_CONDITIONS: 'Chronic conditions',
  SURGERIES: 'Surgeries',
  ALLERGIES: 'Allergies',
  FAMILY_HISTORY: 'Family history',
} as const;
export type Section = (typeof SECTIONS)[keyof typeof SECTIONS];

/** What analytics calls the steps after the lists. */
export const GENERAL_SECTIONS = {
  ETHNICITY: 'Ethnicity',
  HEIGHT_WEIGHT: 'Height Weight',
  RISK_FACTOR: 'Risk Factor',
  CASE_NOTE: 'Case Note',
} as const;

/** In the order of the wizard. */
export function getSectionList(): Section[] {
  const { MEDICATIONS, CHRONIC_CONDITIONS, ALLERGIES, SURGERIES, FAMILY_HISTORY } = SECTIONS;
  return [MEDICATIONS, CHRONIC_CONDITIONS, ALLERGIES, SURGERIES, FAMILY_HISTORY];
}

const VOCABULARY = {
  Medications: { questionId: 'DrugExposure', family: 'medications', root: OntologyClass.MEDICATIONS },
  'Chronic conditions': {
    questionId: 'ChronicConditionOccurrence',
    family: 'conditions',
    root: OntologyClass.CHRONIC_CONDITIONS,
  },
  Allergies: { questionId: 'Allergy', family: 'allergies', root: OntologyClass.ALLERGIES },
  Surgeries: { questionId: 'ProcedureOccurrence', family: 'surgeries', root: OntologyClass.SURGERIES },
  'Family history': { questionId: 'FamilyHistory', family: 'family_conditions', root: OntologyClass.FAMILY_HISTORY },
} as const;

/** The question whose answer adds an entry to the section. */
export function getCurrentSectionQuestionId<Key extends Section>(section: Key): (typeof VOCABULARY)[Key]['questionId'] {
  return VOCABULARY[section].questionId;
}

/** The section's name in the clinical data model. */
export function getCurrentSectionFamily(section: Section): string {
  return VOCABULARY[section].family;
}

/** The address of the section's class in the ontology. */
export function getCurrentSectionRootRef(section: Section): string {
  return (configuration.get('ZELK_ONTOLOGY_NAMESPACE') ?? '') + VOCABULARY[section].root;
}

/** In another language a group is known by the question that adds to it. */
export function getSectionGroup(groups: ProfileGroup[] | null, section: Section): ProfileGroup | undefined {
  const { questionId } = VOCABULARY[section];
  return groups?.find(
    ({ title, add_family_item: adding }) => title === section || adding?.search_params.question === questionId,
  );
}

/** Null while the history is not loaded. */
export function getSectionItems(groups: ProfileGroup[] | null, section: Section): FamilyInstance[] | null {
  return groups && (getSectionGroup(groups, section)?.items?.filter((item) => item && 'items' in item) ?? []);
}

/**
 * By its id, or else by its title, which the backend may trim, and of which it may change the capitals. Of several with
 * that title it is the one that was just added, and has no details yet.
 */
export function findEntry(
  groups: ProfileGroup[] | null,
  section: Section,
  name: string,
  id?: string,
): FamilyInstance | undefined {
  const entries = getSectionItems(groups, section) ?? [];
  if (id) return entries.find((entry) => idOf(entry) === id);
  const plain = (title: string) => title.trim().toLowerCase();
  const named = entries.filter(({ title }) => plain(title) === plain(name));
  return named.find((entry) => !hasDetails(entry)) ?? named.at(-1);
}

/** Titles may repeat: a member can have had the same surgery twice. */
export const idOf = ({ remove_from_family }: FamilyInstance): string | undefined =>
  remove_from_family?.cdm_params?.instance_id;

/** The entry that a search result stands for. One that can repeat, and has its details, stays as it is beside a new one. */
export function findListed(groups: ProfileGroup[] | null, section: Section, name: string): FamilyInstance | undefined {
  const entry = findEntry(groups, section, name);
  return entry && hasDetails(entry) && isRepeatable(VOCABULARY[section].questionId) ? undefined : entry;
}

const hasDetails = ({ items }: FamilyInstance) => items.some(({ value }) => [value].flat().some(Boolean));
