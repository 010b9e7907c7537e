import { parsePhoneNumberFromString } from 'libphonenumber-js';

const LEFT_TO_RIGHT_MARK = '\u200E';
const UNBROKEN_SPACE = '\u00A0';

/** A number as people write it, "+1 617 555 0111", and all on one line; as it came when it is none. */
export function formatPhone(phone: string, isRTL: boolean): string {
  const text = parsePhoneNumberFromString(phone)?.formatInternational().replaceAll(' ', UNBROKEN_SPACE) ?? phone;
  // Without the mark its groups of digits would stand in the wrong order.
  return isRTL ? LEFT_TO_RIGHT_MARK + text : text;
}
