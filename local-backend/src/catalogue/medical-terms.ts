import { medicinesInSpanish } from './medicines-in-spanish';
import { illnesses } from './names-in-use';

export interface MedicalTerm {
  code: string;
  name: string;
  /** Further words that find it. */
  alsoKnownAs?: string;
}

export const conditions = [
  { code: 'I10', name: 'High blood pressure' },
  { code: 'E11', name: 'Type 2 diabetes' },
  { code: 'J45', name: 'Asthma' },
  { code: 'F41', name: 'Anxiety disorder' },
  { code: 'F32', name: 'Depression' },
  { code: 'E03', name: 'Underactive thyroid' },
  { code: 'G43', name: 'Migraine' },
  { code: 'J30.2', name: 'Seasonal allergic rhinitis' },
].map((term): MedicalTerm => ({ ...term, alsoKnownAs: illnesses[term.name] }));

export const allergies: MedicalTerm[] = [
  { code: '91936005', name: 'Penicillin' },
  { code: '91930004', name: 'Eggs' },
  { code: '91935009', name: 'Peanuts' },
  { code: '300916003', name: 'Latex' },
  { code: '300910009', name: 'Pollen' },
  { code: '232350006', name: 'Dust mites', alsoKnownAs: 'dust' },
  { code: '232347008', name: 'Animals', alsoKnownAs: 'cats dogs pets' },
  { code: '425525006', name: 'Milk' },
  { code: '300913006', name: 'Shellfish' },
  { code: '424213003', name: 'Bee stings' },
  { code: '293586001', name: 'Aspirin' },
  { code: '91939003', name: 'Sulfa drugs' },
  { code: '294505008', name: 'Amoxicillin', alsoKnownAs: medicinesInSpanish.Amoxicillin },
  { code: '293619005', name: 'Ibuprofen', alsoKnownAs: medicinesInSpanish.Ibuprofen },
];

export const surgeries: MedicalTerm[] = [
  { code: '80146002', name: 'Appendectomy' },
  { code: '38102005', name: 'Gallbladder removal' },
  { code: '11466000', name: 'Cesarean section' },
  { code: '173422009', name: 'Tonsillectomy' },
  { code: '179344006', name: 'Knee replacement' },
];

export const specializations: MedicalTerm[] = [
  { code: 'cardiology', name: 'Cardiology' },
  { code: 'dermatology', name: 'Dermatology' },
  { code: 'endocrinology', name: 'Endocrinology' },
  { code: 'neurology', name: 'Neurology' },
  { code: 'orthopedics', name: 'Orthopedics' },
];

export const tests: MedicalTerm[] = [
  { code: 'cbc', name: 'Complete blood count' },
  { code: 'a1c', name: 'Hemoglobin A1c' },
  { code: 'lipid_panel', name: 'Lipid panel' },
  { code: 'tsh', name: 'Thyroid stimulating hormone' },
  { code: 'urinalysis', name: 'Urinalysis' },
];

export interface Medication extends MedicalTerm {
  form: string;
  strengths: number[];
  /** Of the strengths; milligrams when absent. */
  unit?: string;
}

export const medications = [
  { code: '6809', name: 'Metformin', form: 'Tablet', strengths: [500, 850, 1000] },
  { code: '29046', name: 'Lisinopril', form: 'Tablet', strengths: [5, 10, 20] },
  { code: '83367', name: 'Atorvastatin', form: 'Tablet', strengths: [10, 20, 40] },
  { code: '723', name: 'Amoxicillin', form: 'Capsule', strengths: [250, 500] },
  { code: '36437', name: 'Sertraline', form: 'Tablet', strengths: [25, 50, 100] },
  { code: '5640', name: 'Ibuprofen', form: 'Tablet', strengths: [200, 400] },
  { code: '10582', name: 'Levothyroxine', form: 'Tablet', strengths: [25, 50, 75], unit: 'MCG' },
].map((medication): Medication => ({ ...medication, alsoKnownAs: medicinesInSpanish[medication.name] }));
