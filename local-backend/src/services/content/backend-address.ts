/** Stands in the content for this backend's own address, which is known only when a request comes. */
export const BACKEND = 'http://backend.invalid';

export function withBackendAddress<Value>(value: Value, origin: string): Value {
  return JSON.parse(JSON.stringify(value).replaceAll(BACKEND, origin));
}
