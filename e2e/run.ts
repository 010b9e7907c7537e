import { rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { createBuildConfiguration } from '../configuration/create-build-configuration';
import { exportApp } from '../tools/export-app';
import { serveApp } from './harness/app-server';
import { BackendControl } from './harness/backend-control';
import { builds } from './harness/builds';
import type { Journey } from './harness/journey';
import { launchBrowser } from './harness/launch-browser';
import { startBackend } from './harness/local-backend';
import { newPhone } from './harness/new-phone';
import { Person } from './harness/person';
import { unpicturedScreens } from './harness/pictured-screens';
import { journeys } from './journeys';

const PICTURES = 'e2e/pictures';
/** The longest journey takes a minute or two on a busy machine. */
const TIME_LIMIT = 10 * 60_000;
const SIDE_BY_SIDE = Math.min(6, Math.max(2, availableParallelism() - 2));

run().then(
  (failed) => process.exit(failed ? 1 : 0),
  (error: Error) => {
    console.error(error.message);
    process.exit(1);
  },
);

/** `tsx e2e/run.ts [--no-build] [--terse] [part of a journey's name …]` */
async function run(): Promise<number> {
  const [options, names] = split(process.argv.slice(2));
  const chosen = journeys
    .filter(({ name }) => !names.length || names.some((part) => name.includes(part)))
    .map((journey) => (options.includes('--terse') ? { ...journey, isTerse: true } : journey));
  if (!options.includes('--no-build')) await build(chosen);

  // Each lane ends its backend and its browser with the process.
  process.setMaxListeners(4 * SIDE_BY_SIDE);
  const waiting = [...chosen];
  const failures: string[] = [];
  const lanes = Array.from({ length: Math.min(SIDE_BY_SIDE, chosen.length) }, async () => {
    const [backend, browser] = await Promise.all([startBackend(), launchBrowser()]);
    process.once('exit', backend.stop);
    for (let journey = waiting.shift(); journey; journey = waiting.shift()) {
      const failure = await walk(browser, journey, backend.address);
      if (failure) failures.push(journey.name);
      console.log(failure ? `FAIL ${journey.name}\n${failure}` : `ok   ${journey.name}`);
    }
    await browser.close();
  });
  await Promise.all(lanes);
  const unpictured = names.length ? [] : unpicturedScreens();
  if (unpictured.length) console.log(`FAIL No journey pictures these screens: ${unpictured.join(', ')}`);
  console.log(`journeys: ${chosen.length - failures.length} passed, ${failures.length} failed`);
  return failures.length + unpictured.length;
}

async function build(chosen: Journey[]): Promise<void> {
  const { production, development } = builds;
  const wanted = new Set(chosen.map((journey) => journey.build ?? 'production'));
  if (wanted.has('production')) await exportApp({ platforms: ['web'], folder: production });
  if (wanted.has('development')) await exportApp({ platforms: ['web'], folder: development, isDevelopment: true });
}

/** Gives what went wrong, or nothing. An error that the page did not catch is a failure, whatever the screen shows. */
async function walk(browser: Browser, journey: Journey, backend: string): Promise<string | undefined> {
  const control = new BackendControl(backend);
  await control.reset();
  await control.setManner({ isTerse: journey.isTerse ?? false });
  const configuration = createBuildConfiguration({
    edition: journey.edition ?? 'zelk',
    environment: 'local',
    backend,
    variables: journey.variables ?? {},
  });
  const app = await serveApp(builds[journey.build ?? 'production'], configuration);
  const phone = await newPhone(browser, journey.locale);
  const folder = join(PICTURES, journey.name);
  await rm(folder, { recursive: true, force: true });
  const page = await phone.newPage();
  const uncaught: string[] = [];
  page.on('pageerror', (error) => uncaught.push(error.stack ?? error.message));

  const person = new Person(page, phone, control, app.address, folder);
  try {
    await withinTimeLimit(journey.walk(person), TIME_LIMIT);
    const findings = [...person.findings].map(([finding, picture]) => `${picture}: ${finding}`);
    return [...uncaught, ...findings].join('\n') || undefined;
  } catch (error) {
    await withinTimeLimit(person.picture('failed'), 30_000).catch(() => {});
    return [error instanceof Error ? error.message : String(error), ...uncaught].join('\n');
  } finally {
    await phone.close();
    app.stop();
  }
}

/** A page can be waited for in vain. Its phone is closed afterwards, which ends whatever still waits there. */
function withinTimeLimit(work: Promise<void>, limit: number): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`Not done after ${limit / 1000} seconds`)), limit);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

function split(args: string[]): [options: string[], names: string[]] {
  return [args.filter((arg) => arg.startsWith('--')), args.filter((arg) => !arg.startsWith('--'))];
}
