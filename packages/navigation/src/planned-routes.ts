import type { ImageWizard } from '#/services/src/contracts/image-wizard';
import type { PaymentTrack } from '#/services/src/enumerations/payment-track';
import type { Routes } from '#/services/src/routes';
import type { NewCase } from '#/wire/src/chat';

type ImageWizardOptions = Parameters<ImageWizard['wizardCallback']>[0];

/**
 * Routes that the app asks for but has no screen for yet, with what today's callers pass. A request for one is reported
 * and opens nothing. Its screen can't be registered until the line has moved to the feature's own `RouteParams`.
 */
export interface PlannedRouteParams {
  [Routes.Account]: undefined;
  [Routes.ChatUploadImageCapture]: ImageWizardOptions;
  [Routes.ChatUploadImageFromGallery]: ImageWizardOptions;
  [Routes.CommonCare]: undefined;
  [Routes.DebugInformation]: undefined;
  [Routes.Payment]: {
    paymentTrack: PaymentTrack;
    shouldContinueToCheckout?: boolean;
    metadata?: object;
    onDone?: (result: unknown) => void;
    onCancel?: (reason: unknown) => void;
  };
  [Routes.PreHealthChat]: { initChatData?: NewCase };
  [Routes.Subscription]: undefined;
  [Routes.SupportMenu]: { showLoginOption?: boolean; isDuringOnboarding?: boolean };
}
