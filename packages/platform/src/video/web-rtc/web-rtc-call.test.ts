import type { CallRecord } from '#/wire/src/video';
import { isCameraInUse } from '../../camera/camera-use';
import { isCallRunning } from '../is-call-running';
import { runningCall } from '../running-call';
import { WebRtcCall } from './web-rtc-call';

/** As much of the browser's connection as the call asks for. */
class Connection extends EventTarget {
  static all: Connection[] = [];
  connectionState = 'new';
  signalingState = 'stable';
  offers = 0;
  answers = 0;

  constructor() {
    super();
    Connection.all.push(this);
  }
  addTransceiver() {}
  getTransceivers() {
    return [];
  }
  async createOffer() {
    this.offers += 1;
    return { type: 'offer', sdp: '' };
  }
  async createAnswer() {
    this.answers += 1;
    return { type: 'answer', sdp: '' };
  }
  async setLocalDescription() {}
  async setRemoteDescription() {}
  async getStats() {
    return new Map();
  }
  close() {
    this.signalingState = 'closed';
  }
  become(state: string) {
    this.connectionState = state;
    this.dispatchEvent(new Event('connectionstatechange'));
  }
}
Object.assign(globalThis, { RTCPeerConnection: Connection });

const DOCTOR = { session_id: 'zz', user: { id: 'nina' }, camera: true, microphone: true };
const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

function startCall() {
  const requests: string[] = [];
  let record: CallRecord = {
    type: 'default',
    id: 'visit',
    cid: 'default:visit',
    members: [],
    created_at: '',
    updated_at: '',
    ended_at: null,
    sessions: [DOCTOR],
    version: 1,
  };
  const service = { isOnline: true, hasEvents: true, answer: Promise.resolve(), left: 0, ownSession: '' };
  const enter = () => {
    const own = { ...DOCTOR, session_id: service.ownSession, user: { id: 'ana' } };
    record = { ...record, version: record.version + 1, sessions: [DOCTOR, own] };
  };
  const call = new WebRtcCall('default', 'visit', {
    async request(method, path) {
      requests.push(`${method} ${path.replace(/[0-9a-f-]{36}/, 'own')}`);
      if (method === 'PUT') service.ownSession = path.split('/').at(-1) ?? '';
      await service.answer;
      if (method === 'PUT') enter();
      return Object(method === 'PUT' ? { call: record, ice_servers: [] } : record);
    },
    isOwnUser: (userId) => userId === 'ana',
    isOnline: () => service.isOnline,
    hasEvents: () => service.hasEvents,
    report: (message, error) => {
      throw new Error(`${message}: ${error}`);
    },
    onLeft: () => {
      service.left += 1;
    },
  });
  const tell = (change: Partial<CallRecord>) => {
    record = { ...record, version: record.version + 1, ...change };
    call.take(record);
  };
  return { call, service, requests, tell, state: () => call.state.value.callingState };
}

beforeEach(() => {
  Connection.all = [];
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
});
afterEach(() => jest.useRealTimers());

test('a call that connects nobody says so after a while, and a new attempt connects anew', async () => {
  const { call, service, requests, state } = startCall();
  await call.join();
  expect(state()).toBe('joined');
  jest.advanceTimersByTime(20_000);
  expect(state()).toBe('reconnecting-failed');
  const ownSession = () => call.lastRecord?.sessions.at(-1)?.session_id;
  const former = ownSession();

  await nextTurn();
  service.answer = Promise.reject(new Error('offline'));
  await expect(call.join()).rejects.toThrow('offline');
  expect(state()).toBe('reconnecting-failed');

  service.answer = Promise.resolve();
  await call.join();
  // The others offer a connection to a session that they don't know yet, and to no other.
  expect(requests.slice(-2)).toEqual([
    'DELETE /calls/default/visit/sessions/own',
    'PUT /calls/default/visit/sessions/own',
  ]);
  expect(ownSession()).not.toBe(former);
  expect([state(), Connection.all.map(({ signalingState }) => signalingState)]).toEqual([
    'joined',
    ['closed', 'stable'],
  ]);
  Connection.all[1]?.become('connected');
  jest.advanceTimersByTime(60_000);
  expect(state()).toBe('joined');
});

test('a lost connection is named, and another way is looked for', async () => {
  const { call, service, state } = startCall();
  await call.join();
  const [connection] = Connection.all;
  connection?.become('connected');
  connection?.become('disconnected');
  expect(state()).toBe('reconnecting');
  connection?.become('failed');
  await nextTurn();
  expect(connection?.offers).toBe(2);
  service.isOnline = false;
  call.onServiceChange();
  expect(state()).toBe('offline');
  service.isOnline = true;
  connection?.become('connected');
  expect(state()).toBe('joined');
});

describe('while the service still counts closed pages', () => {
  const own = (service: { ownSession: string }) => ({ ...DOCTOR, session_id: service.ownSession, user: { id: 'ana' } });
  const shown = ({ call, state }: ReturnType<typeof startCall>) => {
    jest.advanceTimersByTime(60_000);
    return [state(), call.state.value.participants.map(({ sessionId }) => sessionId)];
  };

  test('the member’s own is neither called nor shown', async () => {
    const started = startCall();
    await started.call.join();
    Connection.all[0]?.become('connected');
    started.tell({ sessions: [{ ...DOCTOR, session_id: '0', user: { id: 'ana' } }, DOCTOR, own(started.service)] });
    expect([Connection.all.length, shown(started)]).toEqual([1, ['joined', ['zz']]]);
  });

  test.each([
    ['reloaded', 0, 'new'],
    ['closed a second device', 1, 'zz'],
  ])('a clinician who has %s is shown where she is, and her loss is named', async (_what, gone, left) => {
    const started = startCall();
    await started.call.join();
    Connection.all[0]?.become('connected');
    const interpreter = { ...DOCTOR, session_id: 'other', user: { id: 'ivo' } };
    started.tell({ sessions: [DOCTOR, own(started.service), { ...DOCTOR, session_id: 'new' }, interpreter] });
    expect(shown(started)).toEqual(['reconnecting-failed', ['zz', 'other']]);
    for (const connection of Connection.all) connection.become('connected');
    expect(shown(started)).toEqual(['joined', ['zz', 'new', 'other']]);
    Connection.all[gone]?.become('disconnected');
    expect(shown(started)).toEqual(['joined', [left, 'other']]);
    Connection.all[1 - gone]?.become('disconnected');
    expect(shown(started)).toEqual(['reconnecting-failed', [left, 'other']]);
  });
});

test('a participant whom the service has dropped enters again, and an older record changes nothing', async () => {
  const { call, requests, tell } = startCall();
  await call.join();
  const before = call.lastRecord;
  tell({ sessions: [DOCTOR] });
  await nextTurn();
  expect(requests.filter((request) => request.startsWith('PUT'))).toHaveLength(2);
  if (before) call.take({ ...before, sessions: [] });
  expect(call.state.value.participants).toHaveLength(1);
});

test('an offer that overtakes the reply is answered, and one to another device is not', async () => {
  const { call, service } = startCall();
  let answer = () => {};
  service.answer = new Promise((resolve) => {
    answer = resolve;
  });
  const joining = call.join();
  const description = { type: 'offer', sdp: '' } as const;
  call.takeSignal({ from: '0', to: service.ownSession, description });
  call.takeSignal({ from: '0', to: 'other', description });
  answer();
  await joining;
  await nextTurn();
  expect(Connection.all.map(({ answers }) => answers)).toEqual([0, 1]);
});

test('whoever hangs up before the service has answered is not in the call', async () => {
  const { call, service, requests } = startCall();
  let answer = () => {};
  service.answer = new Promise((resolve) => {
    answer = resolve;
  });
  const joining = call.join();
  const leaving = call.leave();
  expect(call.state.value.callingState).toBe('left');
  answer();
  await Promise.all([joining, leaving]);
  expect(requests.at(-1)).toBe('DELETE /calls/default/visit/sessions/own');
  expect([call.state.value.callingState, Connection.all, service.left]).toEqual(['left', [], 1]);
});

test('the camera makes way for a photo, and comes back; one that was off stays off', async () => {
  let running = 0;
  const getUserMedia = async () => {
    running += 1;
    const stop = () => (running -= 1);
    return { getTracks: () => [Object.assign(new EventTarget(), { stop })] };
  };
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { mediaDevices: { getUserMedia } } });
  Object.assign(globalThis, { MediaStream: class {} });
  const { call } = startCall();
  await call.join();
  const photograph = async () => {
    isCameraInUse.next(true);
    const meanwhile = running;
    isCameraInUse.next(false);
    await nextTurn();
    return [meanwhile, running];
  };
  await call.switchCamera(true);
  expect(await photograph()).toEqual([0, 1]);
  // Somebody looks at another app meanwhile, and is back before the call's camera has started.
  for (const isInUse of [true, false, true]) isCameraInUse.next(isInUse);
  await nextTurn();
  expect(running).toBe(0);
  isCameraInUse.next(false);
  await nextTurn();
  expect(running).toBe(1);
  await call.switchCamera(false);
  expect(await photograph()).toEqual([0, 0]);
  call.end();
});

test('a call that ends before the member has joined leaves the phone to the one they are in', async () => {
  const stop = jest.spyOn(runningCall, 'stop');
  const [{ call }, missed] = [startCall(), startCall()];
  await call.join();
  missed.tell({ ended_at: '2026-01-01T00:00:00Z' });
  expect([missed.state(), stop.mock.calls.length, isCallRunning.value]).toEqual(['left', 0, true]);
  call.end();
  expect([stop.mock.calls.length, isCallRunning.value]).toEqual([1, false]);
});

test('the clinician’s end is everybody’s', async () => {
  const { call, tell, state } = startCall();
  await call.join();
  tell({ ended_at: 'now', sessions: [] });
  expect([state(), Connection.all[0]?.signalingState]).toEqual(['left', 'closed']);
});

test('a phone’s streams are released while their tracks live: later it would end the app', async () => {
  const held = new Set<object>();
  class PhoneStream {
    constructor() {
      held.add(this);
    }
    release(withTracks: boolean) {
      if (!withTracks) held.delete(this);
    }
  }
  Object.assign(globalThis, { MediaStream: PhoneStream });
  const { call } = startCall();
  await call.join();
  const [connection] = Connection.all;
  for (const _kind of ['audio', 'video']) connection?.dispatchEvent(new Event('track'));
  expect(held.size).toBe(1);
  const heldAtClose: number[] = [];
  Object.assign(connection ?? {}, { close: () => heldAtClose.push(held.size) });
  call.end();
  expect(heldAtClose).toEqual([0]);
});
