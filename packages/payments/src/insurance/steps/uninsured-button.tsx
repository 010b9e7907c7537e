import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { InsuranceStatus } from '#/wire/src/payments';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { InsuranceStepProps } from '../insurance-photo-screen-model';

/** The way on for whoever has no insurance that counts. */
export function UninsuredButton({ model }: InsuranceStepProps) {
  const { status } = model.insuranceData;
  // An insurance on file that pays would still count for the price.
  if (status === InsuranceStatus.ACTIVE || status === InsuranceStatus.NETWORK) return null;
  return (
    <ZelkButton
      variant={ButtonVariant.BlueTextButton}
      title={Container.getInstance(Ids.Content).getString('payments.insurance.go_on_without')}
      onPress={() => model.goOnUninsured()}
    />
  );
}
