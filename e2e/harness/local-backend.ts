import { spawn } from 'node:child_process';
import type { RunningServer } from './app-server';

/** A backend process of its own, so that journeys side by side don't share a state. */
export async function startBackend(): Promise<RunningServer> {
  const child = spawn(process.execPath, ['--import', 'tsx', 'local-backend/src/main.ts'], {
    env: { ...process.env, LOCAL_BACKEND_PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const address = await new Promise<string>((resolve, reject) => {
    let said = '';
    child.stdout.on('data', (data) => {
      said += data;
      const told = /http:\/\/localhost:\d+/.exec(said)?.[0];
      if (told) resolve(told);
    });
    child.once('exit', (code) => reject(new Error(`The local backend ended with ${code}.`)));
  });
  return { address, stop: () => child.kill() };
}
