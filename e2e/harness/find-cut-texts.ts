import type { Page } from 'playwright-core';

/** Texts that leave the screen at a side, or that a box cuts off without an ellipsis. */
export function findCutTexts(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const scrollsSideways = (element: Element | null): boolean =>
      element !== null &&
      (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement));
    const clips = (element: Element | null): DOMRect[] => {
      const { overflow } = element ? getComputedStyle(element) : { overflow: 'scroll' };
      if (!element || /auto|scroll/.test(overflow)) return [];
      const own = /hidden|clip/.test(overflow) ? [element.getBoundingClientRect()] : [];
      return [...own, ...clips(element.parentElement)];
    };

    const cut = new Set<string>();
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let node = texts.nextNode(); node; node = texts.nextNode()) {
      const box = node.parentElement;
      const words = node.textContent?.trim();
      if (!box || !words || !box.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      if (getComputedStyle(box).textOverflow === 'ellipsis' || getComputedStyle(box).webkitLineClamp !== 'none')
        continue;
      const range = document.createRange();
      range.selectNodeContents(node);
      const { left, right, top, bottom, width } = range.getBoundingClientRect();
      // Off the screen as a whole: a neighbouring page, or a text for screen readers.
      if (width < 2 || right <= 0 || left >= innerWidth || bottom <= 0 || top >= innerHeight) continue;
      const leaves = (left < -1 || right > innerWidth + 1) && !scrollsSideways(box);
      const boxes = clips(box);
      const isHidden = boxes.some(
        (clip) => top >= clip.bottom || bottom <= clip.top || left >= clip.right || right <= clip.left,
      );
      const isClipped = boxes.some(
        (clip) => right > clip.right + 2 || left < clip.left - 2 || bottom > clip.bottom + 4,
      );
      if (!isHidden && (leaves || isClipped)) cut.add(words.slice(0, 60));
    }
    return [...cut];
  });
}
