import type { Page } from 'playwright-core';

/** A share of this machine's speed. The aims are the same for both. */
export type Speed = 1 | 0.25;

/** A phone's connection; without one the page comes from this machine at once. In bytes a second, and in milliseconds. */
export type Line = Readonly<{ latency: number; downloadThroughput: number; uploadThroughput: number }>;

export const MOBILE_DATA: Line = { latency: 100, downloadThroughput: 1_250_000, uploadThroughput: 1_250_000 };

/** For the names of figures. */
export const atSpeed = (speed: Speed, line?: Line): string =>
  `${speed === 1 ? '' : ', at a quarter of the CPU'}${line ? ' with mobile data' : ''}`;

/**
 * Makes the page's own work take as long as on a cheaper phone. That has no mouse either: the browser's rests in the upper
 * left corner, and looks anew what it points at whenever something moves.
 */
export async function slowDown(page: Page, speed: Speed, line?: Line): Promise<void> {
  const debug = await page.context().newCDPSession(page);
  await debug.send('Emulation.setEmitTouchEventsForMouse', { enabled: true, configuration: 'mobile' });
  await debug.send('Emulation.setCPUThrottlingRate', { rate: 1 / speed });
  if (line) await debug.send('Network.emulateNetworkConditions', { offline: false, ...line });
}
