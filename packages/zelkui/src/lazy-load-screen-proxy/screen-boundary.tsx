import { Component, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '../color';
import { FailedState } from '../empty-state/failed-state';
import { Header } from '../header/header';
import { View } from '../view/view';

const log = createLogger('zelkui/src/lazy-load-screen-proxy/screen-boundary');

/** A screen that can't be drawn costs that screen alone: it may be tried again or left, and the app lives on. */
export class ScreenBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    log.error('A screen could not be drawn', error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <FailedScreen onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

function FailedScreen({ onRetry }: { onRetry: () => void }) {
  const leave = useLeaveOwnRoute();
  return (
    <View backgroundColor={Color.SurfaceDim} style={styles.screen}>
      <Header showBack={!NavService.isStackStart()} onLeftIconPress={leave} />
      <FailedState onRetry={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
