import { fireEvent, render, screen } from '@testing-library/react-native';
import { Themed } from '../test/themed';
import { PinCodeInput } from './pin-code-input';

test.each(['code_input_field', 'code'])('%s reports each change, and the code once it is whole', (field) => {
  const calls: string[] = [];
  render(
    <PinCodeInput
      numOfDigits={6}
      onChangeText={(text) => calls.push(`changed ${text}`)}
      onFulfill={(code) => calls.push(`whole ${code}`)}
      testID="code"
      toRenderFakeInput
    />,
    { wrapper: Themed },
  );
  fireEvent.changeText(screen.getByTestId(field), '12345');
  fireEvent.changeText(screen.getByTestId(field), '123456');
  fireEvent.changeText(screen.getByTestId(field), '');
  expect(calls).toEqual(['changed 12345', 'changed 123456', 'whole 123456', 'changed ']);
});

test.each([
  ['the next digit', '9999991', '1'],
  ['a digit before them', '1999999', '1'],
  ['a pasted code', '999999123 456', '123456'],
])('full cells take nothing more, and those of a wrong code begin anew with %s', (_, typed, code) => {
  const onChangeText = jest.fn();
  const draw = (invalidCode: boolean) => (
    <PinCodeInput numOfDigits={6} {...{ onChangeText, invalidCode }} invalidCodeDisplayText="Wrong" />
  );
  render(draw(false), { wrapper: Themed });
  const field = () => screen.getByTestId('code_input_field');
  fireEvent.changeText(field(), '999999');
  fireEvent.changeText(field(), typed);
  screen.rerender(draw(true));
  expect([field().props.value, screen.queryByText('Wrong') !== null]).toEqual(['999999', true]);
  fireEvent.changeText(field(), typed);
  expect(onChangeText.mock.calls).toEqual([['999999'], [code]]);
});

test('a code may be pasted as it was written', () => {
  const onFulfill = jest.fn();
  render(<PinCodeInput numOfDigits={6} onFulfill={onFulfill} />, { wrapper: Themed });
  fireEvent.changeText(screen.getByTestId('code_input_field'), '123 456');
  expect(onFulfill).toHaveBeenCalledWith('123456');
});
