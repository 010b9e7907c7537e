import { spawn } from 'node:child_process';
import { freePort } from '../../tools/free-port';
import type { RunningServer } from './app-server';

/** A backend process of its own, so that journeys side by side don't share a state. */
export async function startBackend(wantedPort: number): Promise<RunningServer> {
  const port = await freePort(wantedPort);
  const child = spawn(process.execPath, ['--import', 'tsx', 'local-backend/src/main.ts'], {
    env: { ...process.env, LOCAL_BACKEND_PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  await new Promise<void>((resolve, reject) => {
    child.stdout.once('data', () => resolve());
    child.once('exit', (code) => reject(new Error(`The local backend ended with ${code}.`)));
  });
  return { address: `http://localhost:${port}`, stop: () => child.kill() };
}
