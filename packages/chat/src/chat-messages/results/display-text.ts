import type { ContentContext } from '#/services/src/contracts/content';
import type { Wording } from '#/wire/src/messages/question';
import { resolveAppString } from '../question/question-options';

/** A text as the server has written it out, or else as the content does. */
export function displayText(text: Wording | undefined, context?: ContentContext): string {
  return (typeof text === 'object' && text?.displayValue) || resolveAppString(text, context);
}
