import type { ExclusionResultsMessage } from '#/wire/src/messages/exclusion-results';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UISideEffectTypes } from '../../constants';
import type { ExclusionContent } from './exclusion-screens';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UISideEffectTypes.EXCLUSION_RESULTS]: { content: ExclusionContent; chatId: string | undefined };
  }
}

export function exclusionConverter(message: ExclusionResultsMessage): ScreenMessage[] {
  const texts = Object.entries(message.content ?? {}).map(([key, text]) => [camelCase(key), text]);
  const content: ExclusionContent = Object.fromEntries(texts);
  return [convertBase(message, { type: UISideEffectTypes.EXCLUSION_RESULTS, content, chatId: message.data?.chat_id })];
}

/** The server spells its keys in several ways: "title_text", "Title-Text", "exploreResourcesURL". */
function camelCase(key: string): string {
  const words =
    key
      .replace(/([a-z])([A-Z])/g, '$1 $2')
      .toLowerCase()
      .match(/[^\s_-]+/g) ?? [];
  return words.map((word, index) => (index ? word.charAt(0).toUpperCase() + word.slice(1) : word)).join('');
}
