import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ServerMessage } from '#/wire/src/chat';
import { getConverter } from './registry';
import type { ChatSessionData, ScreenMessage } from './screen-message';

/** A message that the app doesn't know, or can't read, is reported and costs no other. */
export function convertMessages(messages: ServerMessage<unknown>[], session?: ChatSessionData): ScreenMessage[] {
  return messages.flatMap((message) => {
    try {
      const convert = getConverter(message.type);
      if (!convert) throw new Error('No converter for this type');
      return convert(aboutPatient(message, session), session);
    } catch (error) {
      reportMessageFailure(error, message);
      return [];
    }
  });
}

/** What a message opens, and its texts, are about the chat's patient, whoever is active. */
function aboutPatient(message: ServerMessage<unknown>, session: ChatSessionData | undefined): ServerMessage<unknown> {
  const member_id = message.member_id ?? session?.memberId;
  return member_id ? { ...message, member_id, context: { member_id, ...message.context } } : message;
}

export function reportMessageFailure(error: unknown, { type, subtype }: { type: string; subtype?: string }): void {
  Container.getInstance(Ids.ChatExternals).notifyException(
    { error, errorMessage: 'A chat message could not be shown', context: 'chat/src/chat-infra/messages' },
    { type, subtype },
  );
}
