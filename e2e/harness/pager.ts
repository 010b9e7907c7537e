import type { Page } from 'playwright-core';

/** Drags the condition pages across the screen, as a finger does. */
export async function swipe(page: Page, towards: 'left' | 'right'): Promise<void> {
  const [from, to] = towards === 'left' ? [340, 40] : [40, 340];
  const touch = await page.context().newCDPSession(page);
  const steps = 10;
  for (let step = 0; step <= steps; step += 1) {
    const touchPoints = [{ x: from + ((to - from) * step) / steps, y: 300 }];
    await touch.send('Input.dispatchTouchEvent', { type: step === 0 ? 'touchStart' : 'touchMove', touchPoints });
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await touch.detach();
}

/** A page that still slides into place would not take the next swipe. */
export async function isOnPage(page: Page, number: number): Promise<void> {
  await page.getByRole('status', { name: `Page ${number} of` }).waitFor();
  await page.waitForFunction(() =>
    [...document.querySelectorAll('[data-testid="pttscroll"]')].some(
      (content) => !content.closest('[inert]') && content.getBoundingClientRect().left === 0,
    ),
  );
}
