import { reportMessageFailure } from '../messages/convert-messages';
import type { ScreenMessage } from '../messages/screen-message';
import type { ChatListener } from './chat-listener';
import { EndlessQueue } from './endless-queue';

interface Waiting {
  message: ScreenMessage;
  isNewMessage: boolean;
}

type BatchResolver = () => void;

/** Hands screen messages to the listeners one at a time, each to all of them before the next. */
export class MessageQueue {
  private readonly queue = new EndlessQueue<Waiting | BatchResolver>();
  private readonly withdrawn = new WeakSet<ScreenMessage>();
  private current: { message: ScreenMessage; stopWaiting: () => void } | undefined;

  constructor(
    private readonly getListeners: () => ChatListener[],
    /** The message begins to show. A question may go on doing so for as long as the member likes. */
    private readonly onShow: (message: ScreenMessage) => void,
  ) {
    void this.run();
  }

  /** Resolves when the whole batch has passed every listener. */
  add(messages: ScreenMessage[], isNewMessage: boolean): Promise<void> {
    return new Promise((resolve) => {
      this.queue.add(...messages.map((message) => ({ message, isNewMessage })), resolve);
    });
  }

  /** These reach no further listener, and the queue stops waiting for one that a listener holds. */
  withdraw(messages: ScreenMessage[]): void {
    for (const message of messages) this.withdrawn.add(message);
    if (this.current && this.withdrawn.has(this.current.message)) this.current.stopWaiting();
  }

  private async run(): Promise<never> {
    for (;;) {
      const item = await this.queue.take();
      if (typeof item === 'function') item();
      else await this.handOut(item);
    }
  }

  private async handOut({ message, isNewMessage }: Waiting): Promise<void> {
    if (!this.withdrawn.has(message)) this.onShow(message);
    for (const listener of this.getListeners()) {
      if (this.withdrawn.has(message)) return;
      // Asked anew for each listener: more may have come while the one before showed the message.
      const isLastWaiting = !this.queue.some((item) => typeof item !== 'function' && !this.withdrawn.has(item.message));
      await new Promise<unknown>((resolve, reject) => {
        this.current = { message, stopWaiting: () => resolve(undefined) };
        Promise.resolve(listener.onMessage?.(message, isNewMessage, isLastWaiting)).then(resolve, reject);
      }).catch((error) => reportMessageFailure(error, message));
    }
  }
}
