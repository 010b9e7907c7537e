/*
 * Ties results messages to their converters and to the components that draw the outcome. The keys
 * of `canvas` and `footer` are the types that the converters set, so both sides must agree on
 * them.
 */
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes, UIFooterTypes } from '../../constants';
import { IrrAnimation } from './bubble/irr-animation';
import { IRRMessage } from './bubble/irr-message';
import { ResultsMessage } from './intake/results-message';
import { intakeResultsConverter, resultsConverter } from './results-converter';
import { ZelkMdPromoFooter } from './zelkmd-promo-footer/zelkmd-promo-footer';

export const results: MessageType = {
  converter: resultsConverter,
  converters: { intake_results: intakeResultsConverter },
  canvas: {
    [UICanvasTypes.RESULTS_ANIMATION]: IrrAnimation,
    [UICanvasTypes.RESULTS]: IRRMessage,
    [UICanvasTypes.INTAKE_RESULTS]: ResultsMessage,
  },
  footer: { [UIFooterTypes.ZelkMD_PROMO]: ZelkMdPromoFooter },
};
