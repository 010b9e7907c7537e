import { Subject } from '#/platform/src/video/subject';

interface DebugNote {
  text: string;
  outcome?: 'success' | 'failure';
}

/** The connection's latest step, for developers. `DebugStatus` shows it for a moment. */
export const debugNotes = new Subject<DebugNote | null>(null);

export function note(text: string, outcome?: DebugNote['outcome']): void {
  debugNotes.next({ text, outcome });
}
