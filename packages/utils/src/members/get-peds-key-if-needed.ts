import { memberProvider } from './member-provider';

/** The content key of a text that is worded differently while the app acts for a child. */
export function getPedsKeyIfNeeded(key: string): string {
  return memberProvider.isActiveMainMember ? key : `${key}.peds`;
}
