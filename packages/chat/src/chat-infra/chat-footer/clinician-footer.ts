import { makeObservable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import {
  type FooterAction,
  type FooterPayload,
  InputSubtypes,
  type OverlayButton,
  ProviderType,
  ZelkMDFooterState,
} from '#/wire/src/chat';
import { handleTriageButtonValueHandler } from '../../chat-messages/input/zelkmd-buttons/handle-triage-button-value-handler';
import type { ChatEngine } from '../chat-engine/chat-engine';
import type { HeardReply } from '../chat-engine/chat-listener';
import { isZelkMdMessage, type ScreenMessage } from '../messages/screen-message';
import {
  getBottomSheetFooterMessage,
  getFooterMessage,
  getLoadingFooterMessage,
  getZelkMdFooterMessage,
  type OverlayControls,
} from './clinician-areas';
import type { FooterArea, FooterMessage } from './footer-area';
import { PolledFooter } from './polled-footer';
import { ScheduledVisit } from './scheduled-visit';

const log = createLogger('chat/src/chat-infra/chat-footer/clinician-footer');

const DEFAULT_RETRIES = 2;

/** The clinician's footer in every chat of the app, over the doctor service's routes or the generic ones. */
export class ClinicianFooter extends PolledFooter {
  payload: FooterPayload = { state: ZelkMDFooterState.DEFAULT };
  readonly visit = new ScheduledVisit(this);

  private currentTry = 0;
  /** Of the bottom sheets that were shown: an answer to one leaves the footer as it is. */
  private readonly skipFooterRefreshMessageIds = new Set<string | undefined>();

  constructor(
    chatEngine: ChatEngine,
    area: FooterArea,
    /** Care-team chats and the partners' editions ask the generic routes, and never for a payment. */
    private readonly isGeneric: boolean,
  ) {
    super(chatEngine, area);
    makeObservable(this, { payload: observableRef });
  }

  override readonly overlay: OverlayControls = {
    chatType: this.chatEngine.chatType,
    onCloseBottomSheet: (hasWritten) => {
      if (hasWritten) this.area.show(getFooterMessage({ footer_input: {} }, this));
    },
    onCloseScheduler: () => this.askAgain(),
    executeFooterAction: async (triageButton) => {
      const { chatId, chatSessionData } = this.chatEngine;
      if (!chatId) return;
      await handleTriageButtonValueHandler({ chatId, memberId: chatSessionData.memberId, triageButton });
      await this.act(async () => void (await api.sendFooterAction(chatId, triageButton.action ?? {})));
    },
  };

  async refreshFor({ next_messages }: HeardReply): Promise<void> {
    const first = next_messages?.[0];
    if (!first) return;
    const isDoctor = first.provider_type === ProviderType.DOCTOR;
    const asksForRefresh = first.action === 'refresh_zelkmd_footer' || first.action === 'refresh_footer';
    if (asksForRefresh && (isDoctor || first.provider_type === ProviderType.CT)) {
      // The doctor service’s visit may still be booked, and is looked up.
      if (this.isGeneric) this.visit.setScheduledAppointment(0);
      await this.refreshAnew();
    }
    if (isDoctor && isZelkMdMessage(first) && !first.zelk5c_payload?.isQuestionnaire) await this.refresh();
  }

  protected fetch(chatId: string, currentState: string = this.payload.state ?? '') {
    return this.isGeneric ? api.getFooterPayload(chatId) : api.refreshZelkMDFooter(chatId, currentState);
  }

  protected post(chatId: string, action: FooterAction) {
    return api.postZelkMDFooterAction(chatId, action);
  }

  protected override async fetchAfter({ question_info }: ScreenMessage): Promise<void> {
    const { chatId } = this.chatEngine;
    if (!chatId || (question_info && this.skipFooterRefreshMessageIds.has(question_info.question_id))) return;
    const isNewest = this.fetches.start();
    try {
      const payload = await (this.isGeneric ? api.getFooterPayload : api.getZelkMDFooterPayload)(chatId);
      if (!payload) throw new Error('The reply holds no footer');
      if (isNewest()) await this.take(payload);
    } catch (error) {
      log.error('The footer could not be fetched', error);
      await this.refresh(true);
    }
  }

  protected keep(payload: FooterPayload): void {
    const menu = payload.triage_menu;
    runInAction(() => {
      if (menu) this.visit.take(menu.scheduled_appointment);
      this.visit.setIsCheckIn(!!menu?.scheduled_appointment && menu.check_in === true);
      this.payload = payload;
    });
    // A text box says nothing of the visit.
    if (!menu && !this.isGeneric) void this.visit.lookUp();
  }

  protected override async take(payload: FooterPayload | undefined): Promise<void> {
    if (payload?.should_retry_request) return this.handleZelkMdPayloadReadyRetry(payload);
    this.currentTry = 0;
    await this.setFooterMessage(payload);
  }

  protected areaFor(payload: FooterPayload): FooterMessage | undefined {
    const { state, triage_menu, footer_input, banner } = payload;
    const isHidden = state === ZelkMDFooterState.HIDE;
    if (!this.isGeneric) return isHidden ? undefined : getZelkMdFooterMessage(payload, this);
    if (!triage_menu && !footer_input) {
      const isWaiting = state === ZelkMDFooterState.ASYNC_CX_NO_INPUT_FOOTER;
      return banner || isWaiting ? getZelkMdFooterMessage(payload, this) : undefined;
    }
    if (triage_menu?.subtype === InputSubtypes.OVERLAY || triage_menu?.buttons?.length) {
      const sheet = getBottomSheetFooterMessage(payload, this);
      this.skipFooterRefreshMessageIds.add(sheet._id);
      return sheet;
    }
    return isHidden ? undefined : getFooterMessage(payload, this);
  }

  override get schedulerButton(): OverlayButton | undefined {
    return this.payload.triage_menu?.buttons?.find(({ type }) => type === 'scheduler');
  }

  protected paymentOf({ require_payment }: FooterPayload) {
    return this.isGeneric ? undefined : require_payment;
  }

  /** The server has no payload ready yet. */
  private handleZelkMdPayloadReadyRetry(payload: FooterPayload): void {
    if (this.isClosed || this.area.isAsking) return;
    const mayRetry = this.currentTry < (payload.max_retries ?? DEFAULT_RETRIES);
    this.currentTry += 1;
    const onRefresh = () => {
      this.currentTry = 1;
      this.askAgain();
    };
    if (mayRetry) this.askAgain();
    else this.area.show(getLoadingFooterMessage('zelkmdFooter.something_went_wrong', onRefresh));
  }
}
