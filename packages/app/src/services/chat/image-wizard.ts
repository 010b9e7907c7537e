import { NavService } from '#/navigation/src/nav-service';
import type { ImageWizard } from '#/services/src/contracts/image-wizard';
import { Routes } from '#/services/src/routes';
import { getActiveChat } from '../../store/chats/chats-selectors';
import { getState } from '../../store/store-holder';

/** Lets the member send a photo. What becomes of it is told through the callbacks of the options. */
export const imageWizard: ImageWizard = {
  wizardCallback(options) {
    const route = options.type === 'gallery' ? Routes.ChatUploadImageFromGallery : Routes.ChatUploadImageCapture;
    NavService.directNavigate(route, { ...options, askedBy: getActiveChat(getState()) ?? undefined });
  },
};
