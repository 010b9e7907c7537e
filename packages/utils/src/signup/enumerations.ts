import type { LoginOrigin } from '#/services/src/contracts/login';

/** Where somebody was before they came to the sign-up or login: some alerts offer the way back there. */
export const SecondaryTypes = {
  /** In the app without an account. */
  Guest: 'guest',
  /** In the first conversation, whose support menu led here. */
  New: 'new',
  None: '',
} as const satisfies Record<string, LoginOrigin>;

/** The step that failed. */
export const AlertTypes = { Phone: 'phone', Code: 'code' } as const;
export type AlertType = (typeof AlertTypes)[keyof typeof AlertTypes];

/** What is wrong with a number that the service refused. */
export const ErrorReasons = { LAND_LINE: 'invalid_contact_land_line' } as const;

/** Who asked too often: this number, or this device whatever the number. */
export const ThrottledTypes = {
  SAME_CONTACT_NUMBER: 'same_contact_number',
  SAME_SOURCE_REQUEST: 'same_source_request',
} as const;
