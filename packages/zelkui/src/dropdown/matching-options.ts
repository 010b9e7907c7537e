import { findByText } from '#/utils/src/text/search';

export interface DropdownOption {
  id: string;
  /** Shown and searched. */
  display: string;
  /** What the caller keeps. */
  value: string;
}

/** The options that are meant by the text; all of them for an empty one. */
export function matchingOptions(options: DropdownOption[], text: string, alsoInValues: boolean): DropdownOption[] {
  return findByText(options, text, ({ display, value }) => (alsoInValues ? `${display} ${value}` : display));
}
