import { useEffect, useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ContainerWithSeparator } from '#/zelkui/src/container-with-separator/container-with-separator';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { TableRow } from '#/zelkui/src/table-row/table-row';
import { getCustomer, getSubscription, viewSubscription } from '../services/home/home-actions';

const log = createLogger('app/src/account/payment-rows');

/** The payment method and, where the member or an employer pays for one, the membership. */
export function PaymentRows() {
  const [hasMembership, setHasMembership] = useState(false);
  useEffect(() => {
    void Promise.all([getCustomer(), getSubscription()]).then(([customer, subscription]) =>
      setHasMembership(!!(customer?.activeEmployerPlan || subscription)),
    );
  }, []);
  return (
    <ContainerWithSeparator>
      <PaymentField />
      {hasMembership && <SubscriptionField />}
    </ContainerWithSeparator>
  );
}

function PaymentField() {
  const content = Container.getInstance(Ids.Content);
  const { shown, activity } = useActivity();
  const [edit] = useState(() =>
    oneRunAtATime(async () => {
      activity.showActivity();
      try {
        await Container.getInstance(Ids.Payment).editPaymentMethod();
      } catch (error) {
        log.error('PaymentsScreen -> addPaymentsPress -> requestPaymentMethod error', error);
      }
      activity.hideActivity();
    }),
  );
  return (
    <>
      <TableRow
        title={content.getString('payments.payment_method')}
        buttonTitle={content.getString('common.add')}
        withChevron
        onButtonPress={() => void edit()}
      />
      {shown && <Activity />}
    </>
  );
}

function SubscriptionField() {
  const content = Container.getInstance(Ids.Content);
  return (
    <TableRow
      title={content.getString('payments.subscription')}
      buttonTitle={content.getString('common.view')}
      buttonTestId="account.subscription_field"
      withChevron
      onButtonPress={viewSubscription}
    />
  );
}
