import { useEffect, useRef } from 'react';
import { Animated, type LayoutChangeEvent, View } from 'react-native';
import { GROWTH, type GrowingBarProps, styles } from './growing-bar-props';
import { progressProps } from './progress-props';

/** The phone's. */
export function GrowingBar({ progress, color, backgroundColor, startsOver, children }: GrowingBarProps) {
  const fill = useRef(new Animated.Value(0)).current;
  const trackWidth = useRef(0);
  const previous = useRef(progress);

  useEffect(() => {
    if (progress === previous.current) return;
    if (progress < previous.current && startsOver) fill.setValue(0);
    previous.current = progress;
    const toValue = trackWidth.current * progress;
    Animated.timing(fill, { toValue, duration: GROWTH, useNativeDriver: false }).start();
  }, [progress, startsOver, fill]);

  const layOut = ({ nativeEvent }: LayoutChangeEvent) => {
    trackWidth.current = nativeEvent.layout.width;
    fill.setValue(progress * trackWidth.current);
  };
  return (
    <View accessible {...progressProps(progress)} onLayout={layOut} style={[styles.track, { backgroundColor }]}>
      <Animated.View style={[styles.fill, { width: fill, backgroundColor: color }]} />
      {children}
    </View>
  );
}
