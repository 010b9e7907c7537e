import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '#/testing/src/render';
import { TypedCardForm } from './typed-card-form';

test.each([
  ['Card number', '4242 4242 4242 4241', /isn’t a card number/],
  ['Expires (MM/YY)', '04/20', /can’t be in the past/],
  ['Security code', '12', /has three digits/],
  ['ZIP code', '021', /has five digits/],
])('%s "%s" is called wrong once it is left', async (label, text, problem) => {
  const onComplete = jest.fn();
  await renderScreen(<TypedCardForm onComplete={onComplete} />);
  const field = screen.getByLabelText(label);
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  expect(screen.queryByText(problem)).toBeNull();
  fireEvent(field, 'blur');
  expect(screen.getByText(problem)).toBeOnTheScreen();
  expect(onComplete).not.toHaveBeenCalledWith(true);
});
