/** The search services leave the scheme out of their addresses. */
export function iconAddress(code: string, request: string): string {
  return `//${new URL(request).host}/assets/intents/${code}.svg`;
}
