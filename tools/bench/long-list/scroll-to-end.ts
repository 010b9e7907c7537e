import type { Page } from 'playwright-core';
import { ROWS, rowId } from './rows';

/** In points a second: a brisk fling that never slows down, three and a half screens a second. */
export const SPEED = 3000;

export interface Frame {
  milliseconds: number;
  /** The list had not drawn the rows for the place that it was asked to show. */
  isBehind: boolean;
}

/** Scrolls from the first row to the last, and gives every frame on the way. */
export async function scrollToEnd(page: Page): Promise<Frame[]> {
  await page.getByTestId(rowId(1)).waitFor();
  return page.getByTestId('list').evaluate(
    async (list, { speed, lastRow }) => {
      const nextFrame = () => new Promise<number>(requestAnimationFrame);
      const frames: Frame[] = [];
      // A member looks at a list before scrolling it.
      await new Promise((resolve) => setTimeout(resolve, 1000));
      for (let before = await nextFrame(); ; ) {
        const now = await nextFrame();
        const wanted = list.scrollTop + (speed * (now - before)) / 1000;
        list.scrollTop = wanted;
        // A list ends where its drawn rows do, until it has drawn the last.
        const isAtEnd = list.scrollTop < wanted - 1;
        if (isAtEnd && list.querySelector(`[data-testid="${lastRow}"]`)) return frames;
        frames.push({ milliseconds: now - before, isBehind: isAtEnd });
        before = now;
      }
    },
    { speed: SPEED, lastRow: rowId(ROWS) },
  );
}
