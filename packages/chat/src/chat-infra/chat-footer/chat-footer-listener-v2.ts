import { ClinicianFooterV2 } from './clinician-footer-v2';
import { FooterListener } from './footer-listener';

/** Nothing in the app opens it yet: the footer of a chat over the doctor service's simpler protocol. */
export class ChatFooterListenerV2 extends FooterListener {
  readonly clinician = new ClinicianFooterV2(this.chatEngine, this.area);
}
