/** Texts for the form, and what its action does. */
export interface PasswordRefusal {
  isSuccess: false;
  statusErrorText?: string;
  loginErrorMsg?: string;
  actionText?: string;
  onPress?: () => void;
}

export type PasswordResult = { isSuccess: true; payload: unknown } | PasswordRefusal;
