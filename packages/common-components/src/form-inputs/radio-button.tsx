import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { View } from '#/zelkui/src/view/view';

interface RadioButtonProps {
  onPress: () => void;
  isSelected?: boolean;
  isDisabled?: boolean;
  isMarkdown?: boolean;
  children: string;
}

/** A round mark with its label, for agreeing. It can be taken back, so a screen reader calls it a checkbox. */
export function RadioButton({
  onPress,
  isSelected = false,
  isDisabled = false,
  isMarkdown,
  children,
}: RadioButtonProps) {
  const borderColor = colorFromTheme(useTheme(), Color.TextGeneral);
  return (
    <Touchable
      testID="radio_button"
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isSelected, disabled: isDisabled }}
      disabled={isDisabled}
      style={[styles.row, { opacity: isDisabled ? 0.5 : 1 }]}
      onPress={onPress}
    >
      <View backgroundColor={Color.GeneralSubtle} style={[styles.circle, { borderColor }]}>
        {isSelected && <View backgroundColor={Color.TextGeneral} style={styles.dot} />}
      </View>
      <View style={styles.label}>
        {isMarkdown ? (
          <Markdown isLabel>{children}</Markdown>
        ) : (
          <Text align="left" style={styles.text}>
            {children}
          </Text>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, minHeight: 44 },
  circle: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 12 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  label: { flexShrink: 1, paddingEnd: 16 },
  text: { maxWidth: 200 },
});
