import type { Ref } from 'react';
import type { StyleProp, View, ViewProps, ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';

export interface MovingViewProps extends Omit<ViewProps, 'style'> {
  ref?: Ref<View>;
  style?: StyleProp<CSSStyle<ViewStyle>>;
}

/** A view whose style may hold CSS animations and transitions. */
export function MovingView(props: MovingViewProps) {
  return <Animated.View {...props} />;
}
