import { mkdir, rm } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { createBuildConfiguration } from '../../configuration/create-build-configuration';
import { exportApp } from '../../tools/export-app';
import { serveApp } from '../harness/app-server';
import { builds } from '../harness/builds';
import type { Journey } from '../harness/journey';
import { launchBrowser } from '../harness/launch-browser';
import { startBackend } from '../harness/local-backend';
import { newPhone } from '../harness/new-phone';
import { journeys } from '../journeys';
import { restart } from '../journeys/restart';
import { FaultyBackend } from './faulty-backend';
import { findDoubles } from './find-doubles';
import { KILLED, kinds, TERSE } from './kinds';
import { StubbornPerson, Stuck } from './stubborn-person';

const PICTURES = 'e2e/pictures/faults';
const SIDE_BY_SIDE = 6;
/** How often a road's app is closed, each time in a walk of its own; `--each` does so after every telling deed. */
const MOST_KILLS = 5;

/** Walked where no other journey is named. */
const ROADS = [
  restart.name,
  'web-sign-up',
  'phone-login',
  'registration',
  'support',
  'results-to-clinician',
  'condition-diagnosis',
  'clinician-care-team',
  'pay-with-hosted-card',
  'scheduler-queue',
  'care-plan-of-a-visit',
  'treatment',
  'prescription-renewal',
  'family-add-child-in-chat',
  'profile-answers',
  'history-wizard-sections',
];

interface Walk {
  journey: Journey;
  kind: string;
  /** Only this route fails; every one when absent. */
  route?: string;
  /** The app is closed after so many deeds, and opened again. */
  killedAfter?: number;
}

interface Outcome extends Walk {
  /** Routes that were asked for, of which the faulty ones were met so often. */
  met: Record<string, number>;
  /** After which deeds it tells most to close the app. */
  telling: number[];
  messages: string[];
  findings: string[];
}

run().then(
  (findings) => process.exit(findings ? 1 : 0),
  (error: Error) => {
    console.error(error);
    process.exit(1);
  },
);

/** `npm run faults -- [--no-build] [--each] [--kind=500,cut] [part of a journey's name …]` */
async function run(): Promise<number> {
  const args = process.argv.slice(2);
  const names = args.filter((arg) => !arg.startsWith('--'));
  const chosenKinds = args
    .find((arg) => arg.startsWith('--kind='))
    ?.slice('--kind='.length)
    .split(',');
  const roads = journeys.filter(({ name }) => (names.length ? names : ROADS).some((given) => isMeant(name, given)));
  const wanted = [...Object.keys(kinds), TERSE, KILLED].filter((kind) => !chosenKinds || chosenKinds.includes(kind));
  if (!roads.length || !wanted.length) throw new Error('No such road or kind of fault');
  if (!args.includes('--no-build')) await exportApp({ platforms: ['web'], folder: builds.production });
  await rm(PICTURES, { recursive: true, force: true });
  await mkdir(PICTURES, { recursive: true });

  const browser = await launchBrowser();
  const backends = await Promise.all(Array.from({ length: SIDE_BY_SIDE }, startBackend));
  process.once('exit', () => {
    for (const { stop } of backends) stop();
  });
  const addresses = backends.map(({ address }) => address);
  const plain = await walkAll(
    browser,
    addresses,
    roads.map((journey) => ({ journey, kind: 'none' })),
  );
  const passable = plain.filter(({ findings }) => !findings.length);
  const walks = wanted.flatMap((kind) =>
    passable.flatMap((outcome) => planWalks(outcome, kind, args.includes('--each'))),
  );
  const outcomes = await walkAll(browser, addresses, walks);
  await browser.close();
  return report([...plain, ...outcomes]);
}

/** A whole name means that journey alone. */
function isMeant(name: string, given: string): boolean {
  return journeys.some((journey) => journey.name === given) ? name === given : name.includes(given);
}

function planWalks({ journey, met, telling }: Outcome, kind: string, isEach: boolean): Walk[] {
  if (kind === KILLED)
    return (isEach ? telling : spread(telling, MOST_KILLS)).map((killedAfter) => ({ journey, kind, killedAfter }));
  return isEach && kind !== TERSE ? Object.keys(met).map((route) => ({ journey, kind, route })) : [{ journey, kind }];
}

/** At most so many of them, the last one always: that is often the payment, the booking or the save. */
function spread(all: number[], most: number): number[] {
  const step = Math.max(1, all.length / most);
  const chosen = Array.from(
    { length: Math.min(most, all.length) },
    (_, index) => all.length - 1 - Math.floor(index * step),
  );
  return chosen.map((index) => all[index] ?? 0).reverse();
}

async function walkAll(browser: Browser, backends: string[], walks: Walk[]): Promise<Outcome[]> {
  const waiting = [...walks];
  const outcomes: Outcome[] = [];
  const lanes = backends.map(async (backend) => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      const start = Date.now();
      const outcome = await walk(browser, next, backend);
      outcomes.push(outcome);
      const { journey, kind, route = '', killedAfter = '', findings, messages, met } = outcome;
      const seconds = Math.round((Date.now() - start) / 1000);
      console.log(
        `${findings.length ? 'FIND' : 'ok  '} ${journey.name} ${kind} ${route}${killedAfter} (${Object.keys(met).length} routes, ${seconds} s)`,
      );
      for (const finding of findings) console.log(`    - ${finding}`);
      for (const message of messages) console.log(`      said: ${message}`);
    }
  });
  await Promise.all(lanes);
  return outcomes;
}

async function walk(browser: Browser, planned: Walk, backend: string): Promise<Outcome> {
  const { journey, kind, route, killedAfter } = planned;
  const control = new FaultyBackend(backend, kind, route);
  await control.reset();
  await control.breakDown();
  const configuration = createBuildConfiguration({
    edition: journey.edition ?? 'zelk',
    environment: 'local',
    backend,
    variables: journey.variables ?? {},
  });
  const app = await serveApp(builds.production, configuration);
  const phone = await newPhone(browser, journey.locale);
  if (kind === 'never') await phone.addInitScript(shortenTimeouts);
  const name = [journey.name, kind, route?.replace(/\W+/g, '-'), killedAfter].filter(Boolean).join('-');
  const uncaught = new Set<string>();
  phone.on('weberror', (error) =>
    uncaught.add(`uncaught: ${(error.error().stack ?? error.error().message).slice(0, 400)}`),
  );
  const page = await phone.newPage();
  const isPlain = !(kind in kinds);
  const person = new StubbornPerson(page, phone, control, app.address, join(PICTURES, name), {
    // Where nothing fails, only a busy machine is slow.
    patience: isPlain ? 60_000 : kind === 'late' ? 45_000 : 14_000,
    killedAfter,
    isPlain,
    startsWell: journey !== restart,
  });
  try {
    await journey.walk(person);
    await person.arrives();
  } catch (error) {
    if (!(error instanceof Stuck))
      await person.finds(error instanceof Error ? error.message.slice(0, 600) : String(error));
  }
  await person.notesSent();
  await control.mend();
  const { met } = control;
  await phone.close();
  app.stop();
  const findings = [...uncaught, ...person.faultFindings, ...(await findDoubles(control))];
  if (!route && !Object.keys(met).length) findings.push('no fault was met');
  return { ...planned, met, telling: [...person.telling], messages: [...person.messages], findings };
}

/** Whatever waits for twenty seconds or more waits a tenth of it: requests that give up after half a minute above all. */
function shortenTimeouts(): void {
  const shorten = (milliseconds = 0) => (milliseconds < 20_000 ? milliseconds : milliseconds / 10);
  const { setTimeout } = window;
  window.setTimeout = ((handler: () => void, delay?: number, ...rest: []) =>
    setTimeout(handler, shorten(delay), ...rest)) as typeof window.setTimeout;
  const timeout = Object.getOwnPropertyDescriptor(XMLHttpRequest.prototype, 'timeout');
  if (!timeout?.set) return;
  const { set } = timeout;
  Object.defineProperty(XMLHttpRequest.prototype, 'timeout', {
    ...timeout,
    set(milliseconds: number) {
      set.call(this, milliseconds / 10);
    },
  });
}

function report(outcomes: Outcome[]): number {
  const roads = [...new Set(outcomes.map(({ journey }) => journey.name))];
  const columns = [...new Set(outcomes.map(({ kind }) => kind))];
  const rows = roads.map((road) => {
    const cells = columns.map((kind) => {
      const walks = outcomes.filter((outcome) => outcome.journey.name === road && outcome.kind === kind);
      return [kind, `${walks.flatMap(({ findings }) => findings).length} in ${walks.length}`];
    });
    return [road, Object.fromEntries(cells)];
  });
  console.table(Object.fromEntries(rows));
  const findings = outcomes.flatMap((outcome) => outcome.findings).length;
  const met = outcomes.filter(({ kind }) => kind !== 'none').flatMap((outcome) => Object.values(outcome.met));
  console.log(
    `faults: ${outcomes.length} walks, ${met.reduce((sum, count) => sum + count, 0)} faults met, ${findings} findings`,
  );
  return findings;
}
