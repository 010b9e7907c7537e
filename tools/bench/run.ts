import { exportApp } from '../export-app';
import type { Figure } from './figure';
import { carePlan } from './figures/care-plan';
import { chatFigures } from './figures/chat';
import { chatsTab } from './figures/chats-tab';
import { checkout } from './figures/checkout';
import { longList } from './figures/long-list';
import { medicationSearch } from './figures/medication-search';
import { firstScreen, restart, welcomeScreen } from './figures/opening';
import { requestHeaders } from './figures/request-headers';
import { resultsFigures } from './figures/results';
import { scheduler } from './figures/scheduler';
import { androidSize, browserSize, codeBeforeHome } from './figures/sizes';
import { textReading } from './figures/text-reading';
import { videoCallFigures } from './figures/video-call';
import { MOBILE_DATA } from './slow-down';
import { openYard } from './yard';

const BUNDLES = process.env.BENCH_BUILDS ?? 'build/bench';

bench().then(
  () => process.exit(0),
  (error: Error) => {
    console.error(error.message);
    process.exit(1);
  },
);

/**
 * `tsx tools/bench/run.ts [--no-build] [part of a figure's name …]`
 *
 * Prints figures, one after the other: side by side they would slow each other.
 */
async function bench(): Promise<void> {
  const names = process.argv.slice(2).filter((name) => name !== '--no-build');
  if (!process.argv.includes('--no-build')) await exportApp({ platforms: ['web', 'android'], folder: BUNDLES });
  const yard = await openYard(BUNDLES);
  const figures: Figure[] = [
    textReading,
    requestHeaders,
    browserSize(BUNDLES),
    androidSize(BUNDLES),
    codeBeforeHome(yard),
    firstScreen(yard),
    welcomeScreen(yard, 1),
    welcomeScreen(yard, 0.25),
    welcomeScreen(yard, 0.25, MOBILE_DATA),
    restart(yard, 1),
    restart(yard, 0.25),
    longList(yard.browser, 1),
    longList(yard.browser, 0.25),
    ...chatFigures(yard),
    ...resultsFigures(yard),
    chatsTab(yard),
    carePlan(yard),
    checkout(yard),
    scheduler(yard),
    medicationSearch(yard),
    ...videoCallFigures(yard),
  ];
  for (const { name, aim, measure } of figures) {
    if (names.length && !names.some((part) => name.includes(part))) continue;
    console.log(`${name}: ${await measure()}${aim ? ` [aim: ${aim}]` : ''}`);
  }
}
