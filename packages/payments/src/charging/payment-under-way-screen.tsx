import { ActivityIndicator } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

/** The screen of "payment_under_way". Only the payment's outcome closes it. */
export function PaymentUnderWayScreen() {
  const content = Container.getInstance(Ids.Content);
  const color = colorFromTheme(useTheme(), Color.BrandPrimary);
  useHardwareBack(() => true);
  return (
    <Screen invert>
      <EmptyState
        isAlert
        testID="payment_under_way"
        illustration={<ActivityIndicator size="large" color={color} />}
        title={content.getString('payments.under_way.title', '')}
        message={content.getString('payments.under_way.message', '')}
      />
    </Screen>
  );
}
