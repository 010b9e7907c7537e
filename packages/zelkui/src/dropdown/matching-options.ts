export interface DropdownOption {
  id: string;
  /** Shown and searched. */
  display: string;
  /** What the caller keeps. */
  value: string;
}

/** The options that contain the text, in their order; all of them for an empty one. */
export function matchingOptions(options: DropdownOption[], text: string, alsoInValues: boolean): DropdownOption[] {
  const wanted = text.toLowerCase();
  return options.filter(
    ({ display, value }) =>
      display.toLowerCase().includes(wanted) || (alsoInValues && value.toLowerCase().includes(wanted)),
  );
}
