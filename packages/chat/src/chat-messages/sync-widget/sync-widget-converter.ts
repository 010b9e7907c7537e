import type { SyncWidgetMessage } from '#/wire/src/messages/sync-widget';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.SYNC_WIDGET]: { epicSyncJobId: string | undefined };
  }
}

export function syncWidgetConverter(message: SyncWidgetMessage): ScreenMessage[] {
  const epicSyncJobId = message.data?.options?.[0]?.valueHandler?.data?.sfJobId;
  return [convertBase(message, { type: UICanvasTypes.SYNC_WIDGET, epicSyncJobId })];
}
