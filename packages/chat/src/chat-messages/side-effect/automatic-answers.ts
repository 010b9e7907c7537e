import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Routes } from '#/services/src/routes';
import { NetworkMessageTypes } from '#/wire/src/chat';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { MessageType, SideEffect } from '../../chat-infra/messages/message-type';
import { type SideEffectType, UISideEffectTypes } from '../../constants';

const GO_ON = { type: NetworkMessageTypes.ANSWER, data: { value: true } };

/** For messages that only ask the app to let the conversation go on. */
export const answerAtOnce = (({ _id }, done, onAnswer) => {
  done();
  onAnswer(_id, GO_ON);
}) satisfies SideEffect<SideEffectType>;

export const checkout: MessageType = {
  converter: (message) => [convertBase(message, { type: UISideEffectTypes.CHECKOUT })],
  sideEffect: { [UISideEffectTypes.CHECKOUT]: answerAtOnce },
};

export const pcResults: MessageType = {
  converter: (message) => [convertBase(message, { type: UISideEffectTypes.PC_RESULTS })],
  sideEffect: { [UISideEffectTypes.PC_RESULTS]: answerAtOnce },
};

/** Prompts about the member's account, which nobody has to see. */
export const account: MessageType = {
  converter: (message) => [convertBase(message, { type: UISideEffectTypes.ACCOUNT })],
  sideEffect: { [UISideEffectTypes.ACCOUNT]: answerAtOnce },
};

export const accountCompletion: MessageType = {
  converter: (message) => [convertBase(message, { type: UISideEffectTypes.ACCOUNT_COMPLETION })],
  sideEffect: { [UISideEffectTypes.ACCOUNT_COMPLETION]: answerAtOnce },
};

/** The results of a behavioural-health assessment. The conversation goes on when the member does. */
export const bhResults: MessageType = {
  canReopen: true,
  reopenKey: 'chat_screen.see_results',
  converter: (message) => [convertBase(message, { type: UISideEffectTypes.BH_RESULTS })],
  sideEffect: {
    [UISideEffectTypes.BH_RESULTS]: async ({ _id }, done, onAnswer, chatId, chat) => {
      const results = await showUntilDone(({ onDone }) => {
        const params = { chatId, completion: chat?.completion, onDone };
        const isShown = NavService.getRouteNameFromCurrentRouteAtFirstIndex() === Routes.BhResults;
        if (isShown) NavService.replaceCurrent(Routes.BhResults, params);
        else NavService.navigate(Routes.BhResults, params);
      });
      done();
      if (results) onAnswer(_id, GO_ON);
      results?.leave();
    },
  },
};
