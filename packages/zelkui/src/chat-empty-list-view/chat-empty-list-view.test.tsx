/*
 * Checks when the cover over an empty chat offers another try and when it goes away. Fake timers
 * step through its pauses, and the end of the animation is reported by hand, through the handler
 * that the view gave to it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Lottie } from '../lottie/lottie';
import { Themed } from '../test/themed';
import { ChatEmptyListView } from './chat-empty-list-view';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async act also lets settled promises and the state changes after them run before the test
 * goes on.
 */
const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
const endAnimation = () => act(() => screen.UNSAFE_getByType(Lottie).props.onAnimationFinish());

test('another try that fails too offers the next one', async () => {
  const retry = jest.fn(() => Promise.reject(new Error('No connection')));
  render(<ChatEmptyListView isEmptyChat failedToInitChat onRetryLoadChatPress={retry} />, { wrapper: Themed });
  expect(screen.queryByTestId('button.retry')).toBeNull();
  void endAnimation();
  await pass(500);

  for (const tries of [1, 2]) {
    fireEvent.press(screen.getByTestId('button.retry'));
    // No time needs to pass here, but the rejected promise must settle before the button returns
    // for the second round.
    await pass(0);
    expect(retry).toHaveBeenCalledTimes(tries);
  }
  expect(screen.getByTestId('button.goBack')).toBeTruthy();
});

test('no other try is offered while one is loading', async () => {
  render(<ChatEmptyListView isEmptyChat failedToInitChat />, { wrapper: Themed });
  void endAnimation();
  // The timer started by the failure is still running and fires below, yet the button stays away
  // because the failure is over.
  screen.rerender(<ChatEmptyListView isEmptyChat />);
  await pass(500);
  expect(screen.queryByTestId('button.retry')).toBeNull();
});

test('it is gone for good once the data is there', async () => {
  render(<ChatEmptyListView isEmptyChat />, { wrapper: Themed });
  screen.rerender(<ChatEmptyListView isEmptyChat={false} />);
  // The fade waits 500 ms and lasts 300, so the view is still there at 400 and gone at 900.
  await pass(400);
  expect(screen.UNSAFE_queryByType(Lottie)).not.toBeNull();
  await pass(500);
  expect(screen.UNSAFE_queryByType(Lottie)).toBeNull();
  screen.rerender(<ChatEmptyListView isEmptyChat />);
  expect(screen.UNSAFE_queryByType(Lottie)).toBeNull();
});
