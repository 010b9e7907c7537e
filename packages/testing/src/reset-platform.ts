import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

const PLATFORM = join(__dirname, '../../platform/src');

const resets: Array<() => void> = [];

/** Takes in the `fake…` object of every facility whose fake has this ending, in the state that it has now. */
export function adoptFakes(file: 'fake.ts' | 'fake.tsx'): void {
  const paths = readdirSync(PLATFORM).map((facility) => join(PLATFORM, facility, file));
  for (const path of paths.filter(existsSync)) {
    const exported = Object.entries<Record<string, unknown>>(require(path));
    for (const [name, fake] of exported) if (name.startsWith('fake')) resets.push(resetOf(fake));
  }
}

/** A phone on which the app has just been installed. */
export function resetPlatform(): void {
  for (const reset of resets) reset();
}

/** A fake without a `reset` of its own gets its first values back. */
function resetOf(fake: Record<string, unknown>): () => void {
  const { reset } = fake;
  if (typeof reset === 'function') return () => reset.call(fake);
  const first = Object.entries(Object.getOwnPropertyDescriptors(fake))
    .filter(([, { writable }]) => writable)
    .map(([name, { value }]) => [name, copy(value)]);
  return () => {
    for (const [name, value] of first) fake[String(name)] = copy(value);
  };
}

function copy(value: unknown): unknown {
  if (Array.isArray(value)) return [...value];
  if (value instanceof Set) return new Set(value);
  if (value instanceof Map) return new Map(value);
  return value?.constructor === Object ? { ...value } : value;
}
