import type { ServerMessage } from '#/wire/src/chat';
import type { Chat } from '../../chats/chat';
import { seeded } from '../../core/seeded';
import { translatorFor } from '../../spanish/translator';

export interface Push {
  ownerId: string;
  /** What a locked phone shows: nothing medical. */
  text: string;
  payload: { type: 'launch_chat'; chatId: string; subtype: string; notification_type: 'loud'; ack?: string };
}

/** What would have gone to the members' phones, the oldest first. */
export const pushes = seeded<Push[]>(() => []);

/** One push for all that a clinician has sent at once. */
export function pushNewMessages(chat: Chat, messages: ServerMessage[]): void {
  const written = messages.findLast(({ source }) => source === 'virtual_doctor');
  if (!written) return;
  pushes.current.push({
    ownerId: chat.ownerId,
    text: translatorFor(chat.ownerId)('Your clinician has written to you.'),
    payload: {
      type: 'launch_chat',
      chatId: chat.id,
      subtype: 'virtual_doctor',
      notification_type: 'loud',
      ack: written._id,
    },
  });
}
