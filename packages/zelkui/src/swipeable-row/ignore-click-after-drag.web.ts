/** From this many points on, the row follows the pointer. */
const DRAG = 10;

/** A `ref` for a row. A browser takes the end of a drag with the mouse for a click, which would open the row's screen. */
export function ignoreClickAfterDrag(row: unknown): (() => void) | undefined {
  if (!(row instanceof HTMLElement)) return undefined;
  let pressedAt = 0;
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  row.addEventListener('pointerdown', ({ clientX }) => (pressedAt = clientX), options);
  row.addEventListener(
    'click',
    (event) => {
      // A keyboard's click has a count of 0.
      if (event.detail > 0 && Math.abs(event.clientX - pressedAt) > DRAG) event.stopPropagation();
    },
    options,
  );
  return () => listening.abort();
}
