import { makeObservable, observable, runInAction } from 'mobx';
import { isTurnedDown } from '#/http-client/src/get-status';
import { random } from '#/platform/src/random';
import { Container } from '#/services/src/container';
import { type ResultType, ResultTypes } from '#/services/src/enumerations/result-types';
import { Ids } from '#/services/src/ids';
import { atMost } from '#/utils/src/async/at-most';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { inThisSession } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_MESSAGE_DID_DELIVERED, EVENT_SHOULD_HIDE_UNDO } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { giveBack } from '#/utils/src/unfinished';
import type {
  CaseZelkMdStatus,
  ChatReply,
  ChatStartRecord,
  NewCase,
  PreviousMessages,
  ServerMessage,
  Visit,
} from '#/wire/src/chat';
import type { ChatDatasourceClass, DatasourceCallbacks } from '../chat-http/chat-datasource';
import { ChatHttp } from '../chat-http/chat-http';
import { CompositeDatasource } from '../chat-http/composite-datasource';
import type { AnswerRecord, OnAnswer } from '../messages/answer-record';
import { convertMessages } from '../messages/convert-messages';
import type { ChatExtra } from '../messages/message-type';
import { type ChatSessionData, isZelkMdMessage, type ScreenMessage } from '../messages/screen-message';
import { getAnswerMetadata, withMetadata } from './answer-metadata';
import { isCaseClosed, isOutOfSync, isRefusal } from './chat-errors';
import type { ChatListener, UndoOptions } from './chat-listener';
import { Conversation, getAnswersWithSubtype, isWithPeople, messagesOf, readable } from './conversation';
import { MessageQueue } from './message-queue';
import { DOUBLE_TAP_WINDOW, isMissing, MOST_RESTARTS_PER_ANSWER, Outbox, type Outgoing, wordsOf } from './outbox';
import { tellCaseClosedElsewhere } from './tell-case-closed';
import { UnsentAnswers } from './unsent-answers';

const log = createLogger('chat/src/chat-infra/chat-engine/chat-engine');

const STUCK_AFTER = 10_000;

/** A chat that is opened again waits no longer than this for what was answered in it before. */
const PATIENCE_WITH_ANSWERS = 5000;

export interface ChatEngineOptions {
  userId: string;
  /** Absent for a new case. */
  chatId?: string;
  chatType?: string;
  initChatData?: NewCase;
  /** The built-in chat of a login, which needs no server. */
  loginFlow?: boolean;
  addCase?: (record: ChatStartRecord) => void;
  setActiveChatData?: (active: { chatId?: string; memberId?: string; chiefCaseId?: string }) => void;
  showActivity?: () => void;
  hideActivity?: () => void;
  onCancel?: () => void;
  extra?: ChatExtra;
  datasources?: ChatDatasourceClass[];
}

/**
 * One open chat. It turns what its datasource brings into screen messages, hands them to its listeners in order, and
 * takes the member's answers the other way.
 *
 * An answer goes through many hands, and most of them wait for another:
 * 1. A question stands in the input area, and the footer's listener holds the queue for it: nothing newer is shown.
 * 2. The input area, a bubble or a side effect calls `onAnswer`. `onBeforeSend` has the footer let the queue go on.
 * 3. The answer becomes a bubble and joins the queue. It has passed once the canvas has shown it.
 * 4. The outbox waits for that, and posts one answer at a time. What it can't send waits there for `retry`.
 * 5. The reply comes from the request and from the live channel; `receive` takes the first copy. It frees the outbox
 *    for the next answer, tells the listeners, and puts what the server says next into the queue.
 * 6. The last of that is a question: from the start.
 *
 * Whatever changes the conversation does so in a turn of its own (`inTurn`), and no turn waits for the queue.
 */
export class ChatEngine {
  chatId: string | undefined;
  caseId: string | undefined = undefined;
  zelkmdStatus: CaseZelkMdStatus | undefined = undefined;
  /**
   * Their service decides what stands below the conversation, and what is asked stands in it. So it stays once they have
   * come: a reply that says nothing about free text, or that there is none just now, takes no text box away.
   */
  isWithPeople = false;
  gotFirstResponse = false;
  lastVisit: Visit | undefined;
  /** The screen reader goes on from the message that was answered last. */
  currentMessageIdForAccessibility: string | undefined;
  readonly chatSessionData = observable<ChatSessionData>({ memberId: undefined, medicalHistory: null });
  readonly userId: string;
  readonly chatType: string | undefined;
  readonly initChatData: NewCase | undefined;
  readonly extra: ChatExtra | undefined;

  private listeners: ChatListener[] = [];
  private readonly conversation = new Conversation();
  private readonly queue = new MessageQueue(() => this.listeners);
  private readonly isSameSession = inThisSession();
  private readonly outbox: Outbox = new Outbox(
    (outgoing) => this.post(outgoing),
    (waiting) => this.unsent.keep(waiting),
  );
  private readonly unsent = new UnsentAnswers(this, this.outbox, () => this.compositeDatasource.fetchNewestMessages());
  private readonly compositeDatasource: CompositeDatasource;
  /** The cursor of the next older page. */
  private lastMessageId: string | undefined;
  /** Answers whose questions lie on that page. */
  private heldBack: ServerMessage[] = [];
  /** False for history, which is shown without animation. */
  private isNewMessage = false;
  /** The chat is being loaded anew. */
  private isInitChat = false;
  /** Replies that overtook the start record, while it is awaited. */
  private earlyReplies: Array<[reply: ChatReply, isLive: boolean, requestId?: string]> | undefined;
  /** By request id, until the request ends: the confirmation may have been for a message from another phone. */
  private readonly confirmedLive = new Map<string | undefined, Outgoing>();
  /** Ids of answers whose replies have said nothing but that they are stored. */
  private readonly bareConfirmations = new Set<string>();
  private lastTurn: Promise<unknown> = Promise.resolve();
  /** Of the messages that came while the chat was open, those that may not have been seen yet. */
  private readonly unread = new Set<string>();
  /** Ends once the server knows how far the member has read. */
  lastRead: Promise<void> = Promise.resolve();
  private undoWindowEnd = 0;
  private stuckTimer: ReturnType<typeof setTimeout> | undefined;
  isClosed = false;

  constructor(private readonly options: ChatEngineOptions) {
    this.userId = options.userId;
    this.chatId = options.chatId;
    this.chatType = options.chatType;
    this.initChatData = options.initChatData;
    this.extra = options.extra;
    const classes = options.datasources?.length ? options.datasources : [ChatHttp];
    this.compositeDatasource = new CompositeDatasource(
      classes.map((Datasource) => new Datasource(this.userId, this.chatId, this.callbacks)),
    );
    makeObservable(this, {
      chatId: observable,
      caseId: observable,
      zelkmdStatus: observable,
      gotFirstResponse: observable,
    });
  }

  addListener(listener: ChatListener): void {
    this.listeners = [...this.listeners, listener];
  }

  removeListener(listener: ChatListener): void {
    this.listeners = this.listeners.filter((added) => added !== listener);
  }

  /** Oldest first. */
  getMessages(): ScreenMessage[] {
    return [...this.conversation.messages];
  }

  /** What the member can still answer, oldest first. */
  getOpenMessages(): ScreenMessage[] {
    const { unanswered, unansweredSinceEnd } = this.conversation;
    return this.zelkmdStatus === 'closed' ? unansweredSinceEnd : unanswered;
  }

  /** For an answer that the server gets under another id. */
  settle(messageId: string | undefined): void {
    if (messageId) this.conversation.noteAnswer({ question_info: { question_id: messageId } });
  }

  /** Opens the chat, or tries again after a failed start. */
  readonly initChat = oneRunAtATime(async () => {
    if (this.isClosed) return;
    this.earlyReplies ??= [];
    void findScreenReader();
    const fields = { user_id: this.userId, chat_id: this.chatId };
    this.stuckTimer = setTimeout(() => log.info('user might be stuck on chat init', fields), STUCK_AFTER);
    // Else it would ask again what the member has just answered.
    const { lastRun } = this.unsent;
    if (lastRun) await atMost(PATIENCE_WITH_ANSWERS, lastRun);
    if (this.isClosed) return;
    await this.compositeDatasource.initChat(this.initChatData, this.options.loginFlow);
    clearTimeout(this.stuckTimer);
  });

  /** Loads the chat anew, in place of everything that is shown. */
  async resync(): Promise<void> {
    if (this.isClosed || this.isInitChat) return;
    this.isInitChat = true;
    this.earlyReplies ??= [];
    this.outbox.pause();
    this.options.showActivity?.();
    await this.initChat();
    this.options.hideActivity?.();
  }

  /** A save may end after its chat was closed, and a screen that has been opened since shows the answer. */
  readonly onAnswer: OnAnswer = (messageId, given, latestMessageId) => {
    if (this.isClosed) {
      if (!this.chatId || !this.isSameSession()) return;
      const taker = this.unsent.getTaker(this.chatId);
      if (taker !== this) return taker.onAnswer(messageId, given, latestMessageId);
    }
    const answer = withMetadata(given, getAnswerMetadata(messageId, this.conversation.messages, this.userId));
    if (this.outbox.isDoubleTap(answer, Date.now())) return;
    this.currentMessageIdForAccessibility = messageId;
    Emitter.emit(EVENT_SHOULD_HIDE_UNDO);
    for (const listener of this.listeners) listener.onBeforeSend?.(answer);
    this.send(answer, { syncInfo: latestMessageId ? { latestMessageId } : undefined, restarts: 0, openPosts: 0 });
    if (this.isClosed) void this.unsent.leave();
  };

  /** Posts the answer that failed, and those that waited behind it. In place of a refused one, its question comes back. */
  retry(): void {
    if (this.outbox.first?.isRefused) void this.resync();
    else if (!this.isInitChat) this.outbox.resume();
  }

  /** Takes back the message and all after it. The listeners hear how it went. */
  async undo(messageId: string): Promise<void> {
    if (Date.now() < this.undoWindowEnd || this.outbox.first) return;
    this.undoWindowEnd = Number.POSITIVE_INFINITY;
    const startedAt = Date.now();
    Emitter.emit(EVENT_SHOULD_HIDE_UNDO);
    await this.inTurn(async () => {
      await this.notify((listener) => listener.onBeforeUndo?.());
      const options: UndoOptions = { syncInfo: { latestMessageId: this.conversation.latestMessageId } };
      const result = await this.compositeDatasource.undoChatMessage(messageId, options).catch(() => undefined);
      this.undoWindowEnd = result ? startedAt + DOUBLE_TAP_WINDOW : 0;
      if (!result) return;
      this.queue.withdraw(this.conversation.cutFrom(messageId));
      const lastMessage = this.conversation.messages.at(-1);
      await this.notify((listener) => listener.onUndo?.(messageId, lastMessage, result));
    });
  }

  /** Hands a message to the listeners once more, for a side effect that ended without an answer. */
  repeat(message: ScreenMessage): void {
    void this.queue.add([message], true);
  }

  async loadMoreMessages(): Promise<void> {
    if (this.lastMessageId) await this.compositeDatasource.fetchPreviousMessages(this.lastMessageId);
  }

  readonly onCancel = (): void => {
    clearTimeout(this.stuckTimer);
    this.options.onCancel?.();
  };

  /** Sends what an earlier run of the app could not, without the chat being opened. */
  async sendUnsent(): Promise<void> {
    if (this.unsent.isInHand) return;
    // A closed engine loads and shows nothing, and still sends.
    this.dispose();
    await this.unsent.sendKept();
  }

  /** Nothing of the chat is left afterwards, but what the member has already sent still reaches the server. */
  dispose(): void {
    this.isClosed = true;
    // Who leaves while the last bubble comes in has seen it.
    const { shown } = this.queue;
    if (shown?._id && this.unread.has(shown._id)) this.markRead({ _id: shown._id });
    clearTimeout(this.stuckTimer);
    for (const listener of this.listeners) listener.onClose?.();
    this.listeners = [];
    this.queue.withdraw(this.conversation.messages);
    this.compositeDatasource.dispose();
    if (this.isInitChat) {
      // No start record will come any more to send the waiting texts again.
      this.isInitChat = false;
      this.earlyReplies = undefined;
      if (this.outbox.first && isZelkMdMessage(this.outbox.first.answer)) this.outbox.resume();
    }
    void this.unsent.leave();
  }

  private readonly callbacks: DatasourceCallbacks = {
    onChatStartResponse: (record, result) => void this.inTurn(() => this.start(record, result)),
    onChatResponse: (...arrival) => void this.inTurn(() => this.receive(...arrival)),
    onChatPreviousMessagesResponse: (page, cursor) => void this.inTurn(() => this.addOlder(page, cursor)),
    onReconnected: (own) => {
      // Written on another phone, or on a screen of this chat that lay above this one.
      const isNews = !this.outbox.first && own.some(({ _id }) => !this.conversation.hasSeen(_id));
      if (isNews) void this.resync();
      else this.unsent.retry();
    },
    onInitChatError: (error) => void this.inTurn(() => this.notify((listener) => listener.onInitChatError?.(error))),
    onChatRequestError: (error, requestId) => void this.inTurn(() => this.handleRequestError(error, requestId)),
    onChatUndoError: (error, messageId, options) =>
      void this.inTurn(async () => {
        if (isOutOfSync(error)) void this.resync();
        else await this.notify((listener) => listener.onChatUndoError?.(error, messageId, options));
      }),
  };

  private async start(record: ChatStartRecord, result: ResultType): Promise<void> {
    if (this.isClosed) return;
    const history = messagesOf(record.visits);
    const isRestart = this.isInitChat;
    if (isRestart) {
      this.queue.withdraw(this.conversation.clear());
      for (const listener of this.listeners) listener.onRestart?.();
      Emitter.emit(EVENT_MESSAGE_DID_DELIVERED);
    }
    this.takeCase(record);
    this.isNewMessage = result === ResultTypes.NEW;
    if (result === ResultTypes.NEW && record.type !== 'onboarding') this.options.addCase?.(record);
    if (result !== ResultTypes.LOGIN) this.markRead(history.at(-1));
    await this.notify((listener) => listener.onChatStartResponse?.(record, result));
    if (!isRestart) await this.unsent.takeOver();
    if (this.isClosed) return void this.unsent.leave();
    void this.onMessages(this.fromFirstQuestion(history));

    this.isInitChat = false;
    this.sendAgainWhatIsMissing(history);
    const early = this.earlyReplies ?? [];
    this.earlyReplies = undefined;
    for (const arrival of early) await this.receive(...arrival);
  }

  private takeCase(record: ChatStartRecord): void {
    const { id, member_id, chief_case_id, zelkmd_status, visits, last_message_id } = record;
    runInAction(() => {
      this.chatId = id || undefined;
      this.caseId = chief_case_id || undefined;
      this.zelkmdStatus = zelkmd_status;
    });
    this.lastVisit = visits?.at(-1);
    this.isWithPeople = record.show_zelk5c_footer === true || isWithPeople(this.lastVisit);
    this.lastMessageId = last_message_id;
    if (id) this.compositeDatasource.setChatId(id);
    this.options.setActiveChatData?.({ chatId: this.chatId, memberId: member_id, chiefCaseId: this.caseId });
    this.takePatient(member_id);
  }

  /** An interview may turn out to be about somebody else, whose history is another. */
  private takePatient(memberId: string | undefined): void {
    if (!memberId || memberId === this.chatSessionData.memberId) return;
    runInAction(() => Object.assign(this.chatSessionData, { memberId, medicalHistory: null }));
  }

  private sendAgainWhatIsMissing(history: ServerMessage[]): void {
    for (const outgoing of this.outbox.takeAll()) {
      if (!isMissing(outgoing, history)) continue;
      this.send(outgoing.answer, { restarts: outgoing.restarts + 1, openPosts: outgoing.openPosts });
    }
  }

  private async receive(reply: ChatReply, isLive: boolean, requestId?: string): Promise<void> {
    if (this.earlyReplies) return void this.earlyReplies.push([reply, isLive, requestId]);
    this.confirmedLive.delete(requestId);
    const { response } = reply;
    const following = readable(reply.next_messages ?? reply.messages);
    const unseen = following.filter(({ _id }) => !this.conversation.hasSeen(_id));
    const isRepeat = response ? this.conversation.hasSeen(response._id) : following.length > 0;
    const isAwaited = requestId !== undefined && requestId === this.outbox.first?.requestId;
    // The stored answer has come as an ordinary message, and stands in the chat twice.
    if (isAwaited && response && isRepeat) {
      this.outbox.finishFirst();
      return void this.resync();
    }
    if (isRepeat && unseen.length === 0) {
      // A live copy without `response` brought the messages, but could not end the answer's turn.
      if (isAwaited) this.outbox.finishFirst();
      // Of two copies one may merely confirm the answer. The other says how the case stands.
      if (!response || !reply.actions || !this.bareConfirmations.delete(response._id)) return;
    }

    const isConfirmation = response ? !isRepeat : !isLive;
    const answered = isConfirmation && this.outbox.first?.syncInfo ? this.outbox.first : undefined;
    // The server has stored an answer that this screen doesn't know, one from another phone for instance.
    if (response && isConfirmation && !answered) return void this.resync();
    // Only the history can tell whether this is the answer that failed.
    if (answered && isLive && this.outbox.isPaused) return void this.resync();
    if (answered && isLive) this.confirmedLive.set(answered.requestId, answered);
    if (answered) this.confirm(answered, response);
    if (this.isClosed) return;
    if (answered && response && !reply.actions) this.bareConfirmations.add(response._id);

    runInAction(() => {
      this.gotFirstResponse = true;
      this.caseId = reply.case_id ?? this.caseId;
      this.zelkmdStatus = reply.zelkmd_status ?? this.zelkmdStatus;
    });
    this.isWithPeople ||= reply.actions?.free_text_available === true;
    if (response) this.options.setActiveChatData?.({ chatId: this.chatId, memberId: response.member_id });
    this.takePatient(response?.member_id);
    this.isNewMessage = true;
    const heard = { ...reply, chatId: this.chatId, requestId: answered?.requestId };
    await this.notify((listener) => listener.onChatResponse?.(heard, isLive));
    for (const { _id } of unseen) if (_id) this.unread.add(_id);
    void this.onMessages(unseen).then(() => this.finishReply(reply));
    if (answered) this.retry();
  }

  private confirm({ requestId, syncInfo }: Outgoing, response: ChatReply['response']): void {
    this.outbox.finishFirst();
    if (!response) return;
    this.conversation.confirm(requestId, response._id, syncInfo?.latestMessageId);
    for (const { runtimeId } of this.conversation.ofRequest(requestId)) {
      Emitter.emit(EVENT_MESSAGE_DID_DELIVERED, response.timestamp, runtimeId);
    }
  }

  private async finishReply(reply: ChatReply): Promise<void> {
    if (this.isClosed) return;
    this.markRead({ _id: this.conversation.latestMessageId });
    await this.compositeDatasource.onChatResponse(reply);
  }

  private async addOlder({ visits, last_message_id }: PreviousMessages, cursor: string): Promise<void> {
    // The chat was loaded anew meanwhile, or the page came twice.
    if (cursor !== this.lastMessageId) return;
    this.lastMessageId = last_message_id;
    const received = this.fromFirstQuestion([...messagesOf(visits), ...this.heldBack]);
    const page = convertMessages(received, this.chatSessionData);
    this.conversation.prepend(received, page);
    await this.notify((listener) => listener.onPreviousMessages?.(page, last_message_id));
  }

  /** An answer takes its words from its question. One that a page begins with waits until the page before it is here. */
  private fromFirstQuestion(received: ServerMessage[]): ServerMessage[] {
    const ids = received.map(({ _id }) => _id);
    const isWhole = ({ question_info }: ServerMessage) =>
      !question_info?.question_id || ids.includes(question_info.question_id);
    const start = this.lastMessageId ? Math.max(received.findIndex(isWhole), 0) : 0;
    this.heldBack = received.slice(0, start);
    return received.slice(start);
  }

  private onMessages(received: ServerMessage[]): Promise<void> {
    const batch = this.convert(received);
    this.conversation.append(received, batch);
    return this.queue.add(batch, this.isNewMessage);
  }

  private send(answer: AnswerRecord, history: Pick<Outgoing, 'syncInfo' | 'restarts' | 'openPosts'>): void {
    const requestId = random.uuid();
    const bubbles = this.convert([answer]).map((message) => ({ ...message, requestId }));
    this.conversation.append([], bubbles);
    this.conversation.noteAnswer(answer);
    const shown = this.queue.add(bubbles, this.isNewMessage);
    this.outbox.add({ ...history, answer, requestId, shown, givenAt: Date.now() });
    this.retry();
  }

  private async post(outgoing: Outgoing): Promise<void> {
    const { answer, requestId, shown } = outgoing;
    await shown;
    await this.inTurn(async () => {
      if (this.isInitChat || outgoing !== this.outbox.first) return;
      // Whoever has logged in since has nothing to do with it.
      if (this.isClosed && !this.isSameSession()) return;
      await this.notify((listener) => listener.onSend?.(answer, this.chatId));
      outgoing.syncInfo ??= { latestMessageId: this.conversation.latestMessageId };
      // A closed chat can't catch up with the server, and a text that is certainly not stored needs no sync point.
      const isUnchecked = this.isClosed && isZelkMdMessage(answer) && outgoing.openPosts === 0;
      outgoing.openPosts += 1;
      this.outbox.keep();
      const syncInfo = isUnchecked ? {} : outgoing.syncInfo;
      void this.compositeDatasource.sendMessage({ ...answer, syncInfo }, requestId);
    });
  }

  private async handleRequestError(error: unknown, requestId: string): Promise<void> {
    const failed = this.outbox.first?.requestId === requestId ? this.outbox.first : undefined;
    const confirmed = this.confirmedLive.get(requestId);
    this.confirmedLive.delete(requestId);
    if (isOutOfSync(error)) {
      const refused = failed ?? confirmed;
      if (refused) refused.openPosts -= 1;
      if (this.isClosed) return failed && this.unsent.goOnWithoutResync(failed);
      if (confirmed?.openPosts === 0) this.outbox.putBack(confirmed);
      if ((failed?.restarts ?? 0) < MOST_RESTARTS_PER_ANSWER) return void this.resync();
    }
    // The live channel has confirmed the answer already.
    if (!failed) return;
    if (isCaseClosed(error, failed.answer)) return this.giveBackUnsent(error);
    failed.restarts = 0;
    failed.isRefused = isRefusal(error) && !isZelkMdMessage(failed.answer);
    failed.mayPass = !isTurnedDown(error);
    this.outbox.pause();
    if (failed.mayPass) void this.unsent.retryOnceReconnected();
    await this.notify((listener) => listener.onChatRequestError?.(error, requestId, failed.answer));
  }

  /** Nobody reads any of what was written to the clinician. The member is told, and has the words in the text box again. */
  private async giveBackUnsent(error: unknown): Promise<void> {
    const waiting = this.outbox.takeAll();
    const refused = waiting.filter(({ answer }) => isZelkMdMessage(answer));
    for (const outgoing of waiting) if (!refused.includes(outgoing)) this.outbox.add(outgoing);
    if (!this.chatId || !this.isSameSession()) return;
    const words = refused.flatMap(({ answer }) => wordsOf(answer) || []);
    await giveBack(this.chatId, words.join('\n'));
    if (this.isClosed) return void tellCaseClosedElsewhere(this.chatId);
    for (const { answer, requestId } of refused) {
      this.conversation.dropRequest(requestId);
      await this.notify((listener) => listener.onChatRequestError?.(error, requestId, answer));
    }
  }

  private convert(received: ServerMessage<unknown>[]): ScreenMessage[] {
    const { messages } = this.conversation;
    return convertMessages(getAnswersWithSubtype(messages, received), this.chatSessionData, messages);
  }

  private markRead(message: Pick<ServerMessage, '_id'> | undefined): void {
    if (!message || !this.chatId) return;
    this.unread.clear();
    this.lastRead = this.compositeDatasource.updateLastReadMessage(message, this.chatId);
  }

  private async notify(call: (listener: ChatListener) => unknown): Promise<void> {
    for (const listener of this.listeners) {
      if (this.isClosed) return;
      try {
        await call(listener);
      } catch (error) {
        log.error('A listener of the chat failed', error);
      }
    }
  }

  /**
   * Starts, replies, failures and undos change the conversation one after another, in the order in which they came. A
   * turn never waits for the queue, which a question may hold for as long as the member likes.
   */
  private inTurn(change: () => Promise<void>): Promise<void> {
    const turn = this.lastTurn.then(change).catch((error) => log.error('The chat could not be updated', error));
    this.lastTurn = turn;
    return turn;
  }
}

/** New messages are read out where there is one. */
async function findScreenReader(): Promise<void> {
  try {
    await Container.getInstance(Ids.AccessibilityManager).refresh();
  } catch (error) {
    log.warn('The screen reader could not be asked for', error);
  }
}
