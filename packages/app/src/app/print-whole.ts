/** On a scroll area that is being printed and all that lies around it, with its direction. public/index.html lays them out. */
const MARK = 'data-printed';

/** What lies below the screen in front, or beside the page that a pager shows. */
const OUT_OF_SIGHT = '[inert], [aria-hidden=true]';

/** Nothing scrolls on paper, so what the screen in front scrolls is laid out whole while the browser prints. */
export function printWhole(): void {
  window.addEventListener('beforeprint', () => {
    for (const scroller of document.querySelectorAll<HTMLElement>('#root *')) {
      if (!scrolls(scroller) || scroller.closest(OUT_OF_SIGHT)) continue;
      for (let element: Element | null = scroller; element; element = element.parentElement) {
        element.setAttribute(MARK, getComputedStyle(element).flexDirection);
      }
    }
  });
  window.addEventListener('afterprint', () => {
    for (const element of document.querySelectorAll(`[${MARK}]`)) element.removeAttribute(MARK);
  });
}

function scrolls(element: HTMLElement): boolean {
  return element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);
}
