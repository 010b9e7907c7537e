import type { AxiosResponse } from 'axios';
import { get, type Operation, patch, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type {
  CdmParams,
  ChronicMedication,
  Dosage,
  Measurement,
  MedicationKnowledge,
  Observation,
  OntologyResult,
  ProfileDocument,
  ProfileGroup,
  RemoveRequest,
  RiskFactor,
} from '#/wire/src/profile';
import type { CodedResult } from '#/wire/src/search';
import type { User } from '#/wire/src/users';
import { member } from '../encrypted';

/** Asks the backend to answer with the profile as the app is to draw it. */
const VIEW_LAYER = { Accept: 'application/view-layer+json' };

/** Which piece of the profile an answer brings back; its root is named one way or the other. */
export interface ProfileView {
  frame?: string;
  frame_root_uri?: string;
  'frame-root'?: string;
}

type Reply = ProfileDocument | ProfileGroup | { user?: User } | undefined;

/** What the backend knows of a member's health. Without a member's id it is the account holder's. */
export const healthRecords = {
  getMe2: (frame: string, memberId?: string) =>
    get(path`${member(memberId)}/me`, {
      params: { frame },
      headers: VIEW_LAYER,
      read: unwrap<ProfileDocument>,
    }),

  getMedicalHistoryData: (frame: string, memberId?: string) =>
    get(path`${member(memberId)}/medical_history_data`, {
      params: { frame },
      headers: VIEW_LAYER,
      read: unwrap<ProfileDocument>,
    }),

  ontologySearch: (query: OntologyQuery, memberId?: string) =>
    get(path`${member(memberId)}/search/ontology`, {
      params: { ...query, frame: 'me_search' },
      headers: VIEW_LAYER,
      read: readList<OntologyResult>,
    }),

  medicationSearch: (query: { q: string; limit: number }, memberId?: string) =>
    get(path`${member(memberId)}/search_medication`, {
      params: { ...query, frame: 'me_search' },
      headers: VIEW_LAYER,
      read: readList<CodedResult>,
    }),

  /** With a view the reply is that piece of the profile, else it may hold the account holder's record. */
  sendBatchObservations: (observations: Observation[], memberId?: string, view?: ProfileView) =>
    post(path`${member(memberId)}/me/observations`, observations, { ...inView(view), read: unwrap<Reply> }),

  /** Follows the removal that an entry of the profile describes. */
  removeObservation: ({ pathname, method, search_params }: RemoveRequest, view: ProfileView): Operation<Reply> => ({
    method,
    url: `/api/v2/${pathname}`,
    params: { ...search_params, ...view },
    read: unwrap<Reply>,
  }),

  /** Forms and brands of a medication, chosen by its code. */
  selectMedication: (choice: Array<{ values: string | number }>, memberId?: string, view?: ProfileView) =>
    post<{ forms?: string[]; brands?: string[] }>(path`${member(memberId)}/select_medication`, choice, inView(view)),

  selectMedicationForm: (choice: MedicationForm[], memberId?: string, view?: ProfileView) =>
    post(path`${member(memberId)}/select_form`, choice, { ...inView(view), read: readList<Dosage | Dosage[]> }),

  getMedicationFullInfo: (memberId: string | undefined, concept_id: string) =>
    get<MedicationKnowledge>(path`${member(memberId)}/get_medication_full_info`, { params: { concept_id } }),

  getMedication: (memberId?: string) => get(path`${member(memberId)}/medication`, { read: readMedications }),

  addMedication: (medication: Medication, memberId?: string) =>
    post<void>(path`${member(memberId)}/medication`, medication),

  updateMedication: (medication: Medication & { instance_id: string }, memberId?: string) =>
    patch<void>(path`${member(memberId)}/medication`, medication),

  removeMedication: (medication: { instance_id: string }, memberId?: string) =>
    post<void>(path`${member(memberId)}/delete_medication`, medication),

  getMedicalRecord: (memberId: string | undefined, section: string) =>
    get<RecordEntry[]>(path`${member(memberId)}/medical_record`, { params: { section } }),

  addMedicalRecord: (entry: NewRecordEntry, memberId?: string) =>
    post<RecordEntry>(path`${member(memberId)}/medical_record`, entry),

  updateMedicalRecord: (changes: { instance_id: string; [field: string]: unknown }, memberId?: string) =>
    patch<RecordEntry>(path`${member(memberId)}/medical_record`, changes),

  removeMedicalRecord: (entry: { instance_id: string }, memberId?: string) =>
    post<void>(path`${member(memberId)}/delete_medical_record`, entry),

  saveMemberCaseNote: (memberId: string | undefined, case_note: string) =>
    post<void>(path`${member(memberId)}/case_note`, { case_note }),

  addMeasurements: (memberId: string | undefined, measurements: Measurement[], caseId?: string) =>
    post<void>(path`${member(memberId)}/measurements`, { measurements, caseId }),

  getMemberRiskFactor: (memberId?: string) => get<RiskFactor | undefined>(path`${member(memberId)}/risk_factor`),

  addMemberRiskFactor: (memberId: string | undefined, risk_factor: RiskFactor) =>
    post<void>(path`${member(memberId)}/risk_factor`, { risk_factor }),
};

function inView(view: ProfileView | undefined) {
  return view && { params: view, headers: VIEW_LAYER };
}

/** Some replies hold their document under `data`. */
function unwrap<Document>({ data }: AxiosResponse<Document | { data: Document }>): Document {
  return typeof data === 'object' && data !== null && 'data' in data ? data.data : data;
}

/** Any other answer is a failure: screens go through the list. */
function readList<Entry>(response: AxiosResponse<Entry[] | { data: Entry[] }>): Entry[] {
  const list = unwrap(response);
  if (!Array.isArray(list)) throw new Error('The answer is no list');
  return list;
}

/** The reply may be a JSON text that holds the document as another JSON text. */
function readMedications({ data }: AxiosResponse<string | Medications | undefined>): Medications {
  return typeof data === 'string' ? JSON.parse(data) : (data ?? {});
}

interface Medications {
  chronic_medications?: ChronicMedication[];
}

/** An entry of the medical record; what else it holds depends on the section. */
interface NewRecordEntry {
  section: string;
  [field: string]: unknown;
}

interface RecordEntry extends NewRecordEntry {
  instance_id: string;
}

interface OntologyQuery {
  q: string;
  limit: number;
  search_session_id?: string;
  family_uri?: string;
  family?: string;
}

interface MedicationForm {
  /** Code of the medication. */
  values: string | number;
  form: string;
  question_id: 'DrugExposure';
  invalidate_previous: boolean;
  cdm_params: CdmParams;
}

interface Medication extends Pick<ChronicMedication, 'concept_id' | 'concept_free_text'> {
  question_id: 'DrugExposure';
  year_of_start: number | null;
  user_comment?: string;
  dosage_and_regimen?: string;
  invalidate_previous: boolean;
  cdm_params?: CdmParams;
}
