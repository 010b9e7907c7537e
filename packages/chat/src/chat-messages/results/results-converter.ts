import type { ResultsCallToAction, ServerMessage } from '#/wire/src/chat';
import type { Wording } from '#/wire/src/messages/question';
import type { ResultsMessage } from '#/wire/src/messages/results';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { AssessmentTypes, UICanvasTypes, UIFooterTypes, UIResultCardTypes } from '../../constants';
import {
  convertResultCards,
  convertResultsData,
  convertTamsicResultsData,
  handleConditionsHeader,
} from './convert-result-cards';
import { plmString } from './plm-string';
import type { ResultCard, TamsicResult } from './result-card';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    /** A COVID-19 result without cards brings `results` in their place, and opens a screen of its own. */
    [UICanvasTypes.RESULTS_ANIMATION]: Partial<ReportFields> & { isTamsicResult?: boolean; results?: TamsicResult[] };
    [UICanvasTypes.RESULTS]: SummaryFields;
    [UICanvasTypes.INTAKE_RESULTS]: SummaryFields;
    [UIFooterTypes.ZelkMD_PROMO]: { ctaData: ResultsCallToAction };
  }
}

/** What the report shows, beside the message's `ctaData` and `variables`. */
export interface ReportFields {
  cards: ResultCard[];
  irrTitle?: Wording;
  irrDisclaimer?: string;
  plm?: string;
  alphaConditionsTitle?: string;
}

interface SummaryFields extends ReportFields {
  ctaContent?: string;
  extraCardsContent?: string;
}

/** The animation, which opens the report; the bubble, which opens it again; and the offer of the doctor service. */
export function resultsConverter(message: ResultsMessage): ScreenMessage[] {
  const sent = convertResultCards(message, message.cards);
  const fields = fieldsOf(message, sent.length > 0 ? sent : cardsOfValue(message));
  return [
    convertBase(message, { type: UICanvasTypes.RESULTS_ANIMATION, ...fields, manualResolve: true }),
    convertBase(message, { type: UICanvasTypes.RESULTS, ...fields }),
    ...promoOf(message),
  ];
}

/** Results that stand in the chat itself. */
export function intakeResultsConverter(message: ResultsMessage): ScreenMessage[] {
  const fields = fieldsOf(message, convertResultCards(message, message.cards));
  return [convertBase(message, { type: UICanvasTypes.INTAKE_RESULTS, ...fields }), ...promoOf(message)];
}

/** The input area that offers the doctor service, where the message came with offers. */
export function promoOf(message: ServerMessage<unknown>): ScreenMessage[] {
  const { ctaData } = message;
  return ctaData?.post_results_cta?.length ? [convertBase(message, { type: UIFooterTypes.ZelkMD_PROMO, ctaData })] : [];
}

/** A message without cards holds its one result in `data`. */
function cardsOfValue(message: ResultsMessage): ResultCard[] {
  const value = message.data?.value;
  if (message.type === 'tamsic_result' && !Array.isArray(value)) {
    const data = convertTamsicResultsData(value);
    return [{ type: UIResultCardTypes.ASSESSMENT_RESULT, assessmentType: AssessmentTypes.TAMSIC, data }];
  }
  const plm = plmString(message.data);
  const results = convertResultsData(message, Array.isArray(value) ? value : []);
  const title = handleConditionsHeader(plm, message.variables);
  return [{ type: UIResultCardTypes.CONDITIONS_CARD, title, data: { results, plm } }];
}

function fieldsOf(message: ResultsMessage, cards: ResultCard[]): SummaryFields {
  const { ctaContent, extraCardsContent, alphaConditionsTitle } = message.data ?? {};
  return {
    cards,
    irrTitle: message.irr_title,
    irrDisclaimer: message.irr_disclaimer,
    plm: plmString(message.data, message.cards),
    alphaConditionsTitle,
    ctaContent,
    extraCardsContent,
  };
}
