import type { CountryCode } from 'libphonenumber-js';
import { type ComponentType, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { LeftToRight } from '#/platform/src/layout-direction';
import { Color } from '../color';
import type { FieldInputProps } from '../form-field/form-field';
import { Icon } from '../icon/icon';
import { Text } from '../text/text';
import { TextInput } from '../text-input/text-input';
import { Touchable } from '../touchable/touchable';
import { type CountryNames, callingCodeOf, countryNames } from './countries';
import { CountryList } from './country-list';
import { Flag } from './flag';
import { afterDeletion, type PhoneReading, readGivenPhone, readPhone } from './read-phone';

export interface PhoneInputProps {
  /** Where the field starts. */
  country: { callingCode: string; cca2: CountryCode };
  /** Language of the countries' names. */
  translation?: CountryNames;
  initValue?: string;
  /** Gets the number with its dialling code, the code alone, and whether it is a number of that country. */
  onValueChange?: (number: string, dialCode: string, isValid: boolean) => void;
  TextComponent?: ComponentType<FieldInputProps>;
  textProps?: FieldInputProps;
  enableFormatting?: boolean;
  flagStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A phone number, with the country that it belongs to. */
export function PhoneInput({
  country,
  translation = 'eng',
  initValue = '',
  onValueChange,
  TextComponent = TextInput,
  textProps,
  enableFormatting = false,
  flagStyle,
  style,
  testID,
}: PhoneInputProps) {
  const [phone, setPhone] = useState(() => readGivenPhone(initValue, country.cca2, enableFormatting));
  const [chosen, setChosen] = useState(country.cca2);
  const [isChoosing, setChoosing] = useState(false);
  const dialCode = callingCodeOf(phone.country);

  const change = (next: PhoneReading) => {
    setPhone(next);
    onValueChange?.(next.number, callingCodeOf(next.country), next.isValid);
  };
  /** A code that was typed, such as "+34", holds for that number, and not for the next one. */
  const type = (typed: string) => {
    const text = afterDeletion(phone.text, typed);
    const reading = readPhone(text, phone.country, enableFormatting);
    const next = readPhone(text, chosen, enableFormatting);
    const isBegunAnew = !text || (text.length === 1 && phone.text.length > 2);
    // A number that is only half typed may be a whole one elsewhere.
    const isTypedOn = typed.startsWith(phone.text) || phone.text.startsWith(typed);
    change(isBegunAnew || (!isTypedOn && next.isValid && !reading.isValid) ? next : reading);
  };

  return (
    <LeftToRight style={[styles.row, style]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`${countryNames(translation)(phone.country)} ${dialCode}`}
        onPress={() => setChoosing(true)}
        style={styles.country}
      >
        <Flag country={phone.country} style={flagStyle} />
        <Text>{dialCode}</Text>
        <Icon name="chevronDown" size={16} color={Color.GeneralSubdued} />
      </Touchable>
      <TextComponent
        keyboardType="phone-pad"
        autoComplete="tel"
        textContentType="telephoneNumber"
        textAlign="left"
        {...textProps}
        value={phone.text}
        onChangeText={type}
        style={[styles.number, textProps?.style]}
        textInputTestID={testID}
      />
      {isChoosing && (
        <CountryList
          language={translation}
          onClose={() => setChoosing(false)}
          onChoose={({ cca2 }) => {
            setChoosing(false);
            setChosen(cca2);
            change(readPhone(phone.text, cca2, enableFormatting));
          }}
        />
      )}
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  number: { flex: 1 },
});
