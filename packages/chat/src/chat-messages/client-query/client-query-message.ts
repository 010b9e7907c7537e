import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NetworkMessageTypes } from '#/wire/src/chat';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { MessageType, SideEffect } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';

type Query = typeof UISideEffectTypes.CLIENT_QUERY | typeof UISideEffectTypes.SYSTEM_NOTIFICATION;

const ask =
  (fixedSubtype?: string): SideEffect<Query> =>
  async ({ _id, subtype }, done, onAnswer) => {
    const answer = await Container.getInstance(Ids.ClientQuery).message({ subtype: fixedSubtype ?? subtype });
    done();
    if (answer) onAnswer(_id, { ...answer });
  };

/** The server asks the app about the phone, or has it ask for a permission; the app answers by itself. */
export const clientQuery: MessageType = {
  converter: (message) => [convertBase(message, { type: UISideEffectTypes.CLIENT_QUERY })],
  converters: { [NetworkMessageTypes.CLIENT_QUERY_ANSWER]: () => [] },
  sideEffect: {
    [UISideEffectTypes.CLIENT_QUERY]: ask(),
    [UISideEffectTypes.SYSTEM_NOTIFICATION]: ask('system-notification'),
  },
};
