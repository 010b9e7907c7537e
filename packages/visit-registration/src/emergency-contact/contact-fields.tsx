/*
 * Draws the name, relationship and phone fields for an emergency contact. The contact itself
 * belongs to the parent: every edit goes out through onChange as a whole new record and is shown
 * again from the contact prop. The only state kept here is whether the phone field has focus,
 * which decides when a wrong number is marked.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { type EmergencyContactRecord, isPhone } from './contact-record';
import { useRelationships } from './relationships';

interface ContactFieldsProps {
  contact: EmergencyContactRecord;
  texts: Record<'name' | 'relationship' | 'select', string | undefined>;
  onChange: (contact: EmergencyContactRecord) => void;
}

/**
 * The phone callback drops the plus sign from both strings before comparing them: '+1' with dial
 * code '1' is stored as an empty string, so a field holding just the dialling code counts as
 * unfilled, not as a wrong number.
 */
export function ContactFields({ contact, texts, onChange }: ContactFieldsProps) {
  const relationships = useRelationships();
  const phone = Container.getInstance(Ids.Content).getString('profile.phone');
  const [isTyping, setTyping] = useState(false);
  // An empty number is not marked, nor is one still being typed: '555' shows no error until the
  // field loses focus.
  const isWrong = !isTyping && !!contact.emergencyPhone && !isPhone(contact.emergencyPhone);
  // The changes are spread last so they win over the old values; the fields not named in them are
  // carried along unchanged.
  const change = (changes: Partial<EmergencyContactRecord>) => onChange({ ...contact, ...changes });
  return (
    <View style={styles.form}>
      <FormField
        label={texts.name}
        shouldOutlineInput
        decorColor={Color.Gray40}
        value={contact.emergencyName}
        autoCapitalize="words"
        onChangeText={(emergencyName) => change({ emergencyName })}
      />
      <FormField label={texts.relationship} hideIcon>
        <DropdownV2
          accessibilityLabel={texts.relationship}
          placeholder={texts.select}
          data={relationships}
          labelField="display"
          valueField="value"
          value={relationships.find(({ value }) => value === contact.emergencyRelationship)}
          onChange={({ value }) => change({ emergencyRelationship: value })}
        />
      </FormField>
      <FormField
        label={phone}
        hideIcon
        shouldOutlineInput
        decorColor={Color.Gray40}
        status={isWrong ? 'error' : undefined}
        statusText={isWrong ? Container.getInstance(Ids.Content).getString('common.invalidphone') : undefined}
      >
        <PhoneInputWrapper
          enableFormatting
          // Shown without the country's code, and kept with it.
          initValue={contact.emergencyPhone}
          TextComponent={DecoratedTextInput}
          textProps={{
            accessibilityLabel: phone,
            onFocus: () => setTyping(true),
            // From here a number that fails isPhone is shown as an error.
            onBlur: () => setTyping(false),
          }}
          testID="phone_input_plexa"
          onValueChange={(number, dialCode) =>
            // The dialling code alone is no number.
            change({ emergencyPhone: number.replace('+', '') === dialCode.replace('+', '') ? '' : number })
          }
        />
      </FormField>
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: Spacing.betweenFields } });
