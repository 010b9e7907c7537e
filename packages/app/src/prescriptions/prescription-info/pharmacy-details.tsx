import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { FormsStatePicker } from '#/common-components/src/state-picker/forms-state-picker';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { STATES_AND_TERRITORIES } from '#/wire/src/states';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField, type FormFieldProps } from '#/zelkui/src/form-field/form-field';
import type { PharmacyFieldName, PharmacyForm } from './prescription-info';

interface PharmacyDetailsProps {
  pharmacy: PharmacyForm;
  updateFields: (name: PharmacyFieldName, value: string) => void;
  /** Called when editing of a field ends. */
  validateFields: (name: PharmacyFieldName) => void;
  validatePhoneField?: (value: string, isValid: boolean) => void;
  isPhoneRequired?: boolean;
  addressFieldsRequired?: boolean;
}

const LABELS: Record<PharmacyFieldName, TextKey> = {
  name: 'renew.prescription.pharmacy_name',
  address: 'renew.prescription.pharmacy_address',
  phone: 'renew.prescription.pharmacy_phone',
  zipCode: 'renew.prescription.pharmacy_zip',
  city: 'renew.prescription.pharmacy_city',
  state: 'renew.prescription.pharmacy_state',
};

/** The form of a pharmacy. What it shows and checks is its owner's. */
export const PharmacyDetails = memo(function PharmacyDetails({
  pharmacy,
  updateFields,
  validateFields,
  validatePhoneField,
  isPhoneRequired,
  addressFieldsRequired,
}: PharmacyDetailsProps) {
  const content = Container.getInstance(Ids.Content);
  const labelOf = (name: PharmacyFieldName) => content.getString(LABELS[name], '');
  const statusOf = (name: PharmacyFieldName): FormFieldProps =>
    pharmacy[name].isValid ? {} : { status: 'error', statusText: `Invalid ${labelOf(name)}` };
  const textField = (name: PharmacyFieldName, input?: FormFieldProps) => (
    <FormField
      label={pharmacy[name].value ? labelOf(name) : undefined}
      accessibilityLabel={labelOf(name)}
      placeholder={labelOf(name)}
      value={pharmacy[name].value}
      onChangeText={(typed) => updateFields(name, typed)}
      onEndEditing={() => validateFields(name)}
      {...statusOf(name)}
      {...input}
    />
  );

  return (
    <View style={styles.form}>
      {textField('name')}
      {textField('address')}
      {isPhoneRequired && (
        <FormField label={labelOf('phone')} {...statusOf('phone')}>
          {() => (
            <PhoneInputWrapper
              enableFormatting
              testID="phone_input_pharmacy"
              initValue={pharmacy.phone.value}
              flagStyle={styles.flag}
              TextComponent={DecoratedTextInput}
              textProps={{ accessibilityLabel: labelOf('phone') }}
              onValueChange={(number, _, isValid) => validatePhoneField?.(number, isValid)}
            />
          )}
        </FormField>
      )}
      {addressFieldsRequired && (
        <View style={styles.row}>
          <View style={styles.zip}>
            {textField('zipCode', {
              returnKeyType: 'done',
              keyboardType: 'numbers-and-punctuation',
            })}
          </View>
          <View style={styles.city}>{textField('city', { returnKeyType: 'done' })}</View>
          <View style={styles.state}>
            <FormField label={pharmacy.state.value ? labelOf('state') : undefined}>
              {() => (
                <FormsStatePicker
                  options={STATES_AND_TERRITORIES}
                  placeholder={labelOf('state')}
                  value={pharmacy.state.value}
                  onItemApproved={({ value }) => updateFields('state', value)}
                />
              )}
            </FormField>
          </View>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  form: { gap: Spacing.betweenFields },
  flag: { width: 25, height: 25, borderRadius: 12.5 },
  row: { flexDirection: 'row', gap: Spacing.betweenCards },
  zip: { flex: 4 },
  city: { flex: 5 },
  state: { flex: 3 },
});
