import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { InsuranceStepProps } from '../insurance-photo-screen-model';

/** The way on for whoever has no insurance that counts. Only the registration of a visit can do without one. */
export function UninsuredButton({ model }: InsuranceStepProps) {
  if (!model.isInRegistration) return null;
  return (
    <ZelkButton
      variant={ButtonVariant.BlueTextButton}
      title={Container.getInstance(Ids.Content).getString('payments.insurance.go_on_without')}
      onPress={() => model.goOnUninsured()}
    />
  );
}
