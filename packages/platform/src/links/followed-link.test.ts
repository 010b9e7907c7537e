import { Linking } from 'react-native';
import { fakeKeyValueStore } from '../key-value-store/fake';
import { getNewLink, noteFollowedLink } from './followed-link';

jest.mock('react-native', () => ({ Linking: { getInitialURL: jest.fn() } }));

const openWith = (url: string) => jest.mocked(Linking.getInitialURL).mockResolvedValue(url);

test('the link that opened the app is not followed again as the app loads anew, but as it opens the app again', async () => {
  const link = 'https://app.zelk.invalid/login?code=1';
  openWith(link);
  expect(await getNewLink()).toBe(link);
  await noteFollowedLink();
  expect(await getNewLink()).toBeNull();
  expect(await getNewLink()).toBe(link);

  await noteFollowedLink();
  openWith('https://app.zelk.invalid/chats');
  expect(await getNewLink()).toBe('https://app.zelk.invalid/chats');
  expect(fakeKeyValueStore.items.size).toBe(0);
});
