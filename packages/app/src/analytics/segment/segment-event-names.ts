import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';

/** Product-level names of the event families. Other events have such a name already. */
export const segmentEventNames: Record<string, string> = {
  [EventTemplateNames.BUTTONPRESS]: 'Button Tapped',
  [EventTemplateNames.URLPRESS]: 'URL Tapped',
  [EventTemplateNames.CONTENTCARDPRESS]: 'Content Card Tapped',
  [EventTemplateNames.SCREENVIEW]: 'Screen Viewed',
  [EventTemplateNames.APP]: 'Application',
  [EventTemplateNames.FUNNEL]: 'Funnel',
  [EventTemplateNames.MESSAGE]: 'Message',
  [EventTemplateNames.NOTIFICATION]: 'Notification Opened',
  [EventTemplateNames.PAYMENT]: 'Checkout',
};
