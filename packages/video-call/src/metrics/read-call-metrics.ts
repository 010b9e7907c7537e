import type { MetricAttributes } from '#/platform/src/metrics/types';
import type { CallQuality, CallStatistics } from '#/platform/src/video/types';

const PREFIX = 'redurivore.getstream.call.';
const QUALITIES = ['unspecified', 'poor', 'good', 'excellent'];

const STATISTICS: Record<string, Exclude<keyof CallStatistics, 'codec'>> = {
  average_jitter_in_ms: 'averageJitterInMs',
  average_round_trip_time_in_ms: 'averageRoundTripTimeInMs',
  highest_frame_width: 'highestFrameWidth',
  highest_frame_height: 'highestFrameHeight',
  highest_frames_per_second: 'highestFramesPerSecond',
};

interface CallMetric {
  name: string;
  value: number;
  attributes: MetricAttributes;
}

/** What the present report of a call gives to record. Statistics that it doesn't hold yet are left out. */
export function readCallMetrics(
  callType: string | undefined,
  { connection, ...sides }: CallQuality,
  { type, cellularGeneration }: { type: string; cellularGeneration?: string },
): CallMetric[] {
  const shared = { 'call.type': callType, 'network.type': type, 'cellular.generation': cellularGeneration };
  const quality = connection === undefined ? undefined : QUALITIES[connection];
  const ofSide = (side: 'publisher' | 'subscriber') => {
    const attributes = { ...shared, 'call.codec': sides[side].codec, 'participant.connection_quality': quality };
    return Object.entries(STATISTICS).flatMap(([name, key]) => {
      const value = sides[side][key];
      return value === undefined ? [] : { name: `${PREFIX}${side}_stats.${name}`, value, attributes };
    });
  };
  return [
    ...(connection === undefined
      ? []
      : [{ name: `${PREFIX}connection_quality`, value: connection, attributes: shared }]),
    ...(callType ? [...ofSide('publisher'), ...ofSide('subscriber')] : []),
  ];
}
