import { api } from '#/drelmpy-http-api-client/src/api';
import { type FooterAction, type FooterPayload, ProviderType } from '#/wire/src/chat';
import { FooterZelkMdModelV2 } from '../../chat-messages/input/zelkmd/footer-zelkmd-model-v2';
import type { HeardReply } from '../chat-engine/chat-listener';
import { isZelkMdMessage } from '../messages/screen-message';
import { getFooterMessage } from './clinician-areas';
import type { FooterMessage } from './footer-area';
import { PolledFooter } from './polled-footer';

/** Nothing in the app opens it yet: the doctor service's simpler protocol, with no retries and no bottom sheet. */
export class ClinicianFooterV2 extends PolledFooter {
  readonly visit = new FooterZelkMdModelV2(this);
  protected override readonly name = 'chat-footer-listener-v2';

  readonly onClearFooter = (): void => this.area.clear();

  async refreshFor({ next_messages }: HeardReply): Promise<void> {
    const first = next_messages?.[0];
    if (first?.provider_type !== ProviderType.DOCTOR || !isZelkMdMessage(first)) return;
    if (first.zelk5c_payload?.isQuestionnaire) return;
    this.visit.setScheduledAppointment(0);
    await this.refresh();
  }

  protected fetch(chatId: string) {
    return api.getZelkMDFooterPayloadV2(chatId);
  }

  protected post(chatId: string, action: FooterAction) {
    return api.sendZelkMDFooterActionV2(chatId, action);
  }

  protected keep(payload: FooterPayload): void {
    this.visit.setZelkMdFooterPayload(payload);
  }

  protected areaFor(payload: FooterPayload): FooterMessage | undefined {
    const hasArea = payload.footer_input || payload.triage_menu || payload.banner;
    return hasArea && getFooterMessage(payload, this);
  }

  protected paymentOf({ require_payment }: FooterPayload) {
    // This protocol knows no carts.
    return require_payment?.products && { ...require_payment, cart: undefined };
  }
}
