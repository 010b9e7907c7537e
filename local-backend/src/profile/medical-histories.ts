/*
 * Joins two views of a member's history: the coded entries kept here and the titles listed in the
 * health profile. For conditions, allergies, procedures and medications the profile decides what
 * is told, and the codes kept here are matched to its titles by name. Saving goes the other way:
 * codes are merged in first, then titles the profile lacks are added to it. Family histories and
 * observations are kept here alone.
 */
import {
  ABSENT_OR_UNKNOWN_SYSTEM,
  type HistoryChanges,
  type HistoryEntry,
  type ServerHistory,
  SNOMED_SYSTEM,
} from '#/wire/src/medical-history';
import type { Coding } from '#/wire/src/search';
import { knownAs } from '../catalogue/known-as';
import { allergies, conditions, medications, surgeries } from '../catalogue/medical-terms';
import { inPlainLetters } from '../catalogue/search';
import { keptByOwner } from '../core/kept-by-owner';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { addEntry, entriesIn, healthRecords } from './health-records';
import { addMedication } from './medications';

type History = Required<Omit<ServerHistory, 'medication_statements'>>;
type Section = 'conditions' | 'allergies' | 'procedures' | 'medications';

/** The health profile's group of each section. */
const GROUPS: Array<[section: Section, group: string, questionId: string]> = [
  ['conditions', 'Chronic conditions', 'ChronicConditionOccurrence'],
  ['allergies', 'Allergies', 'Allergy'],
  ['procedures', 'Surgeries', 'ProcedureOccurrence'],
  ['medications', 'Medications', 'DrugExposure'],
];

/** The codes under which entries were added, and what the health profile doesn't ask for. */
const histories = keptByOwner<History>(() => ({
  conditions: [],
  allergies: [],
  procedures: [],
  medications: [],
  family_histories: [],
  observations: {},
}));

/** What the medical chat service tells of a member. The health profile lists the same conditions, allergies and so on. */
export function historyOf(memberId: string): History {
  const history = histories.get(memberId);
  const listed = GROUPS.map(([section, group]) => {
    // A title entered in the profile without a code gets one from the catalogue when it is read;
    // nothing is stored for it.
    const entries = entriesIn(healthRecords.get(memberId), group).map(
      (title) => history[section].find((entry) => isCalled(entry, title)) ?? toEntry(codingOf(title)),
    );
    // With an empty group only a "none" is told. Codes whose entry was since removed from the
    // profile are still kept, but they don't show up again.
    return [section, entries.length ? entries : history[section].filter(isNone)];
  });
  return { ...history, ...Object.fromEntries(listed) };
}

/** Adds what the member doesn't have yet, so a save whose reply was lost can be sent again. */
export function addToHistory(memberId: string, changes: HistoryChanges): void {
  const history = histories.get(memberId);
  // All keys are checked before anything is written, so one answer without a key refuses the whole
  // save.
  const answers = (changes.observations ?? []).map((answer) => {
    const key = typeof answer.key === 'string' ? answer.key : refuse(400, 'observation_without_key');
    return [key, answer] as const;
  });
  // A new answer replaces the former one with the same key; the others stay.
  Object.assign(history.observations, Object.fromEntries(answers));
  for (const [section] of GROUPS) addEntries(memberId, section, (changes[section] ?? []).map(toEntry));

  // Family histories are turned into plain entries so that `merged` can treat them like the other
  // sections. One without a `condition` stands for "none" and becomes an empty object again below.
  const kept = history.family_histories.flatMap(({ condition }) =>
    condition ? condition.map(({ coding }) => ({ codes: coding })) : [toEntry({ system: ABSENT_OR_UNKNOWN_SYSTEM })],
  );
  const added = (changes.family_histories ?? []).flatMap(({ conditions }) => conditions.map(toEntry));
  history.family_histories = merged(kept, added).map((entry) =>
    isNone(entry) ? {} : { condition: [{ coding: entry.codes }] },
  );
}

function addEntries(memberId: string, section: Section, added: HistoryEntry[]): void {
  const history = histories.get(memberId);
  const record = healthRecords.get(memberId);
  const [, group = '', questionId = ''] = GROUPS.find(([known]) => known === section) ?? [];
  // Merged before the titles are compared, so a code is kept even where the profile already lists
  // its name.
  history[section] = merged(history[section], added);
  for (const entry of added) {
    const { display } = entry.codes?.[0] ?? {};
    // Skips "none", entries without a name to show, and what the group already lists. This is why
    // sending the same save twice adds no second entry.
    if (isNone(entry) || !display || entriesIn(record, group).some((title) => isCalled(entry, title))) continue;
    // What follows a comma would be its form.
    if (section === 'medications') addMedication(record, { concept_free_text: display.replaceAll(',', ' ') });
    else addEntry(record, questionId, display, newId(section));
  }
}

/** What an import finds at the hospital. */
export function importHospitalRecords(memberId: string): void {
  const snomed = (code: string, display: string) => ({ system: SNOMED_SYSTEM, code, display });
  // Goes to `addEntries` directly, because `addToHistory` passes codings through `toEntry`, which
  // would drop the category and the two statuses.
  const hayFever: HistoryEntry = {
    ...toEntry({ system: 'http://hl7.org/fhir/sid/icd-10-cm', code: 'J30.2', display: 'Seasonal allergic rhinitis' }),
    category: ['problem-list-item'],
    clinical_status: [{ code: 'active' }],
    verification_status: [{ code: 'confirmed' }],
  };
  addEntries(memberId, 'conditions', [hayFever]);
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
  // What was kept comes first, so of two entries with the same code the older survives, with its
  // own display name and details.
  const all = [...kept, ...added];
  const codeOf = ({ codes }: HistoryEntry) => codes?.[0]?.code;
  const known = all.filter((entry) => !isNone(entry));
  // Two "none" entries shrink to one, and an empty list stays empty. As soon as one real entry is
  // there, each "none" is dropped.
  if (known.length === 0) return all.slice(0, 1);
  return known.filter((entry, index) => known.findIndex((other) => codeOf(other) === codeOf(entry)) === index);
}

/**
 * Given only the absent-or-unknown system, this makes the entry that `isNone` recognises.
 */
function toEntry({ code, display, system }: Partial<Coding>): HistoryEntry {
  return { codes: [{ code, display, system }] };
}

/**
 * The code is looked up under the catalogue's name, while `display` keeps the member's own
 * wording. A title the catalogue doesn't have serves as its own code, which still tells it apart
 * in `merged`.
 */
function codingOf(title: string): Partial<Coding> {
  const name = knownAs(title) ?? title;
  const term = [...conditions, ...allergies, ...surgeries, ...medications].find((known) => known.name === name);
  return { code: term?.code ?? title, display: title, system: SNOMED_SYSTEM };
}

/** Also in the other language. */
function isCalled({ codes }: HistoryEntry, title: string): boolean {
  const { display = '' } = codes?.[0] ?? {};
  // Names the catalogue knows are compared by their catalogue name, others by their plain letters.
  // Only the first coding of an entry counts.
  return (knownAs(display) ?? inPlainLetters(display)) === (knownAs(title) ?? inPlainLetters(title));
}

/**
 * Judged by the system of the first coding alone; an entry without codes is not a "none".
 */
function isNone({ codes }: HistoryEntry): boolean {
  return codes?.[0]?.system === ABSENT_OR_UNKNOWN_SYSTEM;
}
