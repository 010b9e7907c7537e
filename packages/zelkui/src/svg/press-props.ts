/** What tells a shape of the drawing library that it can be pressed. */
export function pressProps(onPressIn: (() => void) | undefined): object {
  return { onPressIn };
}
