const resets: Array<() => void> = [];

export interface Seeded<Value> {
  current: Value;
}

/** State of a service: made by `seed` at the start and again at every reset, so that each run begins alike. */
export function seeded<Value>(seed: () => Value): Seeded<Value> {
  const state = { current: seed() };
  resets.push(() => {
    state.current = seed();
  });
  return state;
}

export function resetAll(): void {
  for (const reset of resets) reset();
}
