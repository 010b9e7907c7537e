import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { EnumController, type OptionRecord } from './enum-controller';

const data = [{ id: 1 }, { id: 2 }, { id: 3 }];
const draw = (options: OptionRecord<{ id: number }>[]) =>
  options.map(({ item, isSelected, onToggle }) => (
    <Text key={item.id} onPress={onToggle}>
      {`${item.id} ${isSelected ? 'on' : 'off'}`}
    </Text>
  ));

test('of several choices, each tap adds an option or takes it away, whatever copy of it is selected', () => {
  const onChange = jest.fn();
  render(
    <EnumController data={data} selected={[{ id: 2 }, { id: 2 }]} onSelectionChange={onChange}>
      {draw}
    </EnumController>,
  );
  fireEvent.press(screen.getByText('2 on'));
  fireEvent.press(screen.getByText('3 off'));
  expect(onChange.mock.calls).toEqual([[[]], [[{ id: 2 }, { id: 2 }, { id: 3 }]]]);
});

test('a single choice moves but is never taken away', () => {
  const onChange = jest.fn();
  render(
    <EnumController data={data} identity={({ id }) => id} isSingleChoice selected={2} onSelectionChange={onChange}>
      {draw}
    </EnumController>,
  );
  fireEvent.press(screen.getByText('2 on'));
  fireEvent.press(screen.getByText('1 off'));
  expect(onChange.mock.calls).toEqual([[2], [1]]);
});
