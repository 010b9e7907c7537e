import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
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
