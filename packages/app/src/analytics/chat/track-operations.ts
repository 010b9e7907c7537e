import type { Analytics, AnalyticsProperties, VideoCallProperties } from '#/services/src/contracts/analytics';
import { type EventTemplateName, EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import type { MeasurementFieldName } from '#/services/src/enumerations/measurements';
import type { NotificationType } from '#/services/src/enumerations/notification-types';
import type { AppTarget } from '#/services/src/targets/app-targets';
import type { DisclaimerTarget } from '#/services/src/targets/disclaimer-targets';
import type { ErrorViewTarget } from '#/services/src/targets/error-view-targets';
import type { MessageTarget } from '#/services/src/targets/message-targets';
import type { NotificationTarget } from '#/services/src/targets/notification-targets';
import type { PaymentTarget } from '#/services/src/targets/payment-targets';
import { intentTarget } from './answer-reports';

/** How each operation of the analytics service names its event and what it is about. */
export abstract class TrackOperations {
  abstract track(event: EventTemplateName, properties?: AnalyticsProperties): Promise<void>;

  // Families of events, told apart by their target

  trackButtonPress(target: string, properties?: AnalyticsProperties) {
    return this.track(EventTemplateNames.BUTTONPRESS, { ...properties, target });
  }

  trackScreenView(target: string, properties?: AnalyticsProperties) {
    return this.track(EventTemplateNames.SCREENVIEW, { ...properties, target });
  }

  trackFunnelEvent(target: string, properties?: AnalyticsProperties) {
    return this.track(EventTemplateNames.FUNNEL, { ...properties, target });
  }

  trackAppEvent(target: AppTarget, properties?: AnalyticsProperties) {
    return this.track(EventTemplateNames.APP, { ...properties, target });
  }

  trackPaymentEvent(target: PaymentTarget, properties?: AnalyticsProperties) {
    return this.track(EventTemplateNames.PAYMENT, { ...properties, target });
  }

  trackMessageEvent(target: MessageTarget, properties: AnalyticsProperties) {
    return this.track(EventTemplateNames.MESSAGE, { ...properties, target });
  }

  trackNotificationEvent(target: NotificationTarget, properties?: AnalyticsProperties) {
    return this.track(EventTemplateNames.NOTIFICATION, { ...properties, target });
  }

  // Notices, popups and texts

  trackNotificationView(notificationName: string, properties: AnalyticsProperties, notificationType: NotificationType) {
    return this.track(EventTemplateNames.NOTIFICATION_VIEWED, { ...properties, notificationName, notificationType });
  }

  trackNotificationClicked(
    notificationName: string,
    properties: AnalyticsProperties,
    notificationType: NotificationType,
  ) {
    return this.track(EventTemplateNames.NOTIFICATION_CLICKED, { ...properties, notificationName, notificationType });
  }

  trackNotificationDismissed(
    notificationName: string,
    properties: AnalyticsProperties,
    notificationType: NotificationType,
  ) {
    return this.track(EventTemplateNames.NOTIFICATION_DISMISSED, { ...properties, notificationName, notificationType });
  }

  trackDisclaimerView(disclaimerName: DisclaimerTarget, disclaimerText: string, properties?: AnalyticsProperties) {
    return this.track(EventTemplateNames.DISCLAIMER_VIEWED, { ...properties, disclaimerName, disclaimerText });
  }

  trackErrorView(errorName: ErrorViewTarget) {
    return this.track(EventTemplateNames.ERROR_VIEWED, { errorName });
  }

  trackModalEvent(event: Parameters<Analytics['trackModalEvent']>[0], properties?: AnalyticsProperties) {
    return this.track(event, properties);
  }

  // Widgets

  trackWidgetView(widgetName: string) {
    return this.track(EventTemplateNames.WIDGET_VIEWED, { widgetName });
  }

  trackWidgetSubmitError(widgetName: string) {
    return this.track(EventTemplateNames.WIDGET_SUBMIT_ERROR, { widgetName });
  }

  trackWidgetEntryButtonSelected(widgetName: string, { fieldName }: { fieldName: MeasurementFieldName }) {
    return this.track(EventTemplateNames.WIDGET_ENTRY_BUTTON_SELECTED, { widgetName, fieldName });
  }

  trackMeasurementSubmitted(widgetName: string, { measurementType }: { measurementType: string }) {
    return this.track(EventTemplateNames.MEASUREMENT_SUBMITTED, { widgetName, measurementType });
  }

  // Settings

  trackLanguageChanged(languageSelected: string) {
    return this.track(EventTemplateNames.LANGUAGE_UPDATED, { languageSelected });
  }

  trackPushNotificationChecked(pushNotificationsEnabled: boolean) {
    return this.track(EventTemplateNames.PUSH_NOTIFICATION_CHECKED, { pushNotificationsEnabled });
  }

  // Appointments and video calls

  trackSchedulerAvailabilityRequested(properties: AnalyticsProperties) {
    return this.track(EventTemplateNames.SCHEDULER_AVAILABILITY_REQUESTED, properties);
  }

  trackSchedulerAvailabilityLoaded(properties: AnalyticsProperties) {
    return this.track(EventTemplateNames.SCHEDULER_AVAILABILITY_LOADED, properties);
  }

  trackSchedulerAvailabilityFailed(properties: AnalyticsProperties) {
    return this.track(EventTemplateNames.SCHEDULER_AVAILABILITY_FAILED, properties);
  }

  trackVideoLobbyJoined(call: VideoCallProperties) {
    return this.track(EventTemplateNames.VIDEO_LOBBY_JOINED, { ...call });
  }

  trackVideoCallStarted(call: VideoCallProperties) {
    return this.track(EventTemplateNames.VIDEO_CALL_STARTED, { ...call });
  }

  trackVideoCallJoined(call: VideoCallProperties) {
    return this.track(EventTemplateNames.VIDEO_CALL_JOINED, { ...call });
  }

  trackVideoCallSuspended(call: VideoCallProperties) {
    return this.track(EventTemplateNames.VIDEO_CALL_SUSPENDED, { ...call });
  }

  trackVideoCallUnsuspended(call: VideoCallProperties) {
    return this.track(EventTemplateNames.VIDEO_CALL_UNSUSPENDED, { ...call });
  }

  trackVideoCallLeft(call: VideoCallProperties) {
    return this.track(EventTemplateNames.VIDEO_CALL_LEFT, { ...call });
  }

  // What the member opened or chose

  trackContentCardPress(card: Parameters<Analytics['trackContentCardPress']>[0]) {
    return this.track(EventTemplateNames.CONTENTCARDPRESS, card);
  }

  trackUrlPress(link: Parameters<Analytics['trackUrlPress']>[0]) {
    return this.track(EventTemplateNames.URLPRESS, link);
  }

  trackLabOrderDetailsTapped(labOrderId: string) {
    return this.track(EventTemplateNames.LAB_ORDER_DETAILS_TAPPED, { labOrderId });
  }

  trackLabSchedulingTapped(labOrderId: string, labPerformer?: string) {
    return this.track(EventTemplateNames.LAB_SCHEDULING_TAPPED, { labOrderId, labPerformer });
  }

  trackTaskDetailsTapped(taskId: string, task: Parameters<Analytics['trackTaskDetailsTapped']>[1]) {
    return this.track(EventTemplateNames.TASK_DETAILS_TAPPED, { ...task, taskId });
  }

  trackPttClicked(section: Parameters<Analytics['trackPttClicked']>[0]) {
    return this.track(EventTemplateNames.PTT_CLICKED, section);
  }

  trackExperimentEntered(experiment: Parameters<Analytics['trackExperimentEntered']>[0]) {
    return this.track(EventTemplateNames.EXPERIMENT_ENTERED, experiment);
  }

  trackIntentQuesion(answer: unknown) {
    return this.trackButtonPress(intentTarget(answer));
  }
}
