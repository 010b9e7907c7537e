/*
 * Measures how smoothly a long list scrolls, on a page that is built and served for this figure
 * alone. The page is slowed down before it is opened, so its loading runs at the chosen speed too.
 * The frames that scrollToEnd gathers are then summed up in one line, and phone and server are
 * closed even when the scroll fails.
 */
import { setTimeout } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { serveApp } from '../../../e2e/harness/app-server';
import { newPhone } from '../../../e2e/harness/new-phone';
import { JERK, NO_JERK } from '../as-member';
import type { Figure } from '../figure';
import { buildPage } from '../long-list/build-page';
import { ROWS } from '../long-list/rows';
import { SPEED, scrollToEnd } from '../long-list/scroll-to-end';
import { atSpeed, type Speed, slowDown } from '../slow-down';

/** Some five times as long as the way takes. */
const PATIENCE = 180_000;

export const longList = (browser: Browser, speed: Speed): Figure => ({
  name: `scrolling ${ROWS} rows at ${SPEED} points a second${atSpeed(speed)}`,
  aim: NO_JERK,
  async measure() {
    const server = await serveApp(await buildPage(), {});
    const phone = await newPhone(browser);
    try {
      const page = await phone.newPage();
      await slowDown(page, speed);
      await page.goto(server.address);
      // This is Node's timer, not the page's, so it runs out even if the browser draws no more
      // frames. It then gives undefined, which the next line turns into an error. Without a ref it
      // does not keep the process alive once the list has won.
      const frames = await Promise.race([scrollToEnd(page), setTimeout(PATIENCE, undefined, { ref: false })]);
      if (!frames) throw new Error('The list never came to its last row, or the browser stopped drawing');
      const times = frames.map(({ milliseconds }) => Math.round(milliseconds));
      const jerks = times.filter((time) => time > JERK).length;
      const behind = frames.filter(({ isBehind }) => isBehind).length;
      return `longest frame ${Math.max(...times)} ms, ${jerks} of ${frames.length} over ${JERK} ms, ${behind} waiting for rows`;
    } finally {
      await phone.close();
      server.stop();
    }
  },
});
