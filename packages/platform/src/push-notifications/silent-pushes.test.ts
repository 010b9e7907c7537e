import { setBackgroundMessageHandler } from '@react-native-firebase/messaging';
import { AppState, Platform } from 'react-native';
import { hearSilentPushes } from './silent-pushes';

jest.mock('react-native', () => ({ Platform: { OS: '' }, AppState: { currentState: '' } }));
jest.mock('expo-notifications', () => ({ registerTaskAsync: async () => null }));
jest.mock('@react-native-firebase/app', () => ({ getApps: () => ['the app'] }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => 'messaging',
  setBackgroundMessageHandler: jest.fn(),
}));
jest.mock('expo-task-manager', () => ({
  defineTask: (_: string, task: typeof receive) => {
    receive = task;
  },
}));

let receive: (event: { data: object }) => Promise<void>;

const data = { type: 'check_new_messages', dataString: null };
const silent = { notification: null, data };
const heard = (foreground: boolean, more = {}) => ({
  data: { type: 'check_new_messages', ...more },
  userInteraction: false,
  foreground,
});

test.each([
  ['android', 'background', { ...silent, messageId: '7' }, heard(false, { 'gcm.message_id': '7' })],
  ['android', 'active', { ...silent, messageId: '7' }, undefined],
  ['ios', 'background', { ...silent, aps: { 'content-available': 1 } }, heard(false)],
  ['ios', 'active', { ...silent, aps: { 'content-available': 1 } }, heard(true)],
  ['ios', 'background', { data, notification: { body: 'Shown by the system' } }, undefined],
  ['android', 'background', { actionIdentifier: 'tapped', notification: {} }, undefined],
] as const)(
  'on %s, with the app %s, only a push that nobody else hears is told',
  async (OS, currentState, push, told) => {
    Object.assign(Platform, { OS });
    Object.assign(AppState, { currentState });
    const listener = jest.fn();
    hearSilentPushes(listener);
    await receive({ data: push });
    expect(listener.mock.calls).toEqual(told ? [[told]] : []);
  },
);

test('on an iPhone, Google’s client lets the phone sleep after each push', async () => {
  Object.assign(Platform, { OS: 'ios' });
  hearSilentPushes(async () => {});
  await receive({ data: silent });
  await new Promise(setImmediate);
  expect(setBackgroundMessageHandler).toHaveBeenLastCalledWith('messaging', expect.any(Function));
});
