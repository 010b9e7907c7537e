import assert from 'node:assert/strict';
import { type ChildProcess, spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { freePort } from '../tools/free-port';
import { launchBrowser } from './harness/launch-browser';
import { scanAccessibility } from './harness/scan-accessibility';

/** The development server compiles what it is first asked for. */
const PATIENCE = 240_000;

/** What a browser leaves of a screen of 1366 × 768. */
const LAPTOP = { width: 1366, height: 650 };

walk().then(
  () => {
    console.log('journeys: 1 passed, 0 failed');
    process.exit(0);
  },
  (error: Error) => {
    console.log(`${error.message}\njourneys: 0 passed, 1 failed`);
    process.exit(1);
  },
);

/** A newcomer's first minute, with a port taken. The development server loads modules otherwise than a built app does. */
async function walk(): Promise<void> {
  const taken = await freePort(14_000);
  createServer().listen(taken);
  const command = start(taken);
  const warnings: string[] = [];
  command.stderr.on('data', (data) => warnings.push(String(data)));
  command.stdout.on('data', (data) => warnings.push(...(String(data).match(/.*(WARN|ERROR).*/g) ?? [])));
  let addresses: string[];
  try {
    addresses = await printedAddresses(command);
    await opensToLogin(addresses[0] ?? '');
    await hasMembersStyles(addresses[1] ?? '');
    for (const address of addresses) {
      // On Linux a server on every interface answers at this address, too.
      const elsewhere = address.replace('localhost', '127.0.0.2');
      const reply = await fetch(elsewhere, { signal: AbortSignal.timeout(5000) }).catch(() => undefined);
      assert(!reply, `${address} listens on other addresses`);
    }
    assert.equal(warnings.length, 0, 'The terminal shows warnings');
  } finally {
    for (const warning of warnings) console.error(warning);
    command.kill('SIGINT');
  }
  for (const address of addresses) assert(await fallsSilent(address), `${address} still answers after Ctrl-C`);

  const inWindow = start(taken);
  const others = await printedAddresses(inWindow).finally(() => inWindow.kill('SIGHUP'));
  for (const address of others) assert(await fallsSilent(address), `${address} still answers without its terminal`);
}

function start(backendPort: number) {
  return spawn(process.execPath, ['--import', 'tsx', 'tools/start.ts'], {
    env: { ...process.env, BROWSER: 'none', LOCAL_BACKEND_PORT: String(backendPort), APP_PORT: '18000' },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
}

function printedAddresses(command: ChildProcess): Promise<string[]> {
  return new Promise((resolve, reject) => {
    let said = '';
    command.stdout?.on('data', (data) => {
      said += data;
      const addresses = /phone size: +(\S+)\s+The app alone: +(\S+)\s/.exec(said);
      if (addresses) resolve(addresses.slice(1));
    });
    const fail = () => reject(new Error(`No address was printed:\n${said}`));
    command.once('exit', fail);
    setTimeout(fail, PATIENCE);
  });
}

async function opensToLogin(address: string): Promise<void> {
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage({ viewport: LAPTOP });
    // The compiler names the functions that are sent to a page with this helper, which stays behind.
    await page.addInitScript('globalThis.__name = (named) => named');
    page.setDefaultTimeout(PATIENCE);
    const uncaught = new Promise((_, reject) => page.once('pageerror', reject));
    const app = page.frameLocator('iframe');
    const logIn = async () => {
      await page.goto(address);
      await page.getByText('Building the app').waitFor();
      await page.getByText('ben@example.com').waitFor();
      const phone = await page.getByRole('main').boundingBox();
      assert(phone && phone.y + phone.height <= LAPTOP.height, 'The phone is taller than the window');
      await app.getByRole('button', { name: 'Log in' }).click();
      await app.frameLocator('iframe').getByLabel('Password').waitFor();
      assert.deepEqual(await scanAccessibility(page), []);
    };
    await Promise.race([logIn(), uncaught]);
  } finally {
    await browser.close();
  }
}

/** They hold what low windows, paper and high contrast need. */
async function hasMembersStyles(address: string): Promise<void> {
  const [styles] = /<style>.*<\/style>/s.exec(readFileSync('public/index.html', 'utf8')) ?? [];
  const page = await fetch(address).then((reply) => reply.text());
  assert(styles && page.includes(styles), 'The app stands in another page than members get');
}

async function fallsSilent(address: string): Promise<boolean> {
  for (let looks = 0; looks < 50; looks += 1) {
    if (!(await fetch(address).catch(() => undefined))) return true;
    await pause(200);
  }
  return false;
}
