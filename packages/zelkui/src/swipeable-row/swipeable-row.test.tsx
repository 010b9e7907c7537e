import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { Themed } from '../test/themed';
import { VisitIntakeListItem } from '../visit-intake-list-item/visit-intake-list-item';

test('the action behind a row can be pressed', async () => {
  const onPress = jest.fn();
  render(<VisitIntakeListItem title="Rash" isSwipeable rightButtons={{ component: <Text>Delete</Text>, onPress }} />, {
    wrapper: Themed,
  });
  await act(async () => fireEvent.press(screen.getByText('Delete')));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a row closes when another opens, and one that was never open is left in peace', () => {
  const onSwipe = jest.fn();
  const remove = { component: <Text>Delete</Text>, onPress: () => {} };
  const row = (title: string, isOpen: boolean) => (
    <VisitIntakeListItem {...{ title, isOpen, onSwipe }} isSwipeable rightButtons={remove} index={2} />
  );
  render(row('Rash', false), { wrapper: Themed });
  const control = screen.UNSAFE_getByType(ReanimatedSwipeable).props;
  const close = jest.fn();
  Object.defineProperty(control.ref, 'current', { get: () => ({ close }), set: () => {} });

  screen.rerender(row('Itching', false));
  void act(() => control.onSwipeableWillOpen());
  expect(onSwipe).toHaveBeenCalledWith(2);
  screen.rerender(row('Itching', true));
  expect(close).not.toHaveBeenCalled();
  screen.rerender(row('Itching', false));
  expect(close).toHaveBeenCalledTimes(1);
});
