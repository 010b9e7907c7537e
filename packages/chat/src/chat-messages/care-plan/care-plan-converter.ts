import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import type { CarePlanMessage } from '#/wire/src/messages/care-plan';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.CARE_PLAN_WIDGET]: {
      title: string | undefined;
      icon: { url: string; width: number; height: number };
      button: { code: string | undefined };
    };
  }
}

export function carePlanConverter(message: CarePlanMessage): ScreenMessage[] {
  if (!message.data) return [];
  const { title, icon, button } = message.data;
  const content = Container.getInstance(Ids.Content);
  const url = (icon && content.getAppPicImageUrlEx(icon)?.url) || '';
  return [
    convertBase(message, {
      type: UICanvasTypes.CARE_PLAN_WIDGET,
      title: content.getString(runtimeKey(title)),
      icon: { url, height: 42, width: 42 },
      button: { ...button, code: content.getString(runtimeKey(button.code)) },
    }),
  ];
}
