import { useEffect, useState } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import type { ImageWizardOptions } from '#/services/src/contracts/image-wizard';
import { Routes } from '#/services/src/routes';
import { PhotoReviewAndUpload } from '../photo-review-and-upload';
import { PhotoTake } from '../photo-take/photo-take';
import type { UploadPhotoData } from '../upload-photo-to-gcs';

/** The camera and the review read the other launch parameters from the route themselves. */
function Capture({ showPhotoReviewComponent, cameraSide, onClosePress }: ImageWizardOptions) {
  const closeWizard = useLeaveOwnRoute();
  const [reviewed, setReviewed] = useState<UploadPhotoData>();
  // Sent, taken again or left: its file has no reason to stay on the phone.
  useEffect(() => () => void reviewed?.onDone?.(), [reviewed]);

  if (!reviewed) {
    return (
      <PhotoTake
        cameraSide={cameraSide}
        uploadChatImage={!showPhotoReviewComponent}
        goToNextStep={(_route, { pictureData }) => setReviewed(pictureData)}
      />
    );
  }
  return (
    <PhotoReviewAndUpload
      isLast
      pictureData={reviewed}
      centerTitle="open.camera.confirm.photo.title"
      confirmButtonTitle="open.camera.confirm.photo.button"
      rejectButtonTitle="open.camera.change.photo.button"
      showCloseButtonOnPhotoConfirmation
      onClosePress={onClosePress ?? closeWizard}
      onBackPress={() => setReviewed(undefined)}
    />
  );
}

export const ChatUploadPhotoCapture = mapNavigationToProps(Routes.ChatUploadImageCapture, [
  'showPhotoReviewComponent',
  'cameraSide',
  'onClosePress',
])(Capture);
