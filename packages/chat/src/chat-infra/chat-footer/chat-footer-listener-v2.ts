import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type ChatStartRecord, type FooterAction, type FooterPayload, ProviderType } from '#/wire/src/chat';
import { FooterZelkMdModelV2 } from '../../chat-messages/input/zelkmd/footer-zelkmd-model-v2';
import type { HeardReply } from '../chat-engine/chat-listener';
import { isZelkMdMessage } from '../messages/screen-message';
import { BaseFooterListener } from './base-footer-listener';
import { getFooterMessage } from './clinician-areas';

const log = createLogger('chat/src/chat-infra/chat-footer/chat-footer-listener-v2');

/** The footer over the doctor service's simpler protocol: one route to fetch, one to act, no retries and no sheet. */
export class ChatFooterListenerV2 extends BaseFooterListener {
  readonly footerZelkMdModel = new FooterZelkMdModelV2(this);

  private readonly fetches = new NewestRun();
  private isPaying = false;

  override onChatStartResponse(record: ChatStartRecord): void {
    this.footerZelkMdModel.take(record.scheduled_appointment);
    super.onChatStartResponse(record);
  }

  override onChatResponse(reply: HeardReply): void {
    super.onChatResponse(reply);
    const first = reply.next_messages?.[0];
    if (first?.provider_type !== ProviderType.DOCTOR || !isZelkMdMessage(first)) return;
    if (first.zelk5c_payload?.isQuestionnaire) return;
    this.footerZelkMdModel.setScheduledAppointment(0);
    this.refresh().catch((error) => log.error('The footer could not be refreshed', error));
  }

  /** A failure leaves the footer as it is, unless `force` is set. */
  async refresh(force = false): Promise<void> {
    const { chatId } = this.chatEngine;
    if (!chatId || this.isClosed) return;
    const isNewest = this.fetches.start();
    const payload = await api
      .getZelkMDFooterPayloadV2(chatId)
      .catch((error) => void log.error('fail to refresh FooterPayload', error));
    if (!isNewest() || !(payload || force)) return;
    await this.setFooterMessage(payload);
    // Where a chat needs no footer the service says so.
    if (!payload) this.offerRefresh();
  }

  refreshAnew(): Promise<void> {
    return this.refresh();
  }

  async postAction(action: FooterAction): Promise<void> {
    const { chatId } = this.chatEngine;
    if (!chatId) return;
    try {
      const payload = await api.sendZelkMDFooterActionV2(chatId, action);
      if (payload)
        this.setFooterMessage(payload).catch((error) => log.warn('The footer’s payment was not made', error));
    } catch (error) {
      log.error('fail to post ZelkMDFooterAction', error);
      await this.refresh().catch((failure) => log.error('The footer could not be refreshed', failure));
    }
  }

  /** Rejects when a payment that the payload asks for fails or is abandoned. */
  async setFooterMessage(payload: FooterPayload | undefined): Promise<void> {
    if (this.isClosed || this.isAsking) return;
    this.fetches.drop();
    if (payload) {
      this.footerZelkMdModel.setZelkMdFooterPayload(payload);
      this.restartCountdown();
    }
    if (!payload?.footer_input && !payload?.triage_menu && !payload?.banner) return this.show(undefined);
    this.show(getFooterMessage(payload, this));
    if (payload.require_payment) await this.pay(payload.require_payment);
  }

  protected showPayloadAfter(): Promise<void> {
    return this.refresh(true);
  }

  private async pay({ key, products, chatType = '' }: NonNullable<FooterPayload['require_payment']>): Promise<void> {
    const { chatId, userId, chatSessionData } = this.chatEngine;
    const { memberId } = chatSessionData;
    const payments = Container.getInstance(Ids.PaymentHandlerProvider);
    if (!products || !chatId || this.isPaying || !this.isInView) return;
    const ids = { user_id: userId, chat_id: chatId };
    this.isPaying = true;
    try {
      await payments.onPaymentRequest(chatId, products, chatType, userId, memberId);
      log.info('chat-footer-listener invoked paymend callback', ids);
      await api.sendZelkMDFooterActionV2(chatId, { key });
    } catch (error) {
      log.error('chat-footer-listener-v2 failed calling payment callback', error, ids);
      throw error;
    } finally {
      this.isPaying = false;
    }
  }
}
