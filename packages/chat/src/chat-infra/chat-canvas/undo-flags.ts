import { keyValueStore } from '#/platform/src/key-value-store';
import { hoursDifference } from '#/utils/src/dates/hours-difference';
import type { CanvasItem } from './canvas-item';

const LAST_UNDO_HINT = '@drelm/lastUndoHint';
const HOURS_BETWEEN_HINTS = 24;

/** The types of the answers that the member may take back. */
export const UndoableQuestions: readonly string[] = [
  'answer',
  'attribute',
  'multiSymptomAnswer',
  'question',
  'profile',
  'profile-feature',
  'input',
  'selection',
  'me',
  'profileAnswer',
  'symptomAnswer',
  'feverAnswer',
];

/** Marks the member's newest answer as the one to take back, or none. The items stand newest first. */
export function setMessageUndoableFlag(undo: boolean | undefined, userId: string, items: CanvasItem[]): CanvasItem[] {
  const marked = undo ? items.find((item) => isUndoable(item, userId)) : undefined;
  return items.map((item) => {
    const undoable = item === marked;
    return undoable || item.undoable ? { ...item, undoable, displayUndoHint: false } : item;
  });
}

/** The hint beside the undo button shows once a day; a yes is remembered. */
export async function takeUndoHint(now: number): Promise<boolean> {
  const last = Number(await keyValueStore.getItem(LAST_UNDO_HINT)) || now;
  const hours = hoursDifference(new Date(last), new Date(now));
  if (hours > 0 && hours <= HOURS_BETWEEN_HINTS) return false;
  await keyValueStore.setItem(LAST_UNDO_HINT, String(now));
  return true;
}

function isUndoable(item: CanvasItem, userId: string): boolean {
  const isOwnAnswer = item.sender_id === userId && UndoableQuestions.includes(item.type);
  return isOwnAnswer && !item.userInitiated && !isCancelSymptomSearch(item);
}

function isCancelSymptomSearch(item: CanvasItem): boolean {
  return item.source === 'SYMPTOM_PICKER' && 'value' in item && item.value === '';
}
