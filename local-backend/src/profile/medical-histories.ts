import {
  ABSENT_OR_UNKNOWN_SYSTEM,
  type HistoryChanges,
  type HistoryEntry,
  type ServerHistory,
  SNOMED_SYSTEM,
} from '#/wire/src/medical-history';
import type { Coding } from '#/wire/src/search';
import { keptByOwner } from '../core/kept-by-owner';
import { refuse } from '../core/refuse';

type History = Required<Omit<ServerHistory, 'medication_statements'>>;

const LISTS = ['conditions', 'allergies', 'procedures', 'medications'] as const;

/** What the medical chat service knows of each member. It shares nothing with the main backend's health profile. */
export const medicalHistories = keptByOwner<History>(() => ({
  conditions: [],
  allergies: [],
  procedures: [],
  medications: [],
  family_histories: [],
  observations: {},
}));

/** Adds what the member doesn't have yet, so a save whose reply was lost can be sent again. */
export function addToHistory(memberId: string, changes: HistoryChanges): void {
  const history = medicalHistories.get(memberId);
  const answers = (changes.observations ?? []).map((answer) => {
    const key = typeof answer.key === 'string' ? answer.key : refuse(400, 'observation_without_key');
    return [key, answer] as const;
  });
  Object.assign(history.observations, Object.fromEntries(answers));

  for (const section of LISTS) {
    history[section] = merged(history[section], (changes[section] ?? []).map(toEntry));
  }

  const kept = history.family_histories.flatMap(({ condition }) =>
    condition ? condition.map(({ coding }) => ({ codes: coding })) : [toEntry({ system: ABSENT_OR_UNKNOWN_SYSTEM })],
  );
  const added = (changes.family_histories ?? []).flatMap(({ conditions }) => conditions.map(toEntry));
  history.family_histories = merged(kept, added).map((entry) =>
    isNone(entry) ? {} : { condition: [{ coding: entry.codes }] },
  );
}

/** What an import finds at the hospital. */
export function importHospitalRecords(memberId: string): void {
  const history = medicalHistories.get(memberId);
  const snomed = (code: string, display: string) => ({ system: SNOMED_SYSTEM, code, display });
  const hayFever: HistoryEntry = {
    ...toEntry({ system: 'http://hl7.org/fhir/sid/icd-10-cm', code: 'J30.2', display: 'Seasonal allergic rhinitis' }),
    category: ['problem-list-item'],
    clinical_status: [{ code: 'active' }],
    verification_status: [{ code: 'confirmed' }],
  };
  history.conditions = merged(history.conditions, [hayFever]);
  addToHistory(memberId, {
    allergies: [snomed('91939003', 'Sulfa drugs')],
    medications: [
      { system: 'http://www.nlm.nih.gov/research/umls/rxnorm', code: '311372', display: 'Loratadine 10 mg tablet' },
    ],
    family_histories: [
      { conditions: [snomed('38341003', 'High blood pressure')], relationship: snomed('72705000', 'Mother') },
    ],
  });
}

/** "None" stands only while there is nothing else. */
function merged(kept: HistoryEntry[], added: HistoryEntry[]): HistoryEntry[] {
  const all = [...kept, ...added];
  const codeOf = ({ codes }: HistoryEntry) => codes?.[0]?.code;
  const known = all.filter((entry) => !isNone(entry));
  if (known.length === 0) return all.slice(0, 1);
  return known.filter((entry, index) => known.findIndex((other) => codeOf(other) === codeOf(entry)) === index);
}

function toEntry({ code, display, system }: Partial<Coding>): HistoryEntry {
  return { codes: [{ code, display, system }] };
}

function isNone({ codes }: HistoryEntry): boolean {
  return codes?.[0]?.system === ABSENT_OR_UNKNOWN_SYSTEM;
}
