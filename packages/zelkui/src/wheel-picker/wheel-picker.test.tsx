import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { Themed } from '../test/themed';
import { WheelPicker } from './wheel-picker';

const states = [
  { value: 'CA', label: 'California' },
  { value: 'NY', label: 'New York' },
  { value: 'TX', label: 'Texas' },
];
const amounts = [1, 2, 3].map((value) => ({ value, label: String(value) }));
const units = ['Days', 'Weeks'].map((label) => ({ value: label.toLowerCase(), label }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function draw(props: ComponentProps<typeof WheelPicker>) {
  const approved = jest.fn();
  const view = render(<WheelPicker onItemApproved={approved} {...props} />, { wrapper: Themed });
  const spin = (row: number, place = 0) => {
    const wheel = screen.UNSAFE_getAllByType(ScrollView)[place];
    if (wheel) fireEvent.scroll(wheel, { nativeEvent: { contentOffset: { y: row * 32 } } });
  };
  return {
    spin,
    turn: (row: number) => {
      spin(row);
      act(() => jest.advanceTimersByTime(200));
    },
    change: (changed: Partial<typeof props>) =>
      view.rerender(<WheelPicker onItemApproved={approved} {...props} {...changed} />),
    approve: () => {
      fireEvent.press(screen.getByTestId('wheelpicker-submit'));
      return approved.mock.lastCall?.[0];
    },
  };
}

const shown = (wheel = 'first') => screen.getByTestId(`${wheel}_wheel_picker`).props['aria-valuetext'];

test('what is shown is what the button takes, also where the wanted value is missing', () => {
  const picker = draw({ firstWheelData: states, first: 'ZZ' });
  expect([shown(), picker.approve()]).toEqual(['California', { first: 'CA' }]);
  picker.turn(2);
  expect([shown(), picker.approve()]).toEqual(['Texas', { first: 'TX' }]);
  picker.change({ first: 'NY' });
  expect([shown(), picker.approve()]).toEqual(['New York', { first: 'NY' }]);
  picker.change({ first: 'NY', firstWheelData: states.slice(0, 1) });
  expect([shown(), picker.approve()]).toEqual(['California', { first: 'CA' }]);
});

test('the button takes what stands between the lines, also before the wheel has stopped', () => {
  const picker = draw({ firstWheelData: states });
  picker.spin(1);
  expect(picker.approve()).toEqual({ first: 'NY' });
});

test('two wheels that stop one after the other both keep their place', () => {
  const picker = draw({ firstWheelData: amounts, secondWheelData: units });
  picker.spin(2);
  picker.spin(1, 1);
  act(() => jest.advanceTimersByTime(200));
  expect(picker.approve()).toEqual({ first: 3, second: 'weeks' });
});

test('a unit of time is singular beside 1', () => {
  const picker = draw({ firstWheelData: amounts, secondWheelData: units, second: 'weeks' });
  expect(shown('second')).toBe('Week');
  picker.turn(1);
  expect(shown('second')).toBe('Weeks');
  expect(picker.approve()).toEqual({ first: 2, second: 'weeks' });
});
