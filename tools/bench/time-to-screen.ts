import type { BrowserContext, Page } from 'playwright-core';
import { type Line, type Speed, slowDown } from './slow-down';

const DRAWN = 'drawn after ';

/** Milliseconds from opening a page until what the selector names can be seen. */
export async function timeToScreen(
  phone: BrowserContext,
  address: string,
  selector: string,
  speed: Speed = 1,
  line?: Line,
): Promise<number> {
  const page = await phone.newPage();
  await slowDown(page, speed, line);
  const milliseconds = await opensTo(page, address, selector);
  await page.close();
  return milliseconds;
}

/**
 * Opens the address, and gives the milliseconds as soon as it is drawn. The page tells by itself: asking it would have the
 * browser read the tool's own large script in the middle of the app's start.
 */
export async function opensTo(page: Page, address: string, selector: string): Promise<number> {
  await page.addInitScript(
    ([wanted = '', drawn]) => {
      const look = () => {
        if (document.querySelector(wanted)?.checkVisibility({ opacityProperty: true }))
          console.info(`${drawn}${performance.now()}`);
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    },
    [selector, DRAWN],
  );
  const [message] = await Promise.all([
    page.waitForEvent('console', { predicate: (told) => told.text().startsWith(DRAWN), timeout: 60_000 }),
    page.goto(address),
  ]);
  return Number(message.text().slice(DRAWN.length));
}
