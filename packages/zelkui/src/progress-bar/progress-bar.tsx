import { memo, useEffect, useRef } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { progressProps } from './progress-props';
import { StepMarks } from './step-marks';

interface ProgressBarProps {
  /** From 0 to 1; at 0 there is no bar. */
  progress?: number;
  numberOfSteps?: number;
  /** Colours as they stand, not names. */
  backgroundColor?: string;
  barContainerColor?: string;
  /** A step back shrinks the bar from where it is; otherwise it starts again from empty. */
  persistStatusOnUndo?: boolean;
}

const DURATION = 1500;

/** A thin bar that grows as the work gets done. */
export const ProgressBar = memo(function ProgressBar({
  progress = 0,
  numberOfSteps,
  backgroundColor = numberOfSteps ? 'rgba(255, 255, 255, 0.25)' : 'transparent',
  barContainerColor,
  persistStatusOnUndo = false,
}: ProgressBarProps) {
  const ink = colorFromTheme(useTheme(), Color.BackgroundNotChat);
  const fill = useRef(new Animated.Value(0)).current;
  const trackWidth = useRef(0);
  const previous = useRef(progress);

  useEffect(() => {
    if (progress === previous.current) return;
    if (progress < previous.current && !persistStatusOnUndo) fill.setValue(0);
    previous.current = progress;
    if (progress === 0) return;
    const toValue = trackWidth.current * progress;
    Animated.timing(fill, { toValue, duration: DURATION, useNativeDriver: false }).start();
  }, [progress, persistStatusOnUndo, fill]);

  if (!progress) return null;

  const layOut = ({ nativeEvent }: LayoutChangeEvent) => {
    trackWidth.current = nativeEvent.layout.width;
    fill.setValue(progress * trackWidth.current);
  };
  return (
    <View accessible {...progressProps(progress)} onLayout={layOut} style={[styles.track, { backgroundColor }]}>
      <Animated.View style={[styles.fill, { width: fill, backgroundColor: barContainerColor ?? ink }]} />
      {!!numberOfSteps && <StepMarks count={numberOfSteps} color={ink} />}
    </View>
  );
});

const styles = StyleSheet.create({
  track: { width: '100%', height: 4 },
  fill: { height: '100%', borderTopEndRadius: 2, borderBottomEndRadius: 2 },
});
