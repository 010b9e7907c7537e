/*
 * Shows the current call above the app and reports its course to analytics. The calling state
 * decides what is drawn: the lobby while idle, nothing once left, and the call's content in every
 * other state. The same state drives one effect, which tracks lobby and start, clears the current
 * call when it was left, and watches the app going to the background while joined. Both children
 * are keyed by the call's `cid`, so another call starts with new local state.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { appState } from '#/platform/src/app-state';
import { useEvent } from '#/platform/src/effect-event/use-event';
import type { VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { setCallInstance } from '../call-state';
import { logCall } from '../log-call';
import { CallMetrics } from '../metrics/call-metrics';
import { useSubject } from '../use-subject';
import { CallContent } from './call-content';
import { Lobby } from './lobby';
import { usePreparedDevices } from './use-prepared-devices';

const log = createLogger('video-call/src/call-screens/active-call-overlay');

/** Lies over every screen. Where it draws nothing, touches reach the app. */
export function ActiveCallOverlay({ call }: { call: VideoCall }) {
  const isMeasured = ld.useLaunchdarklyBoolean('enable-getstream-metrics', false);
  return (
    <View pointerEvents="box-none" style={styles.overlay}>
      {isMeasured && <CallMetrics key={`metrics-${call.cid}`} call={call} />}
      <ActiveCallUI key={`active-${call.cid}`} call={call} />
    </View>
  );
}

/** The lobby until the call is joined, then the call. */
function ActiveCallUI({ call }: { call: VideoCall }) {
  const { callingState } = useSubject(call.state);
  // Called before the early returns below, as hooks must run in the same order on every render.
  const { hasFailed } = usePreparedDevices(call);
  const [hasJoinFailed, setJoinFailed] = useState(false);
  // While this is on, the effect below returns at once, so tracking is off too and a left call
  // stays the current one.
  const isDebugging = ld.useLaunchdarklyBoolean('enable-getstream-debug-call-state', false);

  const onChange = useEvent(() => {
    // The call's screens stay, so that its last state can be read.
    if (isDebugging) return;
    const analytics = Container.getInstance(Ids.Analytics);
    const visit = { videoVisitId: call.id, participantType: 'patient' };
    // The three states of a normal start are not logged; others are, 'left' among them.
    if (callingState !== 'idle' && callingState !== 'joined' && callingState !== 'joining') {
      logCall(`Calling state = ${callingState}`);
    }
    if (callingState === 'left') void setCallInstance(null);
    if (callingState === 'idle') void analytics.trackVideoLobbyJoined(visit);
    // From here on only a joined call goes further, so the listener exists in that state alone.
    if (callingState !== 'joined') return;
    void analytics.trackVideoCallStarted(visit);
    const subscription = appState.addListener((state) => {
      if (state === 'active') void analytics.trackVideoCallUnsuspended(visit);
      if (state === 'inactive') void analytics.trackVideoCallSuspended(visit);
    });
    // React runs this when the state changes or the component goes away, which keeps a second
    // listener from piling up after a rejoin.
    return () => subscription.remove();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the state is reported once.
  useEffect(() => onChange(), [callingState]);

  // Serves the lobby and the rejoin button alike. It never rejects on a failed join: the error is
  // logged and the lobby learns of it through `hasJoinFailed`, which each new attempt resets
  // first.
  const join = async () => {
    setJoinFailed(false);
    try {
      await call.join();
    } catch (error) {
      log.error('A call was not joined', error, { callId: call.id });
      setJoinFailed(true);
    }
  };

  if (callingState === 'left') return isDebugging ? <LeftCall /> : null;
  if (callingState === 'idle') return <Lobby call={call} hasFailed={hasFailed || hasJoinFailed} onJoin={join} />;
  return <CallContent call={call} onRejoin={join} />;
}

function LeftCall() {
  return (
    <View style={styles.left}>
      <Text>Tried to render a call while no instance exists!</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 999 },
  left: { width: 30, height: 30, backgroundColor: 'red' },
});
