import { action, computed, makeObservable, observable, observableRef } from 'mobx';
import { getInitChatData } from '#/common-components/src/health-chat/get-init-chat-data';
import {
  getPrimaryCareChatIdFromSelection,
  navigateToBhChat,
  shouldNavigateToBHChat,
  shouldNavigateToPrimaryCareChat,
} from '#/common-components/src/health-chat/start-chat-from-picker';
import { getStatus } from '#/http-client/src/get-status';
import { NavService } from '#/navigation/src/nav-service';
import { haptics } from '#/platform/src/haptics';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type ChatStartRecord, type FooterAction, type NewCase, SERVER_ID } from '#/wire/src/chat';
import type { IntentResult } from '#/wire/src/search';
import { type FooterType, UIFooterTypes } from '../../constants';
import { openNewChat } from '../../utils/question/replace-with-app-chat';
import type { ChatEngine } from '../chat-engine/chat-engine';
import { isCaseClosed, isRefusal } from '../chat-engine/chat-errors';
import type { ChatListener, HeardReply } from '../chat-engine/chat-listener';
import type { AnswerRecord } from '../messages/answer-record';
import { convertBase } from '../messages/convert-base';
import { isAskedElsewhere } from '../messages/registry';
import { isFooterMessage, type ScreenMessage } from '../messages/screen-message';
import { getLoadingFooterMessage } from './clinician-areas';

const log = createLogger('chat/src/chat-infra/chat-footer/base-footer-listener');

declare module '../messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.NETWORK_ERROR]: { onRetry: () => void };
    [UIFooterTypes.OPEN_AGAIN]: { onOpen: () => void };
  }
}

export type FooterMessage = ScreenMessage<FooterType>;

/** Who decides the footer: the interview's last message (IDLE), or the doctor service (SHOW), which has ended (HIDE). */
export const ZelkMdFooterVisibility = { SHOW: 'SHOW', HIDE: 'HIDE', IDLE: 'IDLE' } as const;
export type ZelkMdFooterVisibility = keyof typeof ZelkMdFooterVisibility;

export interface FooterListenerOptions {
  /** Key of the chat's route, for a new chat to take its place. */
  key: string;
  onCancel?: () => void;
  /** What the link that opened the chat wants done first. */
  onFooterMount?: () => Promise<unknown>;
}

/**
 * Decides which input area stands below the conversation. In an interview that is the last message's, and the queue waits
 * for its answer. With a clinician the server decides; how it is asked is the subclass's.
 */
export abstract class BaseFooterListener implements ChatListener {
  showZelkMdFooter: ZelkMdFooterVisibility = ZelkMdFooterVisibility.IDLE;

  protected isClosed = false;
  private inputArea: FooterMessage | undefined = undefined;
  /** Covers the input area until it is pressed: it is the only way to the answer that failed. */
  private retryArea: FooterMessage | undefined = undefined;
  private question: FooterMessage | undefined;
  private pendingFooterResolve: (() => void) | undefined;
  private interval: ReturnType<typeof setInterval> | undefined;
  private isUnmounted = false;

  constructor(
    readonly chatEngine: ChatEngine,
    protected readonly options: FooterListenerOptions,
  ) {
    makeObservable<BaseFooterListener, 'inputArea' | 'retryArea' | 'show' | 'showRetry' | 'checkForZelkMdFooter'>(
      this,
      {
        showZelkMdFooter: observable,
        inputArea: observableRef,
        retryArea: observableRef,
        footerMessage: computed,
        show: action,
        showRetry: action,
        checkForZelkMdFooter: action,
      },
    );
  }

  /** Fetches the doctor service's footer and shows it. */
  abstract refresh(force?: boolean): Promise<void>;

  /** The same after a batch of messages. The queue waits for it, but never keeps a message of the member's waiting. */
  protected abstract showPayloadAfter(message: ScreenMessage): Promise<void>;

  /** The same without telling the server which footer is shown: something outside it has changed the case. */
  abstract refreshAnew(): Promise<void>;

  /** Sends a pressed control's action and shows the footer that follows. Never rejects. */
  abstract postAction(action: FooterAction): Promise<void>;

  get footerMessage(): FooterMessage | undefined {
    return this.retryArea ?? this.inputArea;
  }

  get isAdditionalComplaint(): boolean {
    return this.chatEngine.initChatData?.isAdditionalComplaint ?? false;
  }

  protected get isClinicianMode(): boolean {
    return this.showZelkMdFooter === ZelkMdFooterVisibility.SHOW;
  }

  /** A question of the conversation waits for its answer. A late payload must not take its place. */
  protected get isAsking(): boolean {
    return this.inputArea !== undefined && this.inputArea === this.question;
  }

  /** A payload that arrives while this is false starts no timer and opens no screen. */
  protected get isInView(): boolean {
    return !this.isUnmounted && !this.isClosed;
  }

  // For the views

  /** Takes the input area away and lets the queue go on. */
  readonly onClearFooter = (): void => {
    this.show(undefined);
    this.releaseQueue();
  };

  /** Does what the retry footer offers. */
  readonly onRetry = (): void => {
    if (this.retryArea?.type === UIFooterTypes.NETWORK_ERROR) this.retryArea.onRetry();
  };

  /** What a message opens over the chat opens once more: it was closed without an answer. */
  readonly openAgain = (message: ScreenMessage): void => {
    this.makeWay();
    this.chatEngine.repeat(message);
  };

  /** The chat that a search result leads to takes this one's place. Without a member it asks whom it is about. */
  readonly onStartNewChat = (selection: IntentResult, options: { memberId?: string; data?: NewCase } = {}): void => {
    const { userId, chatId } = this.chatEngine;
    if (shouldNavigateToBHChat(selection)) {
      navigateToBhChat(selection, userId);
      return;
    }
    try {
      const target = shouldNavigateToPrimaryCareChat(selection)
        ? { chatId: getPrimaryCareChatIdFromSelection(selection) }
        : { initChatData: getInitChatData({ ...options, selection, userId }) };
      openNewChat({ screenKey: this.options.key, chatId }, { ...target, userId, onCancel: this.options.onCancel });
    } catch (error) {
      log.error('The search result starts no chat', error);
    }
  };

  async componentDidMount(): Promise<void> {
    const isBack = this.isUnmounted;
    this.isUnmounted = false;
    if (isBack && this.isClinicianMode) this.restartCountdown();
    if (isBack || !this.options.onFooterMount) return;
    try {
      await this.options.onFooterMount();
    } catch (error) {
      log.error('The action that the chat was opened for failed', error);
    }
    if (!this.isClosed)
      await this.refreshAnew().catch((error) => log.error('The footer could not be refreshed', error));
  }

  componentWillUnmount(): void {
    this.isUnmounted = true;
    this.stopCountdown();
  }

  restartCountdown(): void {
    this.stopCountdown();
    if (!this.isInView) return;
    const poll = () => this.refresh().catch((error) => log.warn('The footer could not be refreshed', error));
    this.interval = setInterval(poll, Container.getInstance(Ids.Vezodadev).getZelkMdFooterInterval());
  }

  stopCountdown(): void {
    clearInterval(this.interval);
  }

  // For the engine

  onRestart(): void {
    this.showRetry(undefined);
    // A clinician's text box stays, with what the member is typing.
    if (!this.isClinicianMode) this.onClearFooter();
  }

  onChatStartResponse({ show_zelk5c_footer }: ChatStartRecord): void {
    this.checkForZelkMdFooter(show_zelk5c_footer);
  }

  onChatResponse({ actions, requestId, next_messages, messages = next_messages }: HeardReply): void {
    if (requestId) this.showRetry(undefined);
    const wasClinicianMode = this.isClinicianMode;
    this.checkForZelkMdFooter(actions?.free_text_available);
    // Else the footer is fetched after them.
    if (this.isClinicianMode && !wasClinicianMode && !messages?.length) this.askAgain();
  }

  async onMessage(message: ScreenMessage, _isNewMessage: boolean, isLastWaiting: boolean): Promise<void> {
    if (!isLastWaiting) return;
    if (this.isClinicianMode) {
      const shown = this.showPayloadAfter(message).catch((error) => log.error('The footer could not be shown', error));
      if (!message.requestId) await Promise.race([shown, this.holdQueue()]);
    } else if (isFooterMessage(message)) {
      this.stopCountdown();
      this.ask(message);
      await this.holdQueue();
    } else {
      this.offerToOpenAgain(message);
    }
  }

  onBeforeSend(): void {
    this.showRetry(undefined);
    this.makeWay();
  }

  onBeforeUndo(): void {
    this.onClearFooter();
  }

  onUndo(_messageId: string, lastMessage: ScreenMessage | undefined): void {
    this.onClearFooter();
    if (lastMessage && isFooterMessage(lastMessage)) this.ask(lastMessage);
    else if (lastMessage) this.offerToOpenAgain(lastMessage);
  }

  onChatRequestError(error: unknown, _requestId: string, answer: AnswerRecord): void {
    if (isCaseClosed(error, answer)) this.tellCaseClosed();
    else this.showRetryFooter(() => this.chatEngine.retry());
  }

  /** An undo that the server refuses never works; loading the chat anew brings the open question back. */
  onChatUndoError(error: unknown, messageId: string): void {
    const isRefused = isRefusal(error) || getStatus(error) === 404;
    this.showRetryFooter(() => void (isRefused ? this.chatEngine.resync() : this.chatEngine.undo(messageId)));
  }

  onClose(): void {
    this.isClosed = true;
    this.stopCountdown();
  }

  protected show(inputArea: FooterMessage | undefined): void {
    this.inputArea = inputArea;
  }

  /** Without this, a chat whose footer did not come could never be written in. */
  protected offerRefresh(): void {
    if (this.isClosed || this.footerMessage) return;
    this.show(getLoadingFooterMessage('zelkmdFooter.something_went_wrong', () => this.askAgain()));
  }

  protected askAgain(): void {
    this.show(getLoadingFooterMessage('common.loading'));
    this.refresh(true).catch((error) => log.error('The footer could not be refreshed', error));
  }

  /** Nothing holds the queue any more. A clinician's text box stays. */
  private makeWay(): void {
    if (this.isClinicianMode) this.releaseQueue();
    else this.onClearFooter();
  }

  private ask(question: FooterMessage): void {
    this.question = question;
    this.show(question);
  }

  private checkForZelkMdFooter(isFreeTextAvailable: boolean | undefined): void {
    const { SHOW, HIDE, IDLE } = ZelkMdFooterVisibility;
    const before = this.showZelkMdFooter;
    if (this.isAsking && !isFreeTextAvailable) {
      // The question stays until it is answered, and doesn't keep from view what comes after it.
      this.releaseQueue();
    } else if (isFreeTextAvailable === undefined) {
      this.showZelkMdFooter = IDLE;
    } else if (before !== (isFreeTextAvailable ? SHOW : HIDE)) {
      const whenOff = before === SHOW ? HIDE : IDLE;
      this.showZelkMdFooter = isFreeTextAvailable ? SHOW : whenOff;
      this.stopCountdown();
      this.onClearFooter();
    }
  }

  private offerToOpenAgain(message: ScreenMessage): void {
    if (!isAskedElsewhere(message)) return;
    const onOpen = () => this.openAgain(message);
    this.ask(convertBase({ _id: message._id, sender_id: SERVER_ID }, { type: UIFooterTypes.OPEN_AGAIN, onOpen }));
  }

  private holdQueue(): Promise<void> {
    return new Promise((resolve) => {
      this.pendingFooterResolve = resolve;
    });
  }

  private releaseQueue(): void {
    this.pendingFooterResolve?.();
    this.pendingFooterResolve = undefined;
  }

  private showRetryFooter(retry: () => void): void {
    haptics.trigger('notificationError');
    const onRetry = () => {
      this.showRetry(undefined);
      retry();
    };
    this.showRetry(convertBase({ sender_id: SERVER_ID }, { type: UIFooterTypes.NETWORK_ERROR, onRetry }));
  }

  private showRetry(retryArea: FooterMessage | undefined): void {
    this.retryArea = retryArea;
  }

  private tellCaseClosed(): void {
    const content = Container.getInstance(Ids.Content);
    const refresh = () => void this.refresh().catch((error) => log.warn('The footer could not be refreshed', error));
    NavService.navigate(Routes.PopupModal, {
      title: content.getString('message.not.sent.error.title', 'MSG Not Sent'),
      body: content.getString(
        'message.not.sent.error.body',
        'Your message was not sent as the doctor already closed this case. Please choose from the available options to continue.',
      ),
      showClose: false,
      enableBackdropPress: false,
      primaryButtonTitle: content.getString('common.ok'),
      onPressPrimary: (close) => {
        close();
        refresh();
      },
      onDismiss: refresh,
    });
  }
}
