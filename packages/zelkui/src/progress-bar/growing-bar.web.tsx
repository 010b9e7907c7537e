import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { GROWTH, type GrowingBarProps, styles } from './growing-bar-props';
import { progressProps } from './progress-props';

/** The browser lets the bar grow by itself, also while the app is busy. */
export function GrowingBar({ progress, color, backgroundColor, startsOver, children }: GrowingBarProps) {
  const fill = useRef<View>(null);
  const previous = useRef(progress);
  const width = `${progress * 100}%` as const;

  useLayoutEffect(() => {
    const isStepBack = progress < previous.current;
    previous.current = progress;
    // In a browser the view is its element.
    const element: unknown = fill.current;
    if (!(element instanceof HTMLElement)) return;
    element.style.transition = `width ${GROWTH}ms ease-in-out`;
    if (isStepBack && startsOver)
      element.animate([{ width: 0 }, { width }], { duration: GROWTH, easing: 'ease-in-out' });
  }, [progress, startsOver, width]);

  return (
    <View accessible {...progressProps(progress)} style={[styles.track, { backgroundColor }]}>
      <View ref={fill} style={[styles.fill, { width, backgroundColor: color }]} />
      {children}
    </View>
  );
}
