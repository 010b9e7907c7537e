const lastInLine = new Map<string, Promise<unknown>>();

/**
 * Runs what is done to one stored entry in the order in which it was asked for: a slow write must not land after the
 * logout's delete.
 */
export function inTurn<Result>(entry: string, operation: () => Promise<Result>): Promise<Result> {
  const turn = (lastInLine.get(entry) ?? Promise.resolve()).then(operation);
  lastInLine.set(
    entry,
    turn.catch(() => undefined),
  );
  return turn;
}
