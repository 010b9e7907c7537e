import type { CrashReporter, ReportDetails, Span } from './types';

interface FakeSpan {
  name: string;
  attributes: Record<string, string | number | boolean>;
  errors: unknown[];
  children: FakeSpan[];
  ended: boolean;
}

export const fakeCrashReporter = {
  started: undefined as { dsn: string | undefined; environment: string } | undefined,
  user: null as { id: string } | null,
  reports: [] as Array<{ error: unknown; details: ReportDetails | undefined }>,
  breadcrumbs: [] as Array<{ message: string; data: Record<string, unknown> | undefined }>,
  transactions: [] as FakeSpan[],
};

export const crashReporter: CrashReporter = {
  start: (dsn, environment) => {
    fakeCrashReporter.started = { dsn, environment };
  },
  setUser: (user) => {
    fakeCrashReporter.user = user;
  },
  captureException: (error, details) => {
    fakeCrashReporter.reports.push({ error, details });
  },
  addBreadcrumb: (message, data) => {
    fakeCrashReporter.breadcrumbs.push({ message, data });
  },
  startTransaction: (name) => startSpan(name, fakeCrashReporter.transactions),
};

function startSpan(name: string, siblings: FakeSpan[]): Span {
  const span: FakeSpan = { name, attributes: {}, errors: [], children: [], ended: false };
  siblings.push(span);
  return {
    setAttribute: (attribute, value) => {
      span.attributes[attribute] = value;
    },
    recordException: (error) => {
      span.errors.push(error);
    },
    startChild: (child) => startSpan(child, span.children),
    end: () => {
      span.ended = true;
    },
  };
}
