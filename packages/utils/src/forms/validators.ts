// Names and addresses keep letters of any script, blanks, hyphens and plain apostrophes.
const SIGNS = /[#<>"~;?()!@$%^&*{}`_+=]/;
const DIGITS = /\d/;
/** Typographic punctuation, arrows, symbols and pictographs. */
const SYMBOLS = /[\u00A9\u00AE\u2000-\u3300\u{1F000}-\u{1FBFF}]/u;

/** Whether something was entered; 0 and false count, an empty text does not. */
export function isValidRequired(value: unknown): boolean {
  return value !== undefined && value !== null && value !== '';
}

export function validateMinLength(text: string | undefined): boolean {
  return !!text;
}

export function validateText(text: string | undefined): boolean {
  return !!text && !SIGNS.test(text) && !DIGITS.test(text) && !SYMBOLS.test(text);
}

export function validateName(text: string | undefined): boolean {
  const length = text?.trim().length ?? 0;
  return length >= 1 && length <= 35 && validateText(text);
}

/** Of what a document told: who has only one name has a last name. */
export function hasOneName({ firstName, lastName }: { firstName?: string; lastName?: string }): boolean {
  return !firstName && Boolean(lastName);
}

export function validateInputField(text: string | undefined): boolean {
  return !!text && text.trim().length >= 2 && !SIGNS.test(text);
}
