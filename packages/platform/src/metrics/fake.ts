import type { MetricAttributes, Metrics } from './types';

export const fakeMetrics = {
  recorded: [] as Array<{ name: string; value: number; attributes: MetricAttributes }>,
};

export const metrics: Metrics = {
  histogram: (name) => ({
    record: (value, attributes) => void fakeMetrics.recorded.push({ name, value, attributes }),
  }),
};
