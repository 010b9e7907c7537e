export function isEmptyOrSpaces(text: string | null | undefined): boolean {
  return !text?.trim();
}
