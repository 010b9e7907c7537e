import { readdir, readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Response } from 'playwright-core';
import { newPhone } from '../../../e2e/harness/new-phone';
import type { Figure } from '../figure';
import { opensTo } from '../time-to-screen';
import type { Yard } from '../yard';
import { HOME, startsLoggedIn } from './opening';

const compress = promisify(gzip);

/** What a browser has to load before the first screen, and with every screen that loads when it is opened. */
export const browserSize = (folder: string): Figure => ({
  name: 'browser bundle, compressed',
  async measure() {
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    const scripts = await filesBelow(folder, '.js');
    const sizes = await Promise.all(scripts.map(async (script) => (await compress(await readFile(script))).length));
    const all = sum(sizes);
    const [untilEntry = ''] = page.match(/.*\/index-\w+\.js/s) ?? [];
    const first = sum(sizes.filter((_, index) => untilEntry.includes(scripts[index]?.slice(folder.length) ?? '\0')));
    return `${megabytes(first)} for the first screen, ${megabytes(all)} in all`;
  },
});

/** Scripts that a member's browser fetches between opening the app again, with nothing cached, and the filled home tab. */
export const codeBeforeHome = (yard: Yard): Figure => ({
  name: 'code fetched before the home tab shows, compressed',
  aim: 'under 1 MB',
  async measure() {
    const phone = await newPhone(yard.browser);
    await startsLoggedIn(yard, phone);
    const page = await phone.newPage();
    const scripts: Response[] = [];
    page.on('response', (response) => {
      if (response.request().resourceType() === 'script') scripts.push(response);
    });
    await opensTo(page, yard.app, HOME.selector);
    const before = await Promise.all([...scripts].map(async (script) => (await compress(await script.body())).length));
    await phone.close();
    return `${megabytes(sum(before))} in ${before.length} scripts`;
  },
});

export const androidSize = (folder: string): Figure => ({
  name: 'Android byte code',
  async measure() {
    const files = await filesBelow(folder, '.hbc');
    return megabytes(sum(await Promise.all(files.map(async (file) => (await stat(file)).size))));
  },
});

async function filesBelow(folder: string, ending: string): Promise<string[]> {
  const entries = await readdir(folder, { recursive: true });
  return entries.filter((entry) => entry.endsWith(ending)).map((entry) => join(folder, entry));
}

const sum = (values: number[]): number => values.reduce((total, value) => total + value, 0);
const megabytes = (bytes: number): string => `${(bytes / 1e6).toFixed(2)} MB`;
