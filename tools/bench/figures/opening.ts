import type { BrowserContextOptions } from 'playwright-core';
import type { Figure } from '../figure';
import { median } from '../median';
import { timeToScreen } from '../time-to-screen';
import type { Yard } from '../yard';

const ROUNDS = 7;

export type PhoneContent = BrowserContextOptions['storageState'];

/** Time from opening the app until a screen is drawn. The empty page takes turns with it, so that a busy machine slows both. */
export const opening = (yard: Yard, name: string, testIds: string[], content?: PhoneContent): Figure => ({
  name,
  async measure() {
    const times: { app: number[]; empty: number[] } = { app: [], empty: [] };
    for (let round = 0; round < ROUNDS; round += 1) {
      times.empty.push(await timeToScreen(yard.browser, yard.emptyPage, ['first-screen']));
      times.app.push(await timeToScreen(yard.browser, yard.app, testIds, content));
    }
    const [app, empty] = [median(times.app), median(times.empty)];
    return `${(app / empty).toFixed(1)} times an empty page (${Math.round(app)} ms against ${Math.round(empty)} ms)`;
  },
});
