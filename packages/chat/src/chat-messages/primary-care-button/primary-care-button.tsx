import { ActionBubble } from '#/common-components/src/chat-bubble/action-bubble';
import { NEW_PRIMARY_CARE_CHAT } from '#/common-components/src/health-chat/get-init-chat-data';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { startCase } from '#/utils/src/chats/start-case';
import { createLogger } from '#/utils/src/logging/create-logger';
import { tellActionFailed } from '../../chat-infra/chat-footer/tell-action-failed';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';

const log = createLogger('chat/src/chat-messages/primary-care-button/primary-care-button');

type Props = BubbleProps<typeof UICanvasTypes.PRIMARY_CARE_WIDGET>;

export function PrimaryCareButton(props: Props) {
  const { title, icon, button } = props;
  const imageData =
    icon === undefined ? undefined : Container.getInstance(Ids.Content).getAppPicImageUrlEx(String(icon));
  return <ActionBubble {...{ title, button, imageData }} onPress={() => void openPrimaryCareChat(props)} />;
}

const openPrimaryCareChat = oneRunAtATime(async ({ footerModel }: Props) => {
  try {
    const chat = (await api.getPrimaryCareChat()) ?? (await startCase(NEW_PRIMARY_CARE_CHAT));
    // Whoever has left meanwhile keeps the screen that they are on.
    if (!footerModel.chatEngine.isClosed) NavService.navigateToNewInstance(Routes.AppChat, { chatId: chat.id });
  } catch (error) {
    log.error('can not navigate to primary care chat', error);
    if (!footerModel.chatEngine.isClosed) void tellActionFailed();
  }
});
