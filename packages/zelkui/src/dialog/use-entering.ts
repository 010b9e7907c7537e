import type { CSSAnimationProperties } from 'react-native-reanimated';
import { useReducedMotion } from '../moving-view/use-reduced-motion';

const movements = {
  fade: { from: { opacity: 0 } },
  rise: { from: { transform: [{ translateY: '100%' }] } },
  grow: { from: { opacity: 0, transform: [{ scale: 0.96 }] } },
} as const;

/** How a part of a popup comes in: short, and not at all for those who asked their system for less motion. */
export function useEntering(movement: keyof typeof movements): CSSAnimationProperties | undefined {
  if (useReducedMotion()) return undefined;
  return { animationName: movements[movement], animationDuration: '220ms', animationTimingFunction: 'ease-out' };
}
