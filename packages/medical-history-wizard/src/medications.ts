import type { ChronicMedication, Dosage, FamilyInstance, MedicationKnowledge } from '#/wire/src/profile';

/** One of the member's medications, with what the store has found out about it. */
export interface MedicationEntry extends ChronicMedication {
  /** `dosage_unit` is the strength of the first ingredient, written like the label of a dosage. */
  varnelMedData?: MedicationKnowledge & { dosage_unit?: string };
  title?: string;
  form?: string;
  dosage?: string;
}

/** A search result, or one of the member's medications. A typed one has neither code nor name. */
export interface MedicationChoice {
  code: string | number;
  name: string;
  instance_id?: string;
  cdmMedication?: MedicationEntry;
}

/** One dosage, or the variants that share a strength. */
export type DosageChoice = Dosage | Dosage[];

/** What the medication's edit step opens with. */
export interface MedicationEditData {
  medication: MedicationChoice;
  forms?: string[];
  brands?: string[];
  /** Of the stored medication's form. */
  dosages: DosageChoice[];
}

export const conceptIdIsNumber = ({ concept_id }: ChronicMedication) => !!concept_id && !Number.isNaN(+concept_id);

export const conceptIdIsRef = ({ concept_id }: ChronicMedication) => String(concept_id).startsWith('http');

/** Known only as a class of the ontology: it has no form or dosage, and can be removed but not edited. */
export function isOrlestMedication(entry: ChronicMedication): boolean {
  return !conceptIdIsNumber(entry) && conceptIdIsRef(entry);
}

export function describeKnown(entry: ChronicMedication, knowledge: MedicationKnowledge): MedicationEntry {
  const [first] = strengthsOf(knowledge);
  return {
    ...entry,
    varnelMedData: { ...knowledge, dosage_unit: first },
    title: knowledge.meds_ingredient.name,
    form: knowledge.dosage_form_enum,
    dosage: formatDosageStrength(knowledge),
  };
}

/** "5mg / 1.0mL", or "100mg / 25mg" for two ingredients. */
export function formatDosageStrength(knowledge: MedicationKnowledge): string {
  return strengthsOf(knowledge).filter(Boolean).join(' / ');
}

/** The backend's labels of dosages have the ".0" too, and are compared with these. */
function strengthsOf({ meds_prescribable_ingredient_maps: maps }: MedicationKnowledge): string[] {
  return (maps ?? []).map(({ strength_numerator_unit: unit, strength_denominator_unit: perUnit, ...map }) => {
    const amount = unit ? `${map.strength_numerator}${unit}` : '';
    return perUnit ? `${amount} / ${map.strength_denominator}.0${perUnit}` : amount;
  });
}

interface TypedMedication {
  title: string;
  form: string;
  dosage: string;
}

/** Commas part the three fields, so only the last may keep its own: "1,000 mg". */
export function joinFreeText({ title, form, dosage }: TypedMedication): string {
  return [title.replaceAll(',', ' '), form.replaceAll(',', ' '), dosage].join(',');
}

export function splitFreeText(text: string): TypedMedication {
  const [title = '', form = '', ...dosage] = text.split(',');
  return { title, form, dosage: dosage.join(',') };
}

/** The same medication as an entry of the member's history. */
export function getMedicationItem(
  items: FamilyInstance[] | null,
  { instance_id: id }: { instance_id?: string },
): FamilyInstance | undefined {
  if (!id) return undefined;
  return items?.find((item) => item.remove_from_family?.cdm_params?.instance_id?.toLowerCase() === id.toLowerCase());
}

export function dosageLabel(choice: DosageChoice): string {
  return (Array.isArray(choice) ? choice[0] : choice)?.dosage ?? '';
}
