const GIVES_UP_AFTER = 30_000;

/**
 * A request by itself waits for ever. It may take as long as it likes while it reports that bytes are `moving`; only a
 * connection that is silent for half a minute is given up.
 */
export async function untilAnswered<Answer>(
  send: (signal: AbortSignal, moving: () => void) => Promise<Answer>,
  longestSilence = GIVES_UP_AFTER,
): Promise<Answer> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listenOn = () => {
    clearTimeout(timer);
    timer = setTimeout(() => controller.abort(), longestSilence);
  };
  listenOn();
  try {
    return await send(controller.signal, listenOn);
  } finally {
    clearTimeout(timer);
  }
}

interface Streamed {
  body: ReadableStream<Uint8Array> | null;
}

/** A response with its whole body. `send` is the platform's `fetch`. */
export function fetchBytes<Answer extends Streamed>(
  send: (signal: AbortSignal) => Promise<Answer>,
): Promise<{ response: Answer; bytes: Uint8Array<ArrayBuffer> }> {
  return untilAnswered(async (signal, moving) => {
    const response = await send(signal);
    moving();
    const reader = response.body?.getReader();
    const chunks: Uint8Array[] = [];
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      moving();
      chunks.push(part.value);
    }
    return { response, bytes: joined(chunks) };
  });
}

function joined(chunks: Uint8Array[]): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(chunks.reduce((length, chunk) => length + chunk.length, 0));
  let offset = 0;
  for (const chunk of chunks) {
    bytes.set(chunk, offset);
    offset += chunk.length;
  }
  return bytes;
}
