import type { PreShareMeMessage } from '#/wire/src/messages/pre-share-me';
import type { ProfileGroup } from '#/wire/src/profile';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.PRE_SHARE_ME]: {
      group: ProfileGroup;
      profileOwnerId: string;
      requiredFields?: Record<string, boolean>;
    };
  }
}

export function meConverter({
  data: group,
  required_fields: requiredFields,
  ...message
}: PreShareMeMessage): ScreenMessage[] {
  if (!group) return [];
  const profileOwnerId = message.member_id ?? '';
  return [convertBase(message, { type: UICanvasTypes.PRE_SHARE_ME, group, profileOwnerId, requiredFields })];
}
