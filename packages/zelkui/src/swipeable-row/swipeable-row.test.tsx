import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { Themed } from '../test/themed';
import { SwipeableRow, type SwipeProps } from './swipeable-row';

const onPress = jest.fn();
const onSwipe = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

afterEach(() => jest.useRealTimers());

function draw(side: 'left' | 'right' = 'right') {
  const action = { component: <Text>Delete</Text>, onPress };
  const row = (state: SwipeProps) => (
    <SwipeableRow {...{ side, onSwipe, index: 2, ...state }} isSwipeable rightButtons={action}>
      <Text>Rash</Text>
    </SwipeableRow>
  );
  const { rerender } = render(row({ isOpen: false }), { wrapper: Themed });
  return (state: SwipeProps) => rerender(row(state));
}

/** A closed row tells `onSwipe` when it opens, an open one doesn't. */
async function drag(translationX: number, velocityX = 0): Promise<void> {
  const { handlers } = screen.UNSAFE_getByType(GestureDetector).props.gesture;
  await act(async () => {
    handlers.onBegin({});
    handlers.onUpdate({ translationX });
    handlers.onEnd({ translationX, velocityX });
  });
}

test.each([
  ['right', -70, 0, true],
  ['right', -30, 0, false],
  ['right', -30, -400, true],
  ['right', -70, 900, false],
  ['right', 70, 0, false],
  ['left', 70, 0, true],
  ['left', -70, 0, false],
] as const)('with its action on the %s, a row dragged by %i at %i points a second opens: %s', async (...drawn) => {
  const [side, distance, velocity, opens] = drawn;
  draw(side);
  await drag(distance, velocity);
  expect(onSwipe.mock.calls).toEqual(opens ? [[2]] : []);
});

test('a row closes when another opens, but not by opening', async () => {
  const redraw = draw();
  await drag(-80);
  await drag(-80);
  expect(onSwipe).toHaveBeenCalledTimes(1);
  redraw({ isOpen: true });
  await drag(-80);
  expect(onSwipe).toHaveBeenCalledTimes(1);
  redraw({ isOpen: false });
  await drag(-80);
  expect(onSwipe).toHaveBeenCalledTimes(2);
});

test('the action can be pressed once the row has come to rest, and closes it', async () => {
  draw();
  expect(screen.queryByText('Delete')).toBeNull();
  await act(async () => jest.advanceTimersByTime(1500));
  await drag(-80);
  await act(async () => fireEvent.press(screen.getByText('Delete')));
  expect(onPress).toHaveBeenCalledTimes(1);
  await drag(-80);
  expect(onSwipe).toHaveBeenCalledTimes(2);
});
