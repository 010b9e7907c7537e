import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Container } from '#/services/src/container';
import type { CameraComponentProps } from '#/services/src/contracts/camera';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { CameraBackButton, CameraCenterTitle, CenterMarker } from './camera-controls';

interface CameraFrameProps {
  camera: CameraComponentProps;
  /** Without it there is no back button. */
  onBack?: () => void;
  /** What to aim at, with a dashed frame for it. */
  aim?: { title?: string; isTall?: boolean };
  /** The row of actions. */
  children: ReactNode;
}

/** The live camera from edge to edge, with its controls over it. */
export function CameraFrame({ camera, onBack, aim, children }: CameraFrameProps) {
  const Camera = Container.getInstance(Ids.Camera).getCameraComponent();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <Camera {...camera} />
      {aim && <CenterMarker isTall={aim.isTall} />}
      <View style={[styles.top, { paddingTop: top + Spacing.betweenCards }]}>
        {onBack && <CameraBackButton onPress={onBack} />}
        {aim && <CameraCenterTitle>{aim.title}</CameraCenterTitle>}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  top: { flex: 1, alignItems: 'flex-start', gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin },
});
