/** Implemented in `app/src/services/user/account-preference-bridge`. */
export interface AccountPreference {
  setOptInSmsNotification(optIn: boolean): void;
}
