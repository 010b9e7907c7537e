import type { ReactNode } from 'react';
import { type AccessibilityProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Color } from '../color';
import { Icon } from '../icon/icon';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';

interface CheckBoxButtonProps {
  isSelected?: boolean;
  onPress?: () => void;
  isDisabled?: boolean;
  square?: boolean;
  /** No box: the title alone, for a toggle whose ground the caller draws. */
  isMulti?: boolean;
  /** The children are texts already. */
  isChildrenText?: boolean;
  /** The title stands close to the box and may take the whole width. */
  longText?: boolean;
  withVerticalMargins?: boolean;
  style?: StyleProp<ViewStyle>;
  testId?: string;
  additionalAccessibilityProps?: AccessibilityProps;
  children?: ReactNode;
}

const boxes = { checked: 'checked', empty: 'empty_checkbox' };
const squareBoxes = { checked: 'checked_checkbox_square', empty: 'empty_checkbox_square' };

/** A checkbox with its title. The caller keeps whether it is checked. */
export function CheckBoxButton({
  isSelected = false,
  onPress,
  isDisabled = false,
  square = false,
  isMulti = false,
  isChildrenText = false,
  longText = false,
  withVerticalMargins = false,
  style,
  testId,
  additionalAccessibilityProps,
  children,
}: CheckBoxButtonProps) {
  const box = (square ? squareBoxes : boxes)[isSelected ? 'checked' : 'empty'];
  const place = longText ? styles.longTitle : styles.title;

  return (
    <View style={[styles.outer, withVerticalMargins && { marginTop: 20 }]}>
      <Touchable
        disabled={isDisabled}
        accessible
        accessibilityRole="checkbox"
        accessibilityState={{ checked: isSelected, disabled: isDisabled }}
        {...additionalAccessibilityProps}
        testID={testId}
        style={[styles.row, { opacity: isDisabled ? 0.5 : 1 }, style]}
        onPress={onPress}
      >
        {!isMulti && <Icon name={box} testID="checkbox-icon" style={styles.box} />}
        {isMulti ? (
          <Text color={isSelected ? Color.BackgroundNotChat : Color.TextGeneral} align="left" style={styles.toggle}>
            {children}
          </Text>
        ) : isChildrenText ? (
          <View style={place}>{children}</View>
        ) : (
          <Text typo={isSelected ? Typography.SystemMedium : Typography.SystemRegular} align="left" style={place}>
            {children}
          </Text>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { marginHorizontal: 2 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  // The picture is smaller than what a finger aims at, and begins where other texts do.
  box: { width: 40, height: 40, padding: 7, marginStart: -8 },
  toggle: { marginStart: 10 },
  title: { marginStart: 20, maxWidth: 200, paddingVertical: 5 },
  longTitle: { flexShrink: 1, marginStart: 5, paddingVertical: 5 },
});
