import type { Journey } from './journey';
import type { Person } from './person';

/** The same walk while the browser translates the page, here into the same words. */
export const translated = (walk: Journey['walk']) => async (person: Person) => {
  await person.page.addInitScript(translatePage);
  await walk(person);
};

/** Browsers put an element of their own in the place of each text, as soon as it shows. */
function translatePage(): void {
  const translateTexts = () => {
    const walker = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
    const texts: Node[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode);
    for (const text of texts) {
      const holder = text.parentElement;
      if (!holder || holder.closest('font, head, script, style, svg, textarea')) continue;
      const translation = document.createElement('font');
      translation.textContent = text.textContent;
      holder.replaceChild(translation, text);
    }
  };
  new MutationObserver(translateTexts).observe(document, { childList: true, characterData: true, subtree: true });
}
