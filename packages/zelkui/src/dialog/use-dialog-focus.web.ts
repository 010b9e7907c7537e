import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex]:not([tabindex="-1"])';

/** Moves the focus into the dialog, keeps it there, and gives it back to where it was. */
export function useDialogFocus() {
  const ref = useRef<View>(null);
  // Before an input of the dialog takes it.
  const [before] = useState(() => document.activeElement);
  useEffect(() => {
    // In a browser the view is its element.
    const dialog: unknown = ref.current;
    if (!(dialog instanceof HTMLElement)) return;
    dialog.tabIndex = -1;
    // It is no control: nothing happens to it when a key is pressed.
    dialog.style.outline = 'none';
    if (!dialog.contains(document.activeElement)) dialog.focus({ preventScroll: true });

    const keepInside = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return;
      const controls = [...dialog.querySelectorAll<HTMLElement>(FOCUSABLE)].filter((control) => control.offsetParent);
      const [edge, start] = event.shiftKey ? [controls[0], controls.at(-1)] : [controls.at(-1), controls[0]];
      const focused = document.activeElement;
      const isBeforeControls = !controls.some((control) => control === focused);
      if (edge && focused !== edge && !(event.shiftKey && isBeforeControls)) return;
      event.preventDefault();
      start?.focus();
    };
    dialog.addEventListener('keydown', keepInside);
    return () => {
      dialog.removeEventListener('keydown', keepInside);
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    };
  }, [before]);
  return ref;
}
