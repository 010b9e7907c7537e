/** In a browser a label hides the rest of the control's text from screen readers, so the whole text names it. */
export function shortLabel(_label: string): string | undefined {
  return undefined;
}
