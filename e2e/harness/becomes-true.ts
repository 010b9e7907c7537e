import type { Person } from './person';

/** Waits until the backend has answered a request to this path with a success. */
export function isAnswered(person: Person, path: string): Promise<void> {
  const isSuccess = ({ status }: { status: number }) => status >= 200 && status < 300;
  return becomesTrue(`a request to ${path} succeeds`, async () =>
    (await person.backend.requests(path)).some(isSuccess),
  );
}

/** For what the app does behind a screen that already shows it, as it does with a message that is on its way. */
export async function becomesTrue(what: string, isTrue: () => Promise<boolean>): Promise<void> {
  const end = Date.now() + 30_000;
  while (!(await isTrue())) {
    if (Date.now() > end) throw new Error(`Waited in vain until ${what}`);
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}
