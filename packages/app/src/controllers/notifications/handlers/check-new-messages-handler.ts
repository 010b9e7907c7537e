/*
 * Fetches the messages that came since the last sync and turns them into at most one notification
 * per chat. Records without a chat or a body are dropped first, the rest are grouped by chat, and
 * the newest unseen one decides the subtype and the default words. The new sync timestamp is
 * stored only after that pass, and the chat list is refreshed at the end. The session check is
 * taken before the first request, because a logout may happen while it runs.
 */
import { api } from '#/drelmpy-http-api-client/src/api';
import type { PushNotification } from '#/platform/src/push-notifications/types';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { refreshChat } from '../../../actions/chats';
import { setSyncTimestamp } from '../../../actions/user/user-actions';
import { refreshChatList } from '../../../routers/logged-in/refresh-chat-list';
import { launchNotification, type OwnNotification } from '../../../services/device-notifications/launch-notification';
import { getChatById } from '../../../store/chats/chats-accessors';
import { dispatch, getState } from '../../../store/store-holder';
import { getId, getSyncTimestamp } from '../../../store/user/user-getters';
import type { NotificationHandler } from '../app-notifications-controller';
import type { Payload } from '../normalize-payload';
import { textIn, wordsIn } from '../read-payload';

const log = createLogger('app/src/controllers/notifications/handlers/check-new-messages-handler');

/** Sent on both platforms, whatever its name says. */
const DELIVERY_TIME_METRIC = 'zelkmd.doctor_message_notification_received_android';

type NewMessage = Awaited<ReturnType<typeof api.getNewMessages>>['response'][number];

/** A silent push says that there is news: the app fetches it, and raises one notification for each chat that has some. */
export const checkNewMessagesHandler: NotificationHandler = {
  isApplicable: ({ type }) => type === 'check_new_messages',
  async apply(payload, notification) {
    const isSameSession = inThisSession();
    try {
      const { response, sync_timestamp } = await api.getNewMessages(getSyncTimestamp(getState().user));
      // The answer belongs to whoever was logged in when it was asked for. It must not be
      // announced to, or move the timestamp of, the next member.
      if (!isSameSession()) return;
      filterNewMessagesAndNotify(readableRecords(response), payload, notification);
      // Comes after the announcing: if that throws, the old timestamp stays and the next push
      // fetches the same messages again.
      dispatch(setSyncTimestamp(sync_timestamp));
    } catch (error) {
      log.error('could not get new messages', error);
    }
    // Also runs after a failed fetch, since the error was caught above.
    if (isSameSession()) await refreshChatList();
  },
};

/** A record that failed the check would hold the sync timestamp back, and the others would be announced again and again. */
function readableRecords(records: NewMessage[]): NewMessage[] {
  const readable = records.filter((record) => record?.interviewId && record.message);
  if (readable.length < records.length) log.warn('The backend lists new messages without a chat or a body');
  return readable;
}

function filterNewMessagesAndNotify(records: NewMessage[], payload: Payload, notification: PushNotification): void {
  const { chatsNew, user } = getState();
  // Counts chats before asking what is news, so records from two chats rule out the push's own
  // words even if just one has something new.
  const chatIds = new Set(records.map(({ interviewId }) => interviewId));
  // The push's own words can only be about one chat.
  const words = chatIds.size === 1 ? wordsIn(payload.message) : undefined;
  for (const chatId of chatIds) {
    const known = getChatById(chatsNew, chatId);
    // In whole seconds, not the milliseconds of Date.now(): 5999 becomes 5.
    if (known && notification.foreground) dispatch(refreshChat(chatId, Math.floor(Date.now() / 1000)));
    // In a chat that the store lacks, every record is news. In a known one it must carry the
    // member's own id and be later than the last message: after 100, a message at 100 is old and
    // one at 101 is news. A missing timestamp counts as 0.
    const isNews = ({ userId, message }: NewMessage) =>
      !known || (userId === getId(user) && (message.timestamp ?? 0) > (known.lastMessage?.timestamp ?? 0));
    // Takes the last match in the order of the list, without comparing timestamps among the
    // records.
    const newest = records.findLast((record) => record.interviewId === chatId && isNews(record))?.message;
    if (!newest) continue;
    if (newest.sending_time) sendNotificationTime(newest.sending_time);
    const source = newest.source ?? '';
    triggerNewMessageNotification(chatId, subtypeOf(source), words ?? defaultWords(source), notification);
  }
}

function sendNotificationTime(sentAt: number): void {
  api
    .sendMetric('timing', DELIVERY_TIME_METRIC, Date.now() - sentAt)
    .catch((error) => log.warn('The delivery time was not reported', error));
}

/**
 * Exact names are tested before the prefix. A source such as 'post_zelkmd_x' is cut to
 * 'post_zelkmd', and an empty or unfamiliar one becomes 'message'.
 */
function subtypeOf(source: string): string {
  if (source === 'followup.how_do_you_feel') return 'followup';
  if (source === 'drelmNews') return 'broadcast';
  if (source === 'virtual_doctor') return source;
  return source.startsWith('post_zelkmd') ? 'post_zelkmd' : 'message';
}

function defaultWords(source: string): OwnNotification['message'] {
  return {
    type: 'appString',
    value: source === 'virtual_doctor' ? 'duringzelkmd.notification' : 'common.notification.body',
  };
}

/** A clinician's message doesn't wait for the morning, and needs no notification while the app is in front. */
function triggerNewMessageNotification(
  chatId: string,
  subtype: string,
  message: OwnNotification['message'],
  { data, foreground }: PushNotification,
): void {
  const isFromClinician = subtype === 'virtual_doctor' || subtype === 'post_zelkmd';
  if (isFromClinician && foreground) return;
  const ack = textIn(data.ack);
  // normalizePayload looks under notificationLaunchData, and the type in there is the one that
  // launchChatHandler takes. The outer type holds the subtype instead.
  const own: OwnNotification = {
    message,
    notificationLaunchData: { type: 'launch_chat', chatId, subtype, ack },
    type: subtype,
    notificationType: textIn(data.notificationType),
    appWasClosed: true,
    ack,
  };
  // Not awaited, so a rejection is logged and the other chats still get their turn.
  launchNotification(own, !isFromClinician).catch((error) => log.error('A new message was not announced', error));
}
