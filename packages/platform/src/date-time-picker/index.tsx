import type { CSSProperties } from 'react';
import type { DateTimePickerProps } from './types';

export function DateTimePicker({
  value,
  mode,
  minimumDate,
  maximumDate,
  onChange,
  accessibilityLabel,
  testID,
}: DateTimePickerProps) {
  return (
    <input
      type={mode}
      aria-label={accessibilityLabel}
      data-testid={testID}
      style={style}
      value={toText(value, mode)}
      min={minimumDate && toText(minimumDate, mode)}
      max={maximumDate && toText(maximumDate, mode)}
      onChange={({ target }) => {
        // Empty while the person is still typing.
        if (target.value) onChange(toDate(target.value, mode, value));
      }}
    />
  );
}

type Mode = DateTimePickerProps['mode'];

/** "2026-03-05" or "09:07", in local time as the field shows it. */
function toText(date: Date, mode: Mode): string {
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()];
  const [year = '', month, day, hour, minute] = parts.map((part) => String(part).padStart(2, '0'));
  return mode === 'date' ? `${year.padStart(4, '0')}-${month}-${day}` : `${hour}:${minute}`;
}

/** The other half, time or day, stays as it was. */
function toDate(text: string, mode: Mode, before: Date): Date {
  const [first = 0, second = 0, day] = text.split(/[-:]/).map(Number);
  const date = new Date(before);
  if (mode === 'date') date.setFullYear(first, second - 1, day);
  else date.setHours(first, second);
  return date;
}

const style: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 48,
  padding: '0 16px',
  border: 0,
  background: 'none',
  font: '17px system-ui, sans-serif',
  color: '#16202c',
};
