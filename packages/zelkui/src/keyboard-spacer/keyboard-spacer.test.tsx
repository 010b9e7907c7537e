import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, View } from 'react-native';
import { KeyboardSpacer } from './keyboard-spacer';

const WINDOW_HEIGHT = 844;
const endCoordinates = { screenX: 0, screenY: WINDOW_HEIGHT - 300, width: 390, height: 300 };

const keyboard = (event: string) => act(() => DeviceEventEmitter.emit(event, { endCoordinates }));
const height = () => screen.root.props.style.height;

beforeEach(() => {
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => {
    if (typeof measured === 'function') measured(0, 0, 390, 0, 0, WINDOW_HEIGHT);
  });
});
afterEach(() => keyboard('keyboardDidHide'));

test.each([
  ['before the keyboard comes', [], ['keyboardWillShow'], 281],
  ['while the keyboard comes', ['keyboardWillShow'], ['keyboardDidShow'], 281],
  ['while the keyboard is up', ['keyboardDidShow'], [], 281],
  ['while the keyboard goes', ['keyboardDidShow', 'keyboardWillHide'], ['keyboardDidHide'], 0],
  ['after the keyboard has gone', ['keyboardDidShow', 'keyboardDidHide'], [], 0],
])('a spacer that is drawn %s follows it', (_, before, after, expected) => {
  for (const event of before) keyboard(event);
  render(<KeyboardSpacer topSpacing={-19} />);
  for (const event of after) keyboard(event);
  expect(height()).toBe(expected);
});
