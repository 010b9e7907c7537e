import { type ChildProcess, spawn } from 'node:child_process';
import { findEdition } from '../configuration/editions';
import { expoEnvironment, writeDevelopmentPage } from './expo-environment';
import { freePort } from './free-port';
import { openInBrowser } from './open-in-browser';

const children: ChildProcess[] = [];
let isEnding = false;

start().catch((error: Error) => {
  console.error(error.message);
  end(1);
});

// The last one comes when the terminal's window is closed.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => end(0));

/** The local backend and the app, together until Ctrl-C. */
async function start(): Promise<void> {
  const backendPort = await freePort(Number(process.env.LOCAL_BACKEND_PORT ?? 4000));
  const appPort = await freePort(Number(process.env.APP_PORT ?? 8081));
  const backend = `http://localhost:${backendPort}`;
  const app = `http://localhost:${appPort}`;

  run('node_modules/.bin/tsx', ['local-backend/src/main.ts'], {
    LOCAL_BACKEND_PORT: String(backendPort),
    APP_URL: app,
    APP_SCHEME: findEdition(process.env.EDITION ?? 'zelk').bundleId,
  });
  run('node_modules/.bin/expo', ['start', '--web', '--localhost', '--port', String(appPort)], {
    ...expoEnvironment,
    ...writeDevelopmentPage(),
    LOCAL_BACKEND_URL: backend,
    BROWSER: 'none',
    // Expo would otherwise fetch a desktop debugger, announce itself on the network and warn of checks it can't make offline.
    EXPO_UNSTABLE_HEADLESS: '1',
    EXPO_NO_WEB_SETUP: '0',
  });

  await answers(backend);
  // Its page says that the app is being built, so it is opened without waiting for the app.
  openInBrowser(backend);
  await answers(app);
  console.log(`\n  The app at phone size:  ${backend}\n  The app alone:          ${app}\n  Ctrl-C ends both.\n`);
}

function run(command: string, args: string[], environment: Record<string, string>): void {
  const child = spawn(command, args, {
    // A group of its own, so that whatever the command starts ends with it.
    detached: process.platform !== 'win32',
    env: { ...process.env, ...environment },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  child.on('error', (error) => {
    console.error(`${command} could not be started: ${error.message}`);
    end(1);
  });
  child.on('exit', (code) => end(code ?? 0));
  children.push(child);
}

function end(code: number): void {
  if (isEnding) return;
  isEnding = true;
  for (const child of children) {
    if (child.exitCode !== null || child.pid === undefined) continue;
    try {
      process.kill(process.platform === 'win32' ? child.pid : -child.pid, 'SIGTERM');
    } catch {
      // It ended by itself meanwhile.
    }
  }
  process.exit(code);
}

async function answers(url: string): Promise<void> {
  while (!isEnding) {
    const isUp = await fetch(url).then(
      () => true,
      () => false,
    );
    if (isUp) return;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}
