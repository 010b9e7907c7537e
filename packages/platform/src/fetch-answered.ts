const GIVES_UP_AFTER = 30_000;

/** `fetch` by itself waits for ever. This one fails when nothing has answered for half a minute. */
export async function fetchAnswered(address: string, request?: RequestInit): Promise<Response> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), GIVES_UP_AFTER);
  try {
    return await fetch(address, { ...request, signal: controller.signal });
  } finally {
    clearTimeout(timer);
  }
}
