import { getEditionRules } from '../editions/edition-rules';
import { ld } from '../feature-flags/ld';

const FLAG = 'enable-getstream';

/** Whether members join video visits in the app. Without an answer of the flag service, the edition decides. */
export function isVideoOffered(): boolean {
  return ld.readFlag(FLAG, getEditionRules().hasVideoVisits);
}

export function useIsVideoOffered(shouldWaitForInitWithUser = false): boolean {
  return ld.useLaunchdarklyBoolean(FLAG, getEditionRules().hasVideoVisits, shouldWaitForInitWithUser);
}
