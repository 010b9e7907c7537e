import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { fieldsOf } from '#/utils/src/fields-of';
import { PickerType, type ProfileQuestion } from '#/wire/src/profile';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import type { WheelData } from '#/zelkui/src/wheel-picker/wheel-selection';
import type { PickerProps } from './supported-pickers';

/** What the picker screen is given to answer a question of the health profile. */
export interface AnswerPickerParams {
  question?: Pick<
    ProfileQuestion,
    'editType' | 'min' | 'max' | 'symbol' | 'parentFactor' | 'parentSymbol' | 'defaultValue'
  >;
  value?: unknown;
  onValueChange?: (value: unknown) => void;
}

const FIRST_YEAR = 1900;

/** A whole number or a year within the question's bounds. */
function NumberWheel({ question, value, onValueChange, closeDrawer }: AnswerPickerParams & PickerProps) {
  const isYear = question?.editType !== PickerType.NUMBER_PICKER;
  const { min = isYear ? FIRST_YEAR : 0, max = isYear ? new Date().getFullYear() : 100 } = question ?? {};
  const { year } = fieldsOf(value);
  const present = Number(year ?? value ?? question?.defaultValue ?? (isYear ? max : min));
  return (
    <WheelPicker
      firstWheelData={wheel(min, max, question?.symbol)}
      first={within(min, max, present)}
      onItemApproved={({ first }) => {
        if (!isShownAs(year, Number(first))) onValueChange?.(Number(first));
        closeDrawer();
      }}
    />
  );
}

/** An amount in the question's unit; with a larger unit above it, as feet above inches, on two wheels. */
function UnitWheels({ question, value, onValueChange, closeDrawer }: AnswerPickerParams & PickerProps) {
  const { min = 0, max = 1000, symbol, parentFactor, parentSymbol, defaultValue } = question ?? {};
  const { value: amount = min, unit } = { ...fieldsOf(defaultValue), ...fieldsOf(value) };
  const present = within(min, max, Number(amount));
  const approve = (chosen: number) => {
    if (!isShownAs(fieldsOf(value).value, chosen)) onValueChange?.({ value: within(min, max, chosen), unit });
    closeDrawer();
  };
  if (!parentFactor) {
    return (
      <WheelPicker
        firstWheelData={wheel(min, max, symbol)}
        first={present}
        onItemApproved={({ first }) => approve(Number(first))}
      />
    );
  }
  return (
    <WheelPicker
      firstWheelData={wheel(Math.floor(min / parentFactor), Math.floor(max / parentFactor), parentSymbol)}
      secondWheelData={wheel(0, parentFactor - 1, symbol)}
      first={Math.floor(present / parentFactor)}
      second={present % parentFactor}
      onItemApproved={({ first, second }) => approve(Number(first) * parentFactor + Number(second))}
    />
  );
}

const withAnswer = mapNavigationToProps(Routes.PickerScreen, ['question', 'value', 'onValueChange']);

export const NumberInputPicker = withAnswer(NumberWheel);

export const PickerUnitInput = withAnswer(UnitWheels);

function wheel(from: number, to: number, symbol: string | undefined): WheelData {
  return Array.from({ length: Math.max(1, to - from + 1) }, (_, step) => ({
    value: from + step,
    label: symbol ? `${from + step} ${symbol}` : String(from + step),
  }));
}

/** Whoever only looks keeps their answer: a wheel has no fractions, and only the year of a date. */
function isShownAs(answer: unknown, chosen: number): boolean {
  return typeof answer === 'number' && Math.round(answer) === chosen;
}

function within(min: number, max: number, amount: number): number {
  return Math.min(max, Math.max(min, Math.round(amount) || min));
}
