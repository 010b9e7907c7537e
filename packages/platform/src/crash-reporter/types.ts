export interface ReportDetails {
  level?: 'warning' | 'error' | 'fatal';
  tags?: Record<string, string>;
  contexts?: Record<string, Record<string, unknown>>;
  extra?: Record<string, unknown>;
}

export interface Span {
  setAttribute(name: string, value: string | number | boolean): void;
  recordException(error: unknown): void;
  startChild(name: string): Span;
  end(): void;
}

export interface CrashReporter {
  start(dsn: string | undefined, environment: string): void;
  setUser(user: { id: string } | null): void;
  captureException(error: unknown, details?: ReportDetails): void;
  addBreadcrumb(message: string, data?: Record<string, unknown>): void;
  startTransaction(name: string): Span;
}
