import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DEFAULT_BIRTHDATE, MAX_BIRTHDATE, MIN_BIRTHDATE } from '#/utils/src/dates/birth-dates';
import { Color } from '#/zelkui/src/color';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { getFormattedDate } from '#/zelkui/src/zelk-date-time-picker/formatted-date';
import { ZelkDateTimePicker } from '#/zelkui/src/zelk-date-time-picker/zelk-date-time-picker';

interface BirthDateFieldProps {
  value?: Date;
  onChange: (date: Date) => void;
}

export function BirthDateField({ value, onChange }: BirthDateFieldProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const [openings, setOpenings] = useState(0);
  const label = content.getString('onboarding.details.birth_date', 'Date of birth');
  const isTooYoung = !!value && value > MAX_BIRTHDATE;
  return (
    <View style={styles.field}>
      <FormField
        label={label}
        status={isTooYoung ? 'error' : undefined}
        statusText={
          isTooYoung ? content.getString('onboarding.details.adults_only', 'You have to be 18 or older.') : undefined
        }
      >
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={value ? `${label}, ${getFormattedDate(value)}` : label}
          onPress={() => setOpenings(openings + 1)}
          style={[styles.value, { borderColor: colorFromTheme(theme, Color.Gray40) }]}
        >
          <Text color={value ? Color.TextGeneral : Color.GeneralPlaceholder}>
            {value ? getFormattedDate(value) : 'MM/DD/YYYY'}
          </Text>
        </Touchable>
      </FormField>
      <ZelkDateTimePicker
        // Each press opens Android's dialog again, also after one that was closed without a choice.
        key={openings}
        showPicker={openings > 0}
        date={value ?? DEFAULT_BIRTHDATE}
        minimumDate={MIN_BIRTHDATE}
        maximumDate={MAX_BIRTHDATE}
        onChange={onChange}
        testID="missing_details.dob"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  value: { minHeight: 44, justifyContent: 'center', borderBottomWidth: 1 },
});
