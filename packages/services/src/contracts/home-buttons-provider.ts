import type { Subscription } from '#/wire/src/payments';

export interface HomeButtonsProvider {
  getPrimaryCareChatId(): string | undefined;
  getPrimaryCareCaseId(): Promise<string | undefined>;
  getBehavioralHealthChatId(): string | undefined;
  navigateMemberToCovid(familyModeActivated: boolean, withMemberSelection: boolean): void;
  /** The source is reported, "request-app-review". */
  requestRateApp(source: string): void;
  /** Of the doctor service. */
  getSubscription(): Promise<Subscription | null>;
}
