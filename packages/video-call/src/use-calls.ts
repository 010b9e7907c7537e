import { Subject } from '#/platform/src/video/subject';
import type { VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ld } from '#/utils/src/feature-flags/ld';
import { PartnerType } from '#/wire/src/editions';
import { globalStreamClient, globalStreamReady } from './call-state';
import { useSubject } from './use-subject';

const NO_CALLS = new Subject<VideoCall[]>([]);

/** The open calls of the connected user. */
export function useOpenCalls(): VideoCall[] {
  return useSubject(useSubject(globalStreamClient)?.calls ?? NO_CALLS);
}

/** Whether the build offers video visits. */
export function useIsVideoOffered(shouldWaitForInitWithUser = false): boolean {
  const partner = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const isDefault = partner === PartnerType.PRAVEL || partner === PartnerType.WENDRIL;
  return ld.useLaunchdarklyBoolean('enable-getstream', isDefault, shouldWaitForInitWithUser);
}

/** Offered, and the user is connected. */
export function useStreamAvailable(): boolean {
  const isReady = useSubject(globalStreamReady);
  return useIsVideoOffered() && isReady;
}
