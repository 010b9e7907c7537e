import type { ChatEngine } from '../chat-engine/chat-engine';
import { ClinicianFooter } from './clinician-footer';
import { FooterListener, type FooterListenerOptions } from './footer-listener';

interface Options extends FooterListenerOptions {
  /** Care-team chats and the partners' editions have the plain footer. */
  useCoreChatComponent: boolean;
}

/** The footer of every chat in the app. */
export class ChatFooterListener extends FooterListener {
  readonly clinician: ClinicianFooter;
  readonly useCoreChatComponent: boolean;

  constructor(chatEngine: ChatEngine, options: Options) {
    super(chatEngine, options);
    this.useCoreChatComponent = options.useCoreChatComponent;
    this.clinician = new ClinicianFooter(chatEngine, this.area, this.useCoreChatComponent);
  }
}
