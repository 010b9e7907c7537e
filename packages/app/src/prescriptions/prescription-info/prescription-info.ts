import type { PickedMonth } from '#/common-components/src/pickers/month-year-picker';
import { monthYearDateString } from '#/utils/src/dates/month-names';
import { validateInputField } from '#/utils/src/forms/validators';
import type { PrescriptionInfo } from '#/wire/src/prescriptions';

export interface PharmacyField {
  value: string;
  isValid: boolean;
}

export type PharmacyFieldName = 'name' | 'address' | 'phone' | 'zipCode' | 'city' | 'state';

/** A pharmacy as it is typed. */
export type PharmacyForm = Record<PharmacyFieldName, PharmacyField>;

const empty: PharmacyField = { value: '', isValid: true };

export const EMPTY_PHARMACY: PharmacyForm = {
  name: empty,
  address: empty,
  phone: empty,
  zipCode: empty,
  city: empty,
  state: empty,
};

export interface PrescriptionForm {
  pharmacy: PharmacyForm;
  prescriberName: string;
  filledIn?: PickedMonth;
}

/** Typing keeps the verdict of the last check. */
export function withValue(pharmacy: PharmacyForm, name: PharmacyFieldName, value: string): PharmacyForm {
  return { ...pharmacy, [name]: { ...pharmacy[name], value } };
}

/** Pharmacies are called "Smith & Sons #12", and stand at "Suite #4". */
export function isReadable(text: string): boolean {
  return validateInputField(text.replaceAll(/[#&]/g, ''));
}

/** Nothing while something is missing. A doubtful prescriber's name is only pointed out. */
export function toPrescriptionInfo({
  pharmacy,
  prescriberName,
  filledIn,
}: PrescriptionForm): PrescriptionInfo | undefined {
  const { name, address, phone } = pharmacy;
  const isComplete = [name, address, phone].every(({ value, isValid }) => value !== '' && isValid);
  if (!isComplete || !prescriberName || !filledIn) return undefined;
  return {
    pharmacy: [name, address, phone].map(({ value }) => value).join(', '),
    prescriber_name: prescriberName,
    date: monthYearDateString(filledIn.month, filledIn.year),
  };
}
