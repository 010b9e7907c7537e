/*
 * Asks for a date of birth and explains a refusal when the date is too recent. The value belongs
 * to the parent, which gets each change through onChange.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DEFAULT_BIRTHDATE, MAX_BIRTHDATE, MIN_BIRTHDATE } from '#/utils/src/dates/birth-dates';
import { DateInput } from '#/zelkui/src/date-input/date-input';
import { FormField } from '#/zelkui/src/form-field/form-field';

interface BirthDateFieldProps {
  value?: Date;
  onChange: (date: Date | undefined) => void;
}

export function BirthDateField({ value, onChange }: BirthDateFieldProps) {
  const content = Container.getInstance(Ids.Content);
  const label = content.getString('onboarding.details.birth_date', 'Date of birth');
  // No date is not an error here. A date exactly equal to MAX_BIRTHDATE passes, in step with the
  // <= in isAcceptable; a later one shows the message even though the input has the same maximum.
  const isTooYoung = !!value && value > MAX_BIRTHDATE;
  return (
    <FormField
      label={label}
      hideIcon
      status={isTooYoung ? 'error' : undefined}
      statusText={
        isTooYoung ? content.getString('onboarding.details.adults_only', 'You have to be 18 or older.') : undefined
      }
    >
      <DateInput
        accessibilityLabel={label}
        value={value}
        suggestedDate={DEFAULT_BIRTHDATE}
        minimumDate={MIN_BIRTHDATE}
        maximumDate={MAX_BIRTHDATE}
        onChange={onChange}
        testID="missing_details.dob"
      />
    </FormField>
  );
}
