export interface AccountPreference {
  setOptInSmsNotification(optIn: boolean): void;
}
