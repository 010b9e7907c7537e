import type { AddressAnswer, PharmacyAnswer } from '#/wire/src/questionnaires';

export const EMPTY_ADDRESS: AddressAnswer = {
  line1: '',
  line2: '',
  postalCode: '',
  city: '',
  state: '',
  country: 'US',
};

export const EMPTY_PHARMACY: PharmacyAnswer = { name: '', address: EMPTY_ADDRESS };

/** A code that is still empty is no fault. */
export function isPostalCodeValid(code: string): boolean {
  return /^(\d{5}(-\d{4})?)?$/.test(code);
}

export function isComplete({ line1, city, state, postalCode }: PharmacyAnswer['address']): boolean {
  return Boolean(line1.trim() && city.trim() && state && postalCode) && isPostalCodeValid(postalCode);
}

/** In the form a pharmacy's name takes the first line, and its street the second. */
export function pharmacyToForm({ name, address }: PharmacyAnswer): AddressAnswer {
  return { ...address, line1: name, line2: address.line1 };
}

export function formToPharmacy({ line1, line2, ...place }: AddressAnswer): PharmacyAnswer {
  return { name: line1, address: { ...place, line1: line2 } };
}
