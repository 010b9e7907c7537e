import { readQuality } from './read-quality';

const REPORT = new Map(
  [
    { id: 'vp8', type: 'codec', mimeType: 'video/VP8' },
    {
      id: 'out',
      type: 'outbound-rtp',
      kind: 'video',
      frameWidth: 1280,
      frameHeight: 720,
      framesPerSecond: 30,
      codecId: 'vp8',
    },
    { id: 'sound', type: 'inbound-rtp', kind: 'audio', jitter: 0.002 },
    { id: 'in', type: 'inbound-rtp', kind: 'video', jitter: 0.004, frameWidth: 640 },
    { id: 'back', type: 'remote-inbound-rtp', jitter: 0.01, roundTripTime: 0.25, fractionLost: 0.01 },
  ].map((entry) => [entry.id, entry]),
);

test('a report is summed up, and what it lacks stays absent', () => {
  expect(readQuality([REPORT])).toEqual({
    connection: 2,
    publisher: {
      averageJitterInMs: 10,
      averageRoundTripTimeInMs: 250,
      highestFrameWidth: 1280,
      highestFrameHeight: 720,
      highestFramesPerSecond: 30,
      codec: 'video/VP8',
    },
    subscriber: { averageJitterInMs: 3, highestFrameWidth: 640 },
  });
  expect(readQuality([]).connection).toBe(0);
});
