import { createStackNavigator } from '#/navigation/src/create-stack-navigator';
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import type { ImageWizardOptions } from '#/services/src/contracts/image-wizard';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { DocumentScanParams } from './document-scan/document-scan-screen';
import type { NextStepParams } from './next-step';
import type { PhotoReviewAndUploadProps } from './photo-review-and-upload';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.UploadImageWizard]: ImageWizardOptions;
    [Routes.UploadImageFromGalleryWizard]: ImageWizardOptions;
    [Routes.ChatUploadImageCapture]: ImageWizardOptions;
    [Routes.ChatUploadImagePreview]: NextStepParams & Pick<PhotoReviewAndUploadProps, 'pictureData'>;
    [Routes.ChatUploadImageFromGallery]: ImageWizardOptions;
    [Routes.DocumentScan]: DocumentScanParams;
  }
}

const lazy = (name: keyof typeof import('./fetched-screens')) =>
  lazyScreen(async () => (await import('./fetched-screens'))[name]);

const UploadImageWizard = createStackNavigator({
  [Routes.ChatUploadImageCapture]: { screen: lazy('ChatUploadPhotoCapture') },
  [Routes.ChatUploadImagePreview]: { screen: lazy('ChatUploadPhotoReview') },
});

const UploadImageFromGalleryWizard = createStackNavigator({
  [Routes.ChatUploadImageFromGallery]: { screen: lazy('ChatUploadImageFromGallery') },
});

export const photoUploadScreens: ScreenRegistration[] = [
  { name: Routes.UploadImageWizard, component: UploadImageWizard },
  { name: Routes.UploadImageFromGalleryWizard, component: UploadImageFromGalleryWizard },
  { name: Routes.DocumentScan, component: lazy('DocumentScanScreen') },
];
