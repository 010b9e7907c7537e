import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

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

const compress = promisify(gzip);
const scripts = new Map<string, Promise<Buffer>>();

/** Compressed, as hosts send them. A script's name follows its content, so each is read once. */
function readScript(file: string): Promise<Buffer> {
  const script = scripts.get(file) ?? readFile(file).then((source) => compress(source));
  scripts.set(file, script);
  return script;
}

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
    const isScript = type === TYPES['.js'];
    const read = isScript ? readScript : readFile;
    const file = type && path !== '/index.html' ? await read(join(folder, path)).catch(() => undefined) : index;
    if (!file) {
      response.writeHead(404).end();
      return;
    }
    const encoding = isScript && { 'content-encoding': 'gzip' };
    const headers = { 'content-type': type ?? TYPES['.html'], 'cache-control': 'no-cache', ...encoding };
    response.writeHead(200, headers).end(file);
  });
  // A development build asks for its bundler, and reloads the page over and over once it is refused.
  server.on('upgrade', () => {});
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
