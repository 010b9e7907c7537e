import { type ReactNode, type RefObject, useContext } from 'react';
import {
  type TextInput as PlatformTextInput,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { FieldLook } from '#/zelkui/src/form-field/field-look';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { type InputProps, TextInput } from '#/zelkui/src/text-input/text-input';

interface LocationFieldProps extends Pick<InputProps, 'value' | 'placeholder' | 'onChangeText' | 'onFocus' | 'onBlur'> {
  inputRef: RefObject<PlatformTextInput | null>;
  isFocused: boolean;
  enabled?: boolean;
  isAutoFocus?: boolean;
  withPharmacy?: boolean;
  /** Shown in the pharmacy form only. */
  leftAccessory?: ReactNode;
  /** Shown while there is a text. */
  rightAccessory?: ReactNode;
  inputStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** A press anywhere in the frame focuses the input. */
export function LocationField({
  inputRef,
  isFocused,
  enabled = true,
  isAutoFocus,
  withPharmacy,
  leftAccessory,
  rightAccessory,
  inputStyle,
  accessibilityLabel = Container.getInstance(Ids.Content).getString('ipc.lab_search.search_input_label'),
  ...input
}: LocationFieldProps) {
  const { statusColor = Color.Gray40 } = useContext(FieldLook);
  const borderColor = colorFromTheme(useTheme(), isFocused ? Color.Blue45 : statusColor);
  return (
    <Pressable
      testID="location_search_input"
      accessible={false}
      tabIndex={-1}
      style={[styles.field, { borderColor, borderRadius: withPharmacy ? 24 : 8 }, inputStyle]}
      onPress={() => enabled && inputRef.current?.focus()}
    >
      {withPharmacy && leftAccessory}
      <TextInput
        ref={inputRef}
        accessibilityLabel={accessibilityLabel}
        editable={enabled}
        autoFocus={isAutoFocus}
        style={styles.input}
        {...input}
      />
      {!!input.value && rightAccessory}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.inGroup,
    minHeight: 48,
    paddingStart: 14,
    borderWidth: 1,
  },
  input: { flex: 1, minWidth: 0 },
});
