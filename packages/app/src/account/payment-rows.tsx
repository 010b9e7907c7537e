import { useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { ContainerWithSeparator } from '#/zelkui/src/container-with-separator/container-with-separator';
import { TableRow } from '#/zelkui/src/table-row/table-row';
import { openPaymentMethods } from '../profile-tab/profile-actions';
import { getCustomer, getSubscription, viewSubscription } from '../services/home/home-actions';

/** The payment method and, where the member or an employer pays for one, the membership. */
export function PaymentRows() {
  const [hasMembership, setHasMembership] = useState(false);
  // A request that fails finds none: it takes no row away, and the next look makes up for it.
  useWhenSeen(() => {
    void Promise.all([getCustomer(), getSubscription()]).then(([customer, subscription]) =>
      setHasMembership((had) => had || !!(customer?.activeEmployerPlan || subscription)),
    );
  });
  return (
    <ContainerWithSeparator>
      <PaymentField />
      {hasMembership && <SubscriptionField />}
    </ContainerWithSeparator>
  );
}

function PaymentField() {
  const content = Container.getInstance(Ids.Content);
  return (
    <TableRow
      title={content.getString('payments.payment_method')}
      buttonTitle={content.getString('common.add')}
      withChevron
      onButtonPress={() => openPaymentMethods({})}
    />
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
