import { render, screen } from '@testing-library/react-native';
import { Activity } from 'react';
import { Text } from 'react-native';
import { fakeAppCode } from '#/platform/src/app-code/fake';
import { GoneError } from '#/platform/src/app-code/gone-error';
import { fakeCrashReporter } from '#/platform/src/crash-reporter/fake';
import { press, renderScreen } from '#/testing/src/render';
import { LazyLoadScreenProxy } from './lazy-load-screen-proxy';

const Visit = ({ id }: { id: string }) => <Text>{`Visit ${id}`}</Text>;

test('a screen is loaded once, and again only after a failure', async () => {
  const loader = jest.fn(async () => ({ default: Visit }));
  loader.mockRejectedValueOnce(new Error('offline'));
  const Screen = LazyLoadScreenProxy(loader);
  expect(loader).not.toHaveBeenCalled();

  jest.spyOn(console, 'error').mockImplementation(() => {});
  await renderScreen(<Screen id="7" />);
  await press(await screen.findByText('Try again'));
  await screen.findByText('Visit 7');
  render(<Screen id="8" />);
  screen.getByText('Visit 8');
  expect(loader).toHaveBeenCalledTimes(2);
});

test('a screen that only a new release has offers to open that', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const Screen = LazyLoadScreenProxy<{ id: string }>(() => Promise.reject(new GoneError()));
  await renderScreen(<Screen id="7" />);
  await press(await screen.findByText('Reload'));
  expect(fakeAppCode.reloads).toBe(1);
});

test('a screen that was loaded ahead is shown, also when it came while its place was being drawn', async () => {
  const Screen = LazyLoadScreenProxy(async () => ({ default: Visit }));
  // React draws what is hidden, and runs its effects once it is shown.
  const place = (mode: 'hidden' | 'visible') => (
    <Activity mode={mode}>
      <Screen id="7" />
    </Activity>
  );
  const { rerender } = render(place('hidden'));
  await Screen.preload();
  rerender(place('visible'));
  screen.getByText('Visit 7');
});

test('a screen that can’t be drawn says so, and can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let record: { title: string } | null = null;
  const Screen = LazyLoadScreenProxy(async () => ({ default: () => <Text>{record!.title}</Text> }));
  await renderScreen(<Screen />);
  const again = await screen.findByText('Try again');
  expect(fakeCrashReporter.reports).toMatchObject([{ error: expect.any(TypeError) }]);
  record = { title: 'Your visit' };
  await press(again);
  screen.getByText('Your visit');
});
