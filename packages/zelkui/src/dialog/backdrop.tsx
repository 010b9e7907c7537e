import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { MovingView } from '../moving-view/moving-view';
import { DOUBLE_TAP } from '../touchable/double-tap';
import { useEntering } from './use-entering';

interface BackdropProps {
  /** Of the black over the screen below. */
  opacity: number;
  onPress?: () => void;
  testID?: string;
}

export function Backdrop({ opacity, onPress, testID }: BackdropProps) {
  const [openedAt] = useState(() => Date.now());
  const entering = useEntering('fade');
  return (
    <MovingView style={[StyleSheet.absoluteFill, entering]}>
      <Pressable
        testID={testID}
        accessible={false}
        tabIndex={-1}
        style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${opacity})` }]}
        onPress={() => {
          // The second tap of a double tap on what opened the popup lands here, too.
          if (Date.now() - openedAt > DOUBLE_TAP) onPress?.();
        }}
      />
    </MovingView>
  );
}
