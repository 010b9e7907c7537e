import { uploadPhotoToGcs } from '#/common-components/src/photo-upload/upload-photo-to-gcs';
import { uploadUntilDeclined } from '#/common-components/src/photo-upload/upload-until-declined';
import type { InsuranceChanges } from '#/wire/src/payments';
import { updateInsurance } from '../api/payments-api';

/** 10 MiB */
const LARGEST_CARD = 10_485_760;

/** Stores the given sides of a card, for a dependent where one is named. Rejects when the member gives up trying. */
export function uploadPhoto(front?: string, back?: string, dependentId?: string): Promise<void> {
  return uploadUntilDeclined(async () => {
    const sides: InsuranceChanges = {};
    if (front) sides.insuranceCardFront = await upload(front);
    if (back) sides.insuranceCardBack = await upload(back);
    if (front || back) await updateInsurance(sides, dependentId);
  });
}

/** Gives the id under which the picture is stored. */
async function upload(base64: string): Promise<string> {
  const { id } = await uploadPhotoToGcs({ base64 }, undefined, LARGEST_CARD);
  return id;
}

/** Sets the field where there is a value for it. */
export function assignToPatientData<Key extends string, Value>(
  value: Value | undefined,
  key: Key,
  data: Partial<Record<Key, Value>>,
): Partial<Record<Key, Value>> {
  if (value) data[key] = value;
  return data;
}

/** Whether a side of the card is stored already, and not a picture that was just taken. */
export function isPhotoUri(side: string): boolean {
  return side.startsWith('http');
}
