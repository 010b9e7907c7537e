import { OwnDevices } from './own-devices';

class Track extends EventTarget {
  readyState = 'live';
  stop() {
    this.readyState = 'ended';
  }
}

const taken: Track[] = [];
let starts: Array<() => void> = [];
const running = () => taken.filter(({ readyState }) => readyState === 'live').length;
const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => {
  taken.length = 0;
  starts = [];
  const getUserMedia = async () => {
    await new Promise<void>((resolve) => starts.push(resolve));
    const track = new Track();
    taken.push(track);
    return { getTracks: () => [track] };
  };
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { mediaDevices: { getUserMedia } } });
});

async function start(): Promise<void> {
  await nextTurn();
  for (const resolve of starts.splice(0)) resolve();
  await nextTurn();
}

test('a camera that was switched off while it started is given back', async () => {
  const devices = new OwnDevices(() => {});
  const switched = devices.switch('video', true);
  await devices.switch('video', false);
  await start();
  await switched;
  expect([taken.length, running(), devices.track('video')]).toEqual([1, 0, null]);
});

test('of several quick taps the last counts, and one camera runs', async () => {
  const devices = new OwnDevices(() => {});
  const taps = [true, false, true].map((isOn) => devices.switch('video', isOn));
  await start();
  await Promise.all(taps);
  expect(running()).toBe(1);
  const flipped = devices.flip();
  expect(running()).toBe(0);
  await start();
  await flipped;
  expect([running(), devices.isFrontCamera]).toEqual([1, false]);
});

test('a device that was unplugged counts as off', async () => {
  const changes: unknown[] = [];
  const devices = new OwnDevices((kind, track) => changes.push([kind, !!track]));
  const switched = devices.switch('audio', true);
  await start();
  await switched;
  taken[0]?.dispatchEvent(new Event('ended'));
  expect(changes).toEqual([
    ['audio', true],
    ['audio', false],
  ]);
});
