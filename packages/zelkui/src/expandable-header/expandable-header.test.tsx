import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { Themed } from '../test/themed';
import { ExpandableHeader } from './expandable-header';
import type { ExpandableHeaderProps } from './expandable-header-props';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const centre = () => screen.getByTestId('expandable.header.center.section');
const isExpanded = () => centre().props.accessibilityState.expanded;

function draw(props: Partial<ExpandableHeaderProps>) {
  const toggled = jest.fn();
  render(
    <ExpandableHeader
      renderLeftSection={() => null}
      title="Headache"
      didToggleExpandableSection={toggled}
      {...props}
    />,
    { wrapper: Themed },
  );
  return toggled;
}

test('the centre unfolds the panel, hardware back folds it and then reaches the screen', () => {
  const toggled = draw({ renderExpandableView: () => <Text>Since yesterday</Text> });
  expect(handleHardwareBack()).toBe(false);
  fireEvent.press(centre());
  fireEvent.press(centre());
  expect(isExpanded()).toBe(true);
  act(() => jest.advanceTimersByTime(200));

  let consumed = false;
  act(() => {
    consumed = handleHardwareBack();
  });
  act(() => jest.advanceTimersByTime(200));
  expect(consumed).toBe(true);
  expect(isExpanded()).toBe(false);
  expect(handleHardwareBack()).toBe(false);
  expect(toggled.mock.calls).toEqual([[false], [true]]);
});

test('without a panel it is a title bar', () => {
  const toggled = draw({});
  fireEvent.press(centre());
  act(() => jest.advanceTimersByTime(200));
  expect(isExpanded()).toBe(false);
  expect(toggled).not.toHaveBeenCalled();
});
