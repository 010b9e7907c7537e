import { SERVER_ID } from '#/wire/src/chat';
import { UIFooterTypes } from '../../constants';
import { convertBase } from '../messages/convert-base';
import { getReopenKey, isAskedElsewhere } from '../messages/registry';
import { isFooterMessage, type ScreenMessage } from '../messages/screen-message';
import type { FooterArea } from './footer-area';

declare module '../messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.OPEN_AGAIN]: { titleKey?: string; onOpen: () => void };
  }
}

/** The footer of an interview: what its last message asks stands there until it is answered. */
export class InterviewFooter {
  constructor(
    private readonly area: FooterArea,
    private readonly openAgain: (message: ScreenMessage) => void,
  ) {}

  /** Nothing newer is shown before the question is answered. */
  async showFor(message: ScreenMessage): Promise<void> {
    this.ask(message);
    if (isFooterMessage(message)) await this.area.holdQueue();
  }

  /** What a message asks on a screen over the chat was closed without an answer, and is offered again. */
  ask(message: ScreenMessage): void {
    if (isFooterMessage(message)) this.area.ask(message);
    else if (isAskedElsewhere(message)) {
      const type = UIFooterTypes.OPEN_AGAIN;
      const onOpen = () => this.openAgain(message);
      const fields = { type, titleKey: getReopenKey(message), onOpen };
      this.area.ask(convertBase({ _id: message._id, sender_id: SERVER_ID }, fields));
    }
  }
}
