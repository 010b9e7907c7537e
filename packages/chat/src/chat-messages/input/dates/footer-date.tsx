/*
 * Asks for one day with a date picker and posts it as the answer. The chosen day is held as text
 * by useTypedAnswer and parsed back to a date on each render, so the picker writes formatted text
 * and reads a date. findProblem judges that date against the limits of the question, and its text
 * both marks the field and disables the send button. Sending posts the answer first and then, for
 * a birth date that is to be saved, updates the profile.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { DEFAULT_BIRTHDATE, DOB_DATE_FORMAT, MAX_BIRTHDATE, MIN_BIRTHDATE } from '#/utils/src/dates/birth-dates';
import { getDateFormat } from '#/utils/src/dates/date-format';
import { dayjs } from '#/utils/src/dates/dayjs';
import { explainOldestAge } from '#/utils/src/dates/explain-oldest-age';
import { parseDate } from '#/utils/src/dates/parse-date';
import { InputSubtypes, NetworkMessageTypes } from '#/wire/src/chat';
import type { InputData } from '#/wire/src/messages/input';
import { DateInput } from '#/zelkui/src/date-input/date-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { InputArea } from '../input-area';
import { SendButton } from '../text/keyboard-actions-bar';
import type { TypedAreaProps } from '../typed-area-props';
import { useTypedAnswer } from '../use-typed-answer';
import { birthOf } from './birth-of';

/** A day in the past, which is answered as "YYYY-MM-DD". */
export function FooterDate(props: TypedAreaProps) {
  const { data = {}, patientId, onAnswer } = props;
  const content = Container.getInstance(Ids.Content);
  const { text: value, type: setValue } = useTypedAnswer(props);
  const date = parseDate(value);
  // Taken once on mounting, so the picker's limit and findProblem compare with the same moment on
  // each render.
  const [today] = useState(() => new Date());
  const { isAdultBirthDate, isChildBirthDate } = data;
  const label =
    isAdultBirthDate || isChildBirthDate
      ? content.getString('onboarding.details.birth_date', '')
      : content.getString('chat.input.date', '');
  // A birth date is bounded by a fixed day, while any other day can't lie before the patient's own
  // birth. For a patient born in May, 1 April of that year is refused although the year is right.
  const earliest = isAdultBirthDate || isChildBirthDate ? MIN_BIRTHDATE : birthOf(patientId);
  // An empty field has no problem to report; the send button is then held back by the missing
  // date.
  const problem = date && findProblem(date, data, earliest, today);

  const send = () => {
    // The member reads the day in the format of their locale, while `value` keeps the wire format
    // whatever the locale is.
    const display = dayjs(date).format(getDateFormat(content.locale));
    onAnswer({
      type: NetworkMessageTypes.ANSWER,
      data: { value, display },
      contentful: { subtype: InputSubtypes.DATE },
    });
    // The profile gets the same text as the answer. The update isn't awaited, so the answer is
    // already handed over however it ends.
    if (data.sideEffect === 'saveBirthDate')
      Container.getInstance(Ids.UserManage).updateUser({ profile: { dob: value } });
  };

  return (
    <InputArea infoText={data.infoText}>
      <View style={styles.row}>
        <FormField
          label={label}
          hideIcon
          status={problem ? 'error' : undefined}
          statusText={problem}
          style={styles.field}
        >
          <DateInput
            testID="date_input_footer"
            accessibilityLabel={label}
            value={date}
            suggestedDate={isAdultBirthDate ? DEFAULT_BIRTHDATE : today}
            // Whoever is too old for an account chooses their date all the same, and reads who can help.
            minimumDate={isAdultBirthDate ? undefined : isChildBirthDate ? MAX_BIRTHDATE : earliest}
            maximumDate={isAdultBirthDate ? MAX_BIRTHDATE : today}
            onChange={(chosen) => setValue(chosen ? dayjs(chosen).format(DOB_DATE_FORMAT) : '')}
          />
        </FormField>
        <SendButton disabled={!date || problem !== undefined} onPress={send} />
      </View>
    </InputArea>
  );
}

/** Why the day can't be the answer. */
function findProblem(
  date: Date,
  { isAdultBirthDate, isChildBirthDate }: InputData,
  earliest: Date,
  today: Date,
): string | undefined {
  const content = Container.getInstance(Ids.Content);
  // This check comes first because a day to come is also later than MAX_BIRTHDATE, and an adult
  // would otherwise read the adults-only text for it.
  if (date > today) return content.getString('chat.input.date.future');
  // MAX_BIRTHDATE divides adults from children. A date equal to it passes here and fails the
  // child's check below, so no date satisfies both.
  if (isAdultBirthDate && date > MAX_BIRTHDATE) {
    return content.getString('onboarding.details.adults_only');
  }
  if (isChildBirthDate && date <= MAX_BIRTHDATE) {
    return content.getString('chat.input.date.children_only');
  }
  if (date >= earliest) return undefined;
  // A child's date before MIN_BIRTHDATE was already refused above as an adult's, so the second
  // text serves the questions about other days.
  return isAdultBirthDate ? explainOldestAge() : content.getString('chat.input.year.invalid');
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: Spacing.betweenFields },
  field: { flex: 1 },
});
