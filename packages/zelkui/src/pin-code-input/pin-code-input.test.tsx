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

test('a wrong code makes room for the right one', () => {
  const onFulfill = jest.fn();
  const draw = (invalidCode: boolean) => (
    <PinCodeInput numOfDigits={6} onFulfill={onFulfill} invalidCode={invalidCode} invalidCodeDisplayText="Wrong" />
  );
  render(draw(false), { wrapper: Themed });
  const field = () => screen.getByTestId('code_input_field');
  fireEvent.changeText(field(), '999999');
  screen.rerender(draw(true));
  expect([field().props.value, screen.queryByText('Wrong') !== null]).toEqual(['', true]);
  fireEvent.changeText(field(), '123456');
  expect(onFulfill).toHaveBeenLastCalledWith('123456');
});

test('a code may be pasted as it was written', () => {
  const onFulfill = jest.fn();
  render(<PinCodeInput numOfDigits={6} onFulfill={onFulfill} />, { wrapper: Themed });
  fireEvent.changeText(screen.getByTestId('code_input_field'), '123 456');
  expect(onFulfill).toHaveBeenCalledWith('123456');
});
