import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';

/** Unfolds only when the wait lasts, so that a quick answer moves nothing. */
export function BusyIndicator() {
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const unfolding = Animated.timing(height, { toValue: 100, delay: 400, duration: 300, useNativeDriver: false });
    unfolding.start();
    return () => unfolding.stop();
  }, [height]);

  return (
    <Animated.View aria-busy style={[styles.frame, { height }]}>
      <Lottie source={LottieAnimations.BusyIndicator} flipRTL style={styles.animation} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  animation: { width: 64 },
});
