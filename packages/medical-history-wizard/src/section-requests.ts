import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import type { OntologyResult, RemoveRequest } from '#/wire/src/profile';
import type { DosageChoice, MedicationChoice, MedicationEditData } from './medications';
import {
  findListed,
  getCurrentSectionFamily,
  getCurrentSectionQuestionId,
  getCurrentSectionRootRef,
  SECTIONS,
  type Section,
} from './sections';

/** For what the section doesn't hold yet. */
export async function addEntry(
  memberId: string,
  section: Section,
  { name, value, instance_id }: Pick<OntologyResult, 'name' | 'value' | 'instance_id'>,
): Promise<void> {
  const { cdm_params, ...addition } = additionTo(section);
  const observation = { ...addition, values: value, cdm_params: { ...cdm_params, instance_id } };
  await makeOnce<unknown>(
    { memberId, observation },
    () => api.sendBatchObservations([observation], memberId, viewOf(section)),
    async () => findListed((await api.getMedicalHistoryData('me', memberId)).items, section, name),
  );
}

export async function removeEntry(memberId: string, section: Section, removal: RemoveRequest): Promise<void> {
  const { search_params, cdm_params } = removal;
  const observation = { values: [], question_id: search_params.question, invalidate_previous: true, cdm_params };
  await api.sendBatchObservations([observation], memberId, viewOf(section));
}

/** Fetches the medication's forms and brands, and the dosages of the form that the member takes. */
export async function lookUpMedication(memberId: string, medication: MedicationChoice): Promise<MedicationEditData> {
  const { forms, brands } = await api.selectMedication([{ values: medication.code }], memberId);
  const form = medication.cdmMedication?.varnelMedData?.dosage_form_enum;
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

function viewOf(section: Section) {
  return { frame: 'me_family', 'frame-root': getCurrentSectionRootRef(section) };
}
