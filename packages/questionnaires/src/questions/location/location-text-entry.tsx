import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { FormsStatePicker } from '#/common-components/src/state-picker/forms-state-picker';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { AddressAnswer } from '#/wire/src/questionnaires';
import { STATES_AND_TERRITORIES } from '#/wire/src/states';
import { Color } from '#/zelkui/src/color';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Typography } from '#/zelkui/src/typography';
import { isPostalCodeValid } from './address';

interface LocationTextEntryProps {
  type: 'address' | 'pharmacy';
  location: AddressAnswer;
  onValueChanged: (location: AddressAnswer) => void;
}

export function LocationTextEntry({ type, location, onValueChanged }: LocationTextEntryProps) {
  const content = Container.getInstance(Ids.Content);
  const lineColor = colorFromTheme(useTheme(), Color.TextGeneral);
  const street = content.getString('questionnaires.address');
  const [first, second] =
    type === 'address'
      ? [street, content.getString('questionnaires.address.line2')]
      : [content.getString('questionnaires.pharmacy.name'), street];
  const isRefused = !isPostalCodeValid(location.postalCode);

  const field = (name: keyof AddressAnswer, placeholder: string | undefined) => ({
    placeholder,
    accessibilityLabel: placeholder,
    placeholderColor: Color.TextSecondary,
    decorColor: Color.TextGeneral,
    typo: Typography.BodyMobile,
    value: location[name],
    onChangeText: (text: string) => text !== location[name] && onValueChanged({ ...location, [name]: text }),
  });

  const zipCode = field('postalCode', content.getString('plexa.address.zip.label'));
  return (
    <View style={styles.form}>
      <FormField {...field('line1', first)} />
      <FormField {...field('line2', second)} />
      <View style={styles.row}>
        <FormField
          {...zipCode}
          // Phones add a blank to what they complete.
          onChangeText={(text) => zipCode.onChangeText(text.trimEnd())}
          hideIcon
          keyboardType="numbers-and-punctuation"
          status={isRefused ? 'error' : undefined}
          statusText={isRefused ? content.getString('addressManagement.error.invalid_postal_code') : undefined}
          style={styles.postalCode}
        />
        <FormField {...field('city', content.getString('addressManagement.address.city'))} style={styles.city} />
        <FormsStatePicker
          options={STATES_AND_TERRITORIES}
          value={location.state}
          placeholder={content.getString('addressManagement.address.state')}
          borderBottomColor={lineColor}
          styles={styles.state}
          onItemApproved={({ value }) => onValueChanged({ ...location, state: value })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: Spacing.inGroup },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.betweenFields },
  postalCode: { flex: 5 },
  city: { flex: 5 },
  state: { flex: 4 },
});
