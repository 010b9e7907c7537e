import { say } from '../../chats/say';
import { openVisitCall } from '../../services/video/visit-calls';
import { type Sendable, words } from '../sendable';

/** Her end of the call is in the panel. */
export const videoCall: Sendable = {
  name: 'video-call',
  label: 'Ask to a video call',
  say: (chat) => [
    words('Let’s talk by video. Join me when you are ready.'),
    say({ type: 'video_call', data: { call_id: openVisitCall(chat).id } }),
  ],
};
