import type { ContentContext } from '#/services/src/contracts/content';
import type { AttributeValues } from '#/wire/src/messages/attribute';

/** Hands on the answer values for a choice among an attribute's codes. */
export function onAttributeAnswer(
  codes: readonly string[] | undefined,
  chosen: readonly unknown[],
  context: ContentContext | undefined,
  answer: (values: AttributeValues, context: ContentContext | undefined) => void,
): void {
  answer(toAttributeValues(codes ?? [], chosen), context);
}

/** With none of the codes chosen, each gets `none`: 0 would say that the member denied it in favour of another. */
export function toAttributeValues(
  codes: readonly string[],
  chosen: readonly unknown[],
  none: -1 | null = -1,
): AttributeValues {
  const isAnyChosen = codes.some((code) => chosen.includes(code));
  return Object.fromEntries(codes.map((code) => [code, isAnyChosen ? (chosen.includes(code) ? 1 : 0) : none]));
}
