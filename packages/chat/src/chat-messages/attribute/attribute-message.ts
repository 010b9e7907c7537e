import type { MessageType } from '../../chat-infra/messages/message-type';
import { UIFooterTypes } from '../../constants';
import { attributeConverter } from './attribute-converter';
import { AttributeFooter } from './attribute-footer';

export const attribute: MessageType = {
  converter: attributeConverter,
  footer: { [UIFooterTypes.ATTRIBUTE]: AttributeFooter },
};
