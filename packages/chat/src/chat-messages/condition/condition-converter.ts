import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ServerMessage } from '#/wire/src/chat';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';
import { textOf } from '../../utils/content-text';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.CONDITION_ANSWER]: { name: string | undefined };
  }
}

/** The condition that the member searched for, as their first words in the chat. */
export function conditionConverter(message: ServerMessage): ScreenMessage[] {
  const [code = ''] = Object.keys(message.data ?? {});
  const content = Container.getInstance(Ids.Content);
  const name =
    textOf(message.contentful?.name) ||
    textOf(content.getCondition(code, 'name', message.context)) ||
    content.getSymptomName(code, message.context);
  return [convertBase(message, { type: UICanvasTypes.CONDITION_ANSWER, name })];
}
