import type { MapNavigationProps } from '#/decorators/src/map-navigation-to-props';
import type { UploadPhotoData } from './upload-photo-to-gcs';
import type { WithUploadProps } from './with-upload-photo-to-gcs';

/** What the camera and the review pass on to a wizard's next step. */
export interface NextStepParams extends Partial<WithUploadProps> {
  pictureData?: UploadPhotoData;
  picturePrefix?: string;
  prescriptionPhotoTake?: boolean;
  /** Tells the wizard's caller, then removes the photo's file. */
  onDone?: (result: UploadPhotoData) => void;
}

export type GoToNextStep = (current: MapNavigationProps['navRouteNameAndParams'], extra: NextStepParams) => unknown;
