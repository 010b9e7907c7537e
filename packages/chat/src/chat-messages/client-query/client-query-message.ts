import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { OnAnswer } from '../../chat-infra/messages/answer-record';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { MessageType, SideEffect } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';

type Query = typeof UISideEffectTypes.CLIENT_QUERY | typeof UISideEffectTypes.SYSTEM_NOTIFICATION;

export interface ClientQueryProps {
  /** Of the server's message. */
  _id: string | undefined;
  subtype?: string;
  onAnswer: OnAnswer;
  /** Lets the chat go on. */
  resolve?: () => void;
}

async function answerQuery({ _id, subtype, onAnswer, resolve }: ClientQueryProps): Promise<void> {
  const answer = await Container.getInstance(Ids.ClientQuery).message({ subtype });
  resolve?.();
  if (answer) onAnswer(_id, { ...answer });
}

const ask =
  (fixedSubtype?: string): SideEffect<Query> =>
  ({ _id, subtype }, resolve, onAnswer) =>
    answerQuery({ _id, subtype: fixedSubtype ?? subtype, onAnswer, resolve });

/** The server asks the app about the phone, or has it ask for a permission; the app answers by itself. */
export const clientQuery: MessageType = {
  converter: (message) => [convertBase(message, { type: UISideEffectTypes.CLIENT_QUERY })],
  converters: { [NetworkMessageTypes.CLIENT_QUERY_ANSWER]: () => [] },
  sideEffect: {
    [UISideEffectTypes.CLIENT_QUERY]: ask(),
    [UISideEffectTypes.SYSTEM_NOTIFICATION]: ask('system-notification'),
  },
};
