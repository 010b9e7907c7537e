import { useEffect, useRef, useState } from 'react';
import { TextInput as PlatformTextInput, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CodeField } from 'react-native-confirmation-code-field';
import { useTheme } from 'styled-components/native';
import { LeftToRight } from '#/platform/src/layout-direction';
import { Color, type ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';

interface PinCodeInputProps {
  numOfDigits: number;
  /** Gets the code once all of it is there. */
  onFulfill?: (code: string) => void;
  /** Gets all that is entered, after each change. */
  onChangeText?: (text: string) => void;
  autoFocus?: boolean;
  /** The digits stay, in red, until the next one begins the code anew. */
  invalidCode?: boolean;
  invalidCodeDisplayText?: string;
  /** Shows in the error line, for a failure that is not the code's fault: the digits stay. */
  failureText?: string;
  /** Of the cell that the next digit goes to. */
  activeColor?: ColorName;
  inactiveColor?: ColorName;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  /** Of the plain input that test drivers type into. */
  testID?: string;
  toRenderFakeInput?: boolean;
}

/** A code of a few digits, each in a cell of its own. */
export function PinCodeInput({
  numOfDigits,
  onFulfill,
  onChangeText,
  autoFocus,
  invalidCode = false,
  invalidCodeDisplayText,
  failureText,
  activeColor = Color.GeneralAction,
  inactiveColor = Color.TextAdmin,
  accessibilityLabel,
  style,
  testID,
  toRenderFakeInput = false,
}: PinCodeInputProps) {
  const theme = useTheme();
  const field = useRef<PlatformTextInput>(null);
  const [code, setCode] = useState('');
  useEffect(() => {
    if (invalidCode) field.current?.focus();
  }, [invalidCode]);

  const report = (text: string) => {
    onChangeText?.(text);
    if (text && text.length === numOfDigits) onFulfill?.(text);
  };
  const change = (typed: string) => {
    const all = typed.replace(/\D/g, '');
    const isOver = code.length === numOfDigits && all.length > numOfDigits;
    // Full cells take nothing more, unless they are wrong.
    if (isOver && !invalidCode) return;
    const digits = (isOver ? findAdded(code, all) : all).slice(0, numOfDigits);
    if (digits === code) return;
    setCode(digits);
    report(digits);
  };

  return (
    <View style={[styles.box, style]}>
      <LeftToRight>
        <CodeField
          ref={field}
          testID="code_input_field"
          accessibilityLabel={accessibilityLabel}
          cellCount={numOfDigits}
          // A pasted "123 456" is longer than its digits.
          maxLength={undefined}
          value={code}
          onChangeText={change}
          autoFocus={autoFocus}
          keyboardType="number-pad"
          textInputStyle={styles.input}
          rootStyle={styles.cells}
          renderCell={({ index, symbol, isFocused }) => {
            const line = invalidCode ? Color.GeneralAlert : isFocused ? activeColor : inactiveColor;
            return (
              <View key={index} aria-hidden style={[styles.cell, { borderColor: colorFromTheme(theme, line) }]}>
                <Text
                  typo={Typography.GeneralHeading}
                  color={invalidCode ? Color.GeneralAlert : Color.TextGeneral}
                  align="center"
                  maxFontSizeMultiplier={1}
                >
                  {symbol}
                </Text>
              </View>
            );
          }}
        />
      </LeftToRight>
      {(invalidCode || !!failureText) && (
        <Text
          typo={Typography.SystemInfo}
          color={invalidCode ? Color.GeneralAlert : Color.TextGeneral}
          align="center"
          accessibilityRole="alert"
          style={styles.error}
        >
          {invalidCode ? invalidCodeDisplayText : failureText}
        </Text>
      )}
      {toRenderFakeInput && <PlatformTextInput testID={testID} onChangeText={report} style={styles.fake} />}
    </View>
  );
}

/** The caret may stand anywhere in the former digits. */
function findAdded(former: string, all: string): string {
  const start = [...former].findIndex((digit, index) => digit !== all[index]);
  return start < 0 ? all.slice(former.length) : all.slice(start, start + all.length - former.length);
}

const styles = StyleSheet.create({
  box: { width: '100%', marginTop: 30 },
  cells: { alignSelf: 'center', justifyContent: 'center', height: 40, gap: 10 },
  // Higher than the cells, for the finger. The cells show where the focus is.
  input: { top: -4, bottom: -4, height: 'auto', color: 'transparent', outlineStyle: 'solid', outlineWidth: 0 },
  cell: { width: 20, height: 40, justifyContent: 'center', borderBottomWidth: 1 },
  error: { marginTop: 25, marginHorizontal: 10 },
  fake: { width: 100, height: 50, backgroundColor: 'yellow' },
});
