import Mic from 'lucide-react-native/icons/mic';
import MicOff from 'lucide-react-native/icons/mic-off';
import Video from 'lucide-react-native/icons/video';
import VideoOff from 'lucide-react-native/icons/video-off';
import { alerts } from '#/platform/src/alerts';
import type { CallState, VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { useSubject } from '../use-subject';
import { CallButton } from './call-button';

const log = createLogger('video-call/src/call-screens/device-switches');

interface SwitchProps {
  call: VideoCall;
  /** Gets whether the device was on before. */
  onPress?: (wasOn: boolean) => void;
}

export function CameraSwitch({ call, onPress }: SwitchProps) {
  const state = useSubject(call.state);
  const content = Container.getInstance(Ids.Content);
  if (!maySend(state, 'video')) return null;
  const { isCameraOn } = state;
  return (
    <CallButton
      drawing={isCameraOn ? Video : VideoOff}
      isOff={!isCameraOn}
      label={isCameraOn ? content.getString('call.controls.camera.off') : content.getString('call.controls.camera.on')}
      onPress={() => {
        onPress?.(isCameraOn);
        void orTell(call.switchCamera(!isCameraOn));
      }}
    />
  );
}

export function MicrophoneSwitch({ call, onPress }: SwitchProps) {
  const state = useSubject(call.state);
  const content = Container.getInstance(Ids.Content);
  if (!maySend(state, 'audio')) return null;
  const { isMicrophoneOn } = state;
  return (
    <CallButton
      drawing={isMicrophoneOn ? Mic : MicOff}
      isOff={!isMicrophoneOn}
      label={
        isMicrophoneOn
          ? content.getString('call.controls.microphone.off')
          : content.getString('call.controls.microphone.on')
      }
      onPress={() => {
        onPress?.(isMicrophoneOn);
        void orTell(call.switchMicrophone(!isMicrophoneOn));
      }}
    />
  );
}

export function maySend({ maySend: kinds }: CallState, kind: 'video' | 'audio'): boolean {
  return kinds?.includes(kind) ?? true;
}

/** Another app may hold the device, or it was unplugged. */
export async function orTell(change: Promise<void>): Promise<void> {
  try {
    await change;
  } catch (error) {
    log.warn('A device of a call did not start', error);
    const content = Container.getInstance(Ids.Content);
    alerts.alert(content.getString('call.device.failed.title'), content.getString('call.device.failed.body'), [
      { text: content.getString('common.okay', 'Ok') },
    ]);
  }
}
