import type { TextDescription } from '#/services/src/contracts/content';

// A push is outside input: a field of another kind than expected counts as absent.

export const textIn = (value: unknown): string | undefined => (typeof value === 'string' && value ? value : undefined);

/** A text that is written out, or a reference to one of the content service. */
export function wordsIn(value: unknown): TextDescription | string | undefined {
  return isTextDescription(value) ? value : textIn(value);
}

function isTextDescription(value: unknown): value is TextDescription {
  return typeof value === 'object' && value !== null && 'type' in value;
}
