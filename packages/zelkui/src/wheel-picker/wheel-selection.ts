export type WheelValue = number | string;

/** The items of one wheel. */
export type WheelData = { value: WheelValue; label: string }[];

/** What each wheel stands on; absent for a wheel that is not shown. */
export interface WheelPickerState {
  first?: WheelValue;
  second?: WheelValue;
  third?: WheelValue;
}

/**
 * Where a wheel stands for a wanted value: its first item when it has no such value, so that what is shown is also what
 * is reported. A number and its text are the same value.
 */
export function positionOf(items: WheelData, wanted: WheelValue | undefined): number {
  return Math.max(
    items.findIndex(({ value }) => String(value) === String(wanted)),
    0,
  );
}

const plurals = ['Hours', 'Days', 'Weeks', 'Months', 'Years'];

/** Beside the number 1 a unit of time is singular. */
export function unitLabel(label: string, amount: WheelValue | undefined): string {
  return Number(amount) === 1 && plurals.includes(label) ? label.slice(0, -1) : label;
}
