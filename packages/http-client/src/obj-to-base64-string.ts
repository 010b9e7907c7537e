/** How a record travels in a header: its JSON text as UTF-8 in base64. Nothing for an empty value. */
export function objToBase64String(value: unknown): string | undefined {
  if (!value) return undefined;
  return btoa(String.fromCharCode(...new TextEncoder().encode(JSON.stringify(value))));
}
