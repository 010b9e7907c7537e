import type { Content } from '#/services/src/contracts/content';
import { runtimeKey } from '#/services/src/runtime-key';

/** Puts the content's text in the place of each "{key}". A key that the content lacks stays, without its braces. */
export function parseTextFromSalesforce(text: string, content: Pick<Content, 'getString'>): string {
  return text.replace(/\{(.*?)\}/g, (_, key: string) => content.getString(runtimeKey(key), key));
}
