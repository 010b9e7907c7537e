/*
 * Renders the toast under fake timers with a mock analytics provider, then checks which screen
 * names reach that provider and when the dismiss callback fires. The provider is registered before
 * rendering because the toast reports in its mount effect.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Container } from '#/services/src/container';
import type { Analytics } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { Themed } from '../test/themed';
import { ZelkToast } from './zelk-toast';

test.each([
  ['its own screen', { error: 'visit_error' }, ['visit_error']],
  ['none where the variant has no screen', { success: 'visit_saved' }, []],
  ['the common one', undefined, ['zelk_toast']],
])('a toast reports %s and is gone after two seconds', (_, analyticsScreenName, reported) => {
  jest.useFakeTimers();
  const trackScreenView = jest.fn();
  const analytics: Analytics = Object.assign(Object.create(null), { trackScreenView });
  Container.registerProvider(Ids.Analytics, () => analytics);
  const gone = jest.fn();
  render(
    <ZelkToast message="Not cancelled" variant="error" analyticsScreenName={analyticsScreenName} onDismiss={gone} />,
    { wrapper: Themed },
  );
  expect(screen.getByText('Not cancelled')).toBeTruthy();
  // One millisecond short of the toast's 2000, so that this step and the next pin the moment of
  // dismissal from both sides.
  act(() => jest.advanceTimersByTime(1999));
  expect(gone).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  expect(gone).toHaveBeenCalledTimes(1);
  // Flattening turns [['visit_error']] into ['visit_error'] and no calls into [], so a second
  // report would fail the comparison too.
  expect(trackScreenView.mock.calls.flat()).toEqual(reported);
  jest.useRealTimers();
});
