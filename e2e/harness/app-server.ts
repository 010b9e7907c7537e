import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';

export interface RunningServer {
  address: string;
  stop: () => void;
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

/** Serves the browser bundle in `folder`; the page carries the build configuration, so one bundle serves every edition. */
export async function serveApp(folder: string, configuration: Record<string, string>): Promise<RunningServer> {
  const table = JSON.stringify(configuration).replaceAll('<', '\\u003c');
  const index = (await readFile(join(folder, 'index.html'), 'utf8')).replace(
    '<head>',
    () => `<head><script type="application/json" id="build-configuration">${table}</script>`,
  );

  const server = createServer(async (request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://app').pathname));
    const type = TYPES[extname(path)];
    const file = type && path !== '/index.html' ? await readFile(join(folder, path)).catch(() => undefined) : index;
    if (!file) {
      response.writeHead(404).end();
      return;
    }
    response.writeHead(200, { 'content-type': type ?? TYPES['.html'], 'cache-control': 'no-cache' }).end(file);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return {
    address: `http://localhost:${port}`,
    stop: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}
