/*
 * Counts inside the page how often each chat row was mounted and how often it was drawn again. A
 * hook planted by countRedraws walks the fiber tree on every commit and keeps its tallies in a map
 * on window, from which redrawnRows copies them out. The hook has to be planted before the page
 * loads, since React looks for it when it starts.
 */
import type { Page } from 'playwright-core';

interface Fiber {
  /** Null until the first update. */
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps?: { onRowDrawn?: unknown; item?: { runtimeId: string; isLastMessage?: boolean } } | null;
}

interface Row {
  id: string;
  mounts: number;
  redraws: number;
  wasNewest: boolean;
}

declare global {
  interface Window {
    drawnRows?: Map<string, Row>;
  }
}

/** React tells its developer tools of every commit. A row was drawn again when its frame has got new properties. */
export async function countRedraws(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const rows = new Map<string, Row>();
    // Holds props objects and not fibers: a row that React left alone keeps the same object, so
    // later commits pass over it.
    const seen = new WeakSet<object>();
    window.drawnRows = rows;
    const hook = {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot(_renderer: number, root: { current: Fiber }) {
        const waiting = [root.current];
        for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
          waiting.push(...[fiber.child, fiber.sibling].filter((next) => next !== null));
          const props = fiber.memoizedProps;
          if (!props?.onRowDrawn || !props.item || seen.has(props)) continue;
          seen.add(props);
          const { runtimeId: id, isLastMessage = false } = props.item;
          // Earlier counts replace the zeros, while wasNewest stands last so that the latest value
          // wins.
          const row = { id, mounts: 0, redraws: 0, ...rows.get(id), wasNewest: isLastMessage };
          row[fiber.alternate ? 'redraws' : 'mounts'] += 1;
          rows.set(id, row);
        }
      },
    };
    Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
  });
}

export function redrawnRows(page: Page): Promise<Row[]> {
  return page.evaluate(() => [...(window.drawnRows?.values() ?? [])]);
}
