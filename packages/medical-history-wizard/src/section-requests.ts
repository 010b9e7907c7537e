/*
 * Sends the requests that add and remove entries of a section, and those that look up a
 * medication's forms and dosages. Additions and the dosage lookup share one set of fields, and the
 * batch requests and the dosage lookup name the section's ontology class as their view. Nothing is
 * kept between calls: the caller passes in the member and, for an addition, the history as it was
 * before.
 */
import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { replaceAnswers } from '#/me/src/form-cache/flush-me-cache';
import { groupsIn } from '#/me/src/profile-utils/read-group';
import type { FamilyInstance, OntologyResult, ProfileGroup } from '#/wire/src/profile';
import type { DosageChoice, MedicationChoice, MedicationEditData } from './medications';
import {
  findListed,
  getCurrentSectionFamily,
  getCurrentSectionQuestionId,
  getCurrentSectionRootRef,
  getSectionItems,
  idOf,
  SECTIONS,
  type Section,
} from './sections';

/** Gives the new entry. `former` is the history without it; a reply without entries gives none. */
export function addEntry(
  memberId: string,
  section: Section,
  { name, value, instance_id }: OntologyResult,
  former: ProfileGroup[] | null,
): Promise<FamilyInstance | undefined> {
  // `cdm_params` is taken out so that `instance_id` can join the family and key in it; spreading
  // `addition` alone would leave the id out.
  const { cdm_params, ...addition } = additionTo(section);
  const observation = { ...addition, values: value, cdm_params: { ...cdm_params, instance_id } };
  const find = (reply: unknown) => findListed(groupsIn(reply), section, name);
  // Its title may be in another language than the name.
  const known = getSectionItems(former, section)?.map(idOf) ?? [];
  // With a and b known, a reply of a, b, c gives c. If `former` is null, no id is known and the
  // section's last entry is taken.
  const newestIn = (reply: unknown) =>
    getSectionItems(groupsIn(reply), section)?.findLast((entry) => !known.includes(idOf(entry)));
  const add = async () => {
    const reply = await api.sendBatchObservations([observation], memberId, viewOf(section));
    // The name goes first, as it points at the entry itself; the newest one is only a fallback.
    return find(reply) ?? newestIn(reply);
  };
  // The lookup in the fetched history goes by name alone: `newestIn` would accept any entry that
  // `former` lacks, even one added elsewhere.
  return makeOnce({ memberId, observation }, add, async () => find(await api.getMedicalHistoryData('me', memberId)));
}

export async function removeEntry(memberId: string, section: Section, entry?: FamilyInstance): Promise<void> {
  const { search_params, cdm_params } = entry?.remove_from_family ?? {};
  // Without its question an entry cannot be addressed, so no request is sent and the promise still
  // resolves.
  if (!entry || !search_params?.question) return;
  // The reverse of an addition: no values, `invalidate_previous` set, and the entry's own
  // `cdm_params`, whose id tells it from others with the same title.
  const observation = { values: [], question_id: search_params.question, invalidate_previous: true, cdm_params };
  await replaceAnswers(memberId, entry.items, () =>
    api.sendBatchObservations([observation], memberId, viewOf(section)),
  );
}

/** Fetches the medication's forms and brands, and the dosages of the form that the member takes. */
export async function lookUpMedication(memberId: string, medication: MedicationChoice): Promise<MedicationEditData> {
  const { forms, brands } = await api.selectMedication([{ values: medication.code }], memberId);
  const form = medication.cdmMedication?.varnelMedData?.dosage_form_enum;
  // A plain search result has no stored form, so its dosages are empty and the second request is
  // not made.
  return { forms, brands, medication, dosages: form ? await fetchDosages(memberId, medication, form) : [] };
}

export function fetchDosages(memberId: string, { code }: MedicationChoice, form: string): Promise<DosageChoice[]> {
  const selection = { values: code, form, ...additionTo(SECTIONS.MEDICATIONS) };
  return api.selectMedicationForm([selection], memberId, viewOf(SECTIONS.MEDICATIONS));
}

/** The fields that make a request an addition to the section. */
export function additionTo<Key extends Section>(section: Key) {
  return {
    question_id: getCurrentSectionQuestionId(section),
    invalidate_previous: false,
    cdm_params: { family: getCurrentSectionFamily(section), key: 'add' },
  };
}

/**
 * The root is the same address that the ontology search sends as `family_uri`.
 */
function viewOf(section: Section) {
  return { frame: 'me_family', 'frame-root': getCurrentSectionRootRef(section) };
}
