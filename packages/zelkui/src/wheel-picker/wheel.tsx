import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';

interface WheelProps {
  labels: string[];
  selected: number;
  onSelect: (index: number) => void;
  accessibilityLabel: string;
  fontSize?: number;
  testID?: string;
}

const HEIGHT = 160;
const ROW = 32;

/** After this pause in scrolling the wheel has stopped. A browser does not say so itself. */
const STOPPED = 120;

/** A column of items that turns; the one between the lines is selected. */
export function Wheel({ labels, selected, onSelect, accessibilityLabel, fontSize = 18, testID }: WheelProps) {
  const theme = useTheme();
  const scroller = useRef<ScrollView>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const align = (index: number) => scroller.current?.scrollTo({ y: index * ROW, animated: true });

  useEffect(() => {
    scroller.current?.scrollTo({ y: selected * ROW, animated: false });
  }, [selected]);
  useEffect(() => () => clearTimeout(pause.current), []);

  const turnTo = (index: number) => {
    const reached = Math.min(Math.max(index, 0), labels.length - 1);
    if (reached === selected) align(reached);
    else onSelect(reached);
  };

  return (
    <View
      style={styles.wheel}
      testID={testID}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={{ text: labels[selected] }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => turnTo(selected + (nativeEvent.actionName === 'increment' ? 1 : -1))}
    >
      <View style={[styles.lines, { borderColor: colorFromTheme(theme, Color.TextGeneral) }]} />
      <ScrollView
        ref={scroller}
        contentOffset={{ x: 0, y: selected * ROW }}
        contentContainerStyle={styles.column}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        decelerationRate="fast"
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const { y } = nativeEvent.contentOffset;
          clearTimeout(pause.current);
          pause.current = setTimeout(() => turnTo(Math.round(y / ROW)), STOPPED);
        }}
      >
        {labels.map((label, index) => (
          <Text
            // Labels may repeat, and their order is their place on the wheel.
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no other identity
            key={index}
            align="center"
            numberOfLines={1}
            color={index === selected ? Color.TextGeneral : Color.GeneralPlaceholder}
            style={{ height: ROW, lineHeight: ROW, fontSize }}
            onPress={() => turnTo(index)}
          >
            {label}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: HEIGHT },
  column: { paddingVertical: (HEIGHT - ROW) / 2 },
  lines: {
    position: 'absolute',
    top: (HEIGHT - ROW) / 2,
    left: 16,
    right: 16,
    height: ROW,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
});
