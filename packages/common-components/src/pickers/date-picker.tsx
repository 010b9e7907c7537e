import { useState } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { dayjs } from '#/utils/src/dates/dayjs';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import type { WheelData, WheelPickerState } from '#/zelkui/src/wheel-picker/wheel-selection';
import type { PickerProps } from './supported-pickers';

export interface PickedDate {
  /** From 0. */
  month: number;
  day: number;
  year: number;
}

export interface DatePickerParams {
  /** Where the wheels start; on today without it. */
  date?: PickedDate;
}

interface DateWheelsProps extends DatePickerParams, PickerProps {
  onItemApproved?: (date: PickedDate) => void;
}

const YEARS_BACK = 110;
const YEARS_AHEAD = 5;

function DateWheels({ date: chosen, onItemApproved, closeDrawer }: DateWheelsProps) {
  const [today] = useState(() => new Date());
  const [date, setDate] = useState(
    chosen ?? { month: today.getMonth(), day: today.getDate(), year: today.getFullYear() },
  );
  const turn = (wheels: WheelPickerState) => setDate((former) => turned(former, wheels));
  return (
    <WheelPicker
      firstWheelData={rows(0, 11, (month) => dayjs(new Date(2000, month)).format('MMM'))}
      secondWheelData={rows(1, daysIn(date.year, date.month))}
      thirdWheelData={rows(today.getFullYear() - YEARS_BACK, today.getFullYear() + YEARS_AHEAD)}
      first={date.month}
      second={date.day}
      third={date.year}
      onFirstItemSelected={(first) => turn({ first })}
      onSecondItemSelected={(second) => turn({ second })}
      onThirdItemSelected={(third) => turn({ third })}
      onItemApproved={(wheels) => {
        onItemApproved?.(turned(date, wheels));
        closeDrawer();
      }}
    />
  );
}

/** A day on three wheels. */
export const DatePicker = mapNavigationToProps(Routes.PickerScreen, ['date', 'onItemApproved'])(DateWheels);

/** A day that the new month lacks becomes its last. */
function turned(date: PickedDate, { first = date.month, second = date.day, third = date.year }: WheelPickerState) {
  const [month, year] = [Number(first), Number(third)];
  return { month, day: Math.min(Number(second), daysIn(year, month)), year };
}

function daysIn(year: number, month: number): number {
  return new Date(year, month + 1, 0).getDate();
}

function rows(from: number, to: number, label: (value: number) => string = String): WheelData {
  return Array.from({ length: to - from + 1 }, (_, step) => ({ value: from + step, label: label(from + step) }));
}
