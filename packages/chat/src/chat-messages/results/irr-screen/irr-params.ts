import type { ContentContext, ContentVariables } from '#/services/src/contracts/content';
import type { ResultsCallToAction, ResultsOffer } from '#/wire/src/chat';
import type { OnAnswer } from '../../../chat-infra/messages/answer-record';
import type { ReportFields } from '../results-converter';

/** The report shows nothing but what it is opened with. */
export interface IrrParams extends ReportFields {
  chatId?: string;
  /** Of the results message, which the report's calls to action answer. */
  _id?: string;
  onAnswer?: OnAnswer;
  onClearFooter?: () => void;
  ctaData?: ResultsCallToAction;
  /** Goes on to the pages of a condition. */
  onPressZelkMdPromo?: (offer: ResultsOffer) => void;
  variables?: ContentVariables;
  contentContext?: ContentContext;
}

/** Picks the report's parameters from all that a row of the chat is drawn with. */
export function reportOf(row: Partial<IrrParams>): IrrParams {
  const { chatId, _id, onAnswer, onClearFooter, onPressZelkMdPromo, ctaData, variables, contentContext } = row;
  const { cards = [], plm, irrTitle, irrDisclaimer, alphaConditionsTitle } = row;
  const shown = { cards, plm, irrTitle, irrDisclaimer, alphaConditionsTitle, ctaData, variables, contentContext };
  return { chatId, _id, onAnswer, onClearFooter, onPressZelkMdPromo, ...shown };
}
