import { readCallMetrics } from './read-call-metrics';

const NAME = 'redurivore.getstream.call.';

test('what is known is recorded under the app’s names, with the connection’s kind', () => {
  const quality = { connection: 0, publisher: { averageJitterInMs: 4, codec: 'vp8' }, subscriber: {} };
  const shared = { 'call.type': 'default', 'network.type': 'CELLULAR', 'cellular.generation': '4g' };
  const connection = { type: 'CELLULAR', cellularGeneration: '4g' };
  expect(readCallMetrics('default', quality, connection)).toEqual([
    { name: `${NAME}connection_quality`, value: 0, attributes: shared },
    {
      name: `${NAME}publisher_stats.average_jitter_in_ms`,
      value: 4,
      attributes: { ...shared, 'call.codec': 'vp8', 'participant.connection_quality': 'unspecified' },
    },
  ]);
  expect(readCallMetrics(undefined, quality, connection)).toHaveLength(1);
});
