const CHOSEN_BY_SPACE = '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=option]';

/** React Native's touchables take the space key as buttons only. A browser's own boxes and switches take it too. */
export function pressBySpace(page: Document): void {
  page.addEventListener('keydown', (event) => {
    const { key, target, repeat, defaultPrevented } = event;
    if (key !== ' ' || defaultPrevented || !(target instanceof HTMLElement) || !target.matches(CHOSEN_BY_SPACE)) return;
    // Else the page would scroll.
    event.preventDefault();
    if (!repeat) target.click();
  });
}
