/** Stands in the content for this backend's own address, which is known only when a request comes. */
export const BACKEND = 'http://backend.invalid';

/** The same for the help centre, which is another site than the account's pages: the app tells them apart by that. */
export const HELP_CENTER = 'http://help.invalid';

export function withBackendAddress<Value>(value: Value, origin: string): Value {
  const text = JSON.stringify(value).replaceAll(BACKEND, origin);
  return JSON.parse(text.replaceAll(HELP_CENTER, origin.replace('://localhost', '://127.0.0.1')));
}
