import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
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
