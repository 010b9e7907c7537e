import { seeded } from './seeded';

interface Appointment {
  dueAt: number;
  happen: () => void;
}

const state = seeded(() => ({
  /** How far this clock is ahead of the machine's. */
  lead: 0,
  stoppedAt: undefined as number | undefined,
  /** The earliest first. */
  planned: [] as Appointment[],
}));

/** Timers hold no more than this, about 25 days. */
const LONGEST_TIMER = 2 ** 31 - 1;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Whatever happens here with time runs on this clock, which a journey can stop and advance. */
export const clock = {
  now(): number {
    return state.current.stoppedAt ?? Date.now() + state.current.lead;
  },

  /** What should have happened already happens next. */
  after(milliseconds: number, happen: () => void): void {
    state.current.planned.push({ dueAt: clock.now() + Math.max(milliseconds, 0), happen });
    state.current.planned.sort((one, other) => one.dueAt - other.dueAt);
    wakeForNext();
  },

  stop(): void {
    state.current.stoppedAt = clock.now();
    wakeForNext();
  },

  run(): void {
    state.current.lead = clock.now() - Date.now();
    state.current.stoppedAt = undefined;
    wakeForNext();
  },

  /** What is planned on the way happens at its own time, and so does what that plans in turn. */
  advance(milliseconds: number): void {
    const wasRunning = state.current.stoppedAt === undefined;
    const end = clock.now() + milliseconds;
    const { planned } = state.current;
    for (let next = planned[0]; next && next.dueAt <= end; next = planned[0]) {
      planned.shift();
      state.current.stoppedAt = next.dueAt;
      next.happen();
    }
    state.current.stoppedAt = end;
    if (wasRunning) clock.run();
  },
};

function wakeForNext(): void {
  clearTimeout(timer);
  const [next] = state.current.planned;
  if (!next || state.current.stoppedAt !== undefined) return;
  timer = setTimeout(() => clock.advance(0), Math.min(next.dueAt - clock.now(), LONGEST_TIMER));
  // Under a test's fake timers the handle is a number.
  if (typeof timer === 'object') timer.unref();
}
