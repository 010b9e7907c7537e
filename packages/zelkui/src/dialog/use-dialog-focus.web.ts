import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex]:not([tabindex="-1"])';

/** Moves the focus into the dialog, keeps it there, and gives it back to where it was. */
export function useDialogFocus() {
  const ref = useRef<View>(null);
  useEffect(() => {
    // In a browser the view is its element.
    const dialog: unknown = ref.current;
    if (!(dialog instanceof HTMLElement)) return;
    const before = document.activeElement;
    dialog.tabIndex = -1;
    dialog.focus({ preventScroll: true });

    const keepInside = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return;
      const controls = [...dialog.querySelectorAll<HTMLElement>(FOCUSABLE)].filter((control) => control.offsetParent);
      const [first, last] = [controls[0], controls.at(-1)];
      const isAtStart = document.activeElement === first || document.activeElement === dialog;
      const next = event.shiftKey ? isAtStart && last : document.activeElement === last && first;
      if (controls.length > 0 && !next) return;
      event.preventDefault();
      if (next) next.focus();
    };
    dialog.addEventListener('keydown', keepInside);
    return () => {
      dialog.removeEventListener('keydown', keepInside);
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    };
  }, []);
  return ref;
}
