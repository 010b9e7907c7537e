import type { ProfileFeatureData, ProfileFeatureMessage } from '#/wire/src/messages/profile-feature';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UIFooterTypes } from '../../constants';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.PROFILE_FEATURE]: { data: ProfileFeatureData; sideEffect: string | undefined };
  }
}

export function profileFeatureConverter(message: ProfileFeatureMessage): ScreenMessage[] {
  const { data = {}, sideEffect } = message;
  return [convertBase(message, { type: UIFooterTypes.PROFILE_FEATURE, data, sideEffect })];
}
