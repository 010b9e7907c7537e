import { api } from '#/drelmpy-http-api-client/src/api';
import { getRefusal } from '#/http-client/src/get-status';
import { withoutSecrets } from '#/http-client/src/without-secrets';
import { files } from '#/platform/src/files';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { mimeByExtension } from '#/utils/src/files/mime-by-extension';
import { uploadBase64 } from '#/utils/src/files/upload-base64';
import type { PhotoUpload } from '#/wire/src/users';
import { logExternals, reportDirectFileUploadError } from './camera-errors';

export const FILE_TYPE_ERROR = 'Unsupported file type';

/** Of a picked photo, in pixels. */
export const LONGEST_SIDE = 1000;

/** A photo that was taken or picked. */
export interface UploadPhotoData {
  /** The camera's temporary file. */
  path?: string;
  uri?: string;
  type?: string;
  base64?: string;
  /** Removes the temporary file. */
  onDone?: () => Promise<void>;
  /** Where the photo is stored, once it is uploaded. */
  signedUrl?: string;
}

export type UploadResult = Pick<PhotoUpload, 'download_url' | 'id'>;

/**
 * Has the backend sign an address and puts the bytes there. It fills in the photo's `type` and `base64` on the way. Only
 * where a `largestSize` is given may a stored photo be too large.
 */
export async function uploadPhotoToGcs(
  photo: UploadPhotoData,
  prefix?: string,
  largestSize = Number.POSITIVE_INFINITY,
): Promise<UploadResult> {
  try {
    if (!photo.type && photo.path) photo.type = getMimeTypeFromPath(photo.path);
    const { upload_url, download_url, id } = await api.getUploadPhotoURL(photo.type, prefix || undefined);
    const size = await sendBytes(photo, upload_url);
    if (size > largestSize) throw new Error(`File size should be less than ${largestSize / 2 ** 20}mb`);
    return { download_url, id };
  } catch (error) {
    const { error: refusal } = getRefusal(error);
    // The backend's services don't agree on its first letter.
    if (String(refusal).toLowerCase() === FILE_TYPE_ERROR.toLowerCase()) throw new Error(FILE_TYPE_ERROR);
    Container.getInstance(Ids.ChatExternals).notifyException({
      error,
      errorMessage: 'Failed to upload image with',
      errorClass: 'UploadPhoto Error',
      context: '@redurivore/common-components/photo-upload/withUploadPhotoToGcs',
    });
    throw new Error('Failed to upload image');
  }
}

function getMimeTypeFromPath(path: string): string | undefined {
  return mimeByExtension[path.split('.').at(-1) ?? ''];
}

export async function getBase64FromFilePath(path: string): Promise<string> {
  try {
    return await files.readBase64(path);
  } catch (error) {
    logExternals('Taking picture - error opening or converting the file', error);
    throw error;
  }
}

/** Gives their number, or 0 where the storage doesn't tell. */
async function sendBytes(photo: UploadPhotoData, address: string | undefined): Promise<number> {
  try {
    if (!photo.base64 && photo.path) photo.base64 = await getBase64FromFilePath(photo.path);
    if (!photo.base64 || !address) throw new Error('cannot upload image without image data');
    const { data } = await uploadBase64(address, photo.base64);
    return data?.size ?? 0;
  } catch (error) {
    reportDirectFileUploadError(withoutSecrets(error));
    throw error;
  }
}
