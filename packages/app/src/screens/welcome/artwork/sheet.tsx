import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Svg from 'react-native-svg';

/**
 * One layer of a picture. All layers have the same size, 390 by 400, so that their parts keep their places in a box of
 * any shape.
 */
export function Sheet({ children }: PropsWithChildren) {
  return (
    <Svg viewBox="0 0 390 400" width="100%" height="100%" style={StyleSheet.absoluteFill}>
      {children}
    </Svg>
  );
}
