import { PhotoTake } from '#/common-components/src/photo-upload/photo-take/photo-take';
import type { UploadPhotoData } from '#/common-components/src/photo-upload/upload-photo-to-gcs';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { InsuranceStepProps } from '../insurance-photo-screen-model';

const log = createLogger('payments/src/insurance/steps/insurance-use-camera-step');

export function InsuranceUseCameraStep({ model }: InsuranceStepProps) {
  const { userId } = Container.getInstance(Ids.UserProvider);
  // The camera's own listener closes the camera and passes the press on, which would leave the whole flow.
  useHardwareBack(() => true);

  return (
    <PhotoTake
      shouldNavigateBack={false}
      // The registration's header has an arrow of its own.
      showBackButton={!model.isInRegistration}
      showGallery
      withCenterMarker
      onCancel={() => {
        model.prevStep();
        log.info('Insurance photo: Photo take was cancelled', { userId });
      }}
      onDone={({ base64 }: UploadPhotoData) => {
        model.setPicture(base64);
        model.nextStep();
        log.info('Insurance photo: Photo take is done', { userId });
      }}
    />
  );
}
