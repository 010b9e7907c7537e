import type { ReportDetails } from '#/platform/src/crash-reporter/types';

export interface PerformanceTransaction {
  tags: Record<string, string>;
  /** Call it when the operation ends, failed or not. */
  finish(): void;
}

/** Implemented in `app/src/services/device/performance-analytics-impl`. */
export interface PerformanceAnalytics {
  captureException(error: unknown, details?: Pick<ReportDetails, 'tags' | 'contexts'>): void;
  addBreadcrumb(message: string, data?: Record<string, unknown>): void;
  startTransactionV2(name: string): PerformanceTransaction;
}
