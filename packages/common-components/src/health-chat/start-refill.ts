import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { navigateToHealthChat } from './navigate-to-health-chat';

interface Refill {
  /** As the care plan writes it: the interviewer reads which it is, and doesn't ask. */
  medication: string;
  memberId: string | undefined;
  /** The refill's chat takes the place of the one that is open. */
  isInChat?: boolean;
}

export function startRefill({ medication, memberId, isInChat }: Refill): void {
  const sender_id = Container.getInstance(Ids.UserProvider).userId;
  const initChatData = {
    type: 'renew_rx',
    subject: 'renew_rx',
    member_id: memberId,
    messages: [{ type: 'text' as const, data: { text: medication }, sender_id, userInitiated: true as const }],
  };
  navigateToHealthChat({ initChatData }, true, isInChat);
}
