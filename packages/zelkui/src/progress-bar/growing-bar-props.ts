import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

export interface GrowingBarProps {
  /** From 0 to 1. */
  progress: number;
  color: string | undefined;
  backgroundColor: string;
  /** A step back lets the bar grow from empty. */
  startsOver: boolean;
  /** Stands above the bar. */
  children: ReactNode;
}

/** How long the bar takes to its new width, in milliseconds. */
export const GROWTH = 1500;

export const styles = StyleSheet.create({
  track: { width: '100%', height: 4 },
  fill: { height: '100%', borderTopEndRadius: 2, borderBottomEndRadius: 2 },
});
