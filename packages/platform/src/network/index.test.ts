import { addNetworkStateListener } from 'expo-network';
import { network } from './index';

jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn(), NetworkStateType: {} }));

test('a connection returns when there was none, or another one: the phone also tells of a weaker signal', () => {
  const [changed, returned] = [jest.fn(), jest.fn()];
  network.addListener(changed);
  const returns = network.addReturnListener(returned);
  const [tell] = jest.mocked(addNetworkStateListener).mock.calls[0] ?? [];
  const tellOf = (...types: string[]) => {
    for (const type of types) tell?.(Object.assign(Object.create(null), { type, isConnected: type !== 'NONE' }));
    return returned.mock.calls.length;
  };
  expect(tellOf('WIFI', 'WIFI', 'WIFI')).toBe(1);
  expect(tellOf('CELLULAR')).toBe(2);
  expect(tellOf('NONE', 'NONE')).toBe(2);
  expect(tellOf('CELLULAR')).toBe(3);
  expect(changed.mock.calls.flat()).toEqual([true, true, true, true, false, false, true]);
  returns.remove();
  expect(tellOf('WIFI')).toBe(3);
});
