import type { AttributeValues } from '#/wire/src/messages/attribute';

/** With none of the codes chosen, each gets `none`: 0 would say that the member denied it in favour of another. */
export function toAttributeValues(
  codes: readonly string[],
  chosen: readonly unknown[],
  none: -1 | null = -1,
): AttributeValues {
  const isAnyChosen = codes.some((code) => chosen.includes(code));
  return Object.fromEntries(codes.map((code) => [code, isAnyChosen ? (chosen.includes(code) ? 1 : 0) : none]));
}
