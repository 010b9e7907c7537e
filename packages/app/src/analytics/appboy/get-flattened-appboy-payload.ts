import { isPlainObject } from '../is-plain-object';

/** One level, whose keys are the paths of the nested values: "device.os". What is empty is left out. */
export function getFlattenedAppboyPayload(payload: unknown = {}): Record<string, unknown> {
  return isPlainObject(payload) ? Object.fromEntries(flatten(payload, '')) : {};
}

function flatten(container: object, path: string): [string, unknown][] {
  return Object.entries(container).flatMap(([key, value]): [string, unknown][] => {
    if (value === undefined || value === null || typeof value === 'function') return [];
    if (Array.isArray(value) || isPlainObject(value)) return flatten(value, `${path}${key}.`);
    return [[path + key, value]];
  });
}
