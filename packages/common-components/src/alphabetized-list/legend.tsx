import { useMemo, useRef } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

export const LEGEND_WIDTH = 30;
const ENLARGED = 4;

interface LegendProps {
  sections: string[];
  currentSection: string | undefined;
  onPress: (sectionIndex: number) => void;
}

interface Letter {
  title: string;
  scale: Animated.Value;
  top: number;
  bottom: number;
}

/** The letters down the edge of the list. The one under the finger grows, and lifting the finger chooses it. */
export function Legend({ sections, currentSection, onPress }: LegendProps) {
  const letters = useMemo<Letter[]>(
    () => sections.map((title) => ({ title, scale: new Animated.Value(1), top: 0, bottom: 0 })),
    [sections],
  );
  const hovered = useRef<Letter>(undefined);

  const hover = (letter: Letter | undefined, afterShrinking?: () => void) => {
    if (letter === hovered.current) return;
    if (letter) resize(letter, ENLARGED, 150).start();
    if (hovered.current) resize(hovered.current, 1, 50).start(afterShrinking);
    hovered.current = letter;
  };

  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    const y = Math.ceil(nativeEvent.locationY);
    hover(letters.find(({ top, bottom }) => top <= y && y <= bottom));
  };

  const release = () => {
    const chosen = hovered.current;
    if (chosen) hover(undefined, () => onPress(letters.indexOf(chosen)));
  };

  return (
    <View
      aria-hidden
      testID="legend"
      style={styles.legend}
      onStartShouldSetResponderCapture={always}
      onStartShouldSetResponder={always}
      onMoveShouldSetResponderCapture={always}
      onMoveShouldSetResponder={always}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={() => hover(undefined)}
    >
      {letters.map((letter) => (
        <LegendItem key={letter.title} letter={letter} isCurrent={letter.title === currentSection} />
      ))}
    </View>
  );
}

function LegendItem({ letter, isCurrent }: { letter: Letter; isCurrent: boolean }) {
  return (
    <View
      style={styles.item}
      onLayout={({ nativeEvent: { layout } }) =>
        Object.assign(letter, { top: layout.y, bottom: layout.y + layout.height })
      }
    >
      <Animated.View style={{ transform: [{ scale: letter.scale }] }}>
        <Text selectable={false} typo={isCurrent ? Typography.SystemLabelBold : Typography.SystemLabel}>
          {letter.title}
        </Text>
      </Animated.View>
    </View>
  );
}

const always = () => true;

function resize({ scale }: Letter, toValue: number, duration: number) {
  return Animated.timing(scale, { toValue, duration, useNativeDriver: false });
}

const styles = StyleSheet.create({
  legend: { position: 'absolute', top: 25, bottom: 25, end: 0, width: LEGEND_WIDTH },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
