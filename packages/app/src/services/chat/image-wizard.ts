import { NavService } from '#/navigation/src/nav-service';
import type { ImageWizard } from '#/services/src/contracts/image-wizard';
import { Routes } from '#/services/src/routes';

/** Lets the member send a photo. What becomes of it is told through the callbacks of the options. */
export const imageWizard: ImageWizard = {
  wizardCallback(options) {
    const isGallery = options.type === 'gallery';
    NavService.directNavigate(isGallery ? Routes.ChatUploadImageFromGallery : Routes.ChatUploadImageCapture, options);
  },
};
