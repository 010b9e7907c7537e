import { useEffect } from 'react';
import type { VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { logCall } from '../log-call';
import { useSubject } from '../use-subject';

/** Lets support see afterwards whether the member could be seen and heard. */
export function useCallLog(call: VideoCall): void {
  const { isCameraOn, isMicrophoneOn } = useSubject(call.state);
  const { connection } = useSubject(call.quality);
  const { userId } = Container.getInstance(Ids.UserProvider);

  useEffect(() => {
    logCall(`Videostream ${isCameraOn ? 'enabled' : 'disabled'} for user ${userId}`);
  }, [isCameraOn, userId]);
  useEffect(() => {
    logCall(`Audiostream ${isMicrophoneOn ? 'enabled' : 'disabled'} for user ${userId}`);
  }, [isMicrophoneOn, userId]);
  useEffect(() => {
    if (connection) logCall(`Connection quality = ${connection} for user ${userId}`);
  }, [connection, userId]);
}
