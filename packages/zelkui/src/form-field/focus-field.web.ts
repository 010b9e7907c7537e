import type { View } from 'react-native';

/** Scrolls to a field, and gives the focus to its input, or else to the button that opens its list or its calendar. */
export function focusField(field: View): void {
  // In a browser the view is its element.
  const element: unknown = field;
  if (!(element instanceof HTMLElement)) return;
  element.scrollIntoView({ block: 'center' });
  // The label may hold a button, too.
  const controls = element.querySelectorAll<HTMLElement>('button, [tabindex="0"]');
  const control = element.querySelector<HTMLElement>('input, textarea') ?? [...controls].at(-1);
  control?.focus({ preventScroll: true });
}
