import { useEffect, useState } from 'react';
import type { VideoCall } from '#/platform/src/video/types';
import { createLogger } from '#/utils/src/logging/create-logger';
import { maySend } from './device-switches';

const log = createLogger('video-call/src/call-screens/use-prepared-devices');

/**
 * Switches the microphone and the camera on, once for each opened call. The service comes first, as it tells what the call
 * takes. A failed request changes nothing: the member can still join, and would be neither seen nor heard. Whoever joins
 * meanwhile gets them in the call. Nothing is switched on that the member has switched off again, or once it is closed.
 */
export function usePreparedDevices(call: VideoCall): { hasFailed: boolean } {
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    let isOpen = true;
    const used = new Set<'audio' | 'video'>();
    const subscription = call.state.subscribe(({ isMicrophoneOn, isCameraOn }) => {
      if (isMicrophoneOn) used.add('audio');
      if (isCameraOn) used.add('video');
    });
    const prepare = async () => {
      try {
        await call.getOrCreate();
      } catch (error) {
        log.error('The call was not found or made', error, { callId: call.id });
        if (isOpen) setFailed(true);
      }
      for (const kind of ['audio', 'video'] as const) {
        if (!isOpen || used.has(kind) || !maySend(call.state.value, kind)) continue;
        const started = kind === 'audio' ? call.switchMicrophone(true) : call.switchCamera(true);
        await started.catch((error) => log.warn('A device for the call did not start', error));
      }
    };
    void prepare();
    return () => {
      isOpen = false;
      subscription.remove();
    };
  }, [call]);
  return { hasFailed };
}
