import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { type FamilyHistoryEntry, type HistoryEntry, type ServerHistory, Status } from '#/wire/src/medical-history';
import { type CodedSection, type EditedHistory, type HistoryItem, NONE_ITEMS } from './history-items';

/** Turns the server's entries into the editor's items. A missing section is empty. */
export function normalizeMedicalHistory(history: ServerHistory): EditedHistory {
  return {
    conditions: normalizeSection(history.conditions ?? [], 'conditions'),
    medications: normalizeSection(history.medication_statements ?? history.medications ?? [], 'medications'),
    allergies: normalizeSection(history.allergies ?? [], 'allergies'),
    procedures: normalizeSection(history.procedures ?? [], 'procedures'),
    family_histories: normalizeFamilyHistories(history.family_histories ?? []),
    observations: history.observations ?? {},
  };
}

function normalizeSection(entries: HistoryEntry[], section: Exclude<CodedSection, 'family_histories'>): HistoryItem[] {
  const resolvesDisplay = isDisplayResolved();
  const showsStatus = section === 'conditions' && readFlag('medical-history-status-condition', false);
  return entries
    .filter((entry) => !(resolvesDisplay && isLeftOut(entry, section)))
    .filter(({ text, codes }) => text || codes?.length)
    .map((entry) => {
      const status = showsStatus ? statusOf(entry) : undefined;
      const coding = nameItem(entry.codes?.[0], entry.text, resolvesDisplay);
      return { ...coding, ...(status && { status }), isSaved: true };
    });
}

function normalizeFamilyHistories(entries: FamilyHistoryEntry[]): HistoryItem[] {
  const resolvesDisplay = isDisplayResolved();
  const items = entries
    .flatMap(({ condition }) => condition ?? [])
    .map(({ coding, text }) => nameItem(coding?.[0], text, resolvesDisplay));
  if (entries.some(({ condition }) => !condition)) items.push(NONE_ITEMS.family_histories);
  return items.map((item) => ({ ...item, isSaved: true }));
}

function isDisplayResolved(): boolean {
  return readFlag('enable-medical-history-display-resolution', false);
}

/** A hospital's records hold placeholders for allergies that nobody asked about, and conditions that are over. */
function isLeftOut({ codes, text, clinical_status }: HistoryEntry, section: CodedSection): boolean {
  if (section === 'conditions') return clinical_status?.[0]?.code === 'inactive';
  if (section !== 'allergies') return false;
  return text === 'Not on File' || (codes ?? []).some(({ display }) => display === 'Patient not asked');
}

function statusOf({ category, verification_status, clinical_status }: HistoryEntry): Status | undefined {
  if (!category?.includes('problem-list-item') || verification_status?.[0]?.code !== 'confirmed') return undefined;
  return Object.values(Status).find((status) => status === clinical_status?.[0]?.code);
}

/** What was written out names an item whose code has no name, and any item where the text is preferred. */
function nameItem(coding: HistoryItem | undefined, text: string | undefined, isTextPreferred: boolean): HistoryItem {
  return text && (isTextPreferred || !coding?.display) ? { ...coding, display: text } : { ...coding };
}
