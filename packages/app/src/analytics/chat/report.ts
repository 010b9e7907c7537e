import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import type { ContextType } from '#/services/src/enumerations/context-types';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';

/** What follows from something that happened in a chat: an event, or a new place in the app. */
export type Report = EventReport | ContextType;

export interface EventReport {
  event: 'buttonpress' | 'funnel' | 'notification';
  target: string;
  properties?: AnalyticsProperties;
}

const report = (event: EventReport['event']) => (target: string, properties?: AnalyticsProperties) => ({
  event,
  target,
  properties,
});

export const press = report(EventTemplateNames.BUTTONPRESS);
export const funnel = report(EventTemplateNames.FUNNEL);
export const notification = report(EventTemplateNames.NOTIFICATION);
