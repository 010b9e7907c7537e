import type { ChronicMedication, ProfileQuestion } from '#/wire/src/profile';
import { knowledgeOf } from '../catalogue/drugs';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { addEntry, findEntry, type HealthRecord, noteLoss } from './health-records';

export interface WrittenMedication extends Omit<ChronicMedication, 'year_of_start'> {
  year_of_start?: number | null;
  user_comment?: string;
  dosage_and_regimen?: string;
}

/**
 * A medication stands both in its own list and in the profile, under one id. The list knows which product it is; the
 * year and the texts are answers of the profile's entry, where the group editor may change them too.
 */
export function listMedications(record: HealthRecord): ChronicMedication[] {
  return record.medications.map((medication) => ({
    ...medication,
    year_of_start: Object(questionOf(record, medication.instance_id, 'start').value).year,
  }));
}

export function addMedication(record: HealthRecord, written: Partial<WrittenMedication>): void {
  const instance_id = newId('medications');
  addEntry(record, 'DrugExposure', titleOf(written), instance_id);
  record.medications.push({ instance_id });
  updateMedication(record, { ...written, instance_id });
}

/** What is left out stays as it is. */
export function updateMedication(record: HealthRecord, written: Partial<WrittenMedication>): void {
  const { instance_id: id = '', concept_id, concept_free_text, year_of_start: year } = written;
  const kept = record.medications.find(({ instance_id }) => instance_id === id) ?? refuse(404, 'medication_not_found');
  if (concept_id || concept_free_text) {
    const entry = findEntry(record, id);
    const { title } = entry;
    entry.title = titleOf(written);
    Object.assign(kept, { concept_id, concept_free_text });
    if (entry.title !== title) noteLoss(record);
  }
  const answers = { start: year && { year }, dosage: written.dosage_and_regimen, comment: written.user_comment };
  for (const [key, answer] of Object.entries(answers)) {
    if (answer !== undefined) questionOf(record, id, key).value = answer || undefined;
  }
}

function titleOf({ concept_id, concept_free_text }: Partial<WrittenMedication>): string {
  if (concept_id) return (knowledgeOf(concept_id) ?? refuse(400, 'no_concept')).meds_ingredient.name;
  return concept_free_text?.split(',')[0]?.trim() || refuse(400, 'no_medication');
}

function questionOf(record: HealthRecord, instanceId: string, key: string): ProfileQuestion {
  const { items } = findEntry(record, instanceId);
  return items.find(({ answer_request }) => answer_request.cdm_params.key === key) ?? refuse(400, 'question_not_found');
}
