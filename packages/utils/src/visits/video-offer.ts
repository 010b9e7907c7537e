import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';
import { ld } from '../feature-flags/ld';

const FLAG = 'enable-getstream';

/** Whether members join video visits in the app. Without an answer of the flag service, two partners' members do. */
export function isVideoOffered(): boolean {
  return ld.readFlag(FLAG, isOfferedByDefault());
}

export function useIsVideoOffered(shouldWaitForInitWithUser = false): boolean {
  return ld.useLaunchdarklyBoolean(FLAG, isOfferedByDefault(), shouldWaitForInitWithUser);
}

const offeredByDefault: Record<PartnerType, boolean> = {
  zelk: false,
  pravel: true,
  orvane_cresh: false,
  wendril: true,
};

function isOfferedByDefault(): boolean {
  return offeredByDefault[Container.getInstance(Ids.Vezodadev).getPartnerType() ?? PartnerType.Zelk];
}
