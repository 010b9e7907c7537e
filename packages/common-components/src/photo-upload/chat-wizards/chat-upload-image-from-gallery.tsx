import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Routes } from '#/services/src/routes';
import { ImagePickerAndUpload } from '../image-picker-and-upload';

function GalleryScreen({ askedBy }: { askedBy?: string }) {
  return <ImagePickerAndUpload askedBy={askedBy} closeWizard={useLeaveOwnRoute()} />;
}

export const ChatUploadImageFromGallery = mapNavigationToProps(Routes.ChatUploadImageFromGallery, ['askedBy'])(
  GalleryScreen,
);
