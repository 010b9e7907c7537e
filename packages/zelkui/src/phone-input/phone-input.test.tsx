import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Themed } from '../test/themed';
import { PhoneInput } from './phone-input';

test('the number is reported with the dialling code of the country that is chosen', () => {
  const onValueChange = jest.fn();
  const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <PhoneInput
        country={{ callingCode: '+1', cca2: 'US' }}
        enableFormatting
        onValueChange={onValueChange}
        testID="phone"
      />
    </SafeAreaProvider>,
    { wrapper: Themed },
  );
  fireEvent.changeText(screen.getByTestId('phone'), '2025550123');
  expect(onValueChange).toHaveBeenLastCalledWith('+12025550123', '+1', true);
  screen.getByDisplayValue('(202) 555-0123');

  for (const next of ['', '2025550123']) {
    fireEvent.changeText(screen.getByTestId('phone'), '+34 612 34 56 78');
    expect(onValueChange).toHaveBeenLastCalledWith('+34612345678', '+34', true);
    fireEvent.changeText(screen.getByTestId('phone'), next);
    expect(onValueChange).toHaveBeenLastCalledWith(next && `+1${next}`, '+1', next !== '');
  }

  // Its first ten digits would be an American number.
  fireEvent.changeText(screen.getByTestId('phone'), '');
  for (const digit of '+5493435551234') {
    const field = screen.getByTestId('phone');
    fireEvent.changeText(field, field.props.value + digit);
  }
  expect(onValueChange).toHaveBeenLastCalledWith('+5493435551234', '+54', true);
  for (const typed of ['2', '2025550123']) fireEvent.changeText(screen.getByTestId('phone'), typed);
  expect(onValueChange).toHaveBeenLastCalledWith('+12025550123', '+1', true);

  fireEvent.press(screen.getByRole('button', { name: 'United States +1' }));
  fireEvent.changeText(screen.getByLabelText('Search countries'), 'isra');
  fireEvent.press(screen.getByText('Israel'));
  expect(onValueChange).toHaveBeenLastCalledWith('+9722025550123', '+972', false);
});
