import * as Sentry from '@sentry/react-native';
import type { CrashReporter, Span } from './types';

const SHARE_OF_TRACES_KEPT = 0.1;
const OWN = 'app';

/** Read by the vendor's iOS part alone: its notes on requests would hold their whole addresses. */
const NATIVE_OPTIONS = { enableNetworkBreadcrumbs: false };

export const crashReporter: CrashReporter = {
  start: (dsn, environment) =>
    Sentry.init({
      ...NATIVE_OPTIONS,
      dsn,
      environment,
      tracesSampleRate: SHARE_OF_TRACES_KEPT,
      // What the client gathers by itself holds addresses with ids, and whatever reached the console.
      enableAutoPerformanceTracing: false,
      beforeBreadcrumb: (breadcrumb) => (breadcrumb.category === OWN ? breadcrumb : null),
      beforeSend: (event) => ({ ...event, breadcrumbs: event.breadcrumbs?.filter(({ category }) => category === OWN) }),
    }),
  setUser: (user) => Sentry.setUser(user),
  captureException: (error, details) => {
    // Of anything else than an error the client would send every field.
    Sentry.captureException(error instanceof Error ? error : new Error(String(error)), details);
  },
  addBreadcrumb: (message, data) => Sentry.addBreadcrumb({ category: OWN, message, data }),
  startTransaction: (name) => wrap(Sentry.startInactiveSpan({ name, forceTransaction: true })),
};

function wrap(span: ReturnType<typeof Sentry.startInactiveSpan>): Span {
  return {
    setAttribute: (name, value) => {
      span.setAttribute(name, value);
    },
    recordException: (error) => {
      span.setStatus({ code: 2, message: 'internal_error' });
      span.setAttribute('error', error instanceof Error ? error.message : String(error));
    },
    startChild: (name) => wrap(Sentry.startInactiveSpan({ name, parentSpan: span })),
    end: () => span.end(),
  };
}
