import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Themed } from '../test/themed';
import { ProgressBar } from './progress-bar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const bar = () => screen.getByRole('progressbar');
const fillWidth = () => {
  const fill = [screen.toJSON()].flat()[0]?.children?.[0];
  return typeof fill === 'object' ? Math.round(StyleSheet.flatten(fill.props.style).width) : undefined;
};
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test.each([
  [false, 0],
  [true, 225],
])('the bar grows, and on a step back with persistStatusOnUndo %s starts from %d', (persists, start) => {
  const draw = (progress: number) => <ProgressBar progress={progress} persistStatusOnUndo={persists} />;
  render(draw(0.5), { wrapper: Themed });
  fireEvent(bar(), 'layout', { nativeEvent: { layout: { width: 300 } } });
  expect(fillWidth()).toBe(150);
  screen.rerender(draw(0.75));
  wait(1600);
  expect(fillWidth()).toBe(225);
  screen.rerender(draw(0.5));
  expect(fillWidth()).toBe(start);
  wait(1600);
  expect(fillWidth()).toBe(150);
});

test('half percents are read out rounded up', () => {
  render(<ProgressBar progress={0.125} />, { wrapper: Themed });
  screen.getByLabelText('Progress: 13% completed');
});
