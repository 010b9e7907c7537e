import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { ld } from '#/utils/src/feature-flags/ld';
import { useIsVideoOffered } from '#/utils/src/visits/video-offer';
import { LazyLoadScreenProxy } from '#/zelkui/src/lazy-load-screen-proxy/lazy-load-screen-proxy';
import { DebugStatus } from './debug-status';
import { useActiveCall, useCallMinimized } from './use-calls';
import { videoConnection } from './video-connection';

/** Stands around the navigator. Whatever happens to calls, the app below keeps its place in the tree and is not drawn again. */
export function StreamIOProvider({ userId, children }: PropsWithChildren<{ userId: string | null }>) {
  const isOffered = useIsVideoOffered(true);
  const isDebugging = ld.useLaunchdarklyBoolean('enable-getstream-debug-status', false, true);

  useEffect(() => videoConnection.setUser(isOffered ? userId : null), [isOffered, userId]);

  return (
    <View style={styles.fill}>
      {isDebugging && <DebugStatus userId={userId} />}
      <AppBelow>{children}</AppBelow>
      <ActiveCall />
    </View>
  );
}

/** Android knows no modal views: what a call covers would still be read out. */
function AppBelow({ children }: PropsWithChildren) {
  const [call] = useActiveCall();
  const [isMinimized] = useCallMinimized();
  return (
    <View importantForAccessibility={call && !isMinimized ? 'no-hide-descendants' : 'auto'} style={styles.fill}>
      {children}
    </View>
  );
}

function ActiveCall() {
  const [call] = useActiveCall();
  return call && <ActiveCallOverlay call={call} />;
}

const ActiveCallOverlay = LazyLoadScreenProxy(() =>
  untilFetched(async () => ({ default: (await import('./call-screens/active-call-overlay')).ActiveCallOverlay })),
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
