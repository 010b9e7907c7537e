import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getTimeFormat } from '#/utils/src/dates/date-format';
import { dayjs } from '#/utils/src/dates/dayjs';
import { Emitter, EVENT_MESSAGE_DID_DELIVERED } from '#/utils/src/events/events';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { CanvasFields } from '../../chat-infra/chat-canvas/canvas-item';
import { isZelkMdMessage, type MessageBase } from '../../chat-infra/messages/screen-message';

interface MessageStatusIndicatorProps {
  message: Pick<MessageBase & CanvasFields, '_id' | 'runtimeId' | 'timestamp' | 'source' | 'isError'>;
  isUser: boolean;
}

/** Under a message of a clinician's chat: that it is on its way, then when the server took it. */
export function MessageStatusIndicator({ message, isUser }: MessageStatusIndicatorProps) {
  if (!isZelkMdMessage(message) || message.isError) return null;
  return <Status message={message} isUser={isUser} />;
}

function Status({ message, isUser }: MessageStatusIndicatorProps) {
  const content = Container.getInstance(Ids.Content);
  const time = useDeliveryTime(message);
  if (!time && message._id) return null;
  return (
    <Text
      typo={Typography.SystemLabel}
      color={isUser ? Color.GeneralPlaceholder : Color.ChatZelkText}
      style={styles.label}
    >
      {time ? dayjs(time).format(getTimeFormat(content.locale)) : content.getString('common.sending')}
    </Text>
  );
}

/** A message carries the device's time from the start; only its id tells that the server has it. */
function useDeliveryTime({ _id, runtimeId, timestamp }: MessageStatusIndicatorProps['message']): number | undefined {
  const [deliveredAt, setDeliveredAt] = useState<number>();
  useEffect(() => {
    if (_id) return;
    const onDelivered = (time?: number, deliveredId?: string) => {
      if (time && deliveredId === runtimeId) setDeliveredAt(time);
    };
    Emitter.addListener(EVENT_MESSAGE_DID_DELIVERED, onDelivered);
    return () => Emitter.removeListener(EVENT_MESSAGE_DID_DELIVERED, onDelivered);
  }, [_id, runtimeId]);
  return deliveredAt ?? (_id ? timestamp : undefined);
}

const styles = StyleSheet.create({
  label: { alignSelf: 'flex-end', marginTop: 10 },
});
