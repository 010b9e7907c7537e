import * as Sentry from '@sentry/react-native';
import type { CrashReporter, Span } from './types';

const SHARE_OF_TRACES_KEPT = 0.1;

export const crashReporter: CrashReporter = {
  start: (dsn, environment) =>
    Sentry.init({
      dsn,
      environment,
      tracesSampleRate: SHARE_OF_TRACES_KEPT,
      // The automatic ones hold the addresses of requests, with ids, and whatever reached the console.
      beforeBreadcrumb: (breadcrumb) => (breadcrumb.category === OWN ? breadcrumb : null),
    }),
  setUser: (user) => Sentry.setUser(user),
  captureException: (error, details) => {
    Sentry.captureException(error, details);
  },
  addBreadcrumb: (message, data) => Sentry.addBreadcrumb({ category: OWN, message, data }),
  startTransaction: (name) => wrap(Sentry.startInactiveSpan({ name, forceTransaction: true })),
};

const OWN = 'app';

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
