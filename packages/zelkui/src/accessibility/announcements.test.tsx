import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Activity } from '../decorators/activity';
import { FailedState } from '../empty-state/failed-state';
import { FormField } from '../form-field/form-field';
import { Themed } from '../test/themed';
import { AlertText } from '../text/alert-text';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, draw: (text: string) => ReactElement]>([
  ['an error beside a control', (text) => <AlertText>{text}</AlertText>],
  ['a field’s error', (text) => <FormField label="Email" status="error" statusText={text} />],
  ['a failed load', (text) => <FailedState title={text} message="" onRetry={() => {}} />],
])('a phone’s screen reader says %s once, and again when it changes', (_, draw) => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReset();
  const { rerender } = render(draw(''), { wrapper: Themed });
  for (const text of ['No such address', 'No such address', 'Too long']) rerender(draw(text));
  expect(say.mock.calls.map(([text]) => text.trim()).filter(Boolean)).toEqual(['No such address', 'Too long']);
});

test('a wait is said once it lasts, and only then', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReset();
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  render(<Activity />, { wrapper: Themed }).unmount();
  pass(5000);
  expect(say).not.toHaveBeenCalled();
  render(<Activity />, { wrapper: Themed });
  pass(5000);
  expect(say.mock.calls).toEqual([['Loading…']]);
});
