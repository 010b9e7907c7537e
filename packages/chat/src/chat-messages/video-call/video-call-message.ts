import type { VideoCallMessage } from '#/wire/src/messages/video-call';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { VideoCallCard } from './video-call-card';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.VIDEO_CALL]: { callId?: string };
  }
}

export const videoCall: MessageType = {
  converter: (message: VideoCallMessage) => [
    convertBase(message, { type: UICanvasTypes.VIDEO_CALL, callId: message.data?.call_id }),
  ],
  canvas: { [UICanvasTypes.VIDEO_CALL]: VideoCallCard },
};
