/** In a browser the drawing library hands its events to elements that don't know them. */
export function pressProps(onPressIn: (() => void) | undefined): object {
  return onPressIn ? { onPointerDown: onPressIn, cursor: 'pointer' } : {};
}
