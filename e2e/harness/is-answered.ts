import type { Person } from './person';

/** Waits until the backend has answered a request to this path with a success. */
export async function isAnswered(person: Person, path: string): Promise<void> {
  const end = Date.now() + 30_000;
  while (!(await person.backend.requests(path)).some(({ status }) => status >= 200 && status < 300)) {
    if (Date.now() > end) throw new Error(`No request to ${path} succeeded`);
    await person.page.waitForTimeout(200);
  }
}
