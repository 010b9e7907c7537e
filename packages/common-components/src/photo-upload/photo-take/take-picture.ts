/*
 * Takes one picture and reads its file into base64, turning a missing camera, a failed capture and
 * a failed read into undefined for the caller.
 */
import type { CameraComponentHandle, Picture } from '#/services/src/contracts/camera';
import { createLogger } from '#/utils/src/logging/create-logger';
import { reportPhotoError, reportRefError } from '../camera-errors';
import { getBase64FromFilePath } from '../upload-photo-to-gcs';

const log = createLogger('common-components/src/photo-upload/photo-take/take-picture');

/** The photo with its bytes. A failure is reported and gives nothing: the member may press again. */
export async function takePicture(
  camera: CameraComponentHandle | null,
): Promise<(Picture & { base64: string }) | undefined> {
  if (!camera) return void reportRefError();
  // The handler returns nothing, so a rejected capture resolves to undefined and ends at the check
  // below, before any file is read.
  const picture = await camera.takePicture().catch((error) => {
    log.error('Taking picture error', error);
    reportPhotoError(error);
  });
  if (!picture) return undefined;
  return getBase64FromFilePath(picture.path).then(
    (base64) => ({ ...picture, base64 }),
    () => undefined,
  );
}
