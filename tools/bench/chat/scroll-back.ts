import type { Page } from 'playwright-core';
import { type Frame, SPEED } from '../long-list/scroll-to-end';

/** Scrolls a chat from its newest message to its oldest, and gives every frame on the way. */
export function scrollBack(page: Page, oldest: string): Promise<Array<Frame & { isBlank: boolean }>> {
  return page.getByTestId('chatList').evaluate(
    async (list, { speed, oldest }) => {
      const frames = [];
      for (let before = await new Promise<number>(requestAnimationFrame); frames.length < 10_000; ) {
        const now = await new Promise<number>(requestAnimationFrame);
        const wanted = list.scrollTop + (speed * (now - before)) / 1000;
        list.scrollTop = wanted;
        const isBehind = list.scrollTop < wanted - 1;
        // The rows stand in the page oldest first.
        const top = list.querySelector('[data-testid="chat.message.container"]');
        if (isBehind && top?.textContent?.includes(oldest)) return frames;
        // Above the oldest row there is room for the paging animation and a margin.
        const isBlank = !top || top.getBoundingClientRect().top - list.getBoundingClientRect().top > 100;
        frames.push({ milliseconds: now - before, isBehind, isBlank });
        before = now;
      }
      throw new Error('The chat never came to its oldest message');
    },
    { speed: SPEED, oldest },
  );
}
