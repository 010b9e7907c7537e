import type { Browser, BrowserContext } from 'playwright-core';

/** A phone that nobody has used yet. */
export async function newPhone(browser: Browser, locale = 'en-US'): Promise<BrowserContext> {
  const phone = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale,
  });
  // The compiler names the functions that are sent to a page with this helper, which stays behind.
  await phone.addInitScript('globalThis.__name = (named) => named');
  return phone;
}
