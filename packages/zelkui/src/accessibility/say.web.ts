let region: HTMLElement | undefined;
let ending: ReturnType<typeof setTimeout> | undefined;

/** Readers hear only what changes in a region that they know already. */
const KNOWN = 100;

/** Has a screen reader say what no text of the screen does. */
export function say(text: string): void {
  region ??= addRegion();
  clearTimeout(ending);
  region.textContent = '';
  ending = setTimeout(fill, KNOWN, region, text);
}

/** It takes no room, and nobody gets to it with the keyboard. */
function addRegion(): HTMLElement {
  const element = document.createElement('div');
  element.role = 'status';
  element.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  document.body.append(element);
  return element;
}

/** Whoever reads through the page later must not come upon what is over. */
function fill(element: HTMLElement, text: string): void {
  element.textContent = text;
  ending = setTimeout(() => element.replaceChildren(), 1000);
}
