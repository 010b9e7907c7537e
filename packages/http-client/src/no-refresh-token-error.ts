/** No refresh was tried, so a refused request has nothing to add to its own refusal. */
export class NoRefreshTokenError extends Error {
  constructor() {
    super('There is no token to refresh with.');
  }
}
