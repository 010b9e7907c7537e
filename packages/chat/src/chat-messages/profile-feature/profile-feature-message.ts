import type { MessageType } from '../../chat-infra/messages/message-type';
import { UIFooterTypes } from '../../constants';
import { GenderFeature } from './gender-feature';
import { profileFeatureConverter } from './profile-feature-converter';

export const profileFeature: MessageType = {
  converter: profileFeatureConverter,
  footer: { [UIFooterTypes.PROFILE_FEATURE]: GenderFeature },
};
