import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import { seeded } from './seeded';

/** How the next requests to a route go wrong. */
export interface Fault {
  /** Start of the path, with "*" for any one segment: "/main/api/v2/chats/*". */
  path: string;
  method?: string;
  /** Answer with this status and body, without running the route. */
  status?: number;
  body?: unknown;
  /** Milliseconds to wait before the route runs. */
  delay?: number;
  /** How many requests it meets; every one when absent. */
  times?: number;
  /** The route runs, but its answer never comes, is cut off, or is this text. */
  answer?: 'never' | 'cut' | { text: string };
  /** What it has met, and how often. With this list given, each route is met for itself, `times` times. */
  met?: Record<string, number>;
  /** Routes that work again, or never failed. */
  lifted?: string[];
}

export const faults = seeded<Fault[]>(() => []);

/** The first fault planned for the request, used up by one. */
export function takeFault(method: string, path: string): Fault | undefined {
  const route = routeOf(method, path);
  const fault = faults.current.find((planned) => meets(planned, method, path) && !isOver(planned, route));
  if (fault?.met) fault.met[route] = (fault.met[route] ?? 0) + 1;
  else if (fault?.times !== undefined) {
    fault.times -= 1;
    if (fault.times <= 0) faults.current = faults.current.filter((planned) => planned !== fault);
  }
  return fault;
}

function meets(fault: Fault, method: string, path: string): boolean {
  if (fault.method && fault.method.toUpperCase() !== method) return false;
  const segments = path.split('/');
  return fault.path.split('/').every((expected, index) => expected === '*' || expected === segments[index]);
}

function isOver({ met, lifted, times = Infinity }: Fault, route: string): boolean {
  return lifted?.includes(route) || (met?.[route] ?? 0) >= times;
}

/** All that was met until now works again; what wasn't asked for yet will still fail. */
export function liftMetFaults(): void {
  endSilence();
  for (const fault of faults.current) fault.lifted = [...(fault.lifted ?? []), ...Object.keys(fault.met ?? {})];
}

/** The request's method and path, with "*" for whatever is an id. */
function routeOf(method: string, path: string): string {
  return `${method} ${path.replaceAll(ID, '*')}`;
}

const ID = /(?<=\/)(?!v\d+(\/|$))(e_[^/]+|(chat|appointment)-[^/]+|[^/]*\d[^/]*)/g;

/** What the route has answered reaches the phone as the fault wants it. */
export async function spoil(context: Context, { answer }: Fault): Promise<void> {
  if (!answer) return;
  if (typeof answer === 'object') {
    // A status such as 204 allows no text.
    const status = context.res.status < 300 ? 200 : context.res.status;
    context.res = new Response(answer.text, { status, headers: context.res.headers });
    return;
  }
  const { outgoing } = context.env as HttpBindings;
  if (answer === 'cut') outgoing.destroy();
  else silent.add(outgoing);
  await new Promise(() => {});
}

/** Connections on which an answer never comes. A browser opens no more than six. */
const silent = new Set<HttpBindings['outgoing']>();

export function endSilence(): void {
  for (const outgoing of silent) outgoing.destroy();
  silent.clear();
}
