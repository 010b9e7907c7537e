import type { ChatSideEffects } from '#/services/src/contracts/chat-side-effects';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { NewCase } from '#/wire/src/chat';
import { getState } from '../../store/store-holder';

const log = createLogger('app/src/services/chat/chat-lifecycle');

/** The app has nothing of its own to do around a case. */
export class ChatLifecycle implements ChatSideEffects {
  getListedChatIds(): string[] {
    return getState().chatsNew.order;
  }

  async onBeforeCreateCase({ type }: NewCase): Promise<void> {
    log.info('ON BEFORE CREATE CASE', { type });
  }

  async onAfterCreateCase(): Promise<void> {}

  async onAfterFetchCase(): Promise<void> {}

  async onLastMessage(): Promise<void> {}
}
