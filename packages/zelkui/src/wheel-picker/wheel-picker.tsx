import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Button } from '../button/button';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Wheel } from './wheel';
import { positionOf, unitLabel, type WheelData, type WheelPickerState, type WheelValue } from './wheel-selection';

interface WheelPickerProps extends WheelPickerState {
  firstWheelData: WheelData;
  secondWheelData?: WheelData;
  thirdWheelData?: WheelData;
  onFirstItemSelected?: (value: WheelValue) => void;
  onSecondItemSelected?: (value: WheelValue) => void;
  onThirdItemSelected?: (value: WheelValue) => void;
  /** Called when the button is pressed. */
  onItemApproved?: (selection: WheelPickerState) => void;
  renderButton?: boolean;
  disabled?: boolean;
  buttonTitle?: string;
  firstWheelOverrideFontSize?: number;
  wheelAccessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** One to three wheels side by side, and a button that takes what they stand on. */
export function WheelPicker({
  first,
  second,
  third,
  onItemApproved,
  renderButton = true,
  disabled = false,
  buttonTitle = Container.getInstance(Ids.Content).getString('common.select', 'Select'),
  firstWheelOverrideFontSize,
  wheelAccessibilityLabel = 'Wheel picker',
  style,
  ...props
}: WheelPickerProps) {
  const theme = useTheme();
  const [given, setGiven] = useState<WheelPickerState>({ first, second, third });
  const [turned, setTurned] = useState<WheelPickerState>(given);
  if (first !== given.first || second !== given.second || third !== given.third) {
    setGiven({ first, second, third });
    setTurned({ first, second, third });
  }

  const wheels = [
    { name: 'first', items: props.firstWheelData, report: props.onFirstItemSelected },
    { name: 'second', items: props.secondWheelData, report: props.onSecondItemSelected },
    { name: 'third', items: props.thirdWheelData, report: props.onThirdItemSelected },
  ] as const;
  const selection: WheelPickerState = {};
  for (const { name, items } of wheels) selection[name] = items?.[positionOf(items, turned[name])]?.value;

  // Whoever presses the button before a wheel has stopped takes what they see.
  const turning = useRef<WheelPickerState>({});
  const approve = () => onItemApproved?.({ ...selection, ...turning.current });

  return (
    <View
      testID="wheel_picker"
      aria-label={wheelAccessibilityLabel}
      style={[styles.picker, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }, style]}
    >
      <View style={styles.wheels}>
        {wheels.map(
          ({ name, items, report }) =>
            items && (
              <Wheel
                key={name}
                testID={`${name}_wheel_picker`}
                accessibilityLabel={wheelAccessibilityLabel}
                labels={items.map(({ label }) => (name === 'second' ? unitLabel(label, selection.first) : label))}
                selected={positionOf(items, selection[name])}
                fontSize={name === 'first' ? firstWheelOverrideFontSize : undefined}
                onTurn={(index) => {
                  if (index === undefined) delete turning.current[name];
                  else turning.current[name] = items[index]?.value;
                }}
                onSelect={(index) => {
                  const value = items[index]?.value;
                  if (value === undefined) return;
                  report?.(value);
                  setTurned((others) => ({ ...others, [name]: value }));
                }}
              />
            ),
        )}
      </View>
      {renderButton && (
        <Button
          testID="wheelpicker-submit"
          accessibilityLabel={Container.getInstance(Ids.Content).getString('common.select', 'Select')}
          borderRadius={6}
          disabled={disabled}
          style={styles.button}
          onPress={approve}
        >
          {buttonTitle}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { width: '100%', minHeight: 240, paddingTop: 10 },
  wheels: { flexDirection: 'row' },
  button: { height: 48, marginTop: 30, marginBottom: 15, marginHorizontal: 8 },
});
