import type { PhoneFieldProps } from './phone-field';

/**
 * The phone-number field of every form. It appears once it knows in which country to start: that of `initValue`, else
 * the one where the phone seems to be at home.
 */
export function PhoneInputWrapper(props: PhoneFieldProps) {
  // The table of the world's phone numbers is large, and most screens do without.
  const { PhoneField }: typeof import('./phone-field') = require('./phone-field');
  return <PhoneField {...props} />;
}
