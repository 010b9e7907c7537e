/** Implemented in `app/src/services/login/navigate-to-login`. */
export interface NavigateTo {
  login(): void;
}
