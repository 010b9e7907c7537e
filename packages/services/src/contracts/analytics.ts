import type { ChatReply, ChatStartRecord, ServerMessage, Visit } from '#/wire/src/chat';
import type { Geo } from '#/wire/src/users';
import type { ContextType } from '../enumerations/context-types';
import type { EventTemplateName } from '../enumerations/event-template-names';
import type { MeasurementFieldName } from '../enumerations/measurements';
import type { NotificationType } from '../enumerations/notification-types';
import type { ResultType } from '../enumerations/result-types';
import type { AppTarget } from '../targets/app-targets';
import type { DisclaimerTarget } from '../targets/disclaimer-targets';
import type { ErrorViewTarget } from '../targets/error-view-targets';
import type { MessageTarget } from '../targets/message-targets';
import type { NotificationTarget } from '../targets/notification-targets';
import type { PaymentTarget } from '../targets/payment-targets';

export type AnalyticsProperties = Record<string, unknown>;

export interface VideoCallProperties {
  videoVisitId?: string;
  participantType?: string;
}

/** A reply of the open chat, with what tells the chat apart. */
export interface AnalyticsChatReply extends Omit<ChatReply, 'visit'> {
  chatId?: string;
  chat_type?: string;
  subject?: string;
  visit?: Partial<Visit> & { subtype?: string };
}

/**
 * The app's analytics. An event never fails its caller. Targets are texts where screens, questions and the server name
 * some of their own.
 * Implemented in `app/src/analytics/app-analytics`.
 */
export interface Analytics {
  track(event: EventTemplateName, properties?: AnalyticsProperties): Promise<void>;
  trackButtonPress(target: string, properties?: AnalyticsProperties): Promise<void>;
  trackScreenView(target: string, properties?: AnalyticsProperties): Promise<void>;
  trackFunnelEvent(target: string, properties?: AnalyticsProperties): Promise<void>;
  trackAppEvent(target: AppTarget, properties?: AnalyticsProperties): Promise<void>;
  trackPaymentEvent(target: PaymentTarget, properties?: AnalyticsProperties): Promise<void>;
  trackMessageEvent(target: MessageTarget, properties: AnalyticsProperties): Promise<void>;
  trackNotificationEvent(target: NotificationTarget, properties?: AnalyticsProperties): Promise<void>;
  trackNotificationView(name: string, properties: AnalyticsProperties, type: NotificationType): Promise<void>;
  trackNotificationClicked(name: string, properties: AnalyticsProperties, type: NotificationType): Promise<void>;
  trackNotificationDismissed(name: string, properties: AnalyticsProperties, type: NotificationType): Promise<void>;
  trackDisclaimerView(target: DisclaimerTarget, text: string, properties?: AnalyticsProperties): Promise<void>;
  trackErrorView(target: ErrorViewTarget): Promise<void>;
  trackModalEvent(
    event: 'Modal Viewed' | 'Modal Cta Clicked' | 'Modal Dismissed',
    properties?: AnalyticsProperties,
  ): Promise<void>;
  trackWidgetView(widget: string): Promise<void>;
  trackWidgetSubmitError(widget: string): Promise<void>;
  trackWidgetEntryButtonSelected(widget: string, properties: { fieldName: MeasurementFieldName }): Promise<void>;
  trackMeasurementSubmitted(widget: string, properties: { measurementType: string }): Promise<void>;
  trackLanguageChanged(locale: string): Promise<void>;
  trackPushNotificationChecked(permitted: boolean): Promise<void>;
  trackSchedulerAvailabilityRequested(properties: AnalyticsProperties): Promise<void>;
  trackSchedulerAvailabilityLoaded(properties: AnalyticsProperties): Promise<void>;
  trackSchedulerAvailabilityFailed(properties: AnalyticsProperties): Promise<void>;
  /** The one event whose failure counts: consent that was not recorded was not given. */
  trackConsentProvided(consent: { legalAgreement: string; selectedResponse: string }): Promise<void>;
  trackContentCardPress(card: {
    title?: string;
    description?: string;
    deeplink?: string;
    ctaText?: string;
  }): Promise<void>;
  trackUrlPress(link: {
    url: string;
    ctaText?: string;
    selected_intent_id?: readonly (string | number)[];
  }): Promise<void>;
  trackLabOrderDetailsTapped(labOrderId: string): Promise<void>;
  trackLabSchedulingTapped(labOrderId: string, labPerformer?: string): Promise<void>;
  trackTaskDetailsTapped(
    taskId: string,
    task: { taskDescription?: string; taskCreatedDate?: string; subject?: string },
  ): Promise<void>;
  trackPttClicked(section: { condition_id: string; ptt_section: string }): Promise<void>;
  trackExperimentEntered(experiment: {
    experiment_name: string;
    experiment_group: string;
    entry_point: string;
  }): Promise<void>;
  trackVideoCallStarted(call: VideoCallProperties): Promise<void>;
  trackVideoCallJoined(call: VideoCallProperties): Promise<void>;
  trackVideoCallLeft(call: VideoCallProperties): Promise<void>;
  trackVideoCallSuspended(call: VideoCallProperties): Promise<void>;
  trackVideoCallUnsuspended(call: VideoCallProperties): Promise<void>;
  trackVideoLobbyJoined(call: VideoCallProperties): Promise<void>;
  trackIntentQuesion(answer: unknown): Promise<void>;

  // The open chat tells of itself; later events carry what it told.
  onChatStartResponse(chat: ChatStartRecord, result: ResultType): void;
  onChatResponse(reply: AnalyticsChatReply): void;
  onAnswer(answer: ServerMessage<unknown>, chatId?: string): void;
  onOpenValueHandler(option: { title?: string; valueHandler?: { type?: string; data?: unknown } }): void;
  /** A wizard or disclaimer that an option had opened was left without an answer. */
  onCloseValueHandler(name: string): void;
  onUndo(answer: AnalyticsProperties): void;
  onChatClosed(): void;
  createExtraDataProperty(chatId: string, chatType: string, subject?: string, visits?: Partial<Visit>[]): void;

  /** Without a context the present one stays. */
  setContext(context?: ContextType): void;
  getContext(): ContextType | undefined;
  isContext(context: ContextType): boolean;
  setUserIdentity(id: string | null, traits?: AnalyticsProperties): Promise<void>;
  getSearchSession(): { id: string } | undefined;
  /** A place that testers set in place of the phone's. */
  getGeoOverride(): Promise<Geo>;
  shouldOverrideGeo(): Promise<boolean>;
}
