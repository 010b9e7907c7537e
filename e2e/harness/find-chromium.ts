import { execFileSync, spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

/** The first has no window to draw, and needs half the time. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

/** CHROMIUM, else a browser on PATH, else Debian's package where it may be installed, else Playwright's own download. */
export function findChromium(): string {
  return process.env.CHROMIUM || onPath() || fromDebian() || fromPlaywright() || missing();
}

function onPath(): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable);
}

function fromDebian(): string | undefined {
  if (process.getuid?.() !== 0 || spawnSync('apt-get', ['--version']).status !== 0) return undefined;
  console.log('Installing chromium …');
  const quiet = { stdio: 'ignore' } as const;
  spawnSync('apt-get', ['update'], quiet);
  const install = ['install', '-y', '--no-install-recommends'];
  const { status } = spawnSync('apt-get', [...install, 'chromium-headless-shell'], quiet);
  if (status !== 0) spawnSync('apt-get', [...install, 'chromium'], quiet);
  return onPath();
}

function fromPlaywright(): string | undefined {
  if (isExecutable(chromium.executablePath())) return chromium.executablePath();
  try {
    execFileSync('npx', ['playwright-core', 'install', 'chromium'], { stdio: 'ignore' });
  } catch {
    return undefined;
  }
  return isExecutable(chromium.executablePath()) ? chromium.executablePath() : undefined;
}

function missing(): never {
  throw new Error('The journeys need Chromium: install it, or name its executable in CHROMIUM.');
}

function isExecutable(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
