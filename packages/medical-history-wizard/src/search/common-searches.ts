/*
 * Supplies the entries that a search step offers before anything is typed. The medications are
 * written out with their codes; the other lists pass through one helper that gives them the shape
 * of an ontology result, so a suggestion is chosen by the same path as a search result.
 */
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import type { OntologyResult } from '#/wire/src/profile';
import type { MedicationChoice } from '../medications';

/**
 * SearchModel compares these codes, as strings, with the ingredient's concept id in the member's
 * medications; a match opens the stored record instead of a new one.
 */
export function getCommonMedicationSearches(): MedicationChoice[] {
  return [
    { code: 267950, name: 'Lipitor' },
    { code: 267207, name: 'Lisinopril' },
    { code: 265397, name: 'Albuterol' },
    { code: 266618, name: 'Levothyroxine' },
    { code: 266795, name: 'Norvasc' },
    { code: 267105, name: 'Gabapentin' },
    { code: 266258, name: 'Prilosec' },
    { code: 266132, name: 'Metformin' },
    { code: 267728, name: 'Cozaar' },
  ];
}

export const getCommonChronicConditionsSearches = () =>
  terms({
    'High blood pressure': 'I10',
    'Type 2 diabetes': 'E11',
    Asthma: 'J45',
    'Anxiety disorder': 'F41',
    Depression: 'F32',
    Migraine: 'G43',
  });

export const getCommonDrugAllergiesSearches = () =>
  terms({ Penicillin: '91936005', Aspirin: '293586001', Latex: '300916003', Peanuts: '91935009', Eggs: '91930004' });

export const getCommonSurgeriesSearches = () =>
  terms({
    Appendectomy: '80146002',
    Tonsillectomy: '173422009',
    'Gallbladder removal': '38102005',
    'Cesarean section': '11466000',
    'Knee replacement': '179344006',
  });

export const getCommonFamilyHistorySearches = () =>
  terms({ 'High blood pressure': 'I10', 'Type 2 diabetes': 'E11', Asthma: 'J45', Depression: 'F32' });

/**
 * Ties the codes to the text keys: 'medical.history.common.J45' yields 'J45', and a code without
 * such a key does not compile.
 */
type CodeIn<Key> = Key extends `medical.history.common.${infer Code}` ? Code : never;

/** They are shown in the member's language, and recorded in English. */
function terms(codes: Record<string, CodeIn<TextKey>>): OntologyResult[] {
  const content = Container.getInstance(Ids.Content);
  return Object.entries(codes).map(([name, code]) => ({
    name: content.getString(`medical.history.common.${code}`, name),
    code,
    value: [name],
  }));
}
