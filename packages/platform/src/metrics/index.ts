import { buildConfiguration } from '#/platform/src/configuration';
import type { MetricAttributes, Metrics } from './types';

const SENT_EVERY = 10_000;

interface Measurement {
  name: string;
  value: number;
  attributes: MetricAttributes;
  at: number;
}

let waiting: Measurement[] = [];

/** Sends OpenTelemetry's own JSON. Without an address nothing is kept; a batch that fails is lost. */
export const metrics: Metrics = {
  histogram: (name) => ({
    record(value, attributes) {
      if (!buildConfiguration.ZELK_OTEL_BASE_URL) return;
      if (!waiting.length) setTimeout(send, SENT_EVERY);
      waiting.push({ name, value, attributes, at: Date.now() });
    },
  }),
};

async function send(): Promise<void> {
  const environment = { 'deployment.environment.name': buildConfiguration.ZELK_OTEL_ENV };
  const measured = waiting.map(toMetric);
  waiting = [];
  const body = JSON.stringify({
    resourceMetrics: [
      {
        resource: { attributes: toAttributes({ 'service.name': 'app', ...environment }) },
        scopeMetrics: [{ scope: { name: 'app' }, metrics: measured }],
      },
    ],
  });
  const headers = { 'content-type': 'application/json' };
  await fetch(`${buildConfiguration.ZELK_OTEL_BASE_URL}/v1/metrics`, { method: 'POST', headers, body }).catch(() => {});
}

/** One value is a histogram of its own; the service adds them up. */
function toMetric({ name, value, attributes, at }: Measurement) {
  const time = `${at}000000`;
  const point = { startTimeUnixNano: time, timeUnixNano: time, count: '1', sum: value, min: value, max: value };
  const DELTA = 1;
  return {
    name,
    histogram: { aggregationTemporality: DELTA, dataPoints: [{ ...point, attributes: toAttributes(attributes) }] },
  };
}

function toAttributes(attributes: MetricAttributes) {
  return Object.entries(attributes).flatMap(([key, text]) => (text ? { key, value: { stringValue: text } } : []));
}
