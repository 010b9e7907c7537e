/*
 * The children get a Sheet of their own inside a moving view that fills the parent, so they use
 * the same coordinates as the still layers.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { MovingView } from '#/zelkui/src/moving-view/moving-view';
import { useReducedMotion } from '#/zelkui/src/moving-view/use-reduced-motion';
import { Sheet } from './sheet';

/**
 * Only the end is given, so the movement starts from the resting place. The animation alternates:
 * with 3 seconds, up and down together take 6.
 */
const rising = { to: { transform: [{ translateY: -10 }] } } as const;

/** A layer that slowly floats up and down, unless the person wants things to keep still. */
export function Floating({ seconds, children }: PropsWithChildren<{ seconds: number }>) {
  const isStill = useReducedMotion();
  return (
    <MovingView
      style={[
        StyleSheet.absoluteFill,
        !isStill && {
          animationName: rising,
          animationDuration: `${seconds}s`,
          animationTimingFunction: 'ease-in-out',
          animationIterationCount: 'infinite',
          animationDirection: 'alternate',
        },
      ]}
    >
      <Sheet>{children}</Sheet>
    </MovingView>
  );
}
