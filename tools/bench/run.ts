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
import { androidSize, browserSize } from './figures/sizes';
import { textReading } from './figures/text-reading';
import { videoCallFigures } from './figures/video-call';
import { openYard } from './yard';

const BUNDLES = 'build/bench';

bench().then(
  () => process.exit(0),
  (error: Error) => {
    console.error(error.message);
    process.exit(1);
  },
);

/** Prints figures, one after the other: side by side they would slow each other. */
async function bench(): Promise<void> {
  for (const figure of [textReading, requestHeaders]) await print(figure);
  await exportApp({ platforms: ['web', 'android'], folder: BUNDLES });
  for (const figure of [browserSize(BUNDLES), androidSize(BUNDLES)]) await print(figure);
  const yard = await openYard(BUNDLES);
  await print(firstScreen(yard));
  await print(welcomeScreen(yard));
  await print(restart(yard));
  await print(longList(yard.browser));
  for (const figure of chatFigures(yard)) await print(figure);
  for (const figure of resultsFigures(yard)) await print(figure);
  await print(chatsTab(yard));
  await print(carePlan(yard));
  await print(checkout(yard));
  await print(scheduler(yard));
  await print(medicationSearch(yard));
  for (const figure of videoCallFigures(yard)) await print(figure);
  await yard.close();
}

async function print({ name, measure }: Figure): Promise<void> {
  console.log(`${name}: ${await measure()}`);
}
