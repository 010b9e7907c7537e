import { Component, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { GoneError } from '#/platform/src/app-code/gone-error';
import { crashReporter } from '#/platform/src/crash-reporter';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '../color';
import { FailedState } from '../empty-state/failed-state';
import { Header } from '../header/header';
import { View } from '../view/view';
import { NewRelease } from './new-release';

const log = createLogger('zelkui/src/lazy-load-screen-proxy/screen-boundary');

/** A screen that can't be drawn costs that screen alone: it may be tried again or left, and the app lives on. */
export class ScreenBoundary extends Component<PropsWithChildren, { error?: unknown }> {
  override state: { error?: unknown } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error };
  }

  override componentDidCatch(error: unknown): void {
    log.error('A screen could not be drawn', error);
    // It says in which line. Code that didn't come is no crash.
    if (!(error instanceof GoneError)) crashReporter.captureException(error);
  }

  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    return <FailedScreen isGone={error instanceof GoneError} onRetry={() => this.setState({ error: undefined })} />;
  }
}

function FailedScreen({ isGone, onRetry }: { isGone: boolean; onRetry: () => void }) {
  const leave = useLeaveOwnRoute();
  return (
    <View backgroundColor={Color.SurfaceDim} style={styles.screen}>
      <Header showBack={!NavService.isStackStart()} onLeftIconPress={leave} />
      {isGone ? <NewRelease /> : <FailedState onRetry={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
