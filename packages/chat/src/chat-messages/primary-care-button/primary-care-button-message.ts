import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { PrimaryCareButton } from './primary-care-button';
import { primaryCareButtonConverter } from './primary-care-button-converter';

export const primaryCareButton: MessageType = {
  converter: primaryCareButtonConverter,
  canvas: { [UICanvasTypes.PRIMARY_CARE_WIDGET]: PrimaryCareButton },
};
