import { Container } from '#/services/src/container';
import type { ContentVariables } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';

/** A field of a content entry, where it holds a text. */
export function textOf(field: unknown): string | undefined {
  return typeof field === 'string' ? field : undefined;
}

/** The address of the picture or animation that a field of a content entry holds. */
export function urlOf(field: unknown): string | undefined {
  return field ? Container.getInstance(Ids.Content).getImageUrl(field) : undefined;
}

/** Fills a text's placeholders. A text that is no valid template stays as it is. */
export function fillTemplate(template: string, variables: ContentVariables): string {
  return Container.getInstance(Ids.Content).formatStringEx({ type: 'text', value: template, variables }) ?? '';
}
