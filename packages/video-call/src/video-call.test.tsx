import { screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { FakeCall, fakeVideo } from '#/platform/src/video/fake';
import type { CallMember } from '#/platform/src/video/types';
import { logIn, logOut, trackedEvents } from '#/testing/src/app';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { CallList } from './call-list';
import { globalStreamCall, globalStreamReady, setCallInstance } from './call-state';
import { useOpenCalls } from './use-calls';
import { videoConnection } from './video-connection';

const MEMBERS: CallMember[] = [
  { user_id: 'ana', role: 'user', user: { id: 'ana', name: 'Ana' } },
  { user_id: 'nina', role: 'doctor', user: { id: 'nina', name: 'Dr. Patel' } },
];
const tap = async (text: string | RegExp) => press(await screen.findByText(text));
const events = (part: string) => trackedEvents().filter(({ event }) => event.includes(part));

let mounts = 0;
function App() {
  useEffect(() => {
    mounts += 1;
  }, []);
  return (
    <>
      <Text>The app</Text>
      <CallList calls={useOpenCalls()} patientOf={() => undefined} />
    </>
  );
}

/** The service has one open call with Ana. */
async function isCalled(): Promise<FakeCall> {
  const call = new FakeCall('visit', MEMBERS);
  fakeVideo.calls = [call];
  fakeFeatureFlagClient.flags['enable-getstream'] = true;
  await logIn('ana');
  await renderScreen(<App />);
  await settle(() => videoConnection.setIsEnabled(true));
  await screen.findByText('Join your visit');
  return call;
}

const devices = ({ state }: FakeCall) => [state.value.isCameraOn, state.value.isMicrophoneOn];

test('the video client arrives without disturbing the app, and a call is joined, made small, left and joined again', async () => {
  mounts = 0;
  const call = await isCalled();
  await tap('Join your visit');
  await screen.findByText('Set up your call before joining');
  expect(devices(call)).toEqual([true, true]);
  await tap('Join');
  await press(await screen.findByLabelText('Mute'));
  expect(devices(call)).toEqual([true, false]);
  const isAppRead = () => !!screen.queryByText('The app', { includeHiddenElements: false });
  expect(isAppRead()).toBe(false);

  await tap('Minimize');
  expect([isAppRead(), call.leaves]).toEqual([true, 0]);
  await tap('Your video call is in progress');
  await press(screen.getByLabelText('Hang up'));
  expect([call.leaves, devices(call), globalStreamCall.value]).toEqual([1, [false, false], null]);
  expect(mounts).toBe(1);
  expect(events('Video').map(({ event }) => event)).toEqual(
    expect.arrayContaining(['Video Call Joined', 'Video Call Started', 'Video Call Left']),
  );
});

test('a call that takes no picture of the member asks for none', async () => {
  const call = await isCalled();
  await settle(() => call.change({ maySend: ['audio'] }));
  await tap('Join your visit');
  await screen.findByText('Set up your call before joining');
  expect([devices(call), screen.queryByText(/currently off/)]).toEqual([[false, true], null]);
  await tap('Join');
  await screen.findByLabelText('Mute');
  expect(screen.queryByLabelText(/camera/)).toBeNull();
});

test('a lobby that was left switches nothing on, however late the service answers', async () => {
  const call = await isCalled();
  let answer = () => {};
  call.creation = new Promise((resolve) => {
    answer = resolve;
  });
  await tap('Join your visit');
  await screen.findByText('Set up your call before joining');
  await settle(() => setCallInstance(null));
  await settle(answer);
  expect([devices(call), call.leaves]).toEqual([[false, false], 0]);
  expect(screen.queryByText('Set up your call before joining')).toBeNull();
});

test('whoever joins before the service has answered is seen and heard', async () => {
  const call = await isCalled();
  let answer = () => {};
  call.creation = new Promise((resolve) => {
    answer = resolve;
  });
  await tap('Join your visit');
  await tap('Join');
  await screen.findByLabelText('Hang up');
  await settle(answer);
  expect(devices(call)).toEqual([true, true]);
});

test('a camera that was switched off before the service has answered stays off', async () => {
  const call = await isCalled();
  let answer = () => {};
  call.creation = new Promise((resolve) => {
    answer = resolve;
  });
  await tap('Join your visit');
  await press(await screen.findByLabelText('Turn camera on'));
  await press(screen.getByLabelText('Turn camera off'));
  await settle(answer);
  expect(devices(call)).toEqual([false, true]);
});

test('whoever joins after a failed request is seen and heard, unless they have switched it off', async () => {
  const call = await isCalled();
  call.failures.getOrCreate = new Error('offline');
  await tap('Join your visit');
  await screen.findByText(/We could not reach the call/);
  expect(devices(call)).toEqual([true, true]);
  await press(screen.getByLabelText('Turn camera off'));
  await tap('Join');
  await screen.findByLabelText('Hang up');
  expect(devices(call)).toEqual([false, true]);
});

test('a call that can’t be reached says so, and can be tried again', async () => {
  const call = await isCalled();
  call.failures.join = new Error('offline');
  await tap('Join your visit');
  await press(await screen.findByLabelText('Mute'));
  await tap('Join');
  await screen.findByText(/We could not reach the call/);
  await tap('Join');
  await screen.findByLabelText('Hang up');
  expect(devices(call)).toEqual([true, false]);
  await settle(() => call.change({ callingState: 'offline' }));
  await screen.findByText('Currently offline');
  await settle(() => call.change({ callingState: 'reconnecting-failed' }));
  await tap('Try again');
  expect(call.state.value.callingState).toBe('joined');
  await settle(() => fakeVideo.emit({ type: 'call.session_participant_left', call_cid: 'default:other' }));
  expect(screen.queryByText('Someone left the video call')).toBeNull();
  await settle(() => fakeVideo.emit({ type: 'call.session_participant_left', call_cid: call.cid }));
  await screen.findByText('Someone left the video call');
});

test('only somebody who is no longer there has left', async () => {
  const call = await isCalled();
  await tap('Join your visit');
  await tap('Join');
  await screen.findByLabelText('Hang up');
  const closesPage = (id: string, name: string) => {
    const event = { type: 'call.session_participant_left', call_cid: call.cid, participant: { user: { id, name } } };
    return settle(() => fakeVideo.emit(event));
  };
  const onOtherPage = { sessionId: 'new', user: { id: 'nina' }, isCameraOn: true, isMicrophoneOn: true };
  await settle(() => call.change({ participants: [onOtherPage] }));
  await closesPage('ana', 'Ana');
  await closesPage('nina', 'Dr. Patel');
  expect(screen.queryByText(/left the video visit/)).toBeNull();
  await settle(() => call.change({ participants: [] }));
  await closesPage('nina', 'Dr. Patel');
  await screen.findByText('Dr. Patel left the video visit');
});

describe('without permission for the camera', () => {
  const refuse = () => {
    fakeVideo.permissions = { camera: 'denied', microphone: 'denied' };
    fakeVideo.answers = { camera: 'denied', microphone: 'granted' };
  };

  test('no call opens until the member has allowed it in the settings', async () => {
    await isCalled();
    refuse();
    await tap('Join your visit');
    await tap('Give access');
    await screen.findByText('Video calls blocked');
    await tap('Cancel');
    await screen.findByText('Permission for camera was denied');
    expect(globalStreamCall.value).toBeNull();

    fakeVideo.permissions.camera = 'granted';
    await settle(() => fakeAppState.change('active'));
    await screen.findByText('Set up your call before joining');
    expect(fakeVideo.permissions.microphone).toBe('granted');
  });

  test('a refusal leaves the app as it was, and the member may try again', async () => {
    await isCalled();
    refuse();
    await tap('Join your visit');
    await tap('Give access');
    await tap('Cancel');
    await tap('Cancel');
    expect([globalStreamCall.value, fakeVideo.permissions.microphone]).toEqual([null, 'denied']);
    fakeVideo.permissions = { camera: 'granted', microphone: 'granted' };
    await tap('Join your visit');
    await screen.findByText('Set up your call before joining');
  });

  test('a camera that another program uses keeps nobody out', async () => {
    await isCalled();
    refuse();
    fakeVideo.answers.camera = 'unavailable';
    await tap('Join your visit');
    await tap('Give access');
    await screen.findByText('Set up your call before joining');
  });

  test('a call that was given up meanwhile stays closed', async () => {
    await isCalled();
    fakeVideo.permissions.camera = 'denied';
    await tap('Join your visit');
    await screen.findByText('Get started');
    await settle(() => setCallInstance(null));
    await tap('Give access');
    expect(globalStreamCall.value).toBeNull();
  });
});

test('a logout ends the call and the connection', async () => {
  const call = await isCalled();
  await tap('Join your visit');
  await tap('Join');
  await screen.findByLabelText('Hang up');
  await logOut();
  expect([call.leaves, devices(call), globalStreamCall.value]).toEqual([1, [false, false], null]);
  expect([globalStreamReady.value, fakeVideo.clients.at(-1)?.isConnected()]).toEqual([false, false]);
});

test('a connection that comes about after the logout is closed again', async () => {
  fakeFeatureFlagClient.flags['enable-getstream'] = true;
  let connect = () => {};
  fakeVideo.connecting = new Promise((resolve) => {
    connect = resolve;
  });
  await logIn('ana');
  await renderScreen(<App />);
  await settle(() => videoConnection.setIsEnabled(true));
  await waitFor(() => expect(fakeVideo.connections).toBe(1));
  await logOut();
  await settle(connect);
  expect([globalStreamReady.value, fakeVideo.clients[0]?.isConnected()]).toEqual([false, false]);
});

test('a running call keeps its connection when no chat wants one any more', async () => {
  await isCalled();
  await tap('Join your visit');
  await settle(() => videoConnection.setIsEnabled(false));
  expect(globalStreamReady.value).toBe(true);
  await settle(() => setCallInstance(null));
  await settle(() => videoConnection.setIsEnabled(false));
  expect(globalStreamReady.value).toBe(false);
});
