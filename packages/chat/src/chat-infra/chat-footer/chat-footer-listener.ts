import { makeObservable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { navigateToCart } from '#/utils/src/payments/navigate-to-cart';
import {
  type ChatStartRecord,
  type FooterAction,
  type FooterPayload,
  InputSubtypes,
  ProviderType,
  ZelkMDFooterState,
} from '#/wire/src/chat';
import { handleTriageButtonValueHandler } from '../../chat-messages/input/zelkmd-buttons/handle-triage-button-value-handler';
import type { ChatEngine } from '../chat-engine/chat-engine';
import type { HeardReply } from '../chat-engine/chat-listener';
import { isZelkMdMessage, type ScreenMessage } from '../messages/screen-message';
import { BaseFooterListener, type FooterListenerOptions, type FooterMessage } from './base-footer-listener';
import {
  getBottomSheetFooterMessage,
  getFooterMessage,
  getLoadingFooterMessage,
  getZelkMdFooterMessage,
  type OverlayControls,
} from './clinician-areas';
import { ScheduledVisit } from './scheduled-visit';

const log = createLogger('chat/src/chat-infra/chat-footer/chat-footer-listener');

const DEFAULT_RETRIES = 2;

interface Options extends FooterListenerOptions {
  /** Care-team chats and the partners' editions ask the generic footer endpoints, and never for a payment. */
  useCoreChatComponent: boolean;
}

/** The footer of a chat. With a clinician it shows what the doctor service's payload describes, and keeps asking. */
export class ChatFooterListener extends BaseFooterListener {
  footerPayload: FooterPayload = { state: ZelkMDFooterState.DEFAULT };
  readonly visit = new ScheduledVisit(this);
  readonly useCoreChatComponent: boolean;

  private currentTry = 0;
  private isPaying = false;
  private readonly fetches = new NewestRun();
  /** Of the bottom sheets that were shown: an answer to one leaves the footer as it is. */
  private readonly skipFooterRefreshMessageIds = new Set<string | undefined>();

  constructor(chatEngine: ChatEngine, options: Options) {
    super(chatEngine, options);
    this.useCoreChatComponent = options.useCoreChatComponent;
    makeObservable(this, { footerPayload: observableRef });
  }

  get scheduledAppointment(): number {
    return this.visit.scheduledAppointment;
  }

  override onChatStartResponse(record: ChatStartRecord): void {
    this.visit.take(record.scheduled_appointment);
    super.onChatStartResponse(record);
  }

  override onChatResponse(reply: HeardReply): void {
    super.onChatResponse(reply);
    // The reply's messages don't wait for the footer.
    this.refreshFor(reply).catch((error) => log.error('The footer could not be refreshed', error));
  }

  /** A failure leaves the footer as it is, unless `force` is set. */
  async refresh(force = false, currentState: string = this.footerPayload.state ?? ''): Promise<void> {
    const { chatId } = this.chatEngine;
    if (!chatId || this.isClosed) return;
    const isNewest = this.fetches.start();
    const request = this.useCoreChatComponent
      ? api.getFooterPayload(chatId)
      : api.refreshZelkMDFooter(chatId, currentState);
    const payload = await request.catch((error) => void log.error('fail to refresh FooterPayload', error));
    if (!isNewest() || !(payload || force)) return;
    await this.take(payload);
    // Where a chat needs no footer the service says so.
    if (!payload) this.offerRefresh();
  }

  refreshAnew(): Promise<void> {
    return this.refresh(false, '');
  }

  async postAction(action: FooterAction): Promise<void> {
    const { chatId } = this.chatEngine;
    if (!chatId) return;
    try {
      const payload = await api.postZelkMDFooterAction(chatId, action);
      if (payload)
        this.setFooterMessage(payload).catch((error) => log.warn('The footer’s payment was not made', error));
    } catch (error) {
      log.error('fail to post ZelkMDFooterAction', error);
      await this.refresh().catch((failure) => log.error('The footer could not be refreshed', failure));
    }
  }

  /** What the bottom sheet's area does through this listener. */
  readonly overlay: OverlayControls = {
    chatType: this.chatEngine.chatType,
    onCloseBottomSheet: (hasWritten) => {
      if (hasWritten) this.show(getFooterMessage({ footer_input: {} }, this));
    },
    onCloseScheduler: () => this.askAgain(),
    executeFooterAction: async (triageButton) => {
      const { chatId, chatSessionData } = this.chatEngine;
      if (!chatId) return;
      await handleTriageButtonValueHandler({ chatId, memberId: chatSessionData.memberId, triageButton });
      await api
        .sendFooterAction(chatId, triageButton.action ?? {})
        .catch((error) => log.error('The footer’s action was not sent', error));
      // Also then: the service may have taken it, and only its answer was lost.
      await this.refresh();
    },
  };

  /** Rejects when a payment that the payload asks for fails or is abandoned. */
  async setFooterMessage(payload: FooterPayload | undefined): Promise<void> {
    if (this.isClosed || this.isAsking) return;
    this.fetches.drop();
    if (payload) {
      this.keep(payload);
      this.restartCountdown();
    }
    const area = this.areaFor(payload ?? {});
    if (area?.subtype === InputSubtypes.OVERLAY) this.skipFooterRefreshMessageIds.add(area._id);
    this.show(area);
    if (area && !this.useCoreChatComponent && payload?.require_payment) await this.pay(payload.require_payment);
  }

  protected async showPayloadAfter({ question_info }: ScreenMessage): Promise<void> {
    const { chatId } = this.chatEngine;
    if (!chatId || (question_info && this.skipFooterRefreshMessageIds.has(question_info.question_id))) return;
    const isNewest = this.fetches.start();
    try {
      const payload = await (this.useCoreChatComponent ? api.getFooterPayload : api.getZelkMDFooterPayload)(chatId);
      if (!payload) throw new Error('The reply holds no footer');
      if (isNewest()) await this.take(payload);
    } catch (error) {
      log.error('The footer could not be fetched', error);
      await this.refresh(true);
    }
  }

  private keep(payload: FooterPayload): void {
    const menu = payload.triage_menu;
    runInAction(() => {
      // A visit that a menu has named is over or cancelled when the next payload names none.
      if (menu?.scheduled_appointment || this.footerPayload.triage_menu) this.visit.take(menu?.scheduled_appointment);
      if (menu?.scheduled_appointment && menu.check_in) this.visit.setIsCheckIn(true);
      this.footerPayload = payload;
    });
  }

  private async refreshFor({ next_messages }: HeardReply): Promise<void> {
    const first = next_messages?.[0];
    if (!first) return;
    const isDoctor = first.provider_type === ProviderType.DOCTOR;
    const asksForRefresh = first.action === 'refresh_zelkmd_footer' || first.action === 'refresh_footer';
    if (asksForRefresh && (isDoctor || first.provider_type === ProviderType.CT)) {
      this.visit.setScheduledAppointment(0);
      await this.refreshAnew();
    }
    if (isDoctor && isZelkMdMessage(first) && !first.zelk5c_payload?.isQuestionnaire) await this.refresh();
  }

  private async take(payload: FooterPayload | undefined): Promise<void> {
    if (payload?.should_retry_request) return this.handleZelkMdPayloadReadyRetry(payload);
    this.currentTry = 0;
    await this.setFooterMessage(payload);
  }

  /** The server has no payload ready yet. */
  private handleZelkMdPayloadReadyRetry(payload: FooterPayload): void {
    if (this.isClosed || this.isAsking) return;
    const mayRetry = this.currentTry < (payload.max_retries ?? DEFAULT_RETRIES);
    this.currentTry += 1;
    const onRefresh = () => {
      this.currentTry = 1;
      this.askAgain();
    };
    if (mayRetry) this.askAgain();
    else this.show(getLoadingFooterMessage('zelkmdFooter.something_went_wrong', onRefresh));
  }

  private areaFor(payload: FooterPayload): FooterMessage | undefined {
    const { state, triage_menu, footer_input, banner } = payload;
    const isHidden = state === ZelkMDFooterState.HIDE;
    if (!this.useCoreChatComponent) return isHidden ? undefined : getZelkMdFooterMessage(payload, this);
    if (!triage_menu && !footer_input) return banner && getZelkMdFooterMessage(payload, this);
    if (triage_menu?.subtype === InputSubtypes.OVERLAY || triage_menu?.buttons?.length) {
      return getBottomSheetFooterMessage(payload, this);
    }
    return isHidden ? undefined : getFooterMessage(payload, this);
  }

  /** Every poll brings the same request while the member types their card's number; one checkout is enough. */
  private async pay(request: NonNullable<FooterPayload['require_payment']>): Promise<void> {
    const { chatId, userId, chatSessionData } = this.chatEngine;
    const { memberId } = chatSessionData;
    if (!chatId) return log.error('chat-footer-listener missing chatId while handling live visit request');
    if (this.isPaying || !this.isInView) return;
    const ids = { user_id: userId, chat_id: chatId };
    this.isPaying = true;
    try {
      if (!request.cart) {
        const payments = Container.getInstance(Ids.PaymentHandlerProvider);
        await payments.onPaymentRequest(chatId, request.products ?? [], request.chatType ?? '', userId, memberId);
        log.info('chat-footer-listener invoked paymend callback', ids);
      } else if (request.requiresPayment) {
        await navigateToCart(chatId, request, memberId);
      }
      await api.postZelkMDFooterAction(chatId, { key: request.key });
      await this.refresh(true);
    } catch (error) {
      log.error('chat-footer-listener failed calling payment callback', error, ids);
      throw error;
    } finally {
      this.isPaying = false;
    }
  }
}
