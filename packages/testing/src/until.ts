/** Waits for what a real server or timer brings about. The test's own time limit ends a wait in vain. */
export async function until(isTrue: () => unknown): Promise<void> {
  while (!(await isTrue())) await new Promise((resolve) => setTimeout(resolve, 5));
}
