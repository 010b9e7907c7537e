import { ABSENT_OR_UNKNOWN_SYSTEM, type HistoryChanges, SNOMED_SYSTEM } from '#/wire/src/medical-history';
import type { MedicalHistorySummary } from '#/wire/src/messages/medical-history';
import { type EditedHistory, type HistoryItem, isCodedSection, isNoneItem } from './history-items';

/** The editor doesn't ask which relative had a condition. */
const OTHER_RELATIVE = { system: SNOMED_SYSTEM, code: '125677006', display: 'Other relative' };

/** The body of a save: what the server doesn't have yet of these sections. */
export function getHistoryChanges(history: EditedHistory, sections: string[]): HistoryChanges {
  const changesOf = (key: string) => {
    if (key === 'observations') return Object.values(history.observations);
    const added = isCodedSection(key) ? history[key].filter(({ isSaved }) => !isSaved) : [];
    return key === 'family_histories' ? [{ conditions: added, relationship: OTHER_RELATIVE }] : added;
  };
  return Object.fromEntries(sections.map((key) => [key, changesOf(key)]));
}

/** The stored history together with what the member has entered in these sections and not saved. */
export function addEntered(stored: EditedHistory, entered: Partial<EditedHistory>): EditedHistory {
  const observations = { ...stored.observations, ...entered.observations };
  const history = { ...stored, observations, hasNewAnswers: !!entered.observations && entered.hasNewAnswers };
  const isEntry = (item: HistoryItem) => !isNoneItem(item);
  for (const key of Object.keys(entered).filter(isCodedSection)) {
    const isNew = ({ isSaved, code }: HistoryItem) => !isSaved && !stored[key].some((item) => item.code === code);
    const added = entered[key]?.filter(isNew) ?? [];
    if (added.some(isEntry)) history[key] = [...stored[key], ...added].filter(isEntry);
    else if (stored[key].length === 0) history[key] = added;
  }
  return history;
}

/** What the chat is told of a save. Saying that there is nothing adds nothing. */
export function getDrelmpyPayload({ family_histories, ...others }: HistoryChanges): MedicalHistorySummary {
  const lists = {
    ...others,
    ...(family_histories && { family_histories: family_histories.flatMap(({ conditions }) => conditions) }),
  };
  const count = (items: object[]) =>
    items.filter((item) => !('system' in item) || item.system !== ABSENT_OR_UNKNOWN_SYSTEM).length;
  return { changes: Object.fromEntries(Object.entries(lists).map(([key, items]) => [key, { added: count(items) }])) };
}

/** The history after a save whose reply can't be read, so that the next save doesn't send the same items again. */
export function markSaved(history: EditedHistory, sections: string[]): EditedHistory {
  const saved = { ...history };
  for (const key of sections.filter(isCodedSection))
    saved[key] = history[key].map((item) => ({ ...item, isSaved: true }));
  return saved;
}
