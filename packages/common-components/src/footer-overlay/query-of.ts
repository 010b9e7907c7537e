/** The query of a button's address; nothing when it has no readable one. */
export function queryOf(uri: string | undefined): URLSearchParams | undefined {
  try {
    return new URL(uri ?? '').searchParams;
  } catch {
    return undefined;
  }
}
