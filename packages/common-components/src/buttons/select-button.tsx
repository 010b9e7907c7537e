/*
 * Draws one answer that can be selected, as a bordered row with its title and, in multiple choice,
 * a round mark. It keeps no state: a press only calls `onPress`, and the look changes when the
 * parent passes a new `selected`, as `ButtonList` does after its toggle.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { CheckCircleIcon } from '#/zelkui/src/vector-icons/check-circle-icon';

interface SelectButtonProps {
  title: string;
  onPress: () => void;
  /**
   * Left out it counts as false, so the accessibility state is always a definite true or false.
   */
  selected?: boolean;
  /** One of several answers that may be chosen together. */
  multiSelect?: boolean;
  testId?: string;
}

/** One answer to a question of a questionnaire or of the medical history. */
export function SelectButton({ title, onPress, selected = false, multiSelect = false, testId }: SelectButtonProps) {
  const theme = useTheme();
  // One colour serves the border and the mark, so both change together with the selection.
  const color = colorFromTheme(theme, selected ? Color.TextGeneral : Color.GeneralBorder);
  // In single choice no mark is drawn, so the border alone shows the selection; screen readers get
  // it from the role and the checked state.
  return (
    <Touchable
      accessible
      accessibilityRole={multiSelect ? 'checkbox' : 'radio'}
      accessibilityState={{ checked: selected }}
      onPress={onPress}
      testID={testId}
      style={[styles.button, { borderColor: color }, selected ? styles.selected : styles.plain]}
    >
      {multiSelect && (
        <View style={styles.dot}>
          {selected ? <CheckCircleIcon fill={color} /> : <View style={[styles.ring, { borderColor: color }]} />}
        </View>
      )}
      <Text typo={Typography.WebBody} color={Color.TextGeneral} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 54,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 6,
  },
  // The wider border takes the place of the margin: a choice moves nothing.
  plain: { borderWidth: 1, margin: 1 },
  selected: { borderWidth: 2 },
  dot: { marginEnd: 12 },
  ring: { width: 24, height: 24, borderRadius: 12, borderWidth: 2 },
  title: { flex: 1 },
});
