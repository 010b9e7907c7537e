import type { GroupEditorParams } from '#/me/src/me-screens';
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import type { WizardParams } from '#/preshare-account-wizard/src/create-wizard';
import {
  PlexaPhotoIDWizardRoutes as ID_ROUTES,
  PlexaAcuteReviewRoutes as REVIEW_ROUTES,
  Routes,
  PlexaUploadSelfieWizardRoutes as SELFIE_ROUTES,
} from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { MeReviewParams } from './me-review/me-review';

interface PhotoWizardParams {
  onDone?: (photo?: { signedUrl?: string }) => void;
  onCancel?: () => void;
}

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.AccountWizard]: WizardParams;
    [Routes.AccountWizardScanId]: WizardParams;
    [Routes.PlexaPhotoIDWizard]: PhotoWizardParams;
    [ID_ROUTES.PLEXA_PHOTO_ID_TAKE]: PhotoWizardParams;
    [ID_ROUTES.PLEXA_PHOTO_ID_REVIEW]: PhotoWizardParams;
    [ID_ROUTES.PLEXA_EMERGENCY_CONTACT]: PhotoWizardParams;
    [Routes.PlexaUploadSelfieWizard]: PhotoWizardParams;
    [SELFIE_ROUTES.PLEXA_SELFIE_INSTRUCTIONS]: PhotoWizardParams;
    [SELFIE_ROUTES.PLEXA_SELFIE_TAKE]: PhotoWizardParams;
    [SELFIE_ROUTES.PLEXA_SELFIE_REVIEW]: PhotoWizardParams;
    [Routes.PlexaAcuteReviewWizard]: MeReviewParams;
    [REVIEW_ROUTES.ME_REVIEW]: MeReviewParams;
    [REVIEW_ROUTES.GROUP_EDITOR]: GroupEditorParams;
  }
}

const lazy = (name: keyof typeof import('./fetched-wizards')) =>
  lazyScreen(async () => (await import('./fetched-wizards'))[name]);

/** The wizards that a chat opens before anything is shared with a clinician. */
export const preShareScreens: ScreenRegistration[] = [
  { name: Routes.AccountWizard, component: lazy('AccountWizard') },
  { name: Routes.AccountWizardScanId, component: lazy('AccountWizardScanId') },
  { name: Routes.PlexaPhotoIDWizard, component: lazy('PhotoIdWizard') },
  { name: Routes.PlexaUploadSelfieWizard, component: lazy('UploadSelfieWizard') },
  { name: Routes.PlexaAcuteReviewWizard, component: lazy('AcuteReviewWizard') },
];
