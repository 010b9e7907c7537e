import type { Engagement } from '#/platform/src/engagement/types';

/** The engagement service, as far as packages below the app use it. Implemented in `platform/src/engagement`. */
export type Appboy = Pick<
  Engagement,
  | 'setEmail'
  | 'setFirstName'
  | 'setPhoneNumber'
  | 'setGender'
  | 'setDateOfBirth'
  | 'setCustomUserAttribute'
  | 'refreshContentCards'
  | 'addContentCardsListener'
  | 'requestImmediateDataFlush'
  | 'getContentCards'
  | 'logContentCardDismissed'
  | 'logContentCardPressed'
  | 'logContentCardImpression'
>;
