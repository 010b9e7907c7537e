import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { DEFAULT_BIRTHDATE, DOB_DATE_FORMAT, MAX_BIRTHDATE, MIN_BIRTHDATE } from '#/utils/src/dates/birth-dates';
import { getDateFormat } from '#/utils/src/dates/date-format';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { InputSubtypes, NetworkMessageTypes } from '#/wire/src/chat';
import { DateInput } from '#/zelkui/src/date-input/date-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { InputArea } from '../input-area';
import { SendButton } from '../text/keyboard-actions-bar';
import type { TypedAreaProps } from '../typed-area-props';
import { useAnswerDraft } from '../use-answer-draft';

/** A day in the past, which is answered as "YYYY-MM-DD". */
export function FooterDate(props: TypedAreaProps) {
  const { data = {}, onAnswer } = props;
  const content = Container.getInstance(Ids.Content);
  const [value, setValue, forget] = useAnswerDraft(props);
  const date = parseDate(value);
  const [today] = useState(() => new Date());
  const { label, latest, suggested, tooLate } = data.isAdultBirthDate
    ? {
        label: content.getString('onboarding.details.birth_date', 'Date of birth'),
        latest: MAX_BIRTHDATE,
        suggested: DEFAULT_BIRTHDATE,
        tooLate: content.getString('onboarding.details.adults_only', 'You have to be 18 or older.'),
      }
    : {
        label: content.getString('chat.input.date', 'Date'),
        latest: today,
        suggested: today,
        tooLate: content.getString('chat.input.date.future', 'That day is still to come.'),
      };
  const isTooLate = date !== undefined && date > latest;

  const send = () => {
    const display = dayjs(date).format(getDateFormat(content.locale));
    onAnswer({
      type: NetworkMessageTypes.ANSWER,
      data: { value, display },
      contentful: { subtype: InputSubtypes.DATE },
    });
    forget();
    if (data.sideEffect === 'saveBirthDate')
      Container.getInstance(Ids.UserManage).updateUser({ profile: { dob: value } });
  };

  return (
    <InputArea infoText={data.infoText}>
      <View style={styles.row}>
        <FormField
          label={label}
          hideIcon
          status={isTooLate ? 'error' : undefined}
          statusText={isTooLate ? tooLate : undefined}
          style={styles.field}
        >
          <DateInput
            testID="date_input_footer"
            accessibilityLabel={label}
            value={date}
            suggestedDate={suggested}
            minimumDate={MIN_BIRTHDATE}
            maximumDate={latest}
            onChange={(chosen) => setValue(chosen ? dayjs(chosen).format(DOB_DATE_FORMAT) : '')}
          />
        </FormField>
        <SendButton disabled={!date || date < MIN_BIRTHDATE || isTooLate} onPress={send} />
      </View>
    </InputArea>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: Spacing.betweenFields },
  field: { flex: 1 },
});
