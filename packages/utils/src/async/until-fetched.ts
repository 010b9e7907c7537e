const PAUSE = 2000;

/**
 * Loads a module that nothing can be shown without. A browser fetches it over the network, and asks again until the
 * connection is back; an error of the module's own rejects.
 */
export async function untilFetched<Loaded>(load: () => Promise<Loaded>): Promise<Loaded> {
  try {
    return await load();
  } catch (error) {
    if (!isNotFetched(error)) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return untilFetched(load);
  }
}

/** Whether a module failed to load because the network did not deliver it. */
export function isNotFetched(error: unknown): boolean {
  return error instanceof Error && error.name === 'AsyncRequireError';
}
