import { shared } from '../../../configuration/shared';
import { allergies, conditions, type MedicalTerm, medications, surgeries } from '../catalogue/medical-terms';

export interface Family {
  title: string;
  /** The question whose answer adds an entry. */
  questionId: string;
  /** Name in the member's record. */
  family: string;
  /** Class of the ontology. */
  root: string;
  /** What the search of the group finds. */
  terms: MedicalTerm[];
  /** First question of an entry, before its comment. */
  ask: 'start' | 'reaction' | 'relative';
}

const ONTOLOGY = `${shared.ZELK_ONTOLOGY_NAMESPACE}ontology/`;

/** The groups of the health profile after the general information. Screens count on this order. */
export const families: Family[] = [
  {
    title: 'Chronic conditions',
    questionId: 'ChronicConditionOccurrence',
    family: 'conditions',
    root: `${ONTOLOGY}chronic-conditions#ChronicConditionOccurrence`,
    terms: conditions,
    ask: 'start',
  },
  {
    title: 'Medications',
    questionId: 'DrugExposure',
    family: 'medications',
    root: `${ONTOLOGY}drugs#DrugExposure`,
    terms: medications,
    ask: 'start',
  },
  {
    title: 'Surgeries',
    questionId: 'ProcedureOccurrence',
    family: 'surgeries',
    root: `${ONTOLOGY}procedures#ProcedureOccurrence`,
    terms: surgeries,
    ask: 'start',
  },
  {
    title: 'Allergies',
    questionId: 'Allergy',
    family: 'allergies',
    root: `${ONTOLOGY}allergies#Allergy`,
    terms: allergies,
    ask: 'reaction',
  },
  {
    title: 'Family history',
    questionId: 'FamilyHistory',
    family: 'family_conditions',
    root: `${ONTOLOGY}family-history#FamilyHistory`,
    terms: conditions,
    ask: 'relative',
  },
];

export const ETHNICITY = `${ONTOLOGY}ethnicity#`;
