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
}

export const faults = seeded<Fault[]>(() => []);

/** The first fault planned for the request, used up by one. */
export function takeFault(method: string, path: string): Fault | undefined {
  const fault = faults.current.find((planned) => meets(planned, method, path));
  if (fault?.times !== undefined) {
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
