import { StyleSheet } from 'react-native';
import type { CallParticipant, VideoCall } from '#/platform/src/video/types';
import { VideoView } from '#/platform/src/video-view';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { getDoctor } from '../get-doctor';
import { useSubject } from '../use-subject';
import { CallAvatar } from './call-avatar';

/** The others share the room in equal parts. */
export function Participants({ call }: { call: VideoCall }) {
  const { participants, members } = useSubject(call.state);
  if (participants.length) {
    return participants.map((participant) => <Participant key={participant.sessionId} participant={participant} />);
  }
  const content = Container.getInstance(Ids.Content);
  const doctor = getDoctor(members);
  return (
    <View style={styles.participant}>
      {doctor && <CallAvatar user={doctor} />}
      <Text accessibilityLiveRegion="polite" typo={Typography.BodyMobile} color={Color.Gray100} align="center">
        {doctor?.name
          ? content.getString('call.visit.waiting', `${doctor.name} will be with you in a moment`, {
              name: doctor.name,
            })
          : content.getString('call.visit.waiting.default')}
      </Text>
    </View>
  );
}

function Participant({ participant }: { participant: CallParticipant }) {
  const { user, stream, isCameraOn } = participant;
  return (
    <View style={styles.participant}>
      {/* It also plays the sound, so it stays while the camera is off. */}
      {stream && <VideoView stream={stream} label={user.name} style={StyleSheet.absoluteFill} />}
      {!(stream && isCameraOn) && (
        <View backgroundColor={Color.Gray10} style={[StyleSheet.absoluteFill, styles.centred]}>
          <CallAvatar user={user} />
        </View>
      )}
      {user.name && (
        <View backgroundColor={Color.Gray10} style={styles.name}>
          <Text typo={Typography.InfoInfo} color={Color.Gray100}>
            {user.name}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  participant: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.inCard,
    padding: Spacing.margin,
    overflow: 'hidden',
  },
  centred: { alignItems: 'center', justifyContent: 'center' },
  name: {
    position: 'absolute',
    start: Spacing.inCard,
    bottom: Spacing.inCard,
    borderRadius: 8,
    paddingHorizontal: Spacing.inGroup,
    paddingVertical: Spacing.tight,
  },
});
