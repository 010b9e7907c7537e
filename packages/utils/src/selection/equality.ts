import isEqual from 'fast-deep-equal';

// Options are compared by what they hold: a selection that was stored or sent is no longer the same object.

export function equalIndex<Value>(list: Value[], value: Value): number {
  return list.findIndex((element) => isEqual(element, value));
}

export function equalIncludes<Value>(list: Value[], value: Value): boolean {
  return equalIndex(list, value) !== -1;
}

export function equalExclude<Value>(list: Value[], value: Value): Value[] {
  return list.filter((element) => !isEqual(element, value));
}
