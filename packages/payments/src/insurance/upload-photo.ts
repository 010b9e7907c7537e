import { isAxiosError } from 'axios';
import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { api } from '#/drelmpy-http-api-client/src/api';
import { withoutSecrets } from '#/http-client/src/without-secrets';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { uploadBase64 } from '#/utils/src/files/upload-base64';
import type { InsuranceChanges } from '#/wire/src/payments';
import { updateInsurance } from '../api/payments-api';

/** 10 MiB */
const LARGEST_FILE = 10_485_760;

const FILE_TYPE_ERROR = 'unsupported file type';

/** Stores the given sides of a card, for a dependent where one is named. Rejects when the member gives up trying. */
export async function uploadPhoto(front?: string, back?: string, dependentId?: string): Promise<void> {
  try {
    const sides: InsuranceChanges = {};
    if (front) sides.insuranceCardFront = await upload(front);
    if (back) sides.insuranceCardBack = await upload(back);
    if (front || back) await updateInsurance(sides, dependentId);
  } catch (error) {
    const content = Container.getInstance(Ids.Content);
    const title = content.getString('plexa.photo_id_review.upload_error.title') ?? '';
    const body = content.getString('plexa.photo_id_review.upload_error.body') ?? '';
    if (!(await alertTryAgain(title, body))) throw error;
    await uploadPhoto(front, back, dependentId);
  }
}

/** Whether a side of the card is stored already, and not a picture that was just taken. */
export function isPhotoUri(side: string): boolean {
  return side.startsWith('http');
}

/** Gives the id under which the picture is stored. */
async function upload(base64: string): Promise<string> {
  try {
    const { upload_url, id } = await api.getUploadPhotoURL();
    const { data } = await uploadBase64(upload_url, base64);
    if ((data?.size ?? 0) > LARGEST_FILE) throw new Error('File size should be less than 10mb');
    return id;
  } catch (failure) {
    const refusal = isAxiosError(failure) && failure.response?.data?.error;
    // The backend's services don't agree on its first letter.
    if (String(refusal).toLowerCase() === FILE_TYPE_ERROR) throw new Error(FILE_TYPE_ERROR);
    const error = withoutSecrets(failure);
    Container.getInstance(Ids.ChatExternals).notifyException({
      error,
      errorMessage: 'Failed to upload image with',
      errorClass: 'UploadPhoto Error',
      context: '@redurivore/common-components/photo-upload/withUploadPhotoToGcs',
    });
    throw new Error(`Failed to upload image with: ${error}`);
  }
}
