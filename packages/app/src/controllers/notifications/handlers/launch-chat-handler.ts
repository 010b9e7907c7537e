/*
 * Reacts to a chat notification in two ways: one that merely arrived refreshes the chat list,
 * while a tapped one opens the chat and is reported. A chat already in the store opens before the
 * refresh, any other only after it. The report comes last, as it needs the chat's type from the
 * store.
 */
import { NavService } from '#/navigation/src/nav-service';
import type { PushNotification } from '#/platform/src/push-notifications/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { MessageTargets } from '#/services/src/targets/message-targets';
import { NotificationTargets } from '#/services/src/targets/notification-targets';
import { ChatType } from '#/wire/src/chat';
import { refreshChatList } from '../../../routers/logged-in/refresh-chat-list';
import { getChatById } from '../../../store/chats/chats-accessors';
import { getState } from '../../../store/store-holder';
import { navigateToChatAndTriggerButtonPress } from '../../links/chat-navigation';
import type { NotificationHandler } from '../app-notifications-controller';
import { asRecord, type Payload } from '../normalize-payload';
import { textIn } from '../read-payload';

const REPORTED_CHATS = ['anamnestic', 'drelmNews', ChatType.Intake, ChatType.CareTeam];

/** Opens the chat of a tapped notification, over the home tab. */
export const launchChatHandler: NotificationHandler = {
  isApplicable: ({ type }) => type === 'launch_chat',
  async apply(payload, notification) {
    // Whoever is busy with something else is not led away from it.
    if (!notification.userInteraction) {
      await refreshChatList();
      return;
    }
    const chatId = textIn(payload.chatId);
    NavService.navigate(Routes.HomeTab);
    // A chat that the store lacks may be new, but also that of somebody who was logged in here before.
    const isKnown = !!chatId && getChatById(getState().chatsNew, chatId) !== undefined;
    // Opens without waiting for the network, which an unknown chat can't do.
    if (isKnown) NavService.navigate(Routes.AppChat, { chatId });
    await refreshChatList();
    if (chatId && !isKnown) await navigateToChatAndTriggerButtonPress(chatId);
    if (chatId) reportLaunch(chatId, payload, notification);
  },
};

function reportLaunch(chatId: string, { subtype, ack, ackId }: Payload, { data }: PushNotification): void {
  // Read anew, because the refresh may have brought a chat that was missing at the tap. One that
  // is still missing has no type to match and goes unreported.
  const { type = '', lastMessage } = getChatById(getState().chatsNew, chatId) ?? {};
  if (!REPORTED_CHATS.includes(type)) return;
  const analytics = Container.getInstance(Ids.Analytics);
  void analytics.trackNotificationEvent(NotificationTargets.LAUNCH_CHAT, { type: subtype, ackId: ack ?? ackId });

  // The launch data may be JSON text on Android, hence asRecord.
  const wasAway = data.appWasClosed === true || asRecord(data.notificationLaunchData)?.fromHomeScreen === true;
  // Looks at the type in the delivered data, not at the payload's, which is 'launch_chat' for
  // whatever gets here.
  if (data.type !== 'virtual_doctor' || !wasAway) return;
  void analytics.trackMessageEvent(MessageTargets.PATIENT_VIEW, {
    messageId: lastMessage?._id,
    chatId,
    providerType: lastMessage?.provider_type,
    chatType: type === ChatType.Intake ? ChatType.Visit : type,
  });
}
