import { type Seeded, seeded } from './seeded';

export interface KeptByOwner<Value> {
  get(owner: string): Value;
  set(owner: string, value: Value): void;
}

/** State that every person, member or chat has of its own. It is made when it is first asked for. */
export function keptByOwner<Value>(seed: (owner: string) => Value): KeptByOwner<Value> {
  const values: Seeded<Map<string, Value>> = seeded(() => new Map());
  return {
    get(owner) {
      const kept = values.current.get(owner) ?? seed(owner);
      values.current.set(owner, kept);
      return kept;
    },
    set(owner, value) {
      values.current.set(owner, value);
    },
  };
}
