/*
 * Lays out the call: the participants, the user's own picture, a message area and the row of
 * controls. It stays mounted while minimized and is hidden by style alone, so the effects that
 * keep the screen awake and report the view run once for its whole life. Hanging up, by button or
 * by the hardware back key, clears the current call through `setCallInstance`. Presses are tracked
 * with the call's id before they take effect.
 */
import PhoneOff from 'lucide-react-native/icons/phone-off';
import SwitchCamera from 'lucide-react-native/icons/switch-camera';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { keepAwake } from '#/platform/src/keep-awake';
import type { VideoCall } from '#/platform/src/video/types';
import { VideoView } from '#/platform/src/video-view';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { ld } from '#/utils/src/feature-flags/ld';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { setCallInstance } from '../call-state';
import { useCallMinimized } from '../use-calls';
import { useSubject } from '../use-subject';
import { CallButton } from './call-button';
import { CallMessage } from './call-message';
import { CameraSwitch, MicrophoneSwitch, maySend, orTell } from './device-switches';
import { Participants } from './participants';
import { useCallLog } from './use-call-log';

/**
 * Used twice, for the height of the row and for the place of the message above it, so both move
 * together. With a bottom inset of 34 the message gets 34 + 80 + 40 = 154.
 */
const CONTROLS_HEIGHT = 80;
/**
 * Activating and deactivating must name the same tag, or the lock would not be released.
 */
const AWAKE_TAG = 'video-call';

/** The joined call. Made small it is only hidden: picture and sound go on, and the app below can be used. */
export function CallContent({ call, onRejoin }: { call: VideoCall; onRejoin: () => Promise<void> }) {
  const state = useSubject(call.state);
  const { ownVideo, isFrontCamera, callingState } = state;
  // This state comes from a shared hook and not from `useState`, so code outside this component
  // can bring the call back to full size.
  const [isMinimized, setMinimized] = useCallMinimized();
  const isDebugging = ld.useLaunchdarklyBoolean('enable-getstream-debug-call-state', false);
  const theme = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  useCallLog(call);

  // Sends the call's id as a named extra parameter, so that a press can be matched to its visit.
  const trackPress = (target: string) =>
    void analytics.trackButtonPress(target, {
      extra_parameter_name: 'video_visit_id',
      extra_parameter_value: call.id,
    });

  // Shared by the red button and the back key, so both report the call as left. The button tracks
  // its own press on top of that.
  const hangUp = () => {
    void analytics.trackVideoCallLeft({ videoVisitId: call.id, participantType: 'patient' });
    void setCallInstance(null);
  };
  useHardwareBack(() => {
    hangUp();
    // Tells the back handling that the press is used up, so it does not also move the app beneath.
    return true;
  });

  // Nobody touches the phone while they talk.
  useEffect(() => {
    // Tied to mounting and not to visibility, so a minimized call keeps the phone awake as well.
    keepAwake.activate(AWAKE_TAG);
    return () => keepAwake.deactivate(AWAKE_TAG);
  }, []);

  // The effect below has no dependencies, so coming back from the minimized state does not count
  // as another view.
  const reportView = useEvent(() => {
    const target = ScreenViewTargets.CALL_VISIT_SCREEN_VIEWED;
    const visit = { videoVisitId: call.id, participantType: 'patient' };
    void analytics.trackScreenView(target, { overrideScreenName: target, ...visit });
  });
  useEffect(() => reportView(), []);

  // Later children are painted over earlier ones, so the own picture, the minimize button and the
  // controls follow the participants. The safe area is kept by padding, but padding does not move
  // absolutely placed children, which is why their `top` adds the inset again. The view is modal
  // for screen readers only at full size; minimized, the app below must stay reachable.
  return (
    <View
      testID="video_call"
      backgroundColor={Color.Gray10}
      accessibilityViewIsModal={!isMinimized}
      style={[styles.call, { paddingTop: top, paddingBottom: bottom }, isMinimized && styles.hidden]}
    >
      <Participants call={call} />
      {ownVideo && (
        <VideoView
          stream={ownVideo}
          isMirrored={isFrontCamera}
          isSilent
          isOnTop
          label={content.getString('call.visit.own.picture')}
          style={[styles.ownVideo, { top: top + Spacing.inCard, borderColor: colorFromTheme(theme, Color.Gray100) }]}
        />
      )}
      <View style={[styles.minimize, { top: top + Spacing.inCard }]}>
        <Button
          leftIconName="backArrow"
          leftIconOrientation="left"
          leftIconFlipRTL
          onPress={() => {
            // Minimizing touches neither the call nor its devices; it only sets the flag that adds
            // the hidden style.
            trackPress(ButtonPressTargets.CALL_MINIMIZE);
            setMinimized(true);
          }}
        >
          {content.getString('call.minimize', 'Minimize')}
        </Button>
        {isDebugging && (
          <Text typo={Typography.InfoInfo} color={Color.Gray100}>{`Calling state: ${callingState}`}</Text>
        )}
      </View>
      <CallMessage call={call} onRejoin={onRejoin} bottom={bottom + CONTROLS_HEIGHT + 40} />
      <View style={styles.controls}>
        <CameraSwitch
          call={call}
          onPress={(wasOn) => trackPress(ButtonPressTargets[wasOn ? 'CALL_VIDEO_OFF' : 'CALL_VIDEO_ON'])}
        />
        <MicrophoneSwitch
          call={call}
          onPress={(wasOn) => trackPress(ButtonPressTargets[wasOn ? 'CALL_AUDIO_OFF' : 'CALL_AUDIO_ON'])}
        />
        {maySend(state, 'video') && (
          <CallButton
            drawing={SwitchCamera}
            label={content.getString('call.controls.flip')}
            disabled={!ownVideo}
            onPress={() => {
              // The button is disabled without an own picture, so a flip is asked for only while
              // the camera delivers one. The promise goes to `orTell` and is not awaited.
              trackPress(ButtonPressTargets.CALL_FLIP_CAMERA);
              void orTell(call.flipCamera());
            }}
          />
        )}
        <CallButton
          drawing={PhoneOff}
          isDanger
          label={content.getString('call.controls.hangup')}
          onPress={() => {
            trackPress(ButtonPressTargets.CALL_END_CALL);
            hangUp();
          }}
        />
      </View>
    </View>
  );
}

/**
 * The own picture uses `end` and the minimize button `start`, so they stay on opposite sides and
 * swap in right-to-left layouts. `display: 'none'` takes the call off the screen without
 * unmounting it.
 */
const styles = StyleSheet.create({
  call: { ...StyleSheet.absoluteFill },
  hidden: { display: 'none' },
  ownVideo: {
    position: 'absolute',
    end: Spacing.inCard,
    width: 96,
    height: 136,
    borderWidth: 2,
    borderRadius: 12,
    overflow: 'hidden',
  },
  minimize: { position: 'absolute', start: Spacing.inCard, alignItems: 'flex-start', gap: Spacing.inGroup },
  controls: {
    height: CONTROLS_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.margin,
  },
});
