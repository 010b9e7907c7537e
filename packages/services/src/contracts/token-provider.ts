/** Implemented in `app/src/api/main-token-provider`. */
export interface TokenProvider {
  /** The access token, after a refresh that is under way; nothing when nobody is logged in. */
  getToken(): Promise<string | undefined>;
  /** One for all callers at a time. Resolves with the new token, or with the error of a refused refresh. */
  refresh(): Promise<unknown>;
}
