import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ld } from '../feature-flags/ld';

const FLAG = 'enable-getstream';

/** Whether members join video visits in the app. Without an answer of the flag service, two partners' members do. */
export function isVideoOffered(): boolean {
  return ld.readFlag(FLAG, isOfferedByDefault());
}

export function useIsVideoOffered(shouldWaitForInitWithUser = false): boolean {
  return ld.useLaunchdarklyBoolean(FLAG, isOfferedByDefault(), shouldWaitForInitWithUser);
}

function isOfferedByDefault(): boolean {
  const { isPravel, isWendril } = Container.getInstance(Ids.Vezodadev);
  return isPravel || isWendril;
}
