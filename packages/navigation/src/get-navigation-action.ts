import {
  AccountWizardRoutes,
  AccountWizardScanIdRoutes,
  MainScreenTabsMenuRoutes,
  MedicalHistoryRoutes,
  PlexaAcuteReviewRoutes,
  PlexaPhotoIDWizardRoutes,
  PlexaUploadSelfieWizardRoutes,
  PreshareAccountRoutes,
  Routes,
  SignupLoginRoutes,
} from '#/services/src/routes';
import type { NavigationRequest } from './navigation-request';

/** A screen of the root stack with a navigator of its own. */
interface Container {
  name: string;
  first: string;
  screens: string[];
  /** Its screens' names also belong to a later container, so a request means this one only when `wizardName` says so. */
  sharesNames?: boolean;
}

/** The first match counts. */
const containers: Container[] = [
  {
    name: Routes.MainScreenTabsMenu,
    first: MainScreenTabsMenuRoutes.HOME_TAB,
    screens: Object.values(MainScreenTabsMenuRoutes),
  },
  {
    name: Routes.SignupLoginWizard,
    first: SignupLoginRoutes.PHONE_PROMPT,
    screens: Object.values(SignupLoginRoutes),
  },
  {
    name: Routes.PreshareAccountWizard,
    first: PreshareAccountRoutes.FIRST_SCREEN,
    screens: Object.values(PreshareAccountRoutes),
    sharesNames: true,
  },
  {
    name: Routes.MedicalHistoryWizard,
    first: MedicalHistoryRoutes.INTRO,
    screens: Object.values(MedicalHistoryRoutes),
  },
  {
    name: Routes.UploadImageFromGalleryWizard,
    first: Routes.ChatUploadImageFromGallery,
    screens: [Routes.ChatUploadImageFromGallery],
  },
  {
    name: Routes.UploadImageWizard,
    first: Routes.ChatUploadImageCapture,
    screens: [Routes.ChatUploadImageCapture, Routes.ChatUploadImagePreview],
  },
  {
    name: Routes.AccountWizardScanId,
    first: AccountWizardScanIdRoutes.PLEXA_ACCOUNT_CHILD_NAME,
    screens: Object.values(AccountWizardScanIdRoutes),
    sharesNames: true,
  },
  {
    name: Routes.AccountWizard,
    first: AccountWizardRoutes.PLEXA_ACCOUNT_NAME,
    screens: Object.values(AccountWizardRoutes),
  },
  {
    name: Routes.PlexaAcuteReviewWizard,
    first: PlexaAcuteReviewRoutes.ME_REVIEW,
    screens: Object.values(PlexaAcuteReviewRoutes),
  },
  {
    name: Routes.PlexaPhotoIDWizard,
    first: PlexaPhotoIDWizardRoutes.PLEXA_PHOTO_ID_TAKE,
    screens: Object.values(PlexaPhotoIDWizardRoutes),
  },
  {
    name: Routes.PlexaUploadSelfieWizard,
    first: PlexaUploadSelfieWizardRoutes.PLEXA_SELFIE_TAKE,
    screens: Object.values(PlexaUploadSelfieWizardRoutes),
  },
];

/**
 * Turns a request for a screen inside the tab menu or a wizard into one for the container, with that screen inside. The
 * container's own name means its first screen.
 */
export function getNavigationAction(name: string, params?: object, key?: string): NavigationRequest {
  const wizardName = params && 'wizardName' in params ? params.wizardName : undefined;
  const container = containers.find(
    (candidate) =>
      candidate.name === name ||
      (candidate.screens.includes(name) && (!candidate.sharesNames || candidate.name === wizardName)),
  );
  if (!container) return { name, params, key };
  const screen = container.name === name ? container.first : name;
  return { name: container.name, params: { screen, params }, key };
}
