import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { adjustable } from '../accessibility/adjustable';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';

interface WheelProps {
  labels: string[];
  selected: number;
  onSelect: (index: number) => void;
  /** The item between the lines while the wheel turns; none once it has stopped. */
  onTurn: (index?: number) => void;
  accessibilityLabel: string;
  fontSize?: number;
  testID?: string;
}

const HEIGHT = 160;
const ROW = 32;

/** After this pause in scrolling the wheel has stopped. A browser does not say so itself. */
const STOPPED = 120;

/** A column of items that turns; the one between the lines is selected. */
export function Wheel({ labels, selected, onSelect, onTurn, accessibilityLabel, fontSize = 18, testID }: WheelProps) {
  const theme = useTheme();
  const scroller = useRef<ScrollView>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const align = (index: number) => scroller.current?.scrollTo({ y: index * ROW, animated: true });

  useEffect(() => {
    scroller.current?.scrollTo({ y: selected * ROW, animated: false });
  }, [selected]);
  useEffect(() => () => clearTimeout(pause.current), []);

  const within = (index: number) => Math.min(Math.max(index, 0), labels.length - 1);
  const turnTo = (index: number) => {
    const reached = within(index);
    onTurn();
    if (reached === selected) align(reached);
    else onSelect(reached);
  };

  return (
    <View
      style={styles.wheel}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      aria-valuetext={labels[selected]}
      {...adjustable((by) => turnTo(selected + by))}
    >
      <View style={[styles.lines, { borderColor: colorFromTheme(theme, Color.TextGeneral) }]} />
      <ScrollView
        ref={scroller}
        // Browsers stop at what scrolls, and would read out all labels.
        tabIndex={-1}
        contentOffset={{ x: 0, y: selected * ROW }}
        contentContainerStyle={styles.column}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        decelerationRate="fast"
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const index = Math.round(nativeEvent.contentOffset.y / ROW);
          onTurn(within(index));
          clearTimeout(pause.current);
          pause.current = setTimeout(() => turnTo(index), STOPPED);
        }}
      >
        {labels.map((label, index) => (
          <Pressable
            // Labels may repeat, and their order is their place on the wheel.
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no other identity
            key={index}
            accessible={false}
            tabIndex={-1}
            style={styles.row}
            onPress={() => turnTo(index)}
          >
            <Text
              align="center"
              numberOfLines={1}
              color={index === selected ? Color.TextGeneral : Color.GeneralPlaceholder}
              maxFontSizeMultiplier={Math.max(1, ROW / (fontSize * 1.25))}
              style={{ fontSize, lineHeight: fontSize * 1.25 }}
            >
              {label}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: HEIGHT },
  column: { paddingVertical: (HEIGHT - ROW) / 2 },
  row: { height: ROW, justifyContent: 'center' },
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
