import { act, render, screen } from '@testing-library/react-native';
import { Activity } from 'react';
import { Text } from 'react-native';
import { press, renderScreen } from '#/testing/src/render';
import { LazyLoadScreenProxy } from './lazy-load-screen-proxy';

const Visit = ({ id }: { id: string }) => <Text>{`Visit ${id}`}</Text>;

test('a screen is loaded once, and again only after a failure', async () => {
  const loader = jest.fn(async () => ({ default: Visit }));
  loader.mockRejectedValueOnce(new Error('offline'));
  const Screen = LazyLoadScreenProxy(loader);
  expect(loader).not.toHaveBeenCalled();

  render(<Screen id="7" />);
  await act(async () => {});
  expect(screen.toJSON()).toBeNull();

  render(<Screen id="7" />);
  await screen.findByText('Visit 7');
  render(<Screen id="8" />);
  screen.getByText('Visit 8');
  expect(loader).toHaveBeenCalledTimes(2);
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
  record = { title: 'Your visit' };
  await press(again);
  screen.getByText('Your visit');
});
