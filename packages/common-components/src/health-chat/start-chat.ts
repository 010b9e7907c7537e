import { getSearchSession } from '#/decorators/src/search-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { InitChatDataType } from './get-init-chat-data';
import { navigateToHealthChat } from './navigate-to-health-chat';

/** Starts an interview about one of the common symptoms. */
export function startChat({ code }: { code: string }): void {
  const name = Container.getInstance(Ids.Content).getField({ type: 'symptom', code, name: 'name', defaultValue: '' });
  const sender_id = Container.getInstance(Ids.UserProvider).userId;
  navigateToHealthChat({
    initChatData: {
      type: InitChatDataType.Anamnestic,
      subject: code,
      messages: [
        { type: 'symptom', data: { [code]: true }, sender_id, userInitiated: true, userSelection: name || undefined },
      ],
      search_session_id: getSearchSession()?.id,
    },
  });
}
