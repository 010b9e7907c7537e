import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ChatTypes, VisitSubTypes } from '#/utils/src/payments/payment-tracks';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';

const NOTE =
  'If during your Annual Virtual Wellness appointment your visit type is changed from preventive in nature to urgent care or Condition Care, your card will be charged appropriately after the visit. The cost can range from 0$ to $99, and you will pay Redu Rivore the actual cost of the visit after the insurance benefit is taken into account.';

/** A wellness visit can turn into another kind of visit, which costs something. Other visits need no such note. */
export function LearnMore({ chatType, visitSubType }: { chatType?: string; visitSubType?: string }) {
  if (chatType !== ChatTypes.PrimaryCare || visitSubType !== VisitSubTypes.WellnessVisit) return null;
  const content = Container.getInstance(Ids.Content);
  const explain = () =>
    NavService.navigate(Routes.PopupModal, {
      title: content.getString('payments.checkout.wellness_visit', 'Wellness Visit'),
      body: content.getLongString('payments.checkout.wellness_visit_note', NOTE),
      primaryButtonTitle: content.getString('common.close', 'Close'),
      onPressPrimary: (close) => close(),
    });
  return (
    <Button type={ButtonType.Inline} invert onPress={explain}>
      {content.getString('common.learn_more', 'Learn More')}
    </Button>
  );
}
