import { body, type Declared, get, list, optional, patch, post, put, required } from '../operation';

/** A kind of FHIR resource, which both versions of the service offer in the same way. */
interface Collection {
  /** In the paths of version 1. */
  name: string;
  /** In the paths of version 2. */
  type: string;
  /** The keys of its search, as version 1 calls them. */
  filters: Declared[];
}

const OF_PATIENT = ['patientId', 'zelkUserId'];
const OF_ENCOUNTER = [...OF_PATIENT, 'encounterId'];

const collection = (name: string, type: string, ...filters: Declared[]): Collection => ({ name, type, filters });

const allergies = collection('allergies', 'AllergyIntolerance', ...OF_ENCOUNTER, list('clinicalStatus'), 'client');
const conditions = collection(
  'conditions',
  'Condition',
  ...OF_ENCOUNTER,
  list('clinicalStatus'),
  list('category'),
  'client',
);
const reports = collection('diagnostic-reports', 'DiagnosticReport', ...OF_ENCOUNTER);
const documents = collection('document-references', 'DocumentReference', ...OF_ENCOUNTER, 'category');
const encounters = collection('encounters', 'Encounter', ...OF_PATIENT);
const families = collection('family-histories', 'FamilyMemberHistory', ...OF_PATIENT, list('status'), 'client');
const prescriptions = collection('medication-requests', 'MedicationRequest', ...OF_ENCOUNTER, list('status'), 'client');
const medications = collection(
  'medication-statements',
  'MedicationStatement',
  ...OF_ENCOUNTER,
  list('status'),
  'client',
);
const observations = collection('observations', 'Observation', ...OF_ENCOUNTER, 'category');
const patients = collection('patients', 'Patient', required('zelkUserId'));
const procedures = collection('procedures', 'Procedure', ...OF_ENCOUNTER, list('status'), list('category'), 'client');
const services = collection('service-requests', 'ServiceRequest', ...OF_ENCOUNTER);

const KEYS_IN_V2: Record<string, string> = { patientId: 'patient', encounterId: 'encounter' };

const v1 = verbs(
  ({ name }) => `/fhir-r4/v1/${name}`,
  (filters) => filters,
);
const v2 = verbs(
  ({ type }) => `/fhir-r4/v2/${type}`,
  (filters) => [...filters.map((filter) => (typeof filter === 'string' && KEYS_IN_V2[filter]) || filter), 'hash'],
);

export const fhirR4V1 = {
  getFHIRR4V1Allergies: v1.search(allergies),
  getFHIRR4V1Allergy: v1.read(allergies),
  postFHIRR4V1Allergy: v1.create(allergies),
  patchFHIRR4V1Allergy: v1.change(allergies),
  putFHIRR4V1Allergy: v1.replace(allergies),
  getFHIRR4V1Conditions: v1.search(conditions),
  getFHIRR4V1Condition: v1.read(conditions),
  postPatientFHIRR4V1Condition: v1.create(conditions),
  patchFHIRR4V1Condition: v1.change(conditions),
  putFHIRR4V1Condition: v1.replace(conditions),
  getFHIRR4V1DiagnosticReports: v1.search(reports),
  getFHIRR4V1DiagnosticReport: v1.read(reports),
  postFHIRR4V1DiagnosticReport: v1.create(reports),
  patchFHIRR4V1DiagnosticReport: v1.change(reports),
  getFHIRR4V1DocumentReferences: v1.search(documents),
  getFHIRR4V1DocumentReference: v1.read(documents),
  postFHIRR4V1DocumentReferences: v1.create(documents),
  patchFHIRR4V1DocumentReferences: v1.change(documents),
  getFHIRR4V1Encounters: v1.search(encounters),
  getFHIRR4V1FamilyHistories: v1.search(families),
  getFHIRR4V1FamilyHistory: v1.read(families),
  postFHIRR4V1FamilyHistory: v1.create(families),
  patchFHIRR4V1FamilyHistory: v1.change(families),
  putFHIRR4V1FamilyHistory: v1.replace(families),
  getFHIRR4V1MedicationRequests: v1.search(prescriptions),
  getFHIRR4V1MedicationRequest: v1.read(prescriptions),
  postFHIRR4V1MedicationRequest: v1.create(prescriptions),
  patchFHIRR4V1MedicationRequest: v1.change(prescriptions),
  getFHIRR4V1MedicationStatements: v1.search(medications),
  getFHIRR4V1MedicationStatement: v1.read(medications),
  postFHIRR4V1MedicationStatement: v1.create(medications),
  patchFHIRR4V1MedicationStatement: v1.change(medications),
  putFHIRR4V1MedicationStatement: v1.replace(medications),
  getFHIRR4V1Observations: v1.search(observations),
  getFHIRR4V1Observation: v1.read(observations),
  postFHIRR4V1Observation: v1.create(observations, 'postFHIRR4V1ObservationRequest'),
  patchFHIRR4V1Observation: v1.change(observations),
  getFHIRR4V1Patients: v1.search(patients),
  getFHIRR4V1Patient: v1.read(patients),
  getFHIRR4V1Procedures: v1.search(procedures),
  getFHIRR4V1Procedure: v1.read(procedures),
  postFHIRR4V1Procedure: v1.create(procedures),
  patchFHIRR4V1Procedure: v1.change(procedures),
  putFHIRR4V1Procedure: v1.replace(procedures),
  getFHIRR4V1ServiceRequests: v1.search(services),
  getFHIRR4V1ServiceRequest: v1.read(services),
  postFHIRR4V1ServiceRequest: v1.create(services),
  patchFHIRR4V1ServiceRequest: v1.change(services),
  postFHIRR4V1Bundle: post('/fhir-r4/v1/bundle', body('postFHIRR4V1BundleRequest')),
};

export const fhirR4V2 = {
  getFHIRR4V2Allergies: v2.search(allergies),
  getFHIRR4V2Allergy: v2.read(allergies),
  postFHIRR4V2Allergy: v2.create(allergies),
  patchFHIRR4V2Allergy: v2.change(allergies),
  putFHIRR4V2Allergy: v2.replace(allergies),
  getFHIRR4V2Conditions: v2.search(conditions),
  getFHIRR4V2Condition: v2.read(conditions),
  postPatientFHIRR4V2Condition: v2.create(conditions),
  patchFHIRR4V2Condition: v2.change(conditions),
  putFHIRR4V2Condition: v2.replace(conditions),
  getFHIRR4V2DiagnosticReports: v2.search(reports),
  getFHIRR4V2DiagnosticReport: v2.read(reports),
  postFHIRR4V2DiagnosticReport: v2.create(reports),
  patchFHIRR4V2DiagnosticReport: v2.change(reports),
  getFHIRR4V2DocumentReferences: v2.search(documents),
  getFHIRR4V2DocumentReference: v2.read(documents),
  postFHIRR4V2DocumentReferences: v2.create(documents),
  patchFHIRR4V2DocumentReferences: v2.change(documents),
  getFHIRR4V2Encounters: v2.search(encounters),
  getFHIRR4V2FamilyHistories: v2.search(families),
  getFHIRR4V2FamilyHistory: v2.read(families),
  postFHIRR4V2FamilyHistory: v2.create(families),
  patchFHIRR4V2FamilyHistory: v2.change(families),
  putFHIRR4V2FamilyHistory: v2.replace(families),
  getFHIRR4V2MedicationRequests: v2.search(prescriptions),
  getFHIRR4V2MedicationRequest: v2.read(prescriptions),
  postFHIRR4V2MedicationRequest: v2.create(prescriptions),
  patchFHIRR4V2MedicationRequest: v2.change(prescriptions),
  getFHIRR4V2MedicationStatements: v2.search(medications),
  getFHIRR4V2MedicationStatement: v2.read(medications),
  postFHIRR4V2MedicationStatement: v2.create(medications),
  patchFHIRR4V2MedicationStatement: v2.change(medications),
  putFHIRR4V2MedicationStatement: v2.replace(medications),
  getFHIRR4V2Observations: v2.search(observations),
  getFHIRR4V2Observation: v2.read(observations),
  postFHIRR4V2Observation: v2.create(observations, 'postFHIRR4V1ObservationRequest'),
  patchFHIRR4V2Observation: v2.change(observations),
  getFHIRR4V2Patients: v2.search(patients),
  getFHIRR4V2Patient: v2.read(patients),
  getFHIRR4V2Procedures: v2.search(procedures),
  getFHIRR4V2Procedure: v2.read(procedures),
  postFHIRR4V2Procedure: v2.create(procedures),
  patchFHIRR4V2Procedure: v2.change(procedures),
  putFHIRR4V2Procedure: v2.replace(procedures),
  getFHIRR4V2ServiceRequests: v2.search(services),
  getFHIRR4V2ServiceRequest: v2.read(services),
  postFHIRR4V2ServiceRequest: v2.create(services),
  patchFHIRR4V2ServiceRequest: v2.change(services),
  postFHIRR4V2Bundle: post('/fhir-r4/v2', body('postFHIRR4V1BundleRequest')),
  postFHIRR4V2Search: post('/fhir-r4/v2/_search', 'patient', 'zelkUserId', optional(body('body'))),
};

/** The versions differ in where a collection lies and in the keys of its search. */
function verbs(pathOf: (collection: Collection) => string, keysOf: (filters: Declared[]) => Declared[]) {
  return {
    search: (of: Collection) => get(pathOf(of), ...keysOf(of.filters)),
    read: (of: Collection) => get(`${pathOf(of)}/{id}`, 'id'),
    create: (of: Collection, bodyName = 'body') => post(pathOf(of), body(bodyName)),
    change: (of: Collection) => patch(`${pathOf(of)}/{id}`, 'id', body(`partialIFHIR${of.type}`)),
    replace: (of: Collection) => put(`${pathOf(of)}/{id}`, 'id', body('body')),
  };
}
