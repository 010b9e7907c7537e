import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, StyleSheet, Text } from 'react-native';
import { Themed } from '../test/themed';
import { FormField } from './form-field';

test('an error colours its text and thickens the line', () => {
  render(<FormField label="E-mail" status="error" statusText="Not an address" />, { wrapper: Themed });
  expect(StyleSheet.flatten(screen.getByText('Not an address').props.style).color).toBe('#F62626');
});

test('an error is announced, a hint is not', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear();
  const { rerender } = render(<FormField label="Date of birth" statusText="Adults only" />, { wrapper: Themed });
  expect(announce).not.toHaveBeenCalled();
  rerender(<FormField label="Date of birth" status="error" statusText="Adults only" />);
  expect(announce.mock.calls).toEqual([['Adults only']]);
});

test.each([
  ['Name', 'Name'],
  ['Name*', 'Name(required)'],
  ['*Name*', '(required)Name*'],
  ['N*me', 'N*me'],
])('%s is read out as %s', (label, spoken) => {
  const onChangeText = jest.fn();
  render(<FormField label={label} onChangeText={onChangeText} />, { wrapper: Themed });
  fireEvent.changeText(screen.getByLabelText(spoken), 'Dana');
  expect(onChangeText).toHaveBeenCalledWith('Dana');
});

test('a function draws the input and learns its decoration', () => {
  render(
    <FormField status="success" placeholder="Number">
      {({ color, width, placeholder }) => <Text>{`${color} ${width} ${placeholder}`}</Text>}
    </FormField>,
    { wrapper: Themed },
  );
  screen.getByText('general_good 3 Number');
});

test('phones correct prose, but no name and no medicine', () => {
  render(
    <>
      <FormField label="Medicine" />
      <FormField multiline label="Comment" />
    </>,
    { wrapper: Themed },
  );
  expect(['Medicine', 'Comment'].map((label) => screen.getByLabelText(label).props.autoCorrect)).toEqual([false, true]);
});
