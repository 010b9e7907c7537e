import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { Header } from '#/zelkui/src/header/header';
import { BusyIndicator } from '../busy-indicator';
import type { InsuranceStep, InsuranceStepProps } from './insurance-photo-screen-model';
import { InsuranceEnterStep } from './steps/insurance-enter-step';
import { InsurancePhotoStep } from './steps/insurance-photo-step';
import { InsuranceReviewStep } from './steps/insurance-review-step';
import { InsuranceStatusStep } from './steps/insurance-status-step';
import { InsuranceUseCameraStep } from './steps/insurance-use-camera-step';

const stepComponents: Record<InsuranceStep, ComponentType<InsuranceStepProps>> = {
  photo: InsurancePhotoStep,
  frontCamera: InsuranceUseCameraStep,
  backCamera: InsuranceUseCameraStep,
  enter: InsuranceEnterStep,
  review: InsuranceReviewStep,
  status: InsuranceStatusStep,
};

/** The step of the model, without a header: the registration of a visit has one of its own. */
export const InsurancePhotoScreen = observer(function InsurancePhotoScreen({ model }: InsuranceStepProps) {
  useHardwareBack(() => {
    model.handleCancel();
    return true;
  });
  useEffect(() => void model.fetchInsuranceData(), [model]);

  const Step = stepComponents[model.currentStep];
  return model.isLoading ? <BusyIndicator /> : <Step model={model} />;
});

const InsuranceCheckout = observer(function InsuranceCheckout({ model }: InsuranceStepProps) {
  const fillsScreen = stepComponents[model.currentStep] === InsuranceUseCameraStep;
  const header = () => (
    <Header key={model.currentStep} invert showBack showAppLogo onLeftIconPress={() => model.prevStep()} />
  );
  return (
    <Screen invert forceInsetTop={!fillsScreen} renderHeader={fillsScreen ? undefined : header}>
      <InsurancePhotoScreen model={model} />
    </Screen>
  );
});

/** The screen of "insurance_photo", a step of the checkout. */
export const InsuranceCheckoutScreen = mapNavigationToProps(Routes.InsurancePhoto, ['model'])(InsuranceCheckout);
