import type { TextKey } from '#/services/src/contracts/text-keys';
import { SERVER_ID } from '#/wire/src/chat';
import { UIFooterTypes } from '../../constants';
import type { ChatEngine } from '../chat-engine/chat-engine';
import { convertBase } from '../messages/convert-base';
import { getReopenKey, isAskedElsewhere } from '../messages/registry';
import { isFooterMessage, type ScreenMessage } from '../messages/screen-message';
import type { FooterArea } from './footer-area';

declare module '../messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.OPEN_AGAIN]: { titleKey?: TextKey; onOpen: () => void };
  }
}

/** The footer of an interview: what it asked last stands there until it is answered, also when something was said since. */
export class InterviewFooter {
  constructor(
    private readonly chatEngine: ChatEngine,
    private readonly area: FooterArea,
    private readonly openAgain: (message: ScreenMessage) => void,
  ) {}

  /** Nothing newer is shown before the question is answered. */
  async showFor(message: ScreenMessage): Promise<void> {
    this.ask(message);
    if (isFooterMessage(message)) await this.area.holdQueue();
  }

  /** What a message asks on a screen over the chat was closed without an answer, and is offered again. */
  ask(last: ScreenMessage): void {
    const question = isAskedElsewhere(last) || this.area.isAsking ? last : this.findEarlierQuestion();
    if (!question || !isAskedElsewhere(question)) return;
    if (isFooterMessage(question)) {
      this.area.ask(question);
      return;
    }
    const type = UIFooterTypes.OPEN_AGAIN;
    const onOpen = () => this.openAgain(question);
    const fields = { type, titleKey: getReopenKey(question), onOpen };
    this.area.ask(convertBase({ _id: question._id, sender_id: SERVER_ID }, fields));
  }

  /** Whatever the member has written since was the answer. */
  private findEarlierQuestion(): ScreenMessage | undefined {
    const messages = this.chatEngine.getMessages();
    const answered = messages.findLastIndex(({ sender_id }) => sender_id === this.chatEngine.userId);
    const open = this.chatEngine.getOpenMessages();
    return messages.slice(answered + 1).findLast((message) => open.includes(message) && isAskedElsewhere(message));
  }
}
