import type { ContentVariables } from '#/services/src/contracts/content';
import type { OfferContent } from '#/wire/src/payments';
import { templateOf } from './template';

type TextField = Exclude<keyof OfferContent, 'descriptionItems'>;

/** One of an offer's own texts, filled in. */
export function getPaymentField(variables: ContentVariables, content: OfferContent, field: TextField): string {
  return templateOf(content[field] ?? '').fill(variables);
}

export function getDescriptionItems(variables: ContentVariables, { descriptionItems = [] }: OfferContent): string[] {
  return descriptionItems.map((item) => templateOf(item).fill(variables));
}
