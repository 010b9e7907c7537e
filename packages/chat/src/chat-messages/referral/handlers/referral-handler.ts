import type { ReferralAction } from '#/wire/src/messages/referral';
import type { ChatFooterListener } from '../../../chat-infra/chat-footer/chat-footer-listener';

/** Carries out one type of action. A failure that it doesn't catch makes the bubble try the button's link. */
export interface ReferralHandler {
  isApplicable(actionType: string): boolean;
  /** The bubble is busy until this is over. */
  apply(context: ReferralHandlerContext): void | Promise<void>;
}

export interface ReferralHandlerContext {
  action: ReferralAction;
  caseId: string | undefined;
  chatId: string | undefined;
  memberId: string | undefined;
  messageId: string | undefined;
  /** What is to be measured. */
  messageType: string | undefined;
  analyticsTarget: string;
  /** As the bubble shows it. */
  title: string | undefined;
  footerModel: ChatFooterListener;
  disableWidget: () => void;
  showActivity: () => void;
  hideActivity: () => void;
  /** False where the chat has no page for its care plan. */
  showCarePlan: () => boolean;
  /** For when a questionnaire's sheet is gone: the bubble then asks whether it was finished. */
  onUnmount: () => void;
}

export function handlerFor(type: string, apply: ReferralHandler['apply']): ReferralHandler {
  return { isApplicable: (actionType) => actionType === type, apply };
}
