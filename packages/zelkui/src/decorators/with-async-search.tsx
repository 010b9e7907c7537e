import { type ComponentType, useEffect, useRef, useState } from 'react';
import { createHOC, type DecoratorProps } from '#/decorators/src/create-hoc';
import type { SafePromise } from '#/decorators/src/use-safe-promise';
import { type SafePromiseProps, withSafePromise } from '#/decorators/src/with-safe-promise';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { isCancelled } from '#/utils/src/async/cancelled-error';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { describeError } from '#/utils/src/logging/describe-error';
import { stripQuery } from '#/utils/src/text/search';
import type { ComponentWithActivityProps } from './use-activity';
import { withActivity } from './with-activity';

const log = createLogger('zelkui/src/decorators/with-async-search');

export interface SearchFunctionOptions {
  /** An empty query gives an empty list at once, without a search. */
  retunEmptyListOnEmptyQuery?: boolean;
}

export interface AsyncSearchProps<Result = unknown> {
  /** What was typed, without punctuation. */
  query?: string;
  /** None before the first answer. A failed search keeps those of the one before. */
  results?: Result;
  /** The query that found nothing. */
  noResults?: string | boolean;
  /** Only while the newest search has failed. */
  retry?: () => void;
}

interface SearchSource {
  /** What is typed. */
  query?: string;
  /** How long typing must pause before the search starts; at once when it is no number. */
  debounceIntervalMs?: number | null;
  search: (query: string, options: { safePromise: SafePromise }) => Promise<unknown>;
  onMount?: () => void;
}

/** Turns a list of results into one that searches while its `query` is typed. */
export function withAsyncSearch<Props extends AsyncSearchProps>(
  component: ComponentType<Props>,
  options: SearchFunctionOptions = {},
) {
  return withActivity(withSafePromise(createHOC(WithAsyncSearch, component, 'withAsyncSearch', options)));
}

type WrapperProps = DecoratorProps<AsyncSearchProps, SearchFunctionOptions> &
  SearchSource &
  SafePromiseProps &
  ComponentWithActivityProps;

function WithAsyncSearch({ inner: Inner, settings: options, ...props }: WrapperProps) {
  const { query = '', debounceIntervalMs = 250, search, safePromise, onMount, showActivity, hideActivity } = props;
  const [state, setState] = useState<AsyncSearchProps>({ query });
  const [attempt, setAttempt] = useState(0);
  const runs = useRef(new NewestRun());

  const run = useEvent(async (wanted: string, isNewest: () => boolean) => {
    if (options.retunEmptyListOnEmptyQuery && wanted === '') {
      setState({ query: wanted, results: [], noResults: true });
      hideActivity();
      return;
    }
    showActivity();
    try {
      const results = await search(wanted, { safePromise });
      if (results === null) throw new Error('The search was answered with nothing');
      if (isNewest()) setState({ query: wanted, results, noResults: isEmpty(results) && wanted });
    } catch (error) {
      if (isCancelled(error)) log.info('the search was cancelled');
      else {
        logResponseError(error, 'withAsyncSearch.configureSearchFunction');
        if (isNewest()) setState((before) => ({ ...before, retry: () => setAttempt(attempt + 1) }));
      }
    }
    if (isNewest()) hideActivity();
  });

  const reportMount = useEvent(() => onMount?.());
  useEffect(() => void reportMount(), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt searches for the same again
  useEffect(() => {
    const stripped = stripQuery(query);
    const wanted = stripped.trim() && stripped;
    const isNewest = runs.current.start();
    setState((before) => ({ ...before, query: wanted, retry: undefined }));
    if (typeof debounceIntervalMs !== 'number') {
      void run(wanted, isNewest);
      return;
    }
    const pause = setTimeout(() => run(wanted, isNewest), debounceIntervalMs);
    return () => clearTimeout(pause);
  }, [query, debounceIntervalMs, attempt]);

  return <Inner {...props} {...state} />;
}

function isEmpty(results: unknown): boolean {
  return !results || (typeof results === 'object' && Object.keys(results).length === 0);
}

/** What a service has answered stays out of the log, but for its status. */
export function logResponseError(error: unknown, context = 'apiError'): void {
  const { status, message } = describeError(error);
  const outcome = status === undefined ? ` (no response) =  ${message}` : `. response =  ${status}`;
  log.error(`${context}: failed to execute request${outcome}`, error);
}
