import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { ImagePickerAndUpload } from '../image-picker-and-upload';

export function ChatUploadImageFromGallery() {
  return <ImagePickerAndUpload closeWizard={useLeaveOwnRoute()} />;
}
