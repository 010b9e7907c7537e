/** What neither the browser nor React Native's touchables press by the key that people at a keyboard expect. */
const PRESSED_BY: Record<string, string | undefined> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=option]',
  Enter: '[role=link]:not([href])',
};

export function pressByKey(page: Document): void {
  const press = (event: KeyboardEvent) => {
    const { key, target, repeat } = event;
    const controls = PRESSED_BY[key];
    if (!controls || !(target instanceof HTMLElement) || !target.matches(controls)) return;
    // Else the space key would scroll the page.
    event.preventDefault();
    if (!repeat) target.click();
  };
  // A touchable keeps the key to itself, whether it does anything with it or not.
  page.addEventListener('keydown', press, { capture: true });
}
