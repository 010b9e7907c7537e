/** Knows what to do with some of what reaches the app from outside. */
export interface Handler<Arrival extends unknown[]> {
  /** Only tells; has no effect. */
  isApplicable(...arrival: Arrival): boolean;
  apply(...arrival: Arrival): unknown;
}

/**
 * Offers an arrival to all handlers, and every one that accepts it acts. One begins before the next is asked; then they
 * go on side by side. Rejects with the first failure, which holds up no other handler.
 */
export async function offer<Arrival extends unknown[]>(
  handlers: readonly Handler<Arrival>[],
  ...arrival: Arrival
): Promise<void> {
  await Promise.all(
    handlers.map(async (handler) => {
      if (handler.isApplicable(...arrival)) await handler.apply(...arrival);
    }),
  );
}

/** Each handler stands in a list once, where it was added first. */
export function withHandlers<One>(list: readonly One[], added: readonly One[]): readonly One[] {
  return [...new Set([...list, ...added])];
}

export function withoutHandlers<One>(list: readonly One[], removed: readonly One[]): readonly One[] {
  return list.filter((handler) => !removed.includes(handler));
}
