import { StyleSheet, View } from 'react-native';

/** A dot at each boundary between two steps. */
export function StepMarks({ count, color }: { count: number; color: string | undefined }) {
  return (
    <View style={StyleSheet.absoluteFill}>
      {Array.from({ length: count - 1 }, (_, index) => index + 1).map((step) => (
        <View key={step} style={[styles.dot, { start: `${(step / count) * 100}%`, backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ dot: { position: 'absolute', width: 4, height: 4, borderRadius: 2 } });
