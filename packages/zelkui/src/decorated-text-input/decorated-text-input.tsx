import { useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { type FocusProps, withFocus } from '#/decorators/src/with-focus';
import { Color, type ColorName } from '../color';
import { FieldLook } from '../form-field/field-look';
import { colorFromTheme } from '../style/color-from-theme';
import { type InputProps, TextInput } from '../text-input/text-input';
import { decorationOf } from './decoration';

export interface DecoratedTextInputProps extends Omit<InputProps, 'style' | keyof FocusProps>, FocusProps {
  /** Without it the colour follows the focus. */
  decorColor?: ColorName;
  decorWidth?: number;
  /** The box around the input draws its outline; the input adds no line of its own. */
  shouldOutlineInput?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A text input with a line under it, or with a frame when it takes several lines. */
export const DecoratedTextInput = withFocus(function DecoratedTextInput({
  decorColor,
  decorWidth,
  isFocused,
  multiline = false,
  shouldOutlineInput = false,
  style,
  ...rest
}: DecoratedTextInputProps) {
  const theme = useTheme();
  const { isOutlined } = useContext(FieldLook);
  const { color, width } = decorationOf({ decorColor, decorWidth, isFocused, multiline });
  if (multiline) {
    return (
      <View style={[styles.frame, { borderWidth: width, borderColor: colorFromTheme(theme, color) }, style]}>
        <TextInput multiline {...rest} style={styles.framed} />
      </View>
    );
  }
  return (
    <View style={[styles.underlined, style]}>
      <TextInput {...rest} />
      {!(shouldOutlineInput || isOutlined) && (
        <View style={[styles.line, { height: width, backgroundColor: colorFromTheme(theme, Color.Gray40) }]} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  // Room for the line at its thickest, so that nothing moves when the input gets the focus.
  underlined: { paddingBottom: 3 },
  line: { position: 'absolute', start: 0, end: 0, bottom: 0 },
  frame: { borderRadius: 6 },
  framed: { padding: 10 },
});
