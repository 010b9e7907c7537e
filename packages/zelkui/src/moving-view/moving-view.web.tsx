import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { MovingViewProps } from './moving-view';

/** A browser moves things by itself: most screens can do without the animation library, which takes long to fetch. */
export function MovingView({ style, ...rest }: MovingViewProps) {
  const { animationName, ...still } = StyleSheet.flatten(style) ?? {};
  const moving = typeof animationName === 'object' ? keyframesStyle(animationName) : undefined;
  return <View {...rest} style={[still as ViewStyle, moving]} />;
}

const known = new WeakMap<object, ViewStyle>();

/** Keyframes can't stand in a style of their own, only in a style sheet. */
function keyframesStyle(animationKeyframes: object): ViewStyle {
  const style =
    known.get(animationKeyframes) ?? StyleSheet.create({ moving: { animationKeyframes } as ViewStyle }).moving;
  known.set(animationKeyframes, style);
  return style;
}
