import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { CancelledError } from '#/utils/src/async/cancelled-error';
import { Themed } from '../test/themed';
import { ZelkButton } from '../zelk-button/zelk-button';

afterEach(() => fakeAlerts.reset());

test.each([
  ['a press whose work fails says so', new Error('Network Error'), ['Something went wrong...']],
  ['but not to whoever has left meanwhile', new CancelledError(), []],
])('%s', async (_, error, titles) => {
  render(<ZelkButton title="Go on" onPress={() => Promise.reject(error)} />, { wrapper: Themed });
  await act(async () => fireEvent.press(screen.getByText('Go on')));
  expect(fakeAlerts.open.map(({ title }) => title)).toEqual(titles);
});
