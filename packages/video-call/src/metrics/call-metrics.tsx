import { useEffect, useState } from 'react';
import { metrics } from '#/platform/src/metrics';
import { network } from '#/platform/src/network';
import type { VideoCall } from '#/platform/src/video/types';
import { createLogger } from '#/utils/src/logging/create-logger';
import { useSubject } from '../use-subject';
import { readCallMetrics } from './read-call-metrics';

const log = createLogger('video-call/src/metrics/call-metrics');

/** Reports how well the call goes, from the lobby until it closes. A value is recorded when it or what it belongs to changes. */
export function CallMetrics({ call }: { call: VideoCall }) {
  const quality = useSubject(call.quality);
  const connection = useConnection();
  const [record] = useState(createRecorder);

  useEffect(() => {
    if (connection) record(readCallMetrics(call.type, quality, connection));
  }, [record, call.type, quality, connection]);

  return null;
}

/** Histograms are made once a call, and remember what they recorded last. */
function createRecorder() {
  const recorded = new Map<string, string>();
  return (values: ReturnType<typeof readCallMetrics>) => {
    for (const { name, value, attributes } of values) {
      const state = JSON.stringify([value, attributes]);
      if (recorded.get(name) === state) continue;
      recorded.set(name, state);
      metrics.histogram(name).record(value, attributes);
    }
  };
}

type Connection = Awaited<ReturnType<typeof network.describe>>;

function useConnection(): Connection | undefined {
  const [connection, setConnection] = useState<Connection>();
  useEffect(() => {
    let isShown = true;
    const update = () =>
      network
        .describe()
        .then((described) => isShown && setConnection(described))
        .catch((error) => log.warn('The kind of connection is unknown', error));
    void update();
    const subscription = network.addListener(update);
    return () => {
      isShown = false;
      subscription.remove();
    };
  }, []);
  return connection;
}
