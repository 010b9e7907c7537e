import { cloneElement, type ReactElement } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

interface SvgWrapperProps {
  /** The box; its size may be animated. */
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  /** A drawing of the app's own. */
  children: ReactElement<{ width?: number | string; height?: number | string }>;
}

/** Scales a drawing to a box. */
export function SvgWrapper({ style, children }: SvgWrapperProps) {
  return <Animated.View style={style}>{cloneElement(children, { width: '100%', height: '100%' })}</Animated.View>;
}
