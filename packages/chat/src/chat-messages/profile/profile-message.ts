import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes, UIFooterTypes } from '../../constants';
import { Profile } from './profile';
import { ProfileAnswer } from './profile-answer';
import { profileConverter } from './profile-converter';

export const profile: MessageType = {
  converter: profileConverter,
  footer: { [UIFooterTypes.PROFILE]: Profile },
  canvas: { [UICanvasTypes.PROFILE_ANSWER]: ProfileAnswer },
};
