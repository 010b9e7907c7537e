import type { Browser, BrowserContextOptions } from 'playwright-core';

/** Milliseconds from opening the page until an element with one of these test ids is drawn. */
export async function timeToScreen(
  browser: Browser,
  address: string,
  testIds: string[],
  storageState?: BrowserContextOptions['storageState'],
): Promise<number> {
  const phone = await browser.newContext({ viewport: { width: 390, height: 844 }, storageState });
  const page = await phone.newPage();
  await page.addInitScript(
    (selector) => {
      const look = () => {
        if (document.querySelector(selector)) Object.assign(window, { drawnAt: performance.now() });
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    },
    testIds.map((id) => `[data-testid="${id}"]`).join(','),
  );
  await page.goto(address);
  const drawnAt = await page.waitForFunction(() => Reflect.get(window, 'drawnAt'), undefined, { timeout: 60_000 });
  const milliseconds = Number(await drawnAt.jsonValue());
  await phone.close();
  return milliseconds;
}
