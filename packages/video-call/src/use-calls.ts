import { Subject } from '#/platform/src/video/subject';
import type { VideoCall } from '#/platform/src/video/types';
import { useIsVideoOffered } from '#/utils/src/visits/video-offer';
import { globalStreamClient, globalStreamReady } from './call-state';
import { useSubject } from './use-subject';

const NO_CALLS = new Subject<VideoCall[]>([]);

/** The open calls of the connected user. */
export function useOpenCalls(): VideoCall[] {
  return useSubject(useSubject(globalStreamClient)?.calls ?? NO_CALLS);
}

/** Offered, and the user is connected. */
export function useStreamAvailable(): boolean {
  const isReady = useSubject(globalStreamReady);
  return useIsVideoOffered() && isReady;
}
