import { OntologyClass } from '#/wire/src/profile';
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

const NAMESPACE = shared.ZELK_ONTOLOGY_NAMESPACE ?? '';

/** The groups of the health profile after the general information. Screens count on this order. */
export const families: Family[] = [
  {
    title: 'Chronic conditions',
    questionId: 'ChronicConditionOccurrence',
    family: 'conditions',
    root: NAMESPACE + OntologyClass.CHRONIC_CONDITIONS,
    terms: conditions,
    ask: 'start',
  },
  {
    title: 'Medications',
    questionId: 'DrugExposure',
    family: 'medications',
    root: NAMESPACE + OntologyClass.MEDICATIONS,
    terms: medications,
    ask: 'start',
  },
  {
    title: 'Surgeries',
    questionId: 'ProcedureOccurrence',
    family: 'surgeries',
    root: NAMESPACE + OntologyClass.SURGERIES,
    terms: surgeries,
    ask: 'start',
  },
  {
    title: 'Allergies',
    questionId: 'Allergy',
    family: 'allergies',
    root: NAMESPACE + OntologyClass.ALLERGIES,
    terms: allergies,
    ask: 'reaction',
  },
  {
    title: 'Family history',
    questionId: 'FamilyHistory',
    family: 'family_conditions',
    root: NAMESPACE + OntologyClass.FAMILY_HISTORY,
    terms: conditions,
    ask: 'relative',
  },
];

export const ETHNICITY = `${NAMESPACE}ontology/ethnicity#`;
export const DRUG_CLASS = `${NAMESPACE}ontology/drugs#`;
