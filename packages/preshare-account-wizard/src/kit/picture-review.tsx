import { useEffect } from 'react';
import { PhotoReviewAndUpload } from '#/common-components/src/photo-upload/photo-review-and-upload';
import type { UploadPhotoData } from '#/common-components/src/photo-upload/upload-photo-to-gcs';
import { mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import type { StepProps } from '../router';
import { useStepAction } from './use-step-action';

interface PictureReviewProps extends StepProps {
  pictureData: UploadPhotoData;
  announceText?: string;
  /** Gets the picture, base64, before the wizard goes on. */
  onConfirm: (picture: string) => void;
}

function Review({ router, pictureData, announceText, onConfirm }: PictureReviewProps) {
  const [, submit] = useStepAction();
  const { shown, activity } = useActivity();
  // Its file has no reason to stay on the phone.
  useEffect(() => () => void pictureData.onDone?.(), [pictureData]);
  const confirm = async () => {
    onConfirm(pictureData.base64 ?? '');
    activity.showActivity();
    await router.navigateToNextScreen().finally(activity.hideActivity);
  };
  return (
    <>
      <PhotoReviewAndUpload
        pictureData={pictureData}
        announceText={announceText}
        goToNextStep={() => submit(confirm)}
      />
      {shown && <Activity />}
    </>
  );
}

/** Shows a picture that the wizard keeps until it saves everything. */
export const PictureReview = mapFrameParamsToProps(['pictureData'])(Review);
