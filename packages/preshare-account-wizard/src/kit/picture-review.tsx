import { useEffect } from 'react';
import { PhotoReviewAndUpload } from '#/common-components/src/photo-upload/photo-review-and-upload';
import type { UploadPhotoData } from '#/common-components/src/photo-upload/upload-photo-to-gcs';
import { mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { Activity } from '#/zelkui/src/decorators/activity';
import type { StepProps } from '../router';
import { useStepAction } from './use-step-action';

interface PictureReviewProps extends StepProps {
  pictureData: UploadPhotoData;
  announceText?: string;
  /** Gets the picture, base64, before the wizard goes on. */
  onConfirm: (picture: string) => void;
}

function Review({ router, pictureData, announceText, onConfirm }: PictureReviewProps) {
  const [isBusy, submit] = useStepAction();
  // Its file has no reason to stay on the phone.
  useEffect(() => () => void pictureData.onDone?.(), [pictureData]);
  const confirm = async () => {
    onConfirm(pictureData.base64 ?? '');
    await router.navigateToNextScreen();
  };
  return (
    <>
      <PhotoReviewAndUpload
        pictureData={pictureData}
        announceText={announceText}
        goToNextStep={() => submit(confirm)}
      />
      {isBusy && <Activity />}
    </>
  );
}

/** Shows a picture that the wizard keeps until it saves everything. */
export const PictureReview = mapFrameParamsToProps(['pictureData'])(Review);
