import type { BrowserContext } from 'playwright-core';
import { type Speed, slowDown } from './slow-down';

/** Milliseconds from opening a page until what the selector names is drawn. */
export async function timeToScreen(
  phone: BrowserContext,
  address: string,
  selector: string,
  speed: Speed = 1,
): Promise<number> {
  const page = await phone.newPage();
  await slowDown(page, speed);
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.querySelector(wanted)?.checkVisibility()) Object.assign(window, { drawnAt: performance.now() });
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  }, selector);
  await page.goto(address);
  const drawnAt = await page.waitForFunction(() => Reflect.get(window, 'drawnAt'), undefined, { timeout: 60_000 });
  const milliseconds = Number(await drawnAt.jsonValue());
  await page.close();
  return milliseconds;
}
