import { uploadPhotoToGcs } from '#/common-components/src/photo-upload/upload-photo-to-gcs';
import { uploadUntilDeclined } from '#/common-components/src/photo-upload/upload-until-declined';
import type { InsuranceChanges } from '#/wire/src/payments';
import { updateInsurance } from '../api/payments-api';

/** Stores the given sides of a card, for a dependent where one is named. Rejects when the member gives up trying. */
export function uploadPhoto(front?: string, back?: string, dependentId?: string): Promise<void> {
  return uploadUntilDeclined(async () => {
    const sides: InsuranceChanges = {};
    if (front) sides.insuranceCardFront = (await uploadPhotoToGcs({ base64: front })).id;
    if (back) sides.insuranceCardBack = (await uploadPhotoToGcs({ base64: back })).id;
    if (front || back) await updateInsurance(sides, dependentId);
  });
}

/** Whether a side of the card is stored already, and not a picture that was just taken. */
export function isPhotoUri(side: string): boolean {
  return side.startsWith('http');
}
