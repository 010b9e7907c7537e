/** What is absent is left out. */
export type MetricAttributes = Record<string, string | undefined>;

export interface Histogram {
  record(value: number, attributes: MetricAttributes): void;
}

/** Measurements of the app's technical health, for the metrics service. */
export interface Metrics {
  histogram(name: string): Histogram;
}
