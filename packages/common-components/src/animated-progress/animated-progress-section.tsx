import { StyleSheet, View } from 'react-native';
import Animated, { StretchInY, ZoomIn } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

interface AnimatedProgressSectionProps {
  /** Position of the step that the marks stand beside. */
  index: number;
  /** How many marks of all steps appear: a check, the line below it, the next check, and so on. */
  reached: number;
  /** Under the last step there is no line. */
  isLast: boolean;
}

/** How long it takes until the first mark appears, and then each. */
export const FIRST_MARK = 300;
export const MARK = 400;

/** The marks beside one of several steps that stand below one another. They appear one after the other. */
export function AnimatedProgressSection({ index, reached, isLast }: AnimatedProgressSectionProps) {
  const theme = useTheme();
  const done = Container.getInstance(Ids.Content).getString('common.done', 'Done');
  const check = 2 * index;
  const startOf = (mark: number) => FIRST_MARK + mark * MARK;
  return (
    <View style={styles.marks}>
      <View style={[styles.circle, { backgroundColor: colorFromTheme(theme, Color.GeneralSubtle) }]}>
        {check < reached && (
          <Animated.View entering={ZoomIn.delay(startOf(check)).duration(MARK)}>
            <Icon name="checkCircle" accessibilityLabel={done} />
          </Animated.View>
        )}
      </View>
      {!isLast && (
        <View style={[styles.line, { backgroundColor: colorFromTheme(theme, Color.Divider) }]}>
          {check + 1 < reached && (
            <Animated.View
              entering={StretchInY.delay(startOf(check + 1)).duration(MARK)}
              style={[styles.filled, { backgroundColor: colorFromTheme(theme, Color.GeneralGood) }]}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  marks: { alignItems: 'center' },
  circle: { width: 24, height: 24, borderRadius: 12 },
  line: { flexGrow: 1, width: 2, minHeight: 20 },
  filled: { flex: 1, transformOrigin: 'top' },
});
