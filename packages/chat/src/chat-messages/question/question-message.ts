import type { MessageType } from '../../chat-infra/messages/message-type';
import { UIFooterTypes, UISideEffectTypes } from '../../constants';
import { Question } from './question';
import { questionConverter } from './question-converter';
import { yesNoPopupNavigation } from './yes-no-popup';

export const question: MessageType = {
  converter: questionConverter,
  footer: { [UIFooterTypes.QUESTION]: Question },
  sideEffect: { [UISideEffectTypes.YES_NO_POPUP]: yesNoPopupNavigation },
};
