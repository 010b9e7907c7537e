/*
 * Ties the converter of input messages to the footer that draws what it produces, under the same
 * UIFooterTypes key.
 */
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UIFooterTypes } from '../../constants';
import { inputConverter } from './input-converter';
import { InputFooter } from './input-footer';

export const input: MessageType = {
  converter: inputConverter,
  footer: { [UIFooterTypes.INPUT]: InputFooter },
};
