const GIVES_UP_AFTER = 30_000;

/** `fetch` by itself waits for ever. This one fails when nothing has answered for half a minute. */
export const fetchAnswered = (address: string, request?: RequestInit): Promise<Response> =>
  untilAnswered((signal) => fetch(address, { ...request, signal }));

/** The same for any other way to send a request. */
export async function untilAnswered<Answer>(send: (signal: AbortSignal) => Promise<Answer>): Promise<Answer> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), GIVES_UP_AFTER);
  try {
    return await send(controller.signal);
  } finally {
    clearTimeout(timer);
  }
}
