import { Dimensions, StyleSheet } from 'react-native';
import type { CallState, VideoCall } from '#/platform/src/video/types';
import { VideoView } from '#/platform/src/video-view';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { useSubject } from '../use-subject';
import { CallAvatar } from './call-avatar';
import { CameraSwitch, MicrophoneSwitch, maySend } from './device-switches';

/** A low window leaves room for the text below. */
const HEIGHT = Dimensions.get('window').height < 720 ? 250 : 400;

/** The own picture with its two switches, and a line that says what is off. */
export function OwnPreview({ call }: { call: VideoCall }) {
  const { ownVideo, isFrontCamera } = useSubject(call.state);
  const { userId = '', userName } = Container.getInstance(Ids.UserProvider);
  return (
    <>
      <View backgroundColor={Color.Gray80} style={styles.box}>
        {ownVideo ? (
          <VideoView stream={ownVideo} isMirrored={isFrontCamera} isSilent style={StyleSheet.absoluteFill} />
        ) : (
          <CallAvatar user={{ id: userId, name: userName ?? undefined }} />
        )}
        <View style={styles.switches}>
          <MicrophoneSwitch call={call} />
          <CameraSwitch call={call} />
        </View>
      </View>
      <MediaStatusWarning call={call} />
    </>
  );
}

function MediaStatusWarning({ call }: { call: VideoCall }) {
  const state = useSubject(call.state);
  return (
    <Text accessibilityLiveRegion="polite" typo={Typography.InfoInfo} color={Color.InfoLink} align="center">
      {describeDevices(state)}
    </Text>
  );
}

/** The line keeps its height when there is nothing to say. */
function describeDevices(state: CallState): string {
  const content = Container.getInstance(Ids.Content);
  const lacksCamera = !state.isCameraOn && maySend(state, 'video');
  const lacksMicrophone = !state.isMicrophoneOn && maySend(state, 'audio');
  if (!lacksCamera && !lacksMicrophone) return ' ';
  if (!lacksMicrophone) return content.getString('call.warning.camera.off', 'Your camera is currently off');
  if (!lacksCamera) return content.getString('call.warning.microphone.off', 'Your microphone is currently off');
  return content.getString('call.warning.camera.and.microphone.off', 'Your camera and mic are currently off');
}

const styles = StyleSheet.create({
  box: { height: HEIGHT, borderRadius: 16, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  switches: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: 82,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.underHeader,
    backgroundColor: 'rgba(128, 128, 128, 0.7)',
  },
});
