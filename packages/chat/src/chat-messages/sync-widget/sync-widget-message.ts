import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { SyncWidget } from './sync-widget';
import { syncWidgetConverter } from './sync-widget-converter';

export const syncWidget: MessageType = {
  converter: syncWidgetConverter,
  canvas: { [UICanvasTypes.SYNC_WIDGET]: SyncWidget },
};
