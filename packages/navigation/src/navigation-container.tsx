import { DefaultTheme, NavigationContainer as PlatformContainer } from '@react-navigation/native';
import { type ComponentType, type PropsWithChildren, useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ActiveRoute } from './get-active-route';
import { ignoreWarning } from './ignore-warning';
import { listenToBackPress } from './listen-to-back-press';
import { NavService } from './nav-service';
import { notifyException } from './notify-hooks';
import { reportScreenChange } from './report-screen-change';
import { handleHardwareBack } from './use-hardware-back';

// Callbacks and elements travel in route parameters. The navigation state is never stored, so they may.
ignoreWarning('Non-serializable values were found in the navigation state');

NavService.dismissKeyboard = () => Keyboard.dismiss();

/** Screens draw their own ground; where one draws none, the screen below shows. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#fff0' } };

/** Ties the navigation platform to the navigation service and reports every change of screen. */
export function NavigationContainer({ onReady, children }: PropsWithChildren<{ onReady?: () => void }>) {
  const lastSeen = useRef<ActiveRoute>(undefined);

  // After the platform's own listener, so that this one is asked first.
  useEffect(() => listenToBackPress(() => alerts.goBack() || handleHardwareBack()), []);

  const reportChange = () => {
    const current = NavService.getCurrentRoute();
    if (!current) return;
    const registered = NavService.getScreen(current.name)?.metadata;
    reportScreenChange(current, lastSeen.current, registered, Container.getInstance(Ids.Analytics));
    lastSeen.current = current;
  };

  return (
    <PlatformContainer
      ref={NavService.getRef()}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={() => {
        NavService.executePreNavQueue();
        onReady?.();
      }}
      onStateChange={reportChange}
      onUnhandledAction={({ type, payload }) => {
        const name = payload && 'name' in payload ? payload.name : '';
        notifyException(new Error(`No screen takes ${type} ${name}`));
      }}
    >
      {children}
    </PlatformContainer>
  );
}

/** The whole app in one navigator. */
export function createAppContainer(Navigator: ComponentType) {
  return () => (
    <NavigationContainer>
      <Navigator />
    </NavigationContainer>
  );
}
