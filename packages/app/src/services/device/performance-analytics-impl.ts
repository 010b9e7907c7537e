import { crashReporter } from '#/platform/src/crash-reporter';
import type { PerformanceAnalytics, PerformanceTransaction } from '#/services/src/contracts/performance-analytics';

/** Reports failures, and how long things take. */
export class PerformanceAnalyticsImpl implements PerformanceAnalytics {
  readonly captureException = crashReporter.captureException;
  readonly addBreadcrumb = crashReporter.addBreadcrumb;

  startTransactionV2(name: string): PerformanceTransaction {
    const span = crashReporter.startTransaction(name);
    const tags: Record<string, string> = {};
    return {
      tags,
      finish() {
        for (const [tag, value] of Object.entries(tags)) span.setAttribute(tag, value);
        span.end();
      },
    };
  }
}
