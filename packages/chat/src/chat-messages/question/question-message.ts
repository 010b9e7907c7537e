import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes, UIFooterTypes, UISideEffectTypes } from '../../constants';
import { MultiSymptom } from './multi-symptom/multi-symptom';
import { MultiSymptomAnswer } from './multi-symptom/multi-symptom-answer';
import { Question } from './question';
import { questionConverter } from './question-converter';
import { yesNoPopupNavigation } from './yes-no-popup';

export const question: MessageType = {
  canReopen: true,
  converter: questionConverter,
  canvas: { [UICanvasTypes.MULTI_SYMPTOM_ANSWER]: MultiSymptomAnswer },
  footer: { [UIFooterTypes.QUESTION]: Question, [UIFooterTypes.MULTI_SYMPTOM]: MultiSymptom },
  sideEffect: { [UISideEffectTypes.YES_NO_POPUP]: yesNoPopupNavigation },
};
