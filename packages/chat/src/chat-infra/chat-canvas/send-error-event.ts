import { isAxiosError } from 'axios';
import { Container } from '#/services/src/container';
import { NotificationTypes } from '#/services/src/enumerations/notification-types';
import { Ids } from '#/services/src/ids';
import { NotificationTargets } from '#/services/src/targets/notification-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { describeError } from '#/utils/src/logging/describe-error';
import type { ChatEngine } from '../chat-engine/chat-engine';

const log = createLogger('chat/src/chat-infra/chat-canvas/send-error-event');

/** Tells analytics that the member was asked to try again. */
export function sendErrorEvent(error: unknown, { chatId, chatType, userId, initChatData }: ChatEngine): void {
  const failure = isAxiosError<{ message?: string; detail?: string }>(error) ? error : undefined;
  const { status, code, path = '' } = describeError(error);
  void Container.getInstance(Ids.Analytics).trackNotificationView(
    NotificationTargets.CHAT_TRY_AGAIN_ERROR,
    {
      chatId,
      extraParameterValue: chatType,
      secondExtraParameter: 'sf_appointment_id',
      secondExtraParameterValue: initChatData?.appointment_id,
      errorStatus: status,
      errorCode: code,
      errorMessage: failure?.response?.data?.message ?? failure?.response?.data?.detail,
      url: `${failure?.config?.baseURL ?? ''}${path}`,
    },
    NotificationTypes.Widget,
  );
  log.error('chatError: Chat Server Error ', error, { user_id: userId, chat_id: chatId });
}
