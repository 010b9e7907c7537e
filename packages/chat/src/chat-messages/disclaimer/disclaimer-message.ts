import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';

/** A text to accept. Any disclaimer that is not for information ends the onboarding. */
export const disclaimer: MessageType = {
  canReopen: true,
  sideEffect: {
    [UISideEffectTypes.DISCLAIMER]: ({ _id, data }, done, onAnswer) => {
      const { isInfoDisclaimer, title, body, submit_title } = data;
      const onDone = () => onAnswer(_id, { type: NetworkMessageTypes.ANSWER, data: { accepted: true } });
      if (isInfoDisclaimer) NavService.navigate(Routes.QuestionDisclaimer, { title, body, submit_title, onDone });
      else NavService.navigate(Routes.NonDisclaimerTransition);
      done();
    },
  },
};
