import { useEffect, useMemo, useState } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { Maintenance } from '#/common-components/src/maintenance/maintenance';
import { Sticky } from '#/common-components/src/sticky/sticky';
import { StickyModel } from '#/common-components/src/sticky/sticky-model';
import { NavigationContainer } from '#/navigation/src/navigation-container';
import { RootNavigator } from '#/navigation/src/root-navigator';
import { splashScreen } from '#/platform/src/splash-screen';
import { Routes } from '#/services/src/routes';
import { ld } from '#/utils/src/feature-flags/ld';
import { FlowManagerProvider } from '#/utils/src/flow-manager/flow-manager-provider';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import type { RootInteractor } from '../routers/root/root-interactor';
import { BuildInfoDebugWatermark } from './build-info-debug-watermark';
import { ForegroundActivityDetection } from './foreground-activity-detection';
import { VideoCallProvider } from './video-call-provider';

/** All that is ever on the screen: the navigator, and what flags lay over it. */
export function App({ delegate }: { delegate: RootInteractor }) {
  const theme = useTheme();
  const [hasLoaded, setLoaded] = useState(false);

  useEffect(() => {
    void splashScreen.hide();
    StatusBar.setBarStyle('light-content');
    void delegate.appDidMount();
  }, [delegate]);

  // What the app learns later, as that it has loaded, must not draw all screens anew.
  const screens = useMemo(
    () => (
      <ForegroundActivityDetection>
        <Sticky model={StickyModel}>
          <NavigationContainer onReady={() => delegate.loading(() => setLoaded(true))}>
            <FlowManagerProvider>
              <VideoCallProvider>
                <RootNavigator initialRouteName={Routes.Loader} />
              </VideoCallProvider>
            </FlowManagerProvider>
          </NavigationContainer>
        </Sticky>
      </ForegroundActivityDetection>
    ),
    [delegate],
  );

  return (
    <SafeAreaProvider
      testID="app"
      style={[styles.fill, { backgroundColor: colorFromTheme(theme, Color.BackgroundChat) }]}
    >
      <ld.LaunchDarklyShow flagKey="enable-system-maintenance-screen">
        <Maintenance />
      </ld.LaunchDarklyShow>
      {screens}
      {hasLoaded && (
        <ld.LaunchDarklyShow flagKey="enable-debug-watermark-build-info">
          <BuildInfoDebugWatermark />
        </ld.LaunchDarklyShow>
      )}
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
