import { isTurnedDown } from '#/http-client/src/get-status';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { inThisSession, resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { keepUnfinished, readUnfinished, unsentIn } from '#/utils/src/unfinished';
import type { ServerMessage } from '#/wire/src/chat';
import { isZelkMdMessage } from '../messages/screen-message';
import type { ChatEngine } from './chat-engine';
import { isMissing, MOST_RESTARTS_PER_ANSWER, type Outbox, type Outgoing } from './outbox';
import { untilReconnected } from './until-reconnected';

const log = createLogger('chat/src/chat-infra/chat-engine/unsent-answers');

/** Before another try to send what was left in a closed chat, in milliseconds. */
const NEXT_TRY = 30_000;

/** By chat: those of its newest screen, for as long as it is open or has something to send. */
const newestAnswers = new Map<string, UnsentAnswers>();
const nextTries = new Map<string, ReturnType<typeof setTimeout>>();
/** By chat: what each of its screens still has to send. Two of them may be open, one above the other. */
const waitingAnswers = new Map<string, Map<UnsentAnswers, Outgoing[]>>();
resetAtLogout(() => {
  newestAnswers.clear();
  waitingAnswers.clear();
  for (const timer of nextTries.values()) clearTimeout(timer);
  nextTries.clear();
});

/**
 * What a screen of a chat has in its outbox outlives the screen, and the app: it is sent once there is a connection. The
 * closed screen's engine goes on trying until the next screen of the chat takes the answers over, which may have to show
 * them and to ask their questions again.
 */
export class UnsentAnswers {
  private readonly isSameSession = inThisSession();

  constructor(
    private readonly engine: ChatEngine,
    private readonly outbox: Outbox,
    private readonly fetchNewestMessages: () => Promise<ServerMessage[]>,
  ) {}

  private get newest(): UnsentAnswers | undefined {
    return this.engine.chatId ? newestAnswers.get(this.engine.chatId) : undefined;
  }

  /** Whether an engine has the chat's answers, and sends them. */
  get isInHand(): boolean {
    return this.newest !== undefined;
  }

  /** Ends once nothing goes out any more that was answered in the chat before. */
  get lastRun(): Promise<void> | undefined {
    return this.newest?.outbox.lastRun;
  }

  /** The engine that takes an answer which was given in this closed chat. */
  getTaker(chatId: string): ChatEngine {
    const taker = this.newest ?? this;
    // A screen that is opened while the answer is on its way waits for it.
    newestAnswers.set(chatId, taker);
    return taker.engine;
  }

  /** Stores them on the device, so that nothing is lost with the app. */
  keep(waiting: Outgoing[]): void {
    const { chatId } = this.engine;
    if (!chatId || !this.isSameSession()) return;
    const ofChat = waitingAnswers.get(chatId) ?? new Map<UnsentAnswers, Outgoing[]>();
    waitingAnswers.set(chatId, ofChat.set(this, waiting));
    const all = [...ofChat.values()].flat();
    if (all.length === 0) waitingAnswers.delete(chatId);
    keepUnfinished(unsentIn(chatId), all.length ? all : undefined);
  }

  /** Those of the chat's closed screens, or of an earlier run of the app. An open screen sends its own. */
  async takeOver(): Promise<void> {
    const { chatId } = this.engine;
    if (!chatId) return;
    const isFirst = !newestAnswers.has(chatId);
    newestAnswers.set(chatId, this);
    const inHand = waitingAnswers.get(chatId);
    const closed = [...(inHand?.keys() ?? [])].filter(({ engine }) => engine.isClosed && engine !== this.engine);
    const left = closed.flatMap(({ outbox }) => outbox.takeAll());
    const kept = isFirst && !inHand ? await readUnfinished<Outgoing[]>(unsentIn(chatId)) : undefined;
    for (const outgoing of kept ?? left) this.outbox.add(outgoing);
  }

  /** Sends from a closed engine what an earlier run of the app could not. */
  async sendKept(): Promise<void> {
    await this.takeOver();
    const { first } = this.outbox;
    // An interviewer has to be asked first which question is open.
    if (first && (isZelkMdMessage(first.answer) || first.syncInfo)) this.outbox.resume();
    await this.leave();
  }

  /** The engine was closed. What can't be sent is tried again, until the next screen of this chat takes it over. */
  async leave(): Promise<void> {
    const { chatId } = this.engine;
    if (!chatId) return;
    await this.outbox.lastRun;
    if (newestAnswers.get(chatId) !== this) return;
    clearTimeout(nextTries.get(chatId));
    if (this.outbox.first?.mayPass)
      nextTries.set(
        chatId,
        setTimeout(() => this.retry(), NEXT_TRY),
      );
    else if (!this.outbox.first) newestAnswers.delete(chatId);
  }

  /** Failures that may pass by themselves need nobody who presses, nor opens the chat again. */
  retry(): void {
    if (!this.outbox.first?.mayPass || !this.isSameSession()) return;
    this.engine.retry();
    if (this.engine.isClosed) void this.leave();
  }

  readonly retryOnceReconnected = oneRunAtATime(async () => {
    await untilReconnected();
    this.retry();
  });

  /** Another message has crossed the member's last answer after the chat was closed, and no screen can be loaded anew. */
  async goOnWithoutResync(refused: Outgoing): Promise<void> {
    // The next screen of the chat will know whether its question is still open.
    if (!isZelkMdMessage(refused.answer) || refused.restarts >= MOST_RESTARTS_PER_ANSWER) return this.outbox.pause();
    refused.restarts += 1;
    try {
      const isStored = refused.openPosts > 0 && !isMissing(refused, await this.fetchNewestMessages());
      // A new screen may have taken it over meanwhile.
      if (refused !== this.outbox.first) return;
      if (isStored) return this.outbox.finishFirst();
      refused.openPosts = 0;
      this.outbox.postAgain(refused);
    } catch (error) {
      log.warn('The chat could not be searched for what may have been sent', error);
      refused.mayPass = !isTurnedDown(error);
      this.outbox.pause();
    }
  }
}
