import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';
import { popupNavigation } from './peds-ear-infection-popup';
import { popupConverter } from './popup-converter';

export const popup: MessageType = {
  converter: popupConverter,
  sideEffect: { [UISideEffectTypes.POPUP]: popupNavigation },
};
