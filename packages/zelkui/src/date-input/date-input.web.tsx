import { useContext } from 'react';
import { useTheme } from 'styled-components/native';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { Color } from '../color';
import { FieldLook } from '../form-field/field-look';
import { colorFromTheme } from '../style/color-from-theme';
import { fontForReader } from '../style/font-for-reader';
import { rawTypoFromTheme } from '../style/raw-typo-from-theme';
import { Typography } from '../typography';
import type { DateInputProps } from './date-input-props';

/** A browser's date input is the field and its picker in one. */
export function DateInput({ value, onChange, accessibilityLabel, minimumDate, maximumDate, testID }: DateInputProps) {
  const theme = useTheme();
  const { isOutlined } = useContext(FieldLook);
  const { fontFamily, fontSize } = fontForReader(rawTypoFromTheme(theme, Typography.SystemRegular).raw);
  return (
    <input
      type="date"
      aria-label={accessibilityLabel}
      data-testid={testID}
      // A half-typed date has no value, so a controlled input would wipe it.
      defaultValue={toText(value)}
      min={toText(minimumDate)}
      max={toText(maximumDate)}
      onChange={({ target }) => onChange(toDate(target.value))}
      style={{
        boxSizing: 'border-box',
        width: '100%',
        minHeight: 44,
        padding: isOutlined ? '0 12px 0 0' : 0,
        border: 0,
        borderBottom: isOutlined ? 0 : `1px solid ${colorFromTheme(theme, Color.Gray40)}`,
        background: 'none',
        fontFamily,
        fontSize,
        color: colorFromTheme(theme, value ? Color.TextGeneral : Color.GeneralPlaceholder),
      }}
    />
  );
}

/** While a year is being typed, the input already gives dates in the years 1, 19 and 199. */
const toDate = (text: string) => (text.startsWith('0') ? undefined : parseDate(text));

const toText = (date: Date | undefined) => date && dayjs(date).format('YYYY-MM-DD');
