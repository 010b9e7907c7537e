/** A single choice reports its value and a multiple one its whole list; either is the new selection. */
export function getSelected<Value>(change: Value | Value[]): Value[] {
  return Array.isArray(change) ? change : [change];
}
