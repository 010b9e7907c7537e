import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PaymentRows } from './payment-rows';
import { RowsScreen } from './rows-screen';

export function MembershipAndPayments() {
  return (
    <RowsScreen title={Container.getInstance(Ids.Content).getString('tab.profile.membership_payment')}>
      <PaymentRows />
    </RowsScreen>
  );
}
