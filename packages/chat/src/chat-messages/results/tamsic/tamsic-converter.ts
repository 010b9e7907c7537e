/*
 * Turns the outcome of an assessment into screen messages. A single result is converted once and
 * shared by the animation, which takes it as a list of one, and by the bubble after it; the offer
 * of the doctor service follows if there is one.
 */
import type { ResultsMessage } from '#/wire/src/messages/results';
import { convertBase } from '../../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../../constants';
import { convertTamsicResultsData } from '../convert-result-cards';
import type { TamsicResult } from '../result-card';
import { promoOf, resultsConverter } from '../results-converter';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.TAMSIC_RESULT]: { result: TamsicResult };
  }
}

/** The outcome of a COVID-19 assessment. With cards, even none, it is shown as any other results are. */
export function tamsicConverter(message: ResultsMessage): ScreenMessage[] {
  const value = message.data?.value;
  // An empty array is truthy, so `cards: []` goes this way too, as does a list of conditions in
  // `value`.
  if (message.cards || Array.isArray(value)) return resultsConverter(message);
  const result = convertTamsicResultsData(value);
  return [
    convertBase(message, {
      type: UICanvasTypes.RESULTS_ANIMATION,
      results: [result],
      manualResolve: true,
      isTamsicResult: true,
    }),
    convertBase(message, { type: UICanvasTypes.TAMSIC_RESULT, result }),
    ...promoOf(message),
  ];
}
