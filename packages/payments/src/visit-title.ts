import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ChatTypes, VisitSubTypes } from '#/utils/src/payments/payment-tracks';

/** "Urgent Care Visit"; nothing for a chat that is no visit. */
export function getVisitTitle(chatType: string | undefined, visitSubType: string | undefined): string | undefined {
  const content = Container.getInstance(Ids.Content);
  switch (chatType) {
    case ChatTypes.PrimaryCare:
      return visitSubType === VisitSubTypes.WellnessVisit
        ? content.getString('payments.checkout.wellness_visit', 'Wellness Visit')
        : content.getString('payments.checkout.primary_care_visit', 'Primary Care Visit');
    case ChatTypes.Acute:
      return content.getString('payments.checkout.urgent_care_visit', 'Urgent Care Visit');
    case ChatTypes.BehavioralHealth:
      return content.getString('payments.checkout.behavioral_health_visit', 'Behavioral Health Visit');
    default:
      return undefined;
  }
}
