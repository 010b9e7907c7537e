import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';
import { askForConsent } from '../../utils/question/value-override-wizards';

/** Agreements to tick. Closed without them, the question stays open. */
export const consent: MessageType = {
  canReopen: true,
  sideEffect: {
    [UISideEffectTypes.CONSENT]: async ({ _id, data, member_id }, done, onAnswer) => {
      const options = data.options?.map(({ key = '', text = '', link, checked }) => ({ key, text, link, checked }));
      const given = askForConsent({ ...data, options }, member_id).catch(() => undefined);
      done();
      const agreements = await given;
      if (!agreements) return;
      const display = Container.getInstance(Ids.Content).getString('common.accepted', 'Accepted');
      onAnswer(_id, { type: NetworkMessageTypes.ANSWER, data: { agreements, display } });
    },
  },
};
