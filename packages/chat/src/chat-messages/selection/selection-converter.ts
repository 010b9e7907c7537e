import type { ServerMessage } from '#/wire/src/chat';
import type { SelectionAnswer, SelectionMessage } from '#/wire/src/messages/selection';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes, UISideEffectTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UISideEffectTypes.SELECTION]: { searchBarHint: string | undefined; onCancelText: string | undefined };
  }
}

export function selectionConverter(message: SelectionMessage): ScreenMessage[] {
  return [
    convertBase(message, {
      type: UISideEffectTypes.SELECTION,
      searchBarHint: message.searchBarHint?.resolved?.value,
      onCancelText: message.onCancelText?.resolved?.value,
    }),
  ];
}

export function selectionAnswerConverter(message: ServerMessage<SelectionAnswer>): ScreenMessage[] {
  const { shortCode: value, text: display } = message.data ?? {};
  return [convertBase(message, { type: UICanvasTypes.ANSWER, value, display })];
}
