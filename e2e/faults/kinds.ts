import type { Fault } from '../../local-backend/src/core/faults';

/** How each route of the backend goes wrong. */
export const kinds: Record<string, Omit<Fault, 'path'>> = {
  500: { status: 500 },
  broken: { answer: { text: '{"id": "1", "da' } },
  null: { answer: { text: 'null' } },
  empty: { answer: { text: '{}' } },
  late: { delay: 6000, times: 1 },
  never: { answer: 'never' },
  cut: { answer: 'cut' },
};

/** Instead of a fault: the app is closed in the middle of the road, and opened again. */
export const KILLED = 'killed';

/** Instead of a fault: the backend says no more than it has to. */
export const TERSE = 'terse';
