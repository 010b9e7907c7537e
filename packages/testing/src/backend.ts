import { setImmediate as nextTurn } from 'node:timers/promises';
import axios, { AxiosError, AxiosHeaders, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { fakeLiveChannel } from '#/platform/src/live-channel/fake';
import { settleOnce } from '#/utils/src/async/settle-once';
import { type LoggedRequest, requestLog } from '../../../local-backend/src/core/request-log';
import { resetAll } from '../../../local-backend/src/core/seeded';
import { createBackend } from '../../../local-backend/src/create-backend';
import { followLiveMessages } from '../../../local-backend/src/services/live/live-messages';
import { manner } from '../../../local-backend/src/terse/manner';
import { awaited, settle } from './settle';

/** The address in the tests' configuration. No socket is opened. */
export const ORIGIN = 'http://localhost:4000';

/**
 * The start of a path, with "*" for any one segment, and before it a method if only one is meant:
 * "POST /main/api/v2/chats". "/*" is everything, and "/live" the delivery of live messages.
 */
type Operation = string;

/**
 * A status is answered in place of the route, with `body`. "offline" never delivers the request; with "reply lost" the
 * backend has done what was asked.
 */
type Failure = number | 'offline' | 'reply lost';

interface Plan {
  operation: Operation;
  times: number;
}

const server = createBackend();
const holds = new Set<Plan & { released: Promise<void>; release(): void }>();
const failures = new Set<Plan & { failure: Failure; body: unknown }>();

/** The local backend in the test's own process. Axios, `fetch` and live messages are connected to it. */
export const backend = {
  /** The backend answers at once, but the app gets the replies only when the returned function is called. */
  hold(operation: Operation, { times = Infinity } = {}): () => Promise<void> {
    const { promise, resolve } = settleOnce<void>();
    const hold = { operation, times, released: promise, release: () => resolve() };
    holds.add(hold);
    return () => {
      holds.delete(hold);
      return settle(hold.release);
    };
  },

  /** Requests fail until the returned function is called. */
  fail(operation: Operation, failure: Failure = 500, options: { times?: number; body?: unknown } = {}): () => void {
    const plan = { operation, failure, times: options.times ?? Infinity, body: options.body ?? {} };
    failures.add(plan);
    return () => void failures.delete(plan);
  },

  /** From now on it says no more than a service has to. */
  answersTersely(): void {
    manner.current = { isTerse: true };
  },

  /** Calls a route below /control, `control('POST /tokens/expire')`, and lets the app deal with what follows from it. */
  async control<Reply = unknown>(operation: string, body?: unknown): Promise<Reply> {
    const [method, path] = operation.split(' ');
    const answer = awaited(async () => {
      const headers = { 'Content-Type': 'application/json' };
      const response = await server.request(`${ORIGIN}/control${path}`, {
        method,
        headers,
        body: JSON.stringify(body),
      });
      return { response, text: await response.text() };
    });
    await settle();
    const { response, text } = await answer;
    if (!response.ok) throw new Error(`${operation} was answered with ${response.status} ${text}`);
    return JSON.parse(text || 'null');
  },

  /** The requests that reached the backend, oldest first. */
  requests: (operation: Operation = '/*'): LoggedRequest[] =>
    requestLog.current.filter(({ method, path }) => matches(operation, method, path)),

  /** Lets go of what is held and returns to the seed. */
  async reset(): Promise<void> {
    const held = [...holds];
    holds.clear();
    failures.clear();
    await settle(() => {
      for (const { release } of held) release();
    });
    resetAll();
  },
};

axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  const method = config.method?.toUpperCase() ?? 'GET';
  const headers = Object.entries(config.headers.toJSON(true)).map(([name, value]): [string, string] => [
    name,
    `${value}`,
  ]);
  const body = method === 'GET' ? undefined : config.data;
  const reply = await exchange(axios.getUri(config), { method, headers, body });
  if (config.signal?.aborted) throw new CanceledError();
  if (!reply) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config, {});

  const { status, bytes } = reply;
  const data = config.responseType === 'arraybuffer' ? bytes : Buffer.from(bytes).toString();
  const response = { data, status, statusText: '', headers: new AxiosHeaders(reply.headers), config };
  if (!config.validateStatus || config.validateStatus(status)) return response;
  const code = status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE;
  throw new AxiosError(`Request failed with status code ${status}`, code, config, {}, response);
};

globalThis.fetch = async (address: unknown, { signal, ...request }: RequestInit = {}) => {
  const reply = await exchange(String(address), request);
  if (signal?.aborted) throw signal.reason;
  if (!reply) throw new TypeError('Network request failed');
  return new Response(reply.bytes.byteLength ? reply.bytes : null, reply);
};

followLiveMessages(({ channel, message }) => {
  const sent = JSON.stringify(message);
  const hold = take(holds, 'GET', '/live');
  if (take(failures, 'GET', '/live')) return;
  void awaited(nextTurn)
    .then(() => hold?.released)
    .then(() => fakeLiveChannel.push(channel, JSON.parse(sent)));
});

/** Gives nothing where a phone would get no reply. */
async function exchange(address: string, request: RequestInit) {
  if (!address.startsWith(`${ORIGIN}/`)) return undefined;
  const { method = 'GET' } = request;
  const { pathname } = new URL(address);
  const hold = take(holds, method, pathname);
  const { failure, body } = take(failures, method, pathname) ?? {};
  const reply = await awaited(async () => {
    await nextTurn();
    if (failure === 'offline') return undefined;
    const response =
      typeof failure === 'number' ? Response.json(body, { status: failure }) : await server.request(address, request);
    const headers = Object.fromEntries(response.headers);
    return { status: response.status, headers, bytes: await response.arrayBuffer() };
  });
  await hold?.released;
  return failure === 'reply lost' ? undefined : reply;
}

function take<Planned extends Plan>(plans: Set<Planned>, method: string, path: string): Planned | undefined {
  const plan = [...plans].find(({ operation, times }) => times > 0 && matches(operation, method, path));
  if (plan) plan.times -= 1;
  return plan;
}

function matches(operation: Operation, method: string, path: string): boolean {
  const [pattern = '', onlyMethod = method] = operation.split(' ').reverse();
  const segments = path.split('/');
  return onlyMethod === method && pattern.split('/').every((part, index) => part === '*' || part === segments[index]);
}
