import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';
import { exclusionConverter } from './exclusion-converter';

/** The conversation is over: nothing is answered, and nothing follows. */
export const exclusionResults: MessageType = {
  converter: exclusionConverter,
  sideEffect: {
    [UISideEffectTypes.EXCLUSION_RESULTS]: ({ content }) =>
      NavService.navigate(Routes.ExclusionExplanation, { ...content }),
  },
};
