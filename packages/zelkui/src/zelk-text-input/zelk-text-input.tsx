import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { AlertText } from '../text/alert-text';
import { type InputProps, TextInput } from '../text-input/text-input';
import { Typography } from '../typography';
import { ZelkSectionHeader } from '../zelk-section-header/zelk-section-header';

type PassedOn =
  | 'placeholder'
  | 'multiline'
  | 'keyboardType'
  | 'returnKeyType'
  | 'submitBehavior'
  | 'showSoftInputOnFocus'
  | 'onChangeText'
  | 'onEndEditing'
  | 'onSubmitEditing';

interface ZelkTextInputProps extends Pick<InputProps, PassedOn> {
  title?: string;
  description?: string;
  value?: string;
  /** The error text shows only with this. */
  hasError?: boolean;
  errorMessage?: string;
  /** Stands inside the field, at its end. */
  icon?: ReactNode;
  /** The taller look for free text in a bottom sheet. */
  isBottomSheetTextInput?: boolean;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  onPress?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** A bordered text field with a heading above and room for an error below. */
export function ZelkTextInput({
  title,
  description,
  value = '',
  hasError,
  errorMessage,
  icon,
  isBottomSheetTextInput = false,
  textStyle,
  testID,
  onPress,
  onFocus,
  onBlur,
  ...input
}: ZelkTextInputProps) {
  const theme = useTheme();
  const part = (name: string) => testID && `${testID}.textInput${name}`;
  const border = { borderColor: colorFromTheme(theme, isBottomSheetTextInput ? Color.Gray40 : Color.Gray80) };

  return (
    <View style={styles.fill}>
      <ZelkSectionHeader title={title} description={description} testID={part('.header')} />
      <View style={styles.field}>
        <TextInput
          {...input}
          value={value}
          accessibilityLabel={title ?? input.placeholder}
          typo={isBottomSheetTextInput ? Typography.WelcomeTitle : undefined}
          onPressIn={() => onPress?.()}
          onFocus={() => onFocus?.()}
          onBlur={() => onBlur?.()}
          style={[
            styles.input,
            isBottomSheetTextInput && styles.sheetInput,
            !!icon && styles.besideIcon,
            border,
            textStyle,
          ]}
          testID={part('')}
        />
        {icon ? (
          <View pointerEvents="none" style={styles.icon} testID={part('.icon')}>
            {icon}
          </View>
        ) : null}
      </View>
      {hasError && errorMessage ? (
        <AlertText typo={Typography.WebDisclaimer} style={styles.error} testID={part('.error.message')}>
          {errorMessage}
        </AlertText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  field: { marginTop: 8 },
  input: { borderWidth: 1, borderRadius: 8, padding: 12 },
  besideIcon: { paddingEnd: 44 },
  sheetInput: { borderRadius: 10, minHeight: 90 },
  icon: { position: 'absolute', end: 13, top: '25%', bottom: '25%', justifyContent: 'center', zIndex: -5 },
  error: { fontWeight: '400', marginTop: 8 },
});
