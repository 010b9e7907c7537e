import type { LoginAlert } from '#/services/src/contracts/login';

/** What a refusal says, for the place under a field. Either part may be absent. */
export const problemText = (refusal: Partial<LoginAlert> | undefined): string =>
  [refusal?.title, refusal?.message].filter(Boolean).join('\n');
