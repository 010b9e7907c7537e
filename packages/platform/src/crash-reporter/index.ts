import { analyticsSink } from '../collecting-service/analytics-sink';
import type { CrashReporter, Span } from './types';

const { send } = analyticsSink('crashes');
let user: { id: string } | null = null;
let environment = '';

export const crashReporter: CrashReporter = {
  start: (_dsn, startedIn) => {
    environment = startedIn;
  },
  setUser: (current) => {
    user = current;
  },
  captureException: (error, details) =>
    send({ kind: 'exception', environment, user, error: textOf(error), stack: stackOf(error), ...details }),
  addBreadcrumb: (message, data) => send({ kind: 'breadcrumb', message, data }),
  startTransaction: (name) => startSpan(name),
};

function startSpan(name: string, parent?: string): Span {
  const startedAt = Date.now();
  const attributes: Record<string, string | number | boolean> = {};
  const errors: string[] = [];
  return {
    setAttribute: (attribute, value) => {
      attributes[attribute] = value;
    },
    recordException: (error) => {
      errors.push(textOf(error));
    },
    startChild: (child) => startSpan(child, name),
    end: () => send({ kind: 'span', name, parent, milliseconds: Date.now() - startedAt, attributes, errors }),
  };
}

/** Places in the app's scripts, whose source maps name the lines. What stands above them may quote the member. */
function stackOf(error: unknown): string | undefined {
  const lines = (error instanceof Error && error.stack?.split('\n')) || [];
  const places = lines.filter((line) => /^\s*at |^[^\s@]*@/.test(line) && /\.js:\d+:\d+\)?$/.test(line));
  return places.join('\n') || undefined;
}

/** Never the error itself: one of a request holds tokens and answers. */
function textOf(error: unknown): string {
  // A browser's parser quotes the text that it could not read.
  if (error instanceof SyntaxError) return error.name;
  return error instanceof Error ? `${error.name}: ${error.message}` : String(error);
}
