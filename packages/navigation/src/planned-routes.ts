import type { ImageWizard } from '#/services/src/contracts/image-wizard';
import type { PaymentTrack } from '#/services/src/enumerations/payment-track';
import type { Routes } from '#/services/src/routes';

type ImageWizardOptions = Parameters<ImageWizard['wizardCallback']>[0];

interface Answered {
  onDone: (result?: unknown) => void;
  onCancel: (reason?: unknown) => void;
}

/**
 * Routes that the app asks for but has no screen for yet, with what today's callers pass. A request for one is reported
 * and opens nothing. Its screen can't be registered until the line has moved to the feature's own `RouteParams`.
 */
export interface PlannedRouteParams {
  [Routes.Account]: undefined;
  [Routes.ChatUploadImageCapture]: ImageWizardOptions;
  [Routes.ChatUploadImageFromGallery]: ImageWizardOptions;
  [Routes.CommonCare]: { askAQuestionFlow?: boolean };
  [Routes.DebugInformation]: undefined;
  [Routes.Payment]: {
    paymentTrack: PaymentTrack;
    shouldContinueToCheckout?: boolean;
    metadata?: object;
    onDone?: (result: unknown) => void;
    onCancel?: (reason: unknown) => void;
  };
  [Routes.GetPrescriptionScreen]: undefined;
  [Routes.MedicalHistorySyncPrep]: {
    screen: string;
    chatId?: string;
    onDone: (value: unknown, personaResult?: boolean) => void;
    onCancel: () => void;
  };
  [Routes.PharmacyPicker]: Answered & { skipSetDefault?: boolean };
  [Routes.PrescriptionCheckout]: Answered & {
    prescriptions: unknown;
    product: unknown;
    checkoutItem: unknown;
    skipPayments?: boolean;
  };
  [Routes.PrescriptionInfo]: Answered;
  [Routes.ScheduleAppointment]: Answered & { chatId: string; startTime?: number };
  [Routes.ScheduleAppointmentV2]: Answered & {
    chatId?: string;
    caseId?: string;
    sfCaseId?: string;
    medicalChatIntentId?: string;
    patientState?: string;
    visitReasons?: string[];
  };
  [Routes.Subscription]: undefined;
  [Routes.TreatmentPlanNavigation]: { chiefCaseId?: string; symptomCode?: string; chatId?: string };
  [Routes.IRR]: Record<string, unknown>;
  [Routes.SupportMenu]: { showLoginOption?: boolean; isDuringOnboarding?: boolean };
}
