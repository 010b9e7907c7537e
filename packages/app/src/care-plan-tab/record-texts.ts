import { capitalizeFirstLetter } from '#/utils/src/text/capitalize-first-letter';
import type { ImagingRecord, PrescriptionRecord, ReferralRecord } from '#/wire/src/care-plan';

/** "Nina Patel, MD" */
export function getClinicianTitleString(
  clinician: { name?: string; certAbbreviations?: string } | undefined,
): string | undefined {
  if (!clinician?.name) return undefined;
  const { name, certAbbreviations } = clinician;
  return certAbbreviations ? `${name}, ${certAbbreviations}` : name;
}

export function getReferralTitle({ code, name }: ReferralRecord | ImagingRecord): string | undefined {
  return [code?.coding ?? []].flat().find((coding) => coding?.display)?.display ?? name;
}

export function getPrescriptionTitle({ medicationName, quantity }: PrescriptionRecord): string {
  const title = quantity ? `${medicationName ?? ''} ${quantity}` : (medicationName ?? '');
  return capitalizeFirstLetter(title.toLocaleLowerCase());
}

/** Of a prescription: the pharmacy, its street and its town, a line each. */
export function getPickupLocationString({ zelk5cPharmacyName = '', pharmacyAddress }: PrescriptionRecord): string {
  const { street, city, state, postalCode } = pharmacyAddress ?? {};
  const place = [zelk5cPharmacyName, street, city].filter((line, index) => index === 0 || line).join('\n');
  return postalCode ? `${place}, ${[state, postalCode].filter(Boolean).join(' ')}` : place;
}

/** Nothing when the state is all that is known. */
export function getReferralAddressString({ specialtyProviderAddress }: ReferralRecord): string | undefined {
  const { street, city, stateCode, postalCode } = specialtyProviderAddress ?? {};
  if (!street && !city && !postalCode) return undefined;
  const place = [street, city].filter(Boolean).join('\n');
  if (!postalCode) return place;
  return [place, [stateCode, postalCode].filter(Boolean).join(' ')].filter(Boolean).join(', ');
}

/** Their prescriptions are shipped. */
const DELIVERY_PHARMACIES = ['truepill', 'zelk pharmacy'];

export const PrescriptionDeliveryType = { PICK_UP: 'pick_up', DELIVERY: 'delivery' } as const;
export type PrescriptionDeliveryType = (typeof PrescriptionDeliveryType)[keyof typeof PrescriptionDeliveryType];

export function deliveryTypeOf({ zelk5cPharmacyName }: PrescriptionRecord): PrescriptionDeliveryType {
  const pharmacy = zelk5cPharmacyName?.toLocaleLowerCase();
  const isDelivered = DELIVERY_PHARMACIES.some((known) => pharmacy?.includes(known));
  return isDelivered ? PrescriptionDeliveryType.DELIVERY : PrescriptionDeliveryType.PICK_UP;
}
