import { setTimeout as pause } from 'node:timers/promises';

/** A script that the page names, or that a script loads later. */
const BUNDLE_ADDRESS = /"(\/[^"\s]+\.bundle\?[^"\s]+)"/g;
const PROGRESS = /\{"done":(\d+),"total":\d+/g;

/**
 * Has the development server build what the first screen needs: the page's entry, and the scripts that the entry loads.
 * Yields the number of modules built so far. The bundler finds modules as it goes, so there is no total to tell.
 */
export async function* followBuild(app: string, signal: AbortSignal): AsyncGenerator<number> {
  let modules = 0;

  async function* build(path: string): AsyncGenerator<number, string> {
    // Asked for a reply in parts, the bundler sends its progress ahead of the script.
    const { body } = await fetch(new URL(path, app), { headers: { accept: 'multipart/mixed' }, signal });
    const before = modules;
    let reply = '';
    const reader = body?.pipeThrough(new TextDecoderStream()).getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      reply += part.value;
      const done = Number([...part.value.matchAll(PROGRESS)].at(-1)?.[1]);
      if (!done) continue;
      modules = before + done;
      yield modules;
    }
    return reply;
  }

  for (const entry of bundlesIn(await readPage(app, signal))) {
    for (const loaded of bundlesIn(yield* build(entry))) yield* build(loaded);
  }
}

/** Waits for the development server, which starts later than the backend. */
async function readPage(app: string, signal: AbortSignal): Promise<string> {
  for (;;) {
    const response = await fetch(app, { signal }).catch(() => undefined);
    if (response) return response.text();
    await pause(200, undefined, { signal });
  }
}

function bundlesIn(text: string): Set<string> {
  return new Set([...text.matchAll(BUNDLE_ADDRESS)].flatMap(([, address]) => address ?? []));
}
