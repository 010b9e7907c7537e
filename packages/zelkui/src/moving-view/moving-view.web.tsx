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
function keyframesStyle(frames: object): ViewStyle {
  const style = known.get(frames) ?? createKeyframes(frames);
  known.set(frames, style);
  return style;
}

function createKeyframes(frames: object): ViewStyle {
  const inCss = Object.entries(frames as Record<string, ViewStyle>).map(([at, { transform, ...rest }]) => [
    at,
    Array.isArray(transform) ? { ...rest, transform: transform.map(toCss).join(' ') } : { ...rest, transform },
  ]);
  return StyleSheet.create({ moving: { animationKeyframes: Object.fromEntries(inCss) } as ViewStyle }).moving;
}

/** React Native's own way of writing a transform is understood in plain styles alone. */
function toCss(step: object): string {
  const [[name, value] = []] = Object.entries(step);
  return `${name}(${name?.startsWith('translate') && typeof value === 'number' ? `${value}px` : value})`;
}
